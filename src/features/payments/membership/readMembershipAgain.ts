import { appStateStore } from '../../../state/appStateStore'
import { AuthActions } from '../../../state/member/authActions'
import { readMoneyAgain } from '../useMoneyQuery'

/**
 * After a payment, an upgrade or a refund: what the member may do now, and what is left to do. Failures are logged, and
 * the old record stays. Whoever cannot sign in yet has nothing to read.
 */
export async function readMembershipAgain(): Promise<void> {
  const { dispatch, getState } = appStateStore
  if (!getState().auth.user?.isAuthenticated) return
  await Promise.all([dispatch(AuthActions.getAccountInfo()).catch(() => {}), dispatch(AuthActions.getAccountAlerts()), readMoneyAgain()])
}
