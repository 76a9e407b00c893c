import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import { appStateStore } from '../../../state/appStateStore'
import type { FollowUp } from '../../../state/requests/unansweredRequests'
import { amounts } from '../amounts'
import { readMoneyAgain } from '../useMoneyQuery'
import { paymentText, paymentTitle } from './paymentText'
import { findPayment, type PaymentNote } from './paymentTruth'

/** A payment that does not show may still come; the payments page goes on from its note. */
export const followUpPayment: FollowUp<PaymentNote> = async ({ facts }, isSettled) => {
  const { memberId = 0 } = appStateStore.getState().auth.user ?? {}
  if (await findPayment(facts, { member: { memberId }, currency: facts.currency })) {
    void readMoneyAgain()
    return { title: paymentTitle(facts), text: paymentText(facts) }
  }
  if (!isSettled) return undefined
  // It may come up over another payment, which it does not mean.
  const title = labelled(i18n.translate('payments.checkout.unknown'), amounts.withCode(facts.amount, facts.currency))
  return { title, text: i18n.translate('payments.checkout.unknownText'), isOpen: true }
}
