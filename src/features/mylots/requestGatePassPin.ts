import { i18n } from '../../i18n/i18n'
import { memberApi, type GatePassPinRequest } from '../../services/memberApi'
import { refusalOf } from '../../services/refusal'
import { responseMessages } from '../../services/responseMessages'
import { ACTION_TYPES } from '../../state/actionTypes'
import type { DeferredAction } from '../../state/appState'
import { snackbarActions } from '../../state/messages/snackbarActions'
import { safeRequest } from '../../state/requests/safeRequest'
import { masterListActions } from './masterListActions'
import { pinOutcome } from './pinOutcome'

/** Makes a lot's gate-pass PIN, sends it to a transporter where one is named, and tells the member how that went. */
export const requestGatePassPin =
  (request: GatePassPinRequest): DeferredAction<Promise<void>> =>
  async (dispatch) => {
    await safeRequest({
      kind: 'gatePassPin',
      subject: `lot:${request.lotNumber}`,
      isStillWanted: 'harmless',
      send: () => memberApi.getGSGatePassPin(request),
      proof: ({ results }) => results?.status && results.status === 'success',
      tell(outcome) {
        if (outcome.result === 'unknown') {
          return void dispatch(snackbarActions.showError(i18n.translate('biddingResponse.unknownOutcome')))
        }
        if (outcome.result === 'refused') {
          return void dispatch(snackbarActions.showError(responseMessages.gsGatePassPinErrors(refusalOf(outcome.answer).code)))
        }
        // Only an answer ends this request well: reading again does not tell whether there is a new PIN.
        const { results } = outcome.data!
        const { isError, text } = pinOutcome(request, results)
        dispatch(isError ? snackbarActions.showError(text) : snackbarActions.showSuccess(text))
        const response = { ...results, lot_number: request.lotNumber }
        dispatch({ type: ACTION_TYPES.UPDATE_MASTERRESULTS_PAYMENTHISTORY_GATE_PASS, response })
      },
      // The list shows the PIN that holds now.
      async readAgain({ result }) {
        if (result === 'unknown') await dispatch(masterListActions.getGSPaymentHistory())
      },
    })
  }
