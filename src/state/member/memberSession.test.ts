/*
 * Runs sign-in, sign-out and the end of a session through the real store and actions, with only
 * the member service, the sender of requests and the biometrics replaced. Before each test the
 * site is reset and Anna, member 123456, signs in, so a test that needs a guest has to sign her
 * out first. The mocks in answers are shared: a test sets what the service will say, dispatches an
 * action and then looks at the state, the stored credentials and the calls. Tests of late answers
 * hold a promise open and settle it after the next sign-in.
 */
import { beforeEach, expect, test, vi } from 'vitest'

/**
 * The mock factories below are moved above the imports, so what they use has to be created by
 * vi.hoisted.
 */
const answers = vi.hoisted(() => ({
  login: vi.fn(), logout: vi.fn(), getUpdatedBidInfo: vi.fn(), saveSecurityQuestions: vi.fn(), updateBidderEmailData: vi.fn(), getBrokerDetails: vi.fn(),
  logoutRequest: () => ({ host: 'https://services.example', address: 'https://services.example/logout', headers: {} }),
}))
// A method that answers does not list gives a promise that never settles, so a request made on the
// side can neither fail nor change the state during a test.
vi.mock('../../services/memberApi', () => ({
  memberApi: new Proxy(answers, { get: (known, name) => Reflect.get(known, name) ?? (() => new Promise(() => {})) }),
}))

const sendRequest = vi.hoisted(() => vi.fn())
vi.mock('../../platform/sendRequest', () => ({ sendRequest }))

// Keeps the credential in the secure storage without asking for a finger, so a test can read back
// what was stored.
vi.mock('../../platform/biometrics', async () => {
  const { secureStorage } = await import('../../platform/secureStorage')
  return { biometrics: { keep: secureStorage.setItem, read: secureStorage.getItem } }
})

import { secureMds } from '../../services/secureMds'
import type { SignInOutcome } from '../../services/signInAnswer'
import { endedSessions } from '../../platform/endedSessions'
import { appStateStore } from '../appStateStore'
import { AuthActions } from './authActions'
import { authStore } from './authStore'
import { errorActions } from '../messages/errorActions'
import { onMemberLeft } from './memberSession'
import { ownersSignIn } from './ownersSignIn'
import { refreshBidInfo } from '../lots/refreshBidInfo'
import { signInCredential } from './signInCredential'
import { settingsActions } from '../site/settingsActions'
import { siteConfigActions } from '../site/siteConfigActions'

const { dispatch, getState } = appStateStore
const credentials = { username: 'anna', password: 'correct horse' }
/**
 * Stands for the stores and caches that register to be emptied. It is registered once, so its
 * calls are cleared before each test.
 */
const emptied = vi.fn()
onMemberLeft(emptied)

const messages: (string | undefined)[] = []
// The subscriber runs at later state changes too, while the same message is still in place;
// comparing with the last entry keeps it from being listed again.
appStateStore.subscribe(() => {
  const { message } = getState().snackBar
  if (message && messages.at(-1) !== message.displayText) messages.push(message.displayText)
})

const signedIn = (memberId: number, firstName?: string): SignInOutcome => ({
  result: 'signedIn',
  member: { isAuthenticated: true, memberId, details: { firstName } },
  userName: memberId,
  savesUserName: true,
  asksSecurityQuestions: false,
})

/**
 * Leaves traces of the member in several lists: the name, a bid of 800 and a balance of 900.
 * expectNobody searches for these three.
 */
async function signIn() {
  answers.login.mockResolvedValue({ data: signedIn(123456, 'Anna') })
  await dispatch(AuthActions.login(credentials))
  dispatch({ type: 'LOAD_LOTSWON', response: { results: [{ lotNumber: 11, deliveryOrdered: true }], resultCount: 1 } })
  dispatch({ type: 'LOAD_PAYMENTS_DUE', response: { results: [{ lotNumber: 11 }], resultCount: 1, totalBalanceDue: 900 } })
  dispatch({ type: 'LOAD_WATCHLIST_LOTS', response: [11] })
  dispatch({ type: 'SOLR_CALL_SUCCESS', response: { results: [{ lotNumber: 11, make: 'FORD', userMaxBid: 800 }], resultCount: 1 } })
}

function expectNobody() {
  const state = getState()
  expect(authStore.getIsAuthenticated()).toBe(false)
  expect(authStore.getUserDetails()).toEqual({})
  expect(state.auth.user ?? {}).toEqual({})
  // These three may outlast the member: the settings, for one, keep the user name 123456 after a
  // sign-out. The rest is searched as text, so a trace is found at whatever depth it lies.
  const { settings: _settings, siteConfig: _site, snackBar: _message, ...rest } = state
  expect(JSON.stringify(rest)).not.toMatch(/Anna|800|900/)
}

beforeEach(async () => {
  await dispatch(siteConfigActions.resetStateWithSiteConfig({ siteCode: 'QXVLMEA' }))
  answers.logout.mockResolvedValue({ status: 200 })
  // Cleared only after the reset above, which makes the member of the preceding test leave and
  // would otherwise be counted.
  emptied.mockClear()
  messages.length = 0
  await signIn()
})

test('a member is signed in everywhere, and the password lies in the secure storage alone', async () => {
  // Both stores have to hold the very same object, not just equal ones.
  expect(authStore.getUserDetails()).toBe(getState().auth.user)
  expect(authStore.getUserDetails().memberId).toBe(123456)
  expect(JSON.stringify(getState())).not.toContain(credentials.password)
  expect(await signInCredential.read()).toEqual(credentials)
})

test('sign-out leaves nothing of the member, though the service fails', async () => {
  // A failure without a status counts as 500 in signOut, which catches it, so the sign-out still
  // completes.
  answers.logout.mockRejectedValue({})
  await dispatch(AuthActions.logout())
  expectNobody()
  // The lot stays in the search results, as a guest may see it too; only the member's own bid of
  // 800 is taken out.
  expect(getState().searchResults.data).toEqual([{ lotNumber: 11, make: 'FORD' }])
  expect(getState().settings.user).toBe(123456)
  expect(emptied).toHaveBeenCalledOnce()
  expect(await signInCredential.read()).toBeUndefined()
})

test.each([503, 429])('a session that the services had no time to end, as %s says, is not asked with', async (status) => {
  answers.logout.mockRejectedValue({ status })
  await dispatch(AuthActions.logout())
  expect(endedSessions.covers('https://services.example/')).toBe(true)
})

// Two stores are compared: signInCredential is emptied by the sign-out, while ownersSignIn keeps
// its copy until the enrolment is withdrawn.
test('the password outlives a sign-out only behind the finger or face of its owner', async () => {
  await ownersSignIn.store(credentials, 'Who is it?')
  dispatch(AuthActions.bioMetricEnroll(true))
  await dispatch(AuthActions.logout())
  expect(await signInCredential.read()).toBeUndefined()
  expect(await ownersSignIn.read('Who is it?')).toEqual(credentials)
  dispatch(AuthActions.bioMetricEnroll(false))
  expect(await ownersSignIn.read('Who is it?')).toBeUndefined()
})

test.each<[string, SignInOutcome, string]>([
  ['the next one, who comes in', signedIn(654321, 'Nora'), 'nora@example.com'],
  ['the next one, whose membership ends', { ...signedIn(654321, 'Nora'), savesUserName: false } as SignInOutcome, 'nora@example.com'],
  ['the next one, who has to choose a new password', { result: 'passwordExpired' }, 'nora@example.com'],
  ['its owner, who has to choose a new password', { result: 'passwordExpired' }, credentials.username],
])('the finger on file belongs to one member and password: %s, is asked anew', async (_, next, username) => {
  await ownersSignIn.store(credentials, 'Who is it?')
  dispatch(AuthActions.bioMetricEnroll(true))
  // The same member with the same password leaves the enrolment as it is. Without this check, a
  // sign-in that reset it every time would pass as well.
  await signIn()
  expect(getState().settings.biometricEnroll).toBe(true)
  await dispatch(AuthActions.logout())
  answers.login.mockResolvedValue({ data: next })
  // The password differs from the stored one in all four rows. In the last row the user name is
  // still Anna's, so the new password alone has to undo the enrolment.
  await dispatch(AuthActions.login({ username, password: 'secret42' }))
  expect(getState().settings).toMatchObject({ biometricEnroll: false, showBioMetricEnroll: true })
})

test.each([true, false])('what the last member has declined is offered to the next one, whose name is saved: %s', async (savesUserName) => {
  dispatch(AuthActions.setShowBiometricEnroll(false))
  dispatch(AuthActions.westernUnionPaymentAlert(true))
  await dispatch(AuthActions.logout())
  // Settings outlive the sign-out, so Anna finds both of her choices again.
  await signIn()
  expect(getState().settings).toMatchObject({ showBioMetricEnroll: false, westernUnionPaymentAlert: true })
  answers.login.mockResolvedValue({ data: { ...signedIn(654321, 'Nora'), savesUserName } })
  // The typed credentials are still Anna's; only the memberId 654321 in the answer shows that
  // somebody else has come.
  await dispatch(AuthActions.login(credentials))
  // Without a saved name, the 123456 of the last member stays in user, although both choices are
  // reset.
  expect(getState().settings).toMatchObject({ showBioMetricEnroll: true, westernUnionPaymentAlert: false, user: savesUserName ? 654321 : 123456 })
})

// The ZIP code 75201, set by 123456, is there again for 123456 but not for 654321. The code 10001
// is set after a sign-out, so it belongs to no member, and whoever signs in next keeps it.
test('nobody looks around the ZIP code of the member before, whose name was not kept; a guest’s own stays', async () => {
  const zipAfter = async (outcome: SignInOutcome) => {
    answers.login.mockResolvedValue({ data: { ...outcome, savesUserName: false } })
    await dispatch(AuthActions.login(credentials))
    return getState().settings.userDefaultZipCode
  }
  dispatch(settingsActions.setDefaultZipCode('75201'))
  await dispatch(AuthActions.logout())
  expect(await zipAfter(signedIn(123456))).toBe('75201')
  expect(await zipAfter(signedIn(654321))).toBe('')
  await dispatch(AuthActions.logout())
  dispatch(settingsActions.setDefaultZipCode('10001'))
  expect(await zipAfter(signedIn(123456))).toBe('10001')
})

test('a change of site takes the credential too', async () => {
  await dispatch(siteConfigActions.resetStateWithSiteConfig({ siteCode: 'QXVLDE', languageCode: 'de-de' }))
  expectNobody()
  expect(getState().siteConfig).toEqual({ siteCode: 'QXVLDE', languageCode: 'de-de' })
  // Unlike a sign-out, a new site also drops the saved user name: only these two settings are
  // left, the language taken from the new site.
  expect(getState().settings).toEqual({ useLocalTime: true, userLanguageCode: 'de-de' })
  expect(await signInCredential.read()).toBeUndefined()
  expect(await ownersSignIn.userName()).toBeNull()
})

// Three requests report the end in two ways each. Of these six reports the first empties the state
// and shows the message; the others must add nothing, not even their own text.
test('the end of a session is told once, however many requests find it', () => {
  for (let request = 0; request < 3; request += 1) {
    dispatch(errorActions.handle401Error())
    dispatch(errorActions.handleError({ status: 401 }, 'The list could not be loaded'))
  }
  expectNobody()
  expect(messages).toEqual(['Your session has expired. Please login again.'])
  expect(emptied).toHaveBeenCalledOnce()
})

test.each([
  ['bids of the last member', async () => ({ data: [{ lotNumber: 11, userMaxBid: 800 }] })],
  ['the end of the last session', async () => { throw { status: 401 } }],
])('a late answer with %s does not reach the next one', async (_, outcome) => {
  let answer = () => {}
  // The outcome runs only once answer is called, so the bids arrive, or the 401 is thrown, after
  // the next sign-in.
  answers.getUpdatedBidInfo.mockReturnValue(new Promise<void>((resolve) => (answer = resolve)).then(outcome))
  const refresh = dispatch(refreshBidInfo([11], 'UPDATE_BID_INFO'))
  await dispatch(AuthActions.logout())
  await signIn()
  // The new list holds lot 11 without a bid, so a late 800 would show up in it.
  dispatch({ type: 'SOLR_CALL_SUCCESS', response: { results: [{ lotNumber: 11 }], resultCount: 1 } })
  answer()
  await refresh
  // Guards against the late 401, which would end the new session; the next line guards against the
  // late bid.
  expect(authStore.getIsAuthenticated()).toBe(true)
  expect(getState().searchResults.data).toEqual([{ lotNumber: 11 }])
})

const NEW_RIGHTS = { status: 200, headers: {}, text: JSON.stringify({ appRoles: { buyerNumber: 123456, roles: ['ROLE_PREMIUM'] }, result: [] }) }
const askForSearches = () => secureMds.getSavedSearches().catch(() => {})

// In the second and third rows the member signs out first, so the request is a guest's and its
// answer meets a member who came in later.
test.each<[string, () => Promise<unknown>, object]>([
  ['with the rights of the last one', askForSearches, NEW_RIGHTS],
  ['with the rights of a newcomer', async () => (await dispatch(AuthActions.logout()), askForSearches()), NEW_RIGHTS],
  ['with the end of a session that was none', async () => (await dispatch(AuthActions.logout()), askForSearches()), { status: 401, headers: {}, text: '' }],
  ['to the security questions', () => dispatch(AuthActions.PostSecurityQuestions([])), {}],
  ['to a missing e-mail address', () => dispatch(AuthActions.updateBidderEmailData('anna@example.com')).catch(() => {}), {}],
])('a late answer %s changes nothing of the next member', async (_, ask, answer) => {
  await dispatch(siteConfigActions.resetStateWithSiteConfig({ siteCode: 'QXVLDE', isGlobalStack: true }))
  await signIn()
  let tell = (_: object) => {}
  const late = new Promise<object>((resolve) => (tell = resolve))
  const requests = [sendRequest, answers.saveSecurityQuestions, answers.updateBidderEmailData]
  // One open promise serves all three mocks, whichever of them the row uses. The reset also drops
  // earlier calls, which the wait below would take for this request.
  for (const request of requests) request.mockReset().mockReturnValue(late)
  const asked = ask()
  // The request has to be out before Nora signs in; otherwise it would belong to her session and
  // its answer would not be late.
  await vi.waitFor(() => expect(requests.some(({ mock }) => mock.calls.length)).toBe(true))
  answers.login.mockResolvedValue({ data: signedIn(654321, 'Nora') })
  await dispatch(AuthActions.login(credentials))
  const nora = getState().auth.user
  tell(answer)
  await asked
  expect(nora?.memberId).toBe(654321)
  // Compares identity, so even a replacement by an equal object would be noticed.
  expect(getState().auth.user).toBe(nora)
  // The broker details would be a follow-up request, and it must not go out in Nora's session.
  expect(answers.getBrokerDetails).not.toHaveBeenCalled()
})

test('of two sign-ins the later one counts, and does not wait for the other', async () => {
  await dispatch(AuthActions.logout())
  // This answer comes only by way of the abort signal. If the second sign-in did not abort the
  // first, awaiting first below would never end.
  answers.login.mockImplementationOnce((_, signal: AbortSignal) => new Promise((_answer, reject) => signal.addEventListener('abort', () => reject({}))))
  const first = dispatch(AuthActions.login({ username: 'bert', password: 'x' }))
  // Makes sure that bert's request has used up the one-time answer before Anna's sign-in begins.
  await vi.waitFor(() => expect(answers.login).toHaveBeenCalledWith(expect.objectContaining({ username: 'bert' }), expect.anything()))
  await signIn()
  await first
  expect(getState().auth.user?.memberId).toBe(123456)
})

test('a sign-in that is called off before its turn has nothing to end', async () => {
  answers.login.mockClear()
  answers.logout.mockClear()
  let answer = (_: object) => {}
  answers.logout.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
  const left = dispatch(AuthActions.logout())
  const called = dispatch(AuthActions.login(credentials))
  // The sign-out is still unanswered here, so the sign-in has not been sent. No session was
  // opened, and the single call to logout is the one from the sign-out itself.
  dispatch(AuthActions.giveUpLogin())
  answer({ status: 200 })
  await Promise.all([left, called])
  expect(answers.login).not.toHaveBeenCalled()
  expect(answers.logout).toHaveBeenCalledOnce()
})

test('when another tab signs somebody in meanwhile, the session is nobody’s in both', async () => {
  await dispatch(AuthActions.logout())
  answers.logout.mockClear()
  const setItem = vi.fn()
  answers.login.mockImplementationOnce(async () => {
    // The other tab's record appears only while the login is being answered, so it differs from
    // what was there when the sign-in began.
    vi.stubGlobal('localStorage', { getItem: () => JSON.stringify({ memberId: 99, siteCode: 'QXVLMEA' }), setItem })
    return { data: signedIn(123456) }
  })
  await dispatch(AuthActions.login(credentials))
  vi.unstubAllGlobals()
  expect(authStore.getIsAuthenticated()).toBe(false)
  expect(getState().auth).toMatchObject({ isLoading: false, hasError: true })
  // The shared record is written anew without a member, which signs the other tab out as well.
  expect(setItem).toHaveBeenCalledWith('session', expect.not.stringContaining('memberId'))
  await vi.waitFor(() => expect(answers.logout).toHaveBeenCalledOnce())
})

test.each<[string, () => Promise<void> | void]>([
  ['signs out', () => dispatch(AuthActions.logout())],
  ['is told by one service that the session is over', () => dispatch(errorActions.handle401Error())],
  ['chooses another site', () => dispatch(siteConfigActions.resetStateWithSiteConfig({ siteCode: 'QXVLDE' }))],
  ['has to choose a new password', () => {
    answers.login.mockResolvedValue({ data: { result: 'passwordExpired' } })
    return dispatch(AuthActions.login(credentials))
  }],
  ['leaves while the sign-in is under way', async () => {
    await dispatch(AuthActions.logout())
    answers.logout.mockClear()
    // The sign-in is given up just before its answer arrives. The services have opened a session
    // by then, and it has to be ended although the state never showed it.
    answers.login.mockImplementationOnce(async () => (dispatch(AuthActions.giveUpLogin()), { data: signedIn(123456) }))
    await dispatch(AuthActions.login(credentials))
  }],
])('whoever %s is signed out at the services too', async (_, leave) => {
  answers.logout.mockClear()
  await leave()
  await vi.waitFor(() => expect(answers.logout).toHaveBeenCalled())
  expectNobody()
  // The answer 200 settles the debt, and the host may be asked again.
  await vi.waitFor(() => expect(endedSessions.covers('https://services.example/')).toBe(false))
})

// This tab's site has no apiHost. An undefined one in the other tab's record therefore means the
// same services, where a sign-out would end the session of member 99: none is sent. With another
// host the own session is still open, and one is sent.
test.each([
  ['the same services', undefined, 0],
  ['those of another site', 'G1_DE_API_HOST', 1],
])('somebody whom another tab has signed in at %s stays', async (_, apiHost, signOuts) => {
  answers.logout.mockClear()
  const session = JSON.stringify({ memberId: 99, siteCode: 'QXVLDE', apiHost })
  vi.stubGlobal('localStorage', { getItem: () => session, setItem: vi.fn() })
  await dispatch(AuthActions.logout())
  expectNobody()
  // The record belongs to the other tab's member, so this tab must not write over it.
  expect(localStorage.setItem).not.toHaveBeenCalled()
  vi.unstubAllGlobals()
  expect(answers.logout).toHaveBeenCalledTimes(signOuts)
})

test('a refused sign-in says why and leaves the form usable', async () => {
  answers.login.mockRejectedValue({ status: 403, data: { error: { errorCode: 'MBRWBLOGIN12' } } })
  await dispatch(AuthActions.login(credentials))
  // Anna was signed in when this began, so user is null because the attempt has ended her session
  // too.
  expect(getState().auth).toMatchObject({ user: null, isLoading: false, hasError: true })
  expect(messages).toEqual(['Account is not active.'])
})
