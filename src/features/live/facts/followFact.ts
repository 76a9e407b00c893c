/*
 * Carries out the action of a pressed value or notice: it copies, explains, opens a link, or asks
 * a service first and shows or opens the answer. The action's kind picks the branch, and the lot
 * supplies the number for the requests. A request that fails becomes null and is then treated like
 * an empty answer, so the member still gets an alert.
 */
import { setStringAsync } from 'expo-clipboard'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import type { LotInfoAction } from '../../../lots/facts/lotInfoRows'
import { showAlert } from '../../../platform/alert'
import { isWebAddress } from '../../../platform/isWebAddress'
import { openLink } from '../../../platform/openLink'
import { commonApi } from '../../../services/commonApi'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import { mcs } from '../../../services/mcs'
import type { Navigator } from '../../../shell/Navigator'
import { appStateStore } from '../../../state/appStateStore'
import { snackbarActions } from '../../../state/messages/snackbarActions'

const { translate } = i18n

/** Does what a fact promises, over the sale that goes on. */
export async function followFact(action: LotInfoAction, text: string, { lotNumber, facts }: LiveLotRecord, navigator: Navigator) {
  switch (action.kind) {
    case 'copyVin':
      await setStringAsync(text).catch(() => {})
      return appStateStore.dispatch(snackbarActions.showSuccess(translate('lotdetails.lotInfo.vin.copy.clipboard')))
    case 'explain':
      return showAlert(action.title, action.message)
    case 'open':
      return openLink(action.address)
    case 'moreInformation': {
      // A lot that brings its own text needs no request.
      const answer = facts.addlInfo ? null : await commonApi.getAdditionInfoGstack(lotNumber).catch(() => null)
      const information = String(facts.addlInfo ?? answer?.data?.data?.addInfo ?? '').trim()
      return showAlert(fillText('lotdetails.lotInfo.additionalInfoForLot', { number: lotNumber }), information || i18n.trServiceData('N/A'))
    }
    case 'gradeReport': {
      // Comes before the request: a visitor gets the sign-in modal and nothing is fetched. The
      // report is not opened by itself afterwards; it takes another press.
      if (!appStateStore.getState().auth.user?.isAuthenticated) {
        return navigator.showModal('SIGN_IN_MODAL')
      }
      const answer = await mcs.getCRGradeReport(lotNumber).catch(() => null)
      const address = answer?.data?.conditionalReport
      // The address comes from the service, so it is checked before it is opened; a failed request
      // ends in the same alert.
      return isWebAddress(address) ? openLink(address) : showAlert(translate('global.vadozedaz'))
    }
  }
}
