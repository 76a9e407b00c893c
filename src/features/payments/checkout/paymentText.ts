import { fillText } from '../../../i18n/fillText'
import { amounts } from '../amounts'
import type { PaymentNote } from './paymentTruth'

const toldBy = ({ isWire, isDeposit }: Pick<PaymentNote, 'isWire' | 'isDeposit'>) => {
  if (isWire) return 'payments.checkout.announcedText'
  return isDeposit ? 'payments.checkout.submittedText' : 'payments.panelView.markedPaid'
}

/** "Your Payment of $2,411.75 USD has been marked paid." */
export const paymentText = (
  note: Pick<PaymentNote, 'amount' | 'currency' | 'isWire' | 'isDeposit'>,
  hasCents?: boolean,
): string => fillText(toldBy(note), { amount: amounts.withCode(note.amount, note.currency, hasCents) })
