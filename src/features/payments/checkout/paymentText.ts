import { i18n } from '../../../i18n/i18n'
import { amounts } from '../amounts'
import type { PaymentNote } from './paymentTruth'

/** "Your Payment of $2,411.75 USD has been marked paid." */
export const paymentText = ({ amount, currency, isWire, isDeposit }: Pick<PaymentNote, 'amount' | 'currency' | 'isWire' | 'isDeposit'>): string =>
  [
    i18n.translate('payments.panelView.yourPayOf'),
    amounts.withCode(amount, currency, true),
    i18n.translate(isWire || isDeposit ? 'payments.checkout.submittedText' : 'payments.panelView.markedPaid'),
  ].join(' ')
