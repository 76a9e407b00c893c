import type { MemberPaymentMethod } from '../../../services/memberPaymentMethod'
import { secureMds } from '../../../services/secureMds'
import { appStateStore } from '../../../state/appStateStore'
import { AuthActions } from '../../../state/member/authActions'
import type { Verdict } from '../../../state/requests/judgeAnswer'
import type { Outcome } from '../../../state/requests/safeRequest'
import { readMoneyAgain } from '../useMoneyQuery'

/** After a change of the methods on file: where its answer was lost, or is a refusal, the list tells whether it was made. */
export async function lookForChange({ result }: Outcome, isMade: (methods: readonly MemberPaymentMethod[]) => boolean): Promise<Verdict | undefined> {
  await Promise.allSettled([readMoneyAgain(), appStateStore.dispatch(AuthActions.getAccountInfo())])
  if (result === 'done') return
  const { data } = await secureMds.getPaymentMethods()
  return isMade(data) ? 'done' : 'refused'
}
