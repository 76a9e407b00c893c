/*
 * Decides what the checkout shows once a payment has been sent. The step picks the view and brings
 * the note from which texts and sums are taken, while the store offers the ways on: another
 * method, or confirming again. A payment being sent shares the view of an unknown outcome, without
 * the ways to leave. What remains after these branches is a paid step, which goes to `PaidOutcome`
 * with the same sheet settings.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { countText } from '../../../i18n/countText'
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { i18n } from '../../../i18n/i18n'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { Icon } from '../../../ui/Icon'
import type { IconName } from '../../../ui/iconPaths'
import { MethodRow } from '../../../ui/MethodRow'
import { Money } from '../../../ui/Money'
import { Outcome } from '../../../ui/Outcome'
import { Sentence } from '../../../ui/Sentence'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { MethodMark } from '../methods/MethodMark'
import type { CheckoutStep, CheckoutStore } from './CheckoutStore'
import { brandOf, codeOf, methodText } from './chosenMethod'
import { methodParts } from './methodParts'
import { PaidOutcome } from './PaidOutcome'
import type { PaymentNote } from './paymentTruth'

const { translate } = i18n

interface PaymentOutcomeProps {
  store: CheckoutStore
  /**
   * The last return rests on this list: once refused, unknown and submitting are dealt with, only
   * the paid step is left, and so its `receipt` can be read. A further kind of step needs its own
   * branch before that.
   */
  step: Extract<CheckoutStep, { at: 'paid' | 'refused' | 'unknown' | 'submitting' }>
  onClose: () => void
  onShowHistory?: () => void
  onShowPaid?: (lotNumbers: readonly number[]) => void
}

/** How a payment ended, and what is true now. */
export const PaymentOutcome = observer(function PaymentOutcome({ store, step, onClose, onShowHistory, onShowPaid }: PaymentOutcomeProps) {
  const { note } = step
  // Its rank depends on its neighbour: quiet below the offer of a different method, main where no
  // such offer stands or where the other button is the quiet one.
  const back = (kind: 'main' | 'quiet') => <BrandButton commits kind={kind} text={translate('payments.panelView.backToPayments')} onSubmit={onClose} testId="backToPayments" />
  const isBusy = step.at === 'submitting'
  // Without `onClose` the sheet is given no way to close while the payment is under way.
  const sheet = { tall: true, label: translate('payments.panelView.checkOut'), onClose: isBusy ? undefined : onClose, testId: 'checkout' }

  if (step.at === 'refused') {
    // Counted from the note, not from the store: a store opened for a pending payment starts with
    // an empty list of invoices.
    const count = note.invoices.length
    return (
      <Sheet
        {...sheet}
        foot={
          <>
            {store.hasMethods && <BrandButton commits text={translate('payment.useDifferentMethod')} onSubmit={() => void store.chooseOther()} testId="otherMethod" />}
            {back(store.hasMethods ? 'quiet' : 'main')}
          </>
        }
      >
        <Outcome kind="refused" title={translate('payment.error.transactionFailed')} text={step.text} />
        <View style={styles.blocks}>
          <Refused store={store} note={note} />
          <Text variant="small" color="textMuted" center>
            {note.isDeposit ? translate('payments.checkout.nothingPaid') : countText('payments.checkout.stillOpen', count)}
          </Text>
        </View>
      </Sheet>
    )
  }
  // Both steps share one view so that a new attempt does not replace the sheet: the button turns
  // busy, the way back disappears and the rest stays. `note.again` changes the button's words and
  // adds a hint, but the press calls `confirm` in either case.
  if (step.at === 'unknown' || step.at === 'submitting') {
    // The parts are reversed as a copy, which puts the last one, the one `Refused` takes for the
    // method, on top. In the key of the hint a deposit goes before a wire, so a deposit sent by
    // wire reads `whereDeposit`; with neither, the key is plain `where`.
    return (
      <Sheet
        {...sheet}
        foot={
          <>
            {!isBusy && back('main')}
            <BrandButton commits kind="quiet" text={translate(note.again ? 'epay.tryAgain' : 'payments.checkout.lookAgain')} busy={isBusy} onSubmit={() => void store.confirm()} testId="tryAgain" />
          </>
        }
      >
        <Outcome kind="unknown" title={translate('payments.checkout.unknown')} text={translate('payments.checkout.unknownText')} />
        <View style={styles.blocks}>
          <Card outlined>
            <Money
              parts={[
                // By its card or account the member finds it again.
                ...methodParts(note).toReversed(),
                ...(note.isDeposit ? [] : [{ label: translate('payments.invoiceCount'), amount: String(note.invoices.length) }]),
                { label: translate('payments.checkout.submitted'), amount: dateTimeUtils.getLocalDateTimeByFormat(null, note.sentAt) },
              ]}
            />
          </Card>
          <View style={styles.hints}>
            <Hint icon="receipt" text={translate(`payments.checkout.where${note.isDeposit ? 'Deposit' : note.isWire ? 'Wire' : ''}`)} onShowHistory={onShowHistory} />
            {note.again && <Hint icon="shield" text={translate('payments.checkout.chargedOnce')} />}
          </View>
        </View>
      </Sheet>
    )
  }
  return <PaidOutcome {...sheet} store={store} note={note} receipt={step.receipt} onShowPaid={onShowPaid} foot={back('main')} />
})

/** With what it was to be paid. A payment that was taken up from its note knows no more than its name. */
const Refused = observer(function Refused({ store: { method }, note }: Pick<PaymentOutcomeProps, 'store'> & { note: PaymentNote }) {
  // The last part belongs to the method shown. If there are no parts, this is undefined and the
  // row appears without an amount.
  const [part] = methodParts(note).slice(-1)
  if (!method || !note.methodText) {
    return (
      <Card outlined>
        <Money parts={methodParts(note)} />
      </Card>
    )
  }
  return (
    <Card lines outlined>
      <MethodRow {...methodText(method)} mark={<MethodMark code={codeOf(method)} brand={brandOf(method)} />} amount={part && { text: part.amount }} />
    </Card>
  )
})

interface HintProps {
  icon: IconName
  text: string
  /**
   * Fills the `history` gap of the sentence. The hint about being charged once is given no
   * handler.
   */
  onShowHistory?: () => void
}

/** What is true whatever has become of the payment. */
const Hint = ({ icon, text, onShowHistory }: HintProps) => (
  <View style={styles.hint}>
    <Icon name={icon} size={20} color={theme.tones.info.text} />
    <Sentence variant="small" text={text} gaps={{ history: { text: translate('payment.history'), onPress: onShowHistory, isStrong: true, testId: 'showHistory' } }} style={styles.words} />
  </View>
)

const { spacing } = theme

/**
 * `words` takes the width left by the icon, so that a long sentence wraps beside it and not
 * beneath.
 */
const styles = StyleSheet.create({
  blocks: { gap: spacing.md },
  hints: { gap: spacing.ms },
  hint: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.ms },
  words: { flex: 1 },
})
