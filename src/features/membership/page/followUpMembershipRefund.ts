import { i18n } from '../../../i18n/i18n'
import { appStateStore } from '../../../state/appStateStore'
import { AuthActions } from '../../../state/member/authActions'
import type { FollowUp } from '../../../state/requests/unansweredRequests'

/** Whoever gives a membership back is a guest from then on. */
export const followUpMembershipRefund: FollowUp = async (_, isSettled) => {
  await appStateStore.dispatch(AuthActions.getAccountInfo())
  const isDone = appStateStore.getState().auth.user?.isRoleGuest
  if (!isDone && !isSettled) return undefined
  return { title: i18n.translate('payment.refundMembership'), text: i18n.translate(isDone ? 'refund.success' : 'global.notCarriedOut') }
}
