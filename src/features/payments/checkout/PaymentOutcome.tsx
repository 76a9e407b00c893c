import { observer } from 'mobx-react-lite'
import { countText } from '../../../i18n/countText'
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { i18n } from '../../../i18n/i18n'
import { invoiceTitle } from '../../../i18n/invoiceTitle'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { Money } from '../../../ui/Money'
import { Outcome } from '../../../ui/Outcome'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import { amounts } from '../amounts'
import type { CheckoutStep, CheckoutStore } from './CheckoutStore'
import { paymentText } from './paymentText'
import type { PaymentNote } from './paymentTruth'

const { translate } = i18n

interface PaymentOutcomeProps {
  store: CheckoutStore
  step: Extract<CheckoutStep, { at: 'paid' | 'refused' | 'unknown' | 'submitting' }>
  onClose: () => void
  onShowHistory?: () => void
}

/** What was paid is split by method, so that it adds up. */
const methodParts = ({ amount, funds, methodText, currency }: PaymentNote) => [
  ...(funds > 0 ? [{ label: translate('payments.panelView.availableFunds'), amount: amounts.text(funds, currency, true) }] : []),
  ...(methodText ? [{ label: methodText, amount: amounts.text(amount - funds, currency, true) }] : []),
]

/** How a payment ended, and what is true now. */
export const PaymentOutcome = observer(function PaymentOutcome({ store, step, onClose, onShowHistory }: PaymentOutcomeProps) {
  const { note } = step
  const back = (kind: 'main' | 'quiet') => <BrandButton kind={kind} text={translate('payments.panelView.backToPayments')} onSubmit={onClose} testId="backToPayments" />
  const isBusy = step.at === 'submitting'
  const sheet = { tall: true, label: translate('payments.panelView.checkOut'), onClose: isBusy ? undefined : onClose, testId: 'checkout' }
  const total = amounts.withCode(note.amount, note.currency, true)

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
        <Card>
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
            <BrandButton commits kind="quiet" text={translate('epay.tryAgain')} busy={isBusy} onSubmit={() => void store.confirm()} testId="tryAgain" />
          </>
        }
      >
        <Outcome kind="unknown" title={translate('payments.checkout.unknown')} text={translate('payments.checkout.unknownText')} />
        <Card>
          <Money
            parts={[
              ...methodParts(note),
              ...(note.isDeposit ? [] : [{ label: translate('payments.invoiceCount'), amount: String(note.invoices.length) }]),
              { label: translate('payments.checkout.submitted'), amount: dateTimeUtils.getLocalDateTimeByFormat(null, note.sentAt) },
            ]}
          />
        </Card>
        <Banner icon="receipt" text={translate(`payments.checkout.where${note.isDeposit ? 'Deposit' : note.isWire ? 'Wire' : ''}`)} onPress={onShowHistory} />
        <Banner icon="shield" text={translate('payments.checkout.chargedOnce')} />
      </Sheet>
    )
  }
  const { receipt } = step
  const reference = receipt?.payment?.paymentDetails?.find(({ txnReferenceNum }) => txnReferenceNum)?.txnReferenceNum
  const isForVehicle = receipt?.invoices?.some(({ invoiceType }) => invoiceType === 'LOT')
  return (
    <Sheet {...sheet} foot={back('main')}>
      <Outcome
        kind="done"
        title={note.isWire ? `${translate('global.thankYou')}!` : translate('registration.success')}
        text={paymentText(note)}
      />
      {note.isWire && (
        <>
          {reference ? (
            <Text variant="bodyStrong" center selectable testID="wireReference">
              {`${translate('payment.referenceNumber')}: #${reference}`}
            </Text>
          ) : (
            <Banner tone="danger" text={translate('payments.checkout.referenceLost')} testId="referenceLost" />
          )}
          <Text center>{translate('payments.panelView.wireSuccessText1')}</Text>
          <Banner tone="warning" text={translate('payments.panelView.wireSuccessText2')} />
          <Text variant="note" color="textMuted">
            {translate('payments.panelView.wireSuccessText3')}
          </Text>
        </>
      )}
      {!note.isWire && isForVehicle && (
        <Banner
          icon="document-check"
          title={translate('payments.panelView.whatHappNextTxt1')}
          text={`${translate('payments.panelView.whatHappNextTxt2')} ${translate('payments.panelView.whatHappNextTxt3')}`}
        />
      )}
      <Card title={translate('payments.panelView.tranSummary')} testId="transactionSummary">
        <Money
          parts={(receipt?.invoices ?? []).map(({ invoiceDescription = '', lotNumber, invoiceNumber, balanceDue, secureFundDiscountAmount = balanceDue, appliedAmount = secureFundDiscountAmount }) => ({
            label: `${invoiceTitle(invoiceDescription)} (${lotNumber ?? invoiceNumber})`, amount: amounts.text(amounts.cents(appliedAmount), note.currency, true),
          }))}
        />
        <Money parts={methodParts(note)} total={{ label: translate('global.total'), amount: total }} />
      </Card>
    </Sheet>
  )
})
