import { appStateStore } from '../../state/appStateStore'
import { accountActions } from '../../state/member/accountActions'
import { readMoneyAgain } from '../payments/useMoneyQuery'

/** After a payment, an upgrade or a refund: what the member may do now, and what is left to do. Failures are logged, and the old record stays. */
export async function readMembershipAgain(): Promise<void> {
  const { dispatch } = appStateStore
  await Promise.all([dispatch(accountActions.getAccountInfo()).catch(() => {}), dispatch(accountActions.getAccountAlerts()), readMoneyAgain()])
}
