/*
 * Words the notice for a refund request whose answer was lost, or yields undefined while the
 * refund is not found and the request is not settled.
 */
import { i18n } from '../../../i18n/i18n'
import type { FollowUp } from '../../../state/requests/unansweredRequests'
import { isGivenBack, type RefundNote } from './useRefund'

export const followUpMembershipRefund: FollowUp<RefundNote> = async ({ facts }, isSettled) => {
  const isDone = await isGivenBack(facts)
  if (!isDone && !isSettled) return undefined
  // For someone who was a guest before, a refund not found is no proof of failure.
  const notDone = facts.wasGuest ? 'membership.refund.unclear' : 'global.notCarriedOut'
  return { title: i18n.translate('payment.refundMembership'), text: i18n.translate(isDone ? 'refund.success' : notDone) }
}
