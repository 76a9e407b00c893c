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
import { accountId } from './accountId'
import { hostSessions } from './hostSessions'
import { forgetMember, onMemberLeft } from './memberSession'
import { ownersSignIn } from './ownersSignIn'
import { ownSession } from './ownSession'
import { signInCredential } from './signInCredential'

const tickets = createRequestTickets()
let attempt = new AbortController()

/** Nobody waits for the sign-in that is under way. */
function callOff(): void {
  tickets.invalidate()
  attempt.abort()
}
onMemberLeft(callOff)

const bioMetricEnroll =
  (on: boolean): DeferredAction =>
  (dispatch) => {
    if (!on) void ownersSignIn.remove()
    dispatch({ type: ACTION_TYPES.ENROLL_BIOMETRIC, response: { bioMetricEnroll: on } })
  }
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
  ({ member, userName, savesUserName, asksSecurityQuestions }: Extract<SignInOutcome, { result: 'signedIn' }>): DeferredAction =>
  (dispatch, getState) => {
    const { memberId } = member
    const { user: lastName } = getState().settings
    // What the last member has answered once is asked again.
    if (!lastName || String(lastName) !== String(userName)) {
      dispatch(setShowBiometricEnroll(true))
      dispatch(westernUnionPaymentAlert(false))
    }
    dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: member })
    ownSession.claim(getState())
    const { zipCodeTypedBy } = getState().settings
    if (zipCodeTypedBy && zipCodeTypedBy !== accountId(getState())) dispatch({ type: ACTION_TYPES.SET_DEFAULT_ZIPCODE, response: { zip: '' } })
    if (savesUserName) dispatch({ type: ACTION_TYPES.SAVE_USER_NAME, response: userName })
    if (asksSecurityQuestions) void dispatch(accountActions.securityQuestions())
    // The member-data service has told everything at sign-in already.
    if (memberId && !getState().siteConfig.enableMds) void dispatch(accountActions.getBuyerInfo(memberId))
    dispatch(counterActions.getCounterOnSignIn())
  }

const login =
  (credentials: SignIn): DeferredAction<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().auth.user?.isAuthenticated) void dispatch(forgetMember())
    callOff()
    attempt = new AbortController()
    const { signal } = attempt
    const isNewest = tickets.take()
    dispatch({ type: ACTION_TYPES.SET_LOADER_LOGIN })
    const site = getState().siteConfig
    const owner = ownersSignIn.userName()
    const signOut = memberApi.logoutRequest()
    // Who has to choose a new password first is a guest here. What nobody waits for may have been answered all the same.
    const isLeft = (answer?: { data: SignInOutcome }) =>
      isNewest() ? answer?.data.result === 'passwordExpired' : !!answer || ownSession.isShown(getState())
    async function send() {
      const isOvertaken = ownSession.watch()
      const answer = await memberApi.login(credentials, signal)
      if (answer.data.result !== 'signedIn' || !isOvertaken()) return answer
      // This tab has slept, or waited too long: nobody knows whose session it is now, so it ends, in all tabs.
      void hostSessions.end(signOut)
      ownSession.claim(getState())
      throw {} satisfies HttpFailure
    }
    async function take({ data: outcome }: { data: SignInOutcome }) {
      const isOwner = (await owner) === credentials.username
      if (!isNewest()) return
      if (outcome.result === 'refused') return void dispatch(refuse(loginMessages()))
      // The finger or face on file opens another person's account, or soon none: its password is replaced.
      if (getState().settings.biometricEnroll && (!isOwner || outcome.result === 'passwordExpired')) {
        dispatch(bioMetricEnroll(false))
        dispatch(setShowBiometricEnroll(true))
      }
      void signInCredential.store(credentials)
      dispatch(outcome.result === 'passwordExpired' ? setPasswordExpired(true) : admit(outcome))
    }
    try {
      await hostSessions.signIn(signOut, { send, opensSession: ({ data }) => data.result !== 'refused', take, isLeft })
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

  logout: () => forgetMember(),

  clearSignInErrorResponse,
  /** For a page that opens: what went wrong on another one. A sign-in that is under way goes on, and shows that it does. */
  forgetRefusal: (): DeferredAction => (dispatch, getState) => {
    const { user, isLoading } = getState().auth
    if (!isLoading && !user?.isAuthenticated) dispatch(clearSignInErrorResponse())
  },
  /** The member has left while the sign-in was under way. */
  giveUpLogin: (): DeferredAction => (dispatch) => {
    callOff()
    dispatch(clearSignInErrorResponse())
  },
  setLoaderLogin: () => ({ type: ACTION_TYPES.SET_LOADER_LOGIN }),
  bioMetricEnroll,
  setShowBiometricEnroll,
  westernUnionPaymentAlert,
  setShowWesternUnionPaymentAlert: (shown: boolean) => ({ type: ACTION_TYPES.SHOW_WESTERN_UNION_ALERT, response: shown }),
  updateMemberStatusMDS: () => ({ type: ACTION_TYPES.SET_MDS_MEMBER_STATUS }),
}
