import type { PaymentEvent } from '../../../services/membershipPayments'
import { secureMds } from '../../../services/secureMds'
import { appStateStore } from '../../../state/appStateStore'
import { AuthActions } from '../../../state/member/authActions'
import { withinSession } from '../../../state/member/memberSession'
import { mdsUtils } from '../mdsUtils'
import { paymentEvent, type PaymentFacts } from './paymentEvent'

const { dispatch, getState } = appStateStore
const DAY = 86_400_000

/** What a membership is told by. */
export interface MembershipState {
  type?: string
  /** "2027-03-01T12:00:00Z" */
  end?: string
}

/** Nothing before the account was read. */
export function membershipState(): MembershipState | undefined {
  const { details } = getState().auth.user ?? {}
  return details && { type: details.membershipType, end: details.membershipRenewDueDate }
}

/** A payment shows in another membership, or in one that lasts longer. */
export const isRenewed = (before: MembershipState, now: MembershipState = before): boolean =>
  now.type !== before.type || Date.parse(now.end ?? '') - Date.parse(before.end ?? '') > DAY

/** The service makes one payment for a registration, and refuses to price another one. */
async function isRegistrationPaid(facts: PaymentFacts): Promise<boolean> {
  try {
    await secureMds.postPaymentEvent(paymentEvent('REGMBRSHPINIT', facts))
    return false
  } catch (failure) {
    return mdsUtils.handleMDSErrors(failure).code === 'PAYMENT_ALREADY_SUBMITTED'
  }
}

/** What was bought, and with what. */
export interface SoldMembership {
  productCode: string
  method: string
  renews: boolean
  isKept: boolean
}

/** What the device keeps of a payment until its outcome is known. */
export interface MembershipNote {
  purpose: 'buy' | 'upgrade'
  currency: string
  sold: SoldMembership
  /** The payment itself goes with the member's session. */
  again?: PaymentEvent
  /** In cents. */
  total: number
  /** The membership as it was before. */
  before: MembershipState
}

/** Whether a payment is in whose answer was lost. That it does not show proves nothing. */
export const isMembershipPaid = (purpose: 'buy' | 'upgrade', facts: PaymentFacts, before: MembershipState): Promise<boolean> =>
  getState().auth.user?.isAuthenticated ? isMemberPaid(purpose, before) : isRegistrationPaid(facts)

/** Rejects once the member has left: the next one's membership proves nothing. */
export async function isMemberPaid(purpose: 'buy' | 'upgrade', before: MembershipState): Promise<boolean> {
  if (purpose === 'buy') return Boolean((await withinSession(dispatch(AuthActions.readAccountAlerts()))).memberRegistration?.isStep2Completed)
  await withinSession(dispatch(AuthActions.getAccountInfo()))
  return isRenewed(before, membershipState())
}
