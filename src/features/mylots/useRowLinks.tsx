/*
 * Turns a link of a row into what it opens: a document, another screen, an alert or a dialog. The
 * returned function switches on `link.opens`, and most cases end there with one call. Document
 * links go through `openDocuments`, which either shows the document at once or first lets the
 * member pick from a list. The site's `hasInvoicePerLot` and the page decide which.
 */
import { i18n } from '../../i18n/i18n'
import type { LotListItem, PaymentListItem } from '../../services/lotListRecords'
import type { Navigator } from '../../shell/Navigator'
import { BUTTONS, ifNoBackKey } from '../../shell/routes'
import { useAppState } from '../../state/appStateStore'
import { useDialog } from '../../ui/useDialog'
import type { DocumentRequest, RowLink } from './describeRow'
import { GatePassPin } from './GatePassPin'
import type { ListPage } from './listPages'
import { documentAddress, lotAlerts } from './lotAlerts'
import { TransporterPickup } from './TransporterPickup'

interface RowScreen {
  page: ListPage
  navigator: Navigator
  reload: () => void
}

const sheetButtons = () => ({ leftButtons: ifNoBackKey(BUTTONS.CANCEL) })

/** Opens what stands behind the links of a row. */
export function useRowLinks({ page, navigator, reload }: RowScreen) {
  const openDialog = useDialog()
  const site = useAppState((state) => state.siteConfig)

  function showDocument({ docType, invoiceNumber, screenTitle: title }: DocumentRequest) {
    navigator.showModal(
      'PDFVIEW_NEW',
      { docType, invoiceNumber, isModal: true },
      { title, navigatorButtons: sheetButtons(), immediate: true },
    )
  }

  /** An invoice is one document, or a list of them. */
  function openDocuments(request: DocumentRequest) {
    // On LOTSWON even a site with an invoice per lot goes through the list.
    if (site.hasInvoicePerLot && page !== 'LOTSWON') return showDocument(request)
    // The title belongs to the bar of the modal; the rest of the request goes to the list as its
    // properties.
    const { screenTitle: title, ...documents } = request
    // What `url` holds depends on the site: with an invoice per lot it is used as the invoice
    // number of a new document request, otherwise it leads to the PDF itself.
    function rowPressed({ url }: { url: string }) {
      // The list is dismissed first, so that the document does not open on top of it.
      navigator.dismissModal(true)
      if (site.hasInvoicePerLot) showDocument({ ...request, invoiceNumber: url })
      else navigator.showModal('PDFVIEW_NEW', { source: documentAddress(url) }, { title, navigatorButtons: sheetButtons(), immediate: true })
    }
    navigator.showModal('INVOICELIST', { ...documents, rowPressed }, { title, navigatorButtons: sheetButtons() })
  }

  return (row: LotListItem & PaymentListItem, link: RowLink): void => {
    switch (link.opens) {
      case 'document':
        return openDocuments(link.document)
      case 'paidInvoice':
        return navigator.push('MEMBER_PAYMENTS', { lotNumber: row.lotNumber, isPaid: true })
      case 'coeStatus':
        return void lotAlerts.showCoeStatus(row.lotNumber, link.status)
      case 'documentStatus':
        return lotAlerts.showDocumentStatus(link.status)
      case 'pickupEvents':
        return void lotAlerts.showPickupEvents(row.lotNumber, link.text)
      case 'pinRequest': {
        const title = link.type === 'sendToTransporter' ? i18n.translate('buyerpickup.gs.send') : link.text
        // `||` also passes over a lot number of 0, so a row without a usable one sends its invoice
        // number in that place.
        return openDialog(<GatePassPin lotNumber={row.lotNumber || Number(row.invoice_number)} type={link.type} title={title} />)
      }
      case 'transporter':
        // The dialog gets `reload` so that a changed transporter can show in the list beneath.
        return openDialog(<TransporterPickup invoice={row} hasTransporter={link.hasTransporter} onChange={reload} />)
    }
  }
}
