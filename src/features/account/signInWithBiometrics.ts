import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import type { BiometricMethod } from '../../platform/biometrics'
import { device } from '../../platform/device'
import type { DeferredAction } from '../../state/appState'
import { AuthActions } from '../../state/member/authActions'
import { ownersSignIn } from '../../state/member/ownersSignIn'
import { signInCredential } from '../../state/member/signInCredential'
import { nameOfMethod, translateFor } from './useBiometricMethod'

const reason = (method: BiometricMethod) => translateFor(method, 'biometricLoginPrompt')

const say =
  (method: BiometricMethod, title: string, key: 'biometricLoginFailedBody' | 'biometricLoginAlert'): DeferredAction =>
  (_, getState) =>
    showAlert(title, translateFor(method, getState().siteConfig.isGlobalStack ? `${key}GStack` : key), [{ text: i18n.translate('global.ok') }])

const askForPassword = (method: BiometricMethod) => say(method, nameOfMethod(method), 'biometricLoginAlert')

/** From now on the owner can sign in with the password of this session and without typing it. */
export const enrollBiometrics =
  (method: BiometricMethod): DeferredAction<Promise<void>> =>
  async (dispatch) => {
    const credential = await signInCredential.read()
    if (!credential) return dispatch(askForPassword(method))
    if (await ownersSignIn.store(credential, reason(method))) dispatch(AuthActions.bioMetricEnroll(true))
  }

/** Signs in with what the owner has put behind finger or face. */
export const signInWithBiometrics =
  (method: BiometricMethod): DeferredAction<Promise<void>> =>
  async (dispatch, getState) => {
    if (!getState().settings.biometricEnroll || !(await ownersSignIn.userName())) return dispatch(askForPassword(method))

    // Hides the form behind the device's own dialog, which leaves most of the screen free.
    if (device.platformName === 'ios') dispatch(AuthActions.setLoaderLogin())
    const credential = await ownersSignIn.read(reason(method))
    if (credential) return dispatch(AuthActions.login(credential))

    dispatch(AuthActions.clearSignInErrorResponse())
    dispatch(AuthActions.bioMetricEnroll(false))
    dispatch(say(method, translateFor(method, 'biometricLoginFailedTitle'), 'biometricLoginFailedBody'))
  }
