import { fillText } from '../../../i18n/fillText'
import { amounts } from '../amounts'
import type { PaymentNote } from './paymentTruth'

/** "Your Payment of $2,411.75 USD has been marked paid." */
export const paymentText = (
  { amount, currency, isWire, isDeposit }: Pick<PaymentNote, 'amount' | 'currency' | 'isWire' | 'isDeposit'>,
  hasCents?: boolean,
): string =>
  fillText(isWire || isDeposit ? 'payments.checkout.submittedText' : 'payments.panelView.markedPaid', {
    amount: amounts.withCode(amount, currency, hasCents),
  })
