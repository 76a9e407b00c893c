import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import { biometrics, type BiometricMethod } from '../../platform/biometrics'
import { device } from '../../platform/device'
import type { DeferredAction } from '../../state/appState'
import { AuthActions } from '../../state/member/authActions'
import { signInCredential } from '../../state/member/signInCredential'
import { nameOfMethod, translateFor } from './useBiometricMethod'

/** Signs in with the last password that was accepted, once the device has recognised its owner. */
export const signInWithBiometrics =
  (method: BiometricMethod): DeferredAction<Promise<void>> =>
  async (dispatch, getState) => {
    const { settings, siteConfig } = getState()
    const say = (key: 'biometricLoginFailedBody' | 'biometricLoginAlert') => translateFor(method, siteConfig.isGlobalStack ? `${key}GStack` : key)
    const ok = i18n.translate('global.ok')

    const credential = settings.biometricEnroll ? await signInCredential.read() : undefined
    if (!credential) return showAlert(nameOfMethod(method), say('biometricLoginAlert'), [{ text: ok }])

    // Hides the form behind the device's own dialog, which leaves most of the screen free.
    if (device.platformName === 'ios') dispatch(AuthActions.setLoaderLogin())
    const isOwner = await biometrics.authenticate(translateFor(method, 'biometricLoginPrompt')).catch(() => false)
    if (isOwner) return dispatch(AuthActions.login(credential))

    dispatch(AuthActions.clearSignInErrorResponse())
    dispatch(AuthActions.bioMetricEnroll(false))
    showAlert(translateFor(method, 'biometricLoginFailedTitle'), say('biometricLoginFailedBody'), [{ text: ok }])
  }
