/*
 * Shows the good end of a payment: a sentence with the sum, what comes next, and a summary of what
 * was paid and how. Sum, currency and method come from the note, while the invoices and the
 * reference of a transfer come from the receipt. Without a receipt the summary therefore has no
 * invoice rows, but still its total. The store is asked for thumbnails alone, and a single
 * decision about cents is shared by sentence, rows and total.
 */
import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { inOwnOrder } from '../../../i18n/inOwnOrder'
import { invoiceTitle } from '../../../i18n/invoiceTitle'
import { labelled } from '../../../i18n/labelled'
import { lotNumberText } from '../../../lots/lotNumberText'
import type { PaymentReceipt } from '../../../services/billingRecords'
import { Banner } from '../../../ui/Banner'
import { Card } from '../../../ui/Card'
import { Money } from '../../../ui/Money'
import { Outcome } from '../../../ui/Outcome'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { amounts } from '../amounts'
import type { CheckoutStore } from './CheckoutStore'
import { methodParts } from './methodParts'
import { OrderRow } from './OrderRow'
import { paymentText, paymentTitle } from './paymentText'
import type { PaymentNote } from './paymentTruth'
import { WireInstructions } from './WireInstructions'

const { translate } = i18n

interface PaidOutcomeProps extends Omit<ComponentProps<typeof Sheet>, 'children'> {
  store: CheckoutStore
  note: PaymentNote
  /** Missing where only the account has told that the payment is in. */
  receipt?: PaymentReceipt
  /**
   * Gets the lot numbers of the paid vehicles as one flat list. If it is missing, the banner has
   * no press handler.
   */
  onShowPaid?: (lotNumbers: readonly number[]) => void
}

/** Paid, or announced by wire: for what, with what, and what comes next. */
export function PaidOutcome({ store, note, receipt, onShowPaid, ...sheet }: PaidOutcomeProps) {
  const paidInvoices = (receipt?.invoices ?? []).map((paid) => {
    // Each default may use the name before it, so the order matters: the applied amount, else the
    // discount field, else the balance. With a balance of 500, a discount field of 480 and no
    // applied amount, 480 is shown. Defaults replace undefined only, so an applied amount of 0
    // stays 0.
    const { balanceDue, secureFundDiscountAmount = balanceDue, appliedAmount = secureFundDiscountAmount } = paid
    return { ...paid, cents: amounts.cents(appliedAmount) }
  })
  const hasCents = amounts.haveCents([note.amount, note.funds, ...paidInvoices.map(({ cents }) => cents)])
  const total = amounts.withCode(note.amount, note.currency, hasCents)
  // Cutting the sentence at the sum lets the sum stand out wherever a translation puts it. This
  // needs `paymentText` to write the amount exactly as `total` is written, hence the same
  // `hasCents` for both. If the sum were not found, the whole sentence would come first and the
  // sum after it.
  const [beforeTotal, afterTotal] = paymentText(note, hasCents).split(total)
  // The day on which this is drawn; neither note nor receipt is asked for it.
  const today = dateTimeUtils.getCurrentDateByFormat('MM/DD/YYYY')
  // These decide whether the banner about the next steps appears, and which lots it opens. An
  // invoice without a lot number counts for the banner but adds nothing to the list: lots 11, none
  // and 12 give [11, 12].
  const vehicles = paidInvoices.filter(({ invoiceType }) => invoiceType === 'LOT')
  // The caller's sheet settings, such as closing and foot, are passed through untouched. In the
  // rows, the receipt's invoice number is made a string before it is compared, because the store's
  // numbers are strings; an invoice that the store does not hold simply has no thumbnail.
  return (
    <Sheet {...sheet}>
      <Outcome kind="done" title={paymentTitle(note)}>
        <Text center>
          {beforeTotal}
          <Text variant="bodyStrong">{total}</Text>
          {afterTotal}
        </Text>
      </Outcome>
      {note.isWire && <WireSteps isDeposit={note.isDeposit} receipt={receipt} />}
      <View style={styles.blocks}>
        {!note.isWire && vehicles.length > 0 && (
          <Banner
            icon="document-check"
            title={translate('payments.panelView.whatHappNextTxt1')}
            text={`${translate('payments.panelView.whatHappNextTxt2')} ${translate('payments.panelView.whatHappNextTxt3')}`}
            onPress={onShowPaid && (() => onShowPaid(vehicles.flatMap(({ lotNumber = [] }) => lotNumber)))}
            testId="whatHappensNext"
          />
        )}
        <Card outlined style={styles.card} testId="transactionSummary">
          <View style={styles.head}>
            <Text variant="bodyStrong">{translate('payments.panelView.tranSummary')}</Text>
            <Text variant="note" color="textMuted" aria-label={labelled(translate('payments.panelView.dateSubmitted'), today)}>
              {today}
            </Text>
          </View>
          {paidInvoices.map(({ invoiceDescription = '', invoiceNumber = '', lotNumber, vin, cents }, index) => (
            <OrderRow
              key={invoiceNumber}
              title={invoiceTitle(invoiceDescription)}
              number={lotNumber ? lotNumberText(lotNumber) : fillText('payments.invoiceNumber', { number: invoiceNumber })}
              note={vin && labelled(translate('lotdetails.lotInfo.vin'), vin)}
              amount={amounts.text(cents, note.currency, hasCents)}
              picture={store.invoices.find(({ number }) => number === String(invoiceNumber))?.record.thumbnail}
              hasPicture={Boolean(lotNumber)}
              hasRule={index > 0}
            />
          ))}
          <View style={styles.sum}>
            <Money parts={methodParts(note, hasCents)} total={{ label: translate('global.total'), amount: total }} />
          </View>
        </Card>
      </View>
    </Sheet>
  )
}

/** The member still has to send the money, under this number. */
function WireSteps({ isDeposit, receipt }: { isDeposit: boolean; receipt?: PaymentReceipt }) {
  // Takes the first detail that has a reference, passing over empty ones. Any gap on the way, from
  // a missing receipt to a missing list, ends in undefined, and then a warning stands in place of
  // the number while the instructions below stay.
  const reference = receipt?.payment?.paymentDetails?.find(({ txnReferenceNum }) => txnReferenceNum)?.txnReferenceNum
  return (
    <>
      {reference ? (
        <Text variant="bodyStrong" center selectable testID="wireReference">
          {labelled(translate('payment.referenceNumber'), inOwnOrder(`#${reference}`))}
        </Text>
      ) : (
        <Banner tone="danger" text={translate('payments.checkout.referenceLost')} testId="referenceLost" />
      )}
      <WireInstructions outlined />
      <Text center>{translate(isDeposit ? 'payments.checkout.wiredDeposit' : 'payments.panelView.wireSuccessText1')}</Text>
      <Banner tone="warning" text={translate('payments.panelView.wireSuccessText2')} />
      <Text variant="note" color="textMuted">
        {translate('payments.panelView.wireSuccessText3')}
      </Text>
    </>
  )
}

const { colors, spacing } = theme

/**
 * The card has no padding of its own, so that the lines between rows and above the sum run from
 * edge to edge; each part brings its own padding instead.
 */
const styles = StyleSheet.create({
  blocks: { gap: spacing.md },
  card: { padding: 0, gap: 0, overflow: 'hidden' },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.ms,
  },
  sum: { paddingHorizontal: spacing.md, paddingVertical: 14, borderTopWidth: 1, borderTopColor: colors.border },
})
