/*
 * Builds the alerts that explain where a sold lot stands: its certificate of export, its document
 * status and its pickup events. The certificate and the events are fetched first, and a failed
 * request still ends in an alert with less to tell. The text for the certificate is put together
 * apart from the request, in a function that needs only a status and the details. Its documents
 * become buttons that open their address.
 */
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { i18n } from '../../i18n/i18n'
import { labelled } from '../../i18n/labelled'
import type { TextKey } from '../../i18n/textKey'
import { showAlert, type AlertButton } from '../../platform/alert'
import { openLink } from '../../platform/openLink'
import { pathValue } from '../../services/httpClient'
import { memberApi, type CoeDetails, type PickupEvent } from '../../services/memberApi'

const { translate } = i18n
const ok = (): AlertButton => ({ text: translate('global.ok') })

/** Address of a document that the global stack keeps; some of its services encode the place, others do not. */
export function documentAddress(location: string): string {
  let place = location
  try {
    // Decoding first keeps an encoded place from being encoded twice: "MBRINV%2F41.pdf" becomes
    // "MBRINV/41.pdf" and is then encoded once. "coe/100%.pdf" makes decodeURIComponent throw, so
    // it is taken as it came.
    place = decodeURIComponent(location)
  } catch {
    // A percent sign of its own.
  }
  return `${memberApi.getApiHost()}/gs/document?entityLocation=${pathValue(place)}`
}

/** What is to be said of the certificate of export, with the documents that exist. */
export function coeMessage(status: string, details: CoeDetails = {}) {
  // An unsent certificate drops whatever dates the details hold, and with them the lines and
  // documents below.
  const { coeSentDateUTC, coeReceivedDateUTC, coeReversedDateUTC } = status === 'UNSENT' ? {} : details
  const date = (key: 'sent' | 'received' | 'cancelled', time: string) => labelled(translate(`coe.status.${key}.date`), dateTimeUtils.getLocalDateByFormat(null, time))
  // A status without a translation is shown as it came, and a missing tooltip leaves no blank
  // line.
  const lines = [i18n.translateIfKnown(status) || status, i18n.translateIfKnown(`coe.status.tooltip.${status}`)].filter(Boolean)
  const documents: { text: string; location: string }[] = []
  if (coeSentDateUTC) {
    lines.push(date('sent', coeSentDateUTC))
    // Put at the front, so the newest document comes first while the date lines run from oldest to
    // newest.
    documents.unshift({ text: translate('coe.status.sent.view'), location: details.coeSentDocumentUrl ?? '' })
  }
  // The received date can be present for a certificate that is now REVERSED or SENT; it is told
  // for neither.
  if (coeReceivedDateUTC && status !== 'REVERSED' && status !== 'SENT') {
    lines.push(date('received', coeReceivedDateUTC))
    documents.unshift({ text: translate('coe.status.received.view'), location: details.coeReceivedDocumentUrl ?? '' })
  }
  if (coeReversedDateUTC && status === 'REVERSED') lines.push(date('cancelled', coeReversedDateUTC))
  return { text: lines.join('\n'), documents }
}

const DOCUMENT_MESSAGES: Record<string, TextKey | undefined> = {
  'Pending from Seller': 'lotswon.pendingFromSellerMesg',
  'Received from Seller': 'lotswon.receivedFromSellerMesg',
  Mailed: 'lotswon.mailedMesg',
  'In Process': 'lotswon.inProcessMesg',
  'At Qarvel': 'lotswon.atQarvelMesg',
}

const describeEvents = (events: readonly PickupEvent[]) =>
  events
    .map(({ updated_at, event_name, event_notes }) =>
      [
        `${translate('buyerpickup.date')} ${dateTimeUtils.getLocalDateTimeByFormat(null, updated_at)}`,
        `${translate('buyerpickup.status')} ${i18n.trServiceData(event_name)}`,
        `${translate('buyerpickup.details')} ${event_notes}`,
      ].join('\n'),
    )
    .join('\n\n')

/** Explain a state of a lot after its sale. Times are on the member's own clocks, else on the site's. */
export const lotAlerts = {
  async showCoeStatus(lotNumber: number, status: string): Promise<void> {
    // A failed request and an empty answer both give undefined, for which coeMessage takes empty
    // details and tells the status alone.
    const details = await memberApi.getCOEDetails(lotNumber).then(({ data }) => data?.[0], () => undefined)
    const { text, documents } = coeMessage(status, details)
    const buttons = documents.map((document) => ({ text: document.text, onPress: () => void openLink(documentAddress(document.location)) }))
    showAlert(translate('coe.status'), text, [...buttons, ok()])
  },

  showDocumentStatus(status: string): void {
    const message = DOCUMENT_MESSAGES[status]
    // A status that is not in the table has no message, so the alert shows just its title.
    showAlert(i18n.trServiceData(status), message && translate(message), [ok()])
  },

  async showPickupEvents(lotNumber: number, title: string): Promise<void> {
    // A failure counts as no events; the joined text is then empty and the alert says "not
    // available" instead.
    const events = await memberApi.getLotPickUpEventLog(lotNumber).then(({ data }) => data?.data ?? [], () => [])
    showAlert(title, describeEvents(events) || translate('global.notAvailable'), [ok()])
  },
}
