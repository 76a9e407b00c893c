import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { countText } from '../../../i18n/countText'
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { i18n } from '../../../i18n/i18n'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { Icon } from '../../../ui/Icon'
import type { IconName } from '../../../ui/iconPaths'
import { Money } from '../../../ui/Money'
import { Outcome } from '../../../ui/Outcome'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import type { CheckoutStep, CheckoutStore } from './CheckoutStore'
import { methodParts } from './methodParts'
import { PaidOutcome } from './PaidOutcome'

const { translate } = i18n

interface PaymentOutcomeProps {
  store: CheckoutStore
  step: Extract<CheckoutStep, { at: 'paid' | 'refused' | 'unknown' | 'submitting' }>
  onClose: () => void
  onShowHistory?: () => void
  onShowPaid?: () => void
}

/** How a payment ended, and what is true now. */
export const PaymentOutcome = observer(function PaymentOutcome({ store, step, onClose, onShowHistory, onShowPaid }: PaymentOutcomeProps) {
  const { note } = step
  const back = (kind: 'main' | 'quiet') => <BrandButton kind={kind} text={translate('payments.panelView.backToPayments')} onSubmit={onClose} testId="backToPayments" />
  const isBusy = step.at === 'submitting'
  const sheet = { tall: true, label: translate('payments.panelView.checkOut'), onClose: isBusy ? undefined : onClose, testId: 'checkout' }

  if (step.at === 'refused') {
    const count = note.invoices.length
    return (
      <Sheet
        {...sheet}
        foot={
          <>
            {store.hasMethods && <BrandButton text={translate('payment.useDifferentMethod')} onSubmit={store.edit} testId="otherMethod" />}
            {back(store.hasMethods ? 'quiet' : 'main')}
          </>
        }
      >
        <Outcome kind="refused" title={translate('payment.error.transactionFailed')} text={step.text} />
        <Card outlined>
          <Money parts={methodParts(note)} />
        </Card>
        <Text variant="small" color="textMuted" center>
          {note.isDeposit ? translate('payments.checkout.nothingPaid') : countText('payments.checkout.stillOpen', count)}
        </Text>
      </Sheet>
    )
  }
  if (step.at === 'unknown' || step.at === 'submitting') {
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
        <Card outlined>
          <Money
            parts={[
              ...methodParts(note),
              ...(note.isDeposit ? [] : [{ label: translate('payments.invoiceCount'), amount: String(note.invoices.length) }]),
              { label: translate('payments.checkout.submitted'), amount: dateTimeUtils.getLocalDateTimeByFormat(null, note.sentAt) },
            ]}
          />
        </Card>
        <Hint icon="receipt" text={translate(`payments.checkout.where${note.isDeposit ? 'Deposit' : note.isWire ? 'Wire' : ''}`)} onPress={onShowHistory} />
        {note.again && <Hint icon="shield" text={translate('payments.checkout.chargedOnce')} />}
      </Sheet>
    )
  }
  return <PaidOutcome {...sheet} store={store} note={note} receipt={step.receipt} onShowPaid={onShowPaid} foot={back('main')} />
})

interface HintProps {
  icon: IconName
  text: string
  onPress?: () => void
}

/** What is true whatever has become of the payment. */
const Hint = ({ icon, text, onPress }: HintProps) => (
  <Touchable disabled={!onPress} role={onPress ? 'link' : 'none'} onPress={onPress} style={styles.hint}>
    <Icon name={icon} size={20} color={theme.colors.link} />
    <Text variant="small" style={styles.words}>
      {text}
    </Text>
    {onPress && <Icon name="chevron-right" size={20} color={theme.colors.textMuted} />}
  </Touchable>
)

const styles = StyleSheet.create({
  hint: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.ms },
  words: { flex: 1 },
})
