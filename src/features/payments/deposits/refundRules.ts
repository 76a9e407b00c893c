import type { BalanceSummary } from '../../../services/billingRecords'
import type { Outcome } from '../../../state/requests/safeRequest'
import { amounts } from '../amounts'

interface RefundMember {
  isBasic?: boolean
  isRoleGuest?: boolean
  isRoleDowngraded?: boolean
}

/** Where the refund link leads: to the request, to the reasons why there is none now, or there is no link. */
export function refundWay({ isBasic, isRoleGuest, isRoleDowngraded }: RefundMember, balance: BalanceSummary): 'request' | 'reasons' | 'none' {
  const mayAsk = isBasic || (isRoleGuest && isRoleDowngraded)
  if (!mayAsk || amounts.cents(balance.depositOnFile) < 100) return 'none'
  if (balance.enableDepositRefunds) return 'request'
  return (balance.outstandingCharges ?? 0) > 0 || (balance.preliminaryBidCount ?? 0) > 0 ? 'reasons' : 'none'
}

/** The amount in cents, or what is wrong with it. */
export type RefundAmount = { cents: number } | { fault: 'missing' | 'notAnAmount' | 'aboveDeposit' }

export function readRefundAmount(typed: string, deposit: number): RefundAmount {
  const text = typed.trim()
  if (!text) return { fault: 'missing' }
  const cents = /^\d{1,9}([.,]\d{1,2})?$/.test(text) ? amounts.cents(text.replace(',', '.')) : 0
  if (cents <= 0) return { fault: 'notAnAmount' }
  return cents > deposit ? { fault: 'aboveDeposit' } : { cents }
}

/** What became of a refund, as its text key says: all, a part, nothing, or nobody knows; "changed" is the deposit before anything was sent. */
export type RefundOutcome = 'full' | 'partial' | 'failed' | 'notOnline' | 'unknown' | 'changed'

const OUTCOMES: Record<string, RefundOutcome | undefined> = { FULLY_REFUNDED: 'full', PARTIALLY_REFUNDED: 'partial', FAILED: 'failed' }

/** Whether the record of a refund says that money goes back. */
export function isRefunded({ depositRefundStatus = '' }: { depositRefundStatus?: string }): boolean | undefined {
  const outcome = OUTCOMES[depositRefundStatus]
  return outcome && outcome !== 'failed'
}

/** A refusal without a reason that is known here tells nothing about the money. */
export function refundOutcome(outcome: Outcome): RefundOutcome {
  const answer = outcome.result === 'done' ? outcome.data : outcome.answer.data
  return OUTCOMES[answer?.depositRefundStatus] ?? (answer?.[0]?.code === 'FOUND_NON_ONLINE_TRANSACTION' ? 'notOnline' : 'unknown')
}
