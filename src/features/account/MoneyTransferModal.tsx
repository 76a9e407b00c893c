/*
 * Shows a notice with a single OK answer, which sets its alert flag in the store to false. As no
 * `onClose` is passed, that button is the dialog's one way out.
 */
import { i18n } from '../../i18n/i18n'
import { useAppDispatch } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { PromptDialog } from './PromptDialog'

export function MoneyTransferModal() {
  const dispatch = useAppDispatch()
  return (
    <PromptDialog
      icon="cash"
      title={i18n.translate('payment.banner.westernUnion.title')}
      text={i18n.translate('payment.banner.westernUnion.body')}
      answers={[{ text: i18n.translate('global.ok'), onPress: () => dispatch(AuthActions.setShowWesternUnionPaymentAlert(false)) }]}
      testId="moneyTransferNotice"
    />
  )
}
