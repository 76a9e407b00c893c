import type { HttpFailure } from '../../services/httpClient'
import { memberApi } from '../../services/memberApi'
import type { SignIn } from '../../services/secureMds'
import { explainRefusal, loginMessages, type SignInOutcome } from '../../services/signInAnswer'
import { ACTION_TYPES } from '../actionTypes'
import type { DeferredAction } from '../appState'
import { counterActions } from '../lots/counterActions'
import { snackbarActions } from '../messages/snackbarActions'
import { createRequestTickets } from '../requestTickets'
import { accountActions } from './accountActions'
import { forgetMember, onMemberLeft } from './memberSession'
import { owedSignOut } from './owedSignOut'
import { ownSession } from './ownSession'
import { signInCredential } from './signInCredential'

const tickets = createRequestTickets()
onMemberLeft(tickets.invalidate)

const bioMetricEnroll = (on: boolean) => ({ type: ACTION_TYPES.ENROLL_BIOMETRIC, response: { bioMetricEnroll: on } })
const setShowBiometricEnroll = (shown: boolean) => ({ type: ACTION_TYPES.SHOW_ENROLL_BIOMETRIC, response: shown })
const westernUnionPaymentAlert = (seen: boolean) => ({ type: ACTION_TYPES.WESTERN_UNION_ALERT, response: { westernUnionPaymentAlert: seen } })
const setPasswordExpired = (expired: boolean) => ({ type: ACTION_TYPES.SET_PASSWORD_EXPIRED, response: expired })

const refuse =
  (text: string): DeferredAction =>
  (dispatch) => {
    dispatch({ type: ACTION_TYPES.SET_LOGIN_ERROR })
    dispatch(snackbarActions.showError(text))
  }

const admit =
  ({ member, userName, asksSecurityQuestions }: Extract<SignInOutcome, { result: 'signedIn' }>): DeferredAction =>
  (dispatch, getState) => {
    const { memberId } = member
    const { user: lastName } = getState().settings
    // What the last member has answered once is asked again.
    if (!lastName || (userName && String(lastName) !== String(userName))) {
      dispatch(setShowBiometricEnroll(true))
      dispatch(westernUnionPaymentAlert(false))
    }
    dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: member })
    ownSession.claim(getState())
    if (userName) dispatch({ type: ACTION_TYPES.SAVE_USER_NAME, response: userName })
    if (asksSecurityQuestions) void dispatch(accountActions.securityQuestions())
    // The member-data service has told everything at sign-in already.
    if (memberId && !getState().siteConfig.enableMds) void dispatch(accountActions.getBuyerInfo(memberId))
    dispatch(counterActions.getCounterOnSignIn())
  }

const login =
  (credentials: SignIn): DeferredAction<Promise<void>> =>
  async (dispatch, getState) => {
    const isNewest = tickets.take()
    dispatch({ type: ACTION_TYPES.SET_LOADER_LOGIN })
    const site = getState().siteConfig
    const signOut = memberApi.logoutRequest()
    const onFile = signInCredential.read()
    try {
      const { data: outcome } = await owedSignOut.signIn(signOut, () => memberApi.login(credentials), ({ data }) => data.result !== 'refused')
      const lastPerson = (await onFile)?.username
      if (!isNewest()) {
        const { isLoading, user } = getState().auth
        // The service has opened a session for somebody who has left.
        if (!isLoading && !user?.isAuthenticated) void owedSignOut.owe(signOut)
        return
      }
      if (outcome.result === 'refused') return dispatch(refuse(loginMessages()))
      // The finger or face on file opens what is stored now: it has to be the same person's.
      if (getState().settings.biometricEnroll && lastPerson !== credentials.username) {
        dispatch(bioMetricEnroll(false))
        dispatch(setShowBiometricEnroll(true))
      }
      void signInCredential.store(credentials)
      dispatch(outcome.result === 'passwordExpired' ? setPasswordExpired(true) : admit(outcome))
    } catch (error) {
      if (!isNewest()) return
      const failure = (error ?? {}) as HttpFailure
      if (failure.data) {
        // Whoever typed a wrong password may not be the owner of the finger or face on file.
        dispatch(bioMetricEnroll(false))
        dispatch(setShowBiometricEnroll(true))
      }
      const refusal = explainRefusal(site, failure)
      dispatch('isLocked' in refusal ? { type: ACTION_TYPES.SET_ACCLOCK_ERROR } : refuse(refusal.text))
    }
  }

const clearSignInErrorResponse = () => ({ type: ACTION_TYPES.CLEAR_SIGININ_RESPONSE })

/** Sign-in, sign-out and everything that changes the signed-in member. */
export const AuthActions = {
  ...accountActions,
  login,

  /** Signs out here at once, whatever the service makes of it; completes when it has answered. */
  logout: (): DeferredAction<Promise<void>> => async (dispatch, getState) => {
    const isSignedIn = getState().auth.user?.isAuthenticated
    const answered = isSignedIn && owedSignOut.owe(memberApi.logoutRequest())
    dispatch(forgetMember())
    await answered
  },

  /** A registration or a change of membership needs a fresh member record. */
  reLoginAfterRegistrationComplete: (): DeferredAction<Promise<void>> => async (dispatch) => {
    const credential = await signInCredential.read()
    if (credential) await dispatch(login(credential))
  },

  clearSignInErrorResponse,
  /** The member has left while the sign-in was under way. */
  giveUpLogin: (): DeferredAction => (dispatch) => {
    tickets.invalidate()
    dispatch(clearSignInErrorResponse())
  },
  setLoaderLogin: () => ({ type: ACTION_TYPES.SET_LOADER_LOGIN }),
  setPasswordExpired,
  bioMetricEnroll,
  setShowBiometricEnroll,
  westernUnionPaymentAlert,
  setShowWesternUnionPaymentAlert: (shown: boolean) => ({ type: ACTION_TYPES.SHOW_WESTERN_UNION_ALERT, response: shown }),
  updateMemberStatusMDS: () => ({ type: ACTION_TYPES.SET_MDS_MEMBER_STATUS }),
}
