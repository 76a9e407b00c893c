/*
 * Carries out the action behind a pressed value of the lot information. followLotInfo first sends
 * guests to the sign-in where the action needs a member, then branches on the kind of action.
 * Simple kinds open a link, a page or an alert at once; reports are fetched through load, which
 * covers the wait and tells apart an answer, a failure and a lot that was left meanwhile. Fetched
 * reports open in a dialog or as a link, and what is missing ends in an alert.
 */
import { setStringAsync } from 'expo-clipboard'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import type { LotInfoAction } from '../../../lots/facts/lotInfoRows'
import type { LotRecord } from '../../../lots/lotRecord'
import { showAlert } from '../../../platform/alert'
import { isWebAddress } from '../../../platform/isWebAddress'
import { openLink } from '../../../platform/openLink'
import { commonApi } from '../../../services/commonApi'
import type { HttpAnswer } from '../../../services/httpClient'
import { mcs } from '../../../services/mcs'
import { memberApi } from '../../../services/memberApi'
import type { Navigator } from '../../../shell/Navigator'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { appStateStore } from '../../../state/appStateStore'
import { authStore } from '../../../state/member/authStore'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { showBusy } from '../../../ui/busyOverlay'
import type { OpenDialog } from '../../../ui/useDialog'
import { DialogPanel } from '../DialogPanel'
import type { LotStore } from '../LotStore'
import { AdditionalInfo } from '../reports/AdditionalInfo'
import { BuildSheets } from '../reports/BuildSheets'
import { VinDetailsModal } from './VinDetailsModal'

interface LotInfoPage {
  store: LotStore
  lot: LotRecord
  site: SiteDefinition
  navigator: Navigator
  openDialog: OpenDialog
}

const { translate } = i18n
/**
 * A function rather than a constant, so that the label is translated when an alert opens and each
 * alert gets its own array.
 */
const okButton = () => [{ text: translate('global.ok') }]

/** Loads under the busy sign, which also takes a second press. An answer for a lot that has been left is dropped. */
async function load<Answer>(store: LotStore, request: () => Promise<Answer>): Promise<Answer | 'left' | undefined> {
  const done = showBusy()
  try {
    const answer = await request()
    // Asked only after the wait, since the member may leave the lot while the request runs. The
    // word "left" keeps that case apart from undefined, which means failure.
    return store.isInSight ? answer : 'left'
  } catch {
    // Swallowing the error here lets callers start their work with void and leave no rejection
    // unhandled.
    return undefined
  } finally {
    done()
  }
}

async function showReport<Report>(
  { store, openDialog }: LotInfoPage,
  titleKey: TextKey,
  missingKey: TextKey,
  request: () => Promise<HttpAnswer<Report | undefined>>,
  draw: (data: Report) => React.ReactNode,
) {
  const answer = await load(store, request)
  if (answer === 'left') return
  const report = answer?.data
  // A failed request and an answer without data end in the same alert, so draw is never called
  // without a report.
  if (!report) return showAlert(translate('global.Alert'), translate(missingKey), okButton())
  openDialog(
    <DialogPanel title={translate(titleKey)}>
      {draw(report)}
    </DialogPanel>,
  )
}

const LONG_CODES: Record<string, string | undefined> = { US: 'USA' }

/** American sheets are known under the country's long code. */
const buildSheetCountry = ({ countryCode = '' }: SiteDefinition) => LONG_CODES[countryCode] ?? countryCode

/** The report service speaks no Romanian. */
function reportLanguage(): string {
  // Only the first two letters count: "de-DE" gives "de", "ro-RO" becomes "en", and so does a
  // missing setting.
  const language = appStateStore.getState().settings.userLanguageCode?.slice(0, 2) ?? 'en'
  return language === 'ro' ? 'en' : language
}

async function showGradeReport({ lot, store }: LotInfoPage) {
  const answer = await load(store, () => mcs.getCRGradeReport(lot.lotNumber))
  if (answer === 'left') return
  // Unlike showReport, this tells a failed request from an answer without a usable address; each
  // has its own text.
  if (!answer) return showAlert(translate('global.Alert'), translate('global.requestFailed'), okButton())
  const address: string = answer.data?.conditionalReport ?? ''
  if (isWebAddress(address)) void openLink(address)
  else showAlert(translate('global.vadozedaz'), undefined, okButton())
}

async function copyVin({ lot, site, navigator, openDialog }: LotInfoPage) {
  await setStringAsync(lot.vin ?? '').catch(() => {})
  // Details need both a site that offers them and a signed-in member; everyone else gets only the
  // short message.
  const hasDetails = site.vinDetails && authStore.getIsAuthenticated()
  if (hasDetails) openDialog(<VinDetailsModal lot={lot} site={site} navigator={navigator} />)
  else snackbarStore.showSuccess(translate('lotdetails.lotInfo.vin.copy.clipboard'))
}

/**
 * Nothing is opened until the member continues, and for a lot without a number continuing merely
 * closes the alert.
 */
const askForHistory = ({ lot, navigator }: LotInfoPage) =>
  showAlert(translate('global.disclaimer'), translate('lotdetails.lotInfo.autoCheckDisclaimer'), [
    { text: translate('global.cancel'), style: 'cancel' },
    { text: translate('global.continue'), onPress: () => lot.vin && navigator.push('AUTOCHECK', { VIN: lot.vin }) },
  ])

const MEMBERS_ONLY: LotInfoAction['kind'][] = ['gradeReport', 'moreInformation', 'vehicleHistory']

/** Lots with a sheet of their own have it at a service that only members may ask. */
const needsMember = ({ kind }: LotInfoAction, { buildSheetFlag }: LotRecord) =>
  MEMBERS_ONLY.includes(kind) || (kind === 'buildSheet' && buildSheetFlag)

/** Does what a value of the lot information promises. */
export function followLotInfo(action: LotInfoAction, page: LotInfoPage) {
  const { lot, site, navigator } = page
  // The action is not handed to the sign-in, so the member has to press the value again
  // afterwards.
  if (needsMember(action, lot) && !authStore.getIsAuthenticated()) {
    return navigator.showModal('SIGN_IN_MODAL')
  }
  switch (action.kind) {
    case 'explain': {
      const { title, message, more } = action
      const moreButton = more && { text: translate(more.textKey), onPress: () => void openLink(more.address) }
      return showAlert(title, message, [...(moreButton ? [moreButton] : []), ...okButton()])
    }
    case 'open':
      return void openLink(action.address)
    case 'copyVin':
      return void copyVin(page)
    case 'vehicleHistory':
      return askForHistory(page)
    case 'gradeReport':
      return void showGradeReport(page)
    case 'purchasedReport': {
      const reports = appStateStore.getState().settings.externalLinks?.conditionReport
      return navigator.push('CRVIEW', { url: `${reports}/${lot.lotNumber}` })
    }
    case 'buildSheet':
      // Flagged lots ask the member service by country, the others the common service by language.
      // Only the flagged ones pass the sign-in check above, so guests can reach the second
      // request. Both look up conditionalVIN, not vin.
      return void showReport(
        page,
        'lotdetails.lotInfo.buildSheets',
        'buildsheets.unavailable',
        () =>
          lot.buildSheetFlag
            ? memberApi.getBuildSheets(lot.conditionalVIN ?? '', buildSheetCountry(site))
            : commonApi.getBuildSheets(lot.conditionalVIN ?? '', i18n.getBuildSheetLangCode()),
        (data) => <BuildSheets data={data} />,
      )
    case 'moreInformation':
      return void showReport(
        page,
        'lotdetails.lotInfo.conditionReport',
        'moreInformation.unavailable',
        () => memberApi.getMoreInformation(lot.lotNumber, reportLanguage()),
        (data) => <AdditionalInfo data={data} siteConfig={site} />,
      )
  }
}
