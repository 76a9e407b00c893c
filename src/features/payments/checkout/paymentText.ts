import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { amounts } from '../amounts'
import type { PaymentNote } from './paymentTruth'

const toldBy = ({ isWire, isDeposit }: Pick<PaymentNote, 'isWire' | 'isDeposit'>) => {
  if (isWire) return 'payments.checkout.announcedText'
  return isDeposit ? 'payments.checkout.submittedText' : 'payments.panelView.markedPaid'
}

/** A transfer is only announced: its money is still to be sent. */
export const paymentTitle = ({ isWire }: Pick<PaymentNote, 'isWire'>): string => i18n.translate(isWire ? 'global.thankYou' : 'registration.success')

/** "Your Payment of $2,411.75 USD has been marked paid." */
export const paymentText = (
  note: Pick<PaymentNote, 'amount' | 'currency' | 'isWire' | 'isDeposit'>,
  hasCents?: boolean,
): string => fillText(toldBy(note), { amount: amounts.withCode(note.amount, note.currency, hasCents) })
