import { i18n } from '../../i18n/i18n'
import { isWebAddress } from '../../platform/isWebAddress'
import { outsidePage } from '../../platform/outsidePage'
import { ownRun } from '../../platform/ownRun'
import type { PageEnd } from '../../platform/readReturn'
import { secureMds } from '../../services/secureMds'
import { takenQuote, type ShippingPort, type ShippingQuote } from '../../services/shippingRecords'
import { appStateStore } from '../../state/appStateStore'
import { snackbarStore } from '../../state/messages/snackbarStore'
import { judgeAnswer } from '../../state/requests/judgeAnswer'
import { safeRequest } from '../../state/requests/safeRequest'
import { sentNotes } from '../../state/requests/sentNotes'

const VISIT = 'shippingVisit'
const DAY = 24 * 60 * 60_000

interface ShippingOrder {
  lotNumber: number
  quote: ShippingQuote
  /** For which it was made. */
  port: ShippingPort
}

const { translate } = i18n

/** Tells the web site what the shipper's page has said: only then an order counts. Gives whether it has taken that. */
async function reportReturn(id: string, { end, path, isProven }: Exclude<PageEnd, { end: 'left' }>): Promise<boolean> {
  const { defaultBaseURL = '' } = appStateStore.getState().siteConfig
  const outcome = await safeRequest({
    kind: 'shippingReturn',
    subject: `shipping:${id}`,
    isStillWanted: 'harmless',
    send: () => secureMds.callBackFromVendorApi(defaultBaseURL, path),
    // The site answers with a page.
    judge: ({ status }) => judgeAnswer({ status }),
  })
  if (end === 'cancelled' || !outcome) return false
  const isTaken = outcome.result === 'done'
  // Any link could have led back like this.
  if (!isProven) snackbarStore.showGeneralMessage(translate('intlShipping.notConfirmedYet'))
  else if (isTaken) snackbarStore.showSuccess(translate('intlShipping.ordered'))
  else snackbarStore.showWarningMessage(translate('intlShipping.notNoted'))
  return isTaken
}

/**
 * Orders what a shipper has offered, on the shipper's own page; called with the press, since a browser opens a tab only
 * then. `onOpened` hears when the page is open, or is not going to be. Gives whether the order is noted.
 */
export async function orderShipping({ lotNumber, quote, port }: ShippingOrder, onOpened: () => void): Promise<boolean> {
  const id = String(quote.clientRefId ?? '')
  const { memberId } = appStateStore.getState().auth.user ?? {}
  const stored = safeRequest({
    kind: 'takeQuote',
    subject: `lot:${lotNumber}`,
    isStillWanted: 'harmless',
    send: () => secureMds.saveQuoteDetails(takenQuote(quote, lotNumber, port.countryName, memberId)),
  })
  const address = stored.then((outcome) =>
    outcome?.result === 'done' && isWebAddress(quote.transactionUrl) ? quote.transactionUrl : undefined)
  const visit = outsidePage.open(address, { id })
  const isOpen = Boolean(await address)
  onOpened()
  if (!isOpen) {
    snackbarStore.showError(translate('global.requestFailed'))
    return false
  }
  const { forget } = await sentNotes.write(VISIT, [`shipping:${id}`], { id })
  const end = await visit
  await forget()
  return end.end !== 'left' && reportReturn(id, end)
}

/** A shipper's page may lead back when nobody waits any more: the tab was closed, the system has ended the application. */
export async function reportMissedReturns(): Promise<void> {
  for (const note of await sentNotes.read<{ id: string }>(VISIT)) {
    // Also another tab's visit hears of its end by itself.
    if (await ownRun.isAlive(note.run)) continue
    const { id } = note.facts
    const end = await outsidePage.missed({ id })
    if (end || Date.now() > note.sentAt + DAY) await sentNotes.remove(note)
    if (end && end.end !== 'left') await reportReturn(id, end)
  }
}
