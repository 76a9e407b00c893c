import { useCallback, useEffect } from 'react'
import { i18n } from '../../i18n/i18n'
import { useAppDispatch } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { PromptDialog } from './PromptDialog'
import { translateFor, useBiometricMethod } from './useBiometricMethod'

/** Offers to sign in without a password next time. A device that cannot do that declines by itself. */
export function BiometricSignInModal() {
  const dispatch = useAppDispatch()
  const method = useBiometricMethod()

  const answer = useCallback(
    (isWanted: boolean) => {
      dispatch(AuthActions.bioMetricEnroll(isWanted))
      dispatch(AuthActions.setShowBiometricEnroll(false))
      dispatch(AuthActions.setShowWesternUnionPaymentAlert(true))
    },
    [dispatch],
  )
  useEffect(() => {
    if (method === null) answer(false)
  }, [answer, method])

  if (!method) return null
  return (
    <PromptDialog
      icon={method === 'FaceID' ? 'face' : 'fingerprint'}
      title={translateFor(method, 'biometricLoginTitle')}
      text={translateFor(method, 'biometricLoginBody')}
      answers={[
        { text: i18n.translate('global.no'), onPress: () => answer(false) },
        { text: i18n.translate('global.yes'), onPress: () => answer(true) },
      ]}
      testId="biometricSignInPrompt"
    />
  )
}
