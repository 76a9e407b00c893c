/*
 * Takes a member from a document with a Finnish social security number through his bank's page and
 * back to its approval. confirm checks the number and lets him pick a bank, visitBank fetches the
 * address of the bank's page and shows it, readVerdict asks how the visit ended, and approve runs
 * for 'signed' alone. Each step starts the next and reports its own failure, so the caller gets no
 * result to handle. The busy overlay stands while a request runs.
 */
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { logFailure } from '../../platform/logFailure'
import type { MemberDocument } from '../../services/documentConverters'
import { memberApi, type Provider } from '../../services/memberApi'
import { queryClient } from '../../services/queryClient'
import { cancellableBar } from '../../shell/cancellableBar'
import type { Navigator } from '../../shell/Navigator'
import { authStore } from '../../state/member/authStore'
import { snackbarStore } from '../../state/messages/snackbarStore'
import { safeRequest } from '../../state/requests/safeRequest'
import { showBusy } from '../../ui/busyOverlay'
import { stringUtils } from '../../ui/stringUtils'
import { socialSecurityFault } from './socialSecurityFault'

const RETURN_ADDRESS = 'rareveroz://mydocuments?'
const APPROVED = 'APPROVED'

interface Approval {
  status: string
  description?: string
}

const tell = (key: TextKey) => snackbarStore.showError(i18n.translate(key))

/** While the service is asked, nothing else can be pressed; a failure is told in general words. */
async function ask<Answer>(what: string, request: () => Promise<Answer>): Promise<Answer | undefined> {
  const done = showBusy()
  try {
    // Awaited here, so that a rejection reaches the catch below and the overlay stays until the
    // answer is in.
    return await request()
  } catch (error) {
    logFailure(what, error)
    // The caller gets undefined after this and just returns, as the member has already been told.
    tell('global.requestFailed')
  } finally {
    done()
  }
}

/** Lets the member's bank confirm a Finnish social security number that is on file, so that it is approved at once. */
export function useBankConfirmation(navigator: Navigator) {
  function confirm(document: MemberDocument) {
    // Checked before a bank is chosen, so a malformed number or that of a minor costs no request.
    const fault = socialSecurityFault(document.documentNumber)
    if (fault) return snackbarStore.showError(fault)
    navigator.showModal('IDENTIFICATIONMETHODSLIST', {
      info: { ssnAuthenticationRequired: true, data: document },
      rowPressed(_, { rowData }) {
        navigator.dismissModal(true)
        void visitBank(document, rowData)
      },
    })
  }

  async function visitBank({ documentNumber, memberDocumentId = '' }: MemberDocument, bank: Provider) {
    const answer = await ask('The bank could not be asked', () =>
      memberApi.processIdentification({
        buyerNumber: authStore.getUserDetails().memberId ?? 0,
        ssn: documentNumber,
        ssnDocId: memberDocumentId,
        identificationMethod: String(bank.identifier ?? ''),
        tupasIdentifyRedirectUrl: RETURN_ADDRESS,
      }),
    )
    if (!answer) return
    const webViewRequest = answer.data?.results?.location
    if (!webViewRequest) return tell('docUpload.tupas.ssnInvalidMessage')

    // Only this page leads back to this document, and only once.
    let isOpen = true
    navigator.showModal(
      'WEBVIEWMODAL',
      {
        webViewRequest,
        // Shares isOpen with the handler below: once either has set it to false, further addresses
        // are ignored and no second verdict is read.
        handleParentLoaderStatus: () => void (isOpen = false),
        handleWebViewResponse(address) {
          if (!isOpen) return
          isOpen = false
          navigator.dismissModal(true)
          // An address with tupasUuid=abc gives the visit abc; when no value is found, readVerdict
          // reports a failure without asking the service.
          void readVerdict(memberDocumentId, stringUtils.getParameterByNameInUrlString('tupasUuid', address))
        },
      },
      { ...cancellableBar('docUpload.tupas.strongAuthentication'), immediate: true },
    )
  }

  return confirm
}

async function readVerdict(documentId: number | string, visit: string | undefined) {
  if (!visit) return tell('docUpload.tupas.verified.failureMessage')
  const answer = await ask('The verdict of the bank could not be read', () => memberApi.getIdentificationStatus(visit))
  if (!answer) return
  const status = answer.data?.results?.status
  if (status === 'signed') return approve(documentId)
  // A cancelled visit ends without a message, while a missing status is told as a failure like any
  // other.
  if (status !== 'cancelled') tell('docUpload.tupas.verified.failureMessage')
}

async function approve(documentId: number | string) {
  // Shows the overlay itself and does not go through ask, since a failure here is told in the
  // service's own description where there is one.
  const done = showBusy()
  await safeRequest({
    kind: 'approveDocument',
    subject: `document:${documentId}`,
    isStillWanted: 'harmless',
    send: () => memberApi.approveGSMemberLicense(documentId),
    proof: ({ status }) => status && status === APPROVED,
    readAgain: () => queryClient.invalidateQueries({ queryKey: ['documents'] }),
    tell(outcome) {
      if (outcome.result === 'done') return snackbarStore.showSuccess(i18n.translate('docUpload.tupas.verified.successMessage'))
      snackbarStore.showError((outcome.answer.data as Approval | undefined)?.description || i18n.translate('global.requestFailed'))
    },
  })
  done()
}
