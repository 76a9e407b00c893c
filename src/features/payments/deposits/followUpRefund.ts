import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import type { FollowUp } from '../../../state/requests/unansweredRequests'
import { amounts } from '../amounts'
import { readDeposit } from '../balance/readDeposit'
import { readMoneyAgain } from '../useMoneyQuery'

/** Amounts in cents. */
export interface RefundNote {
  asked: number
  currency: string
  /** The deposit as it was before. */
  deposit: number
}

/** What has left the deposit has gone back to the member. */
export const followUpRefund: FollowUp<RefundNote> = async ({ facts: { asked, currency, deposit } }, isSettled) => {
  const refunded = deposit - (await readDeposit(currency))
  if (refunded <= 0 && !isSettled) return undefined
  void readMoneyAgain()
  const title = i18n.translate('payment.requestRefund')
  // More has come in meanwhile, and hides whether anything has left.
  if (refunded < 0) return { title, text: i18n.translate('payments.refund.unknown') }
  const text = refunded === 0 ? i18n.translate('global.notCarriedOut') : fillText('payments.refund.refunded', { amount: amounts.withCode(refunded, currency) })
  return { title, isDone: refunded > 0, text: refunded > 0 && refunded < asked ? `${text}\n${i18n.translate('payments.refund.partial')}` : text }
}
