import type { Outcome } from '../../../state/requests/safeRequest'

/** What became of a refund, as its text key says: all, a part, nothing, or nobody knows. */
export type RefundOutcome = 'full' | 'partial' | 'failed' | 'notOnline' | 'unknown'

/** A refusal without a reason that is known here tells nothing about the money. */
export function refundOutcome(outcome: Outcome): RefundOutcome {
  if (outcome.result === 'done') {
    const status = outcome.data?.depositRefundStatus
    return status === 'FULLY_REFUNDED' ? 'full' : status === 'PARTIALLY_REFUNDED' ? 'partial' : status === 'FAILED' ? 'failed' : 'unknown'
  }
  const errors = outcome.answer.data
  return Array.isArray(errors) && errors[0]?.code === 'FOUND_NON_ONLINE_TRANSACTION' ? 'notOnline' : 'unknown'
}
