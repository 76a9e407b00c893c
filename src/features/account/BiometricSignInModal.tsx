/*
 * Asks whether to use biometrics from now on, and passes on to the payment alert once that is
 * answered.
 */
import { useCallback, useEffect } from 'react'
import { i18n } from '../../i18n/i18n'
import { useAppDispatch } from '../../state/appStateStore'
import { AuthActions } from '../../state/member/authActions'
import { PromptDialog } from './PromptDialog'
import { enrollBiometrics } from './signInWithBiometrics'
import { translateFor, useBiometricMethod } from './useBiometricMethod'

/** Offers to sign in without a password next time. A device that cannot do that declines by itself. */
export function BiometricSignInModal() {
  const dispatch = useAppDispatch()
  const method = useBiometricMethod()

  // Lowers this prompt's flag and raises the next one's, whichever way the question was settled.
  const close = useCallback(() => {
    dispatch(AuthActions.setShowBiometricEnroll(false))
    dispatch(AuthActions.setShowWesternUnionPaymentAlert(true))
  }, [dispatch])
  const decline = useCallback(() => {
    dispatch(AuthActions.bioMetricEnroll(false))
    close()
  }, [close, dispatch])
  // The callbacks are memoized, so the effect declines once when the method becomes `null`, not at
  // every render.
  useEffect(() => {
    if (method === null) decline()
  }, [decline, method])

  // Both `null` and a method not yet known draw nothing, but only `null` declines.
  if (!method) return null
  return (
    <PromptDialog
      icon={method === 'FaceID' ? 'face' : 'fingerprint'}
      title={translateFor(method, 'biometricLoginTitle')}
      text={translateFor(method, 'biometricLoginBody')}
      answers={[
        { text: i18n.translate('global.no'), onPress: decline },
        { text: i18n.translate('global.yes'), onPress: () => void dispatch(enrollBiometrics(method)).then(close) },
      ]}
      testId="biometricSignInPrompt"
    />
  )
}
