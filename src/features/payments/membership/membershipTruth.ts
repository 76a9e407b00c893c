import { secureMds } from '../../../services/secureMds'
import { appStateStore } from '../../../state/appStateStore'
import { accountActions } from '../../../state/member/accountActions'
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

export function membershipState(): MembershipState {
  const { membershipType, membershipRenewDueDate } = getState().auth.user?.details ?? {}
  return { type: membershipType, end: membershipRenewDueDate }
}

/** A payment shows in another membership, or in one that lasts longer. */
export const isRenewed = (before: MembershipState, now: MembershipState): boolean =>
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

/** Whether a payment is in whose answer was lost. That it does not show proves nothing. */
export async function isMembershipPaid(purpose: 'buy' | 'upgrade', facts: PaymentFacts, before: MembershipState): Promise<boolean> {
  if (!getState().auth.user?.isAuthenticated) return isRegistrationPaid(facts)
  if (purpose === 'buy') return Boolean((await dispatch(accountActions.readAccountAlerts())).memberRegistration?.isStep2Completed)
  await dispatch(accountActions.getAccountInfo())
  return isRenewed(before, membershipState())
}
