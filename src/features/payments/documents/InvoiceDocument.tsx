/*
 * Shows an invoice as PDF pages under a head with its title, its status and buttons to download,
 * print or mail it. PdfPage calls load, which fetches the document, decodes it and keeps it as a
 * file in documentCache. The address handed to drawHead is what downloading and printing work on.
 * Mailing does not need it: its button only opens the EmailInvoice sheet over the page.
 */
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import { documentCache } from '../../../platform/documentCache'
import { documentViewer } from '../../../platform/documentViewer'
import { billingService } from '../../../services/billingService'
import { PdfPage } from '../../../shell/pages/PdfPage'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { BrandButton } from '../../../ui/BrandButton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { useMoneyQuery } from '../useMoneyQuery'
import { askForInvoice, type DocumentOfInvoice } from './askForInvoice'
import { EmailInvoice } from './EmailInvoice'

/**
 * Tells the type checker alone that atob exists; the platform has to provide it at run time.
 */
declare function atob(encoded: string): string

const { translate } = i18n

interface InvoiceDocumentProps {
  /** Left out where the screen is named after it. */
  title?: string
  invoice: DocumentOfInvoice
  status?: string
}

/**
 * atob gives one character for each byte, with codes from 0 to 255, so the character codes are the
 * bytes: "JVBE" becomes "%PD" and then 37, 80, 68. Text that is not base64 throws, which makes
 * load reject.
 */
const readBytes = (text: string) => Uint8Array.from(atob(text), (sign) => sign.charCodeAt(0))

/**
 * False means that nothing could open the document and gets its own message; a rejection gets the
 * general one. Both ways are handled here, which is why the buttons may drop the promise.
 */
const handOver = (opening: Promise<boolean>) =>
  opening.then(
    (isOpen) => !isOpen && snackbarStore.showError(translate('payments.document.noViewer')),
    () => snackbarStore.showError(),
  )

/** An invoice as it was sent, to be looked at, kept, printed or mailed. */
export function InvoiceDocument({ title, invoice, status = '' }: InvoiceDocumentProps) {
  const [isMailing, setIsMailing] = useState(false)
  const { payer: { currency } } = useMoneyQuery('invoices')
  // Taken apart so that load depends on plain values. InvoicePdf builds a new invoice record at
  // each render, and with that record as a dependency load would change each time too.
  const { number, lotNumber, yardNumber } = invoice
  // The file name keeps only letters, digits and underscores of the number, so "12/34" is kept as
  // invoice-1234.pdf and a slash cannot turn into a folder.
  const load = useCallback(async () => {
    const { data } = await askForInvoice({ number, lotNumber, yardNumber }, currency, billingService.viewInvoice)
    return documentCache.keep(`invoice-${number.replace(/\W/g, '')}.pdf`, readBytes(data))
  }, [currency, number, lotNumber, yardNumber])
  const statusText = i18n.translateIfKnown(`payments.status.${status}`)

  const fileName = `invoice-${number}.pdf`
  // Without an address press is undefined, and the download and print buttons are drawn but
  // disabled.
  const drawHead = (address: string | undefined) => {
    const copies = [
      { text: 'payments.document.download', press: address && (() => void handOver(documentViewer.download(address, fileName))) },
      { text: 'payments.document.print', press: address && (() => void handOver(documentViewer.print(address))) },
    ] as const
    // Where the pages cannot be drawn, the way to save them stands in their place.
    const buttons = [...(documentViewer.canShow() ? copies : []), { text: 'payments.document.email', press: () => setIsMailing(true) } as const]
    return (
      <View style={styles.head}>
        <View style={styles.words}>
          {title && <Text variant="subheading" heading={3}>{title}</Text>}
          {statusText !== '' && (
            <Text variant="note" color="textMuted">
              {labelled(translate('payments.invoiceStatus'), statusText)}
            </Text>
          )}
        </View>
        <View style={styles.buttons}>
          {buttons.map(({ text, press }) => (
            <BrandButton key={text} kind="quiet" small onGround text={translate(text)} disabled={!press} onSubmit={press || undefined} customContainerStyles={press && theme.shadows.low} testId={text} />
          ))}
        </View>
      </View>
    )
  }
  return (
    <>
      <PdfPage load={load} fileName={fileName} head={drawHead} />
      {isMailing && <EmailInvoice invoice={invoice} currency={currency} onClose={() => setIsMailing(false)} />}
    </>
  )
}

const { spacing } = theme

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: spacing.sm,
    paddingVertical: spacing.ms,
    paddingHorizontal: spacing.md,
  },
  words: { flexGrow: 1, flexBasis: 160 },
  // Where the line is too short for all of them, they go below the words together.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
})
