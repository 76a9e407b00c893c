/*
 * Holds the signed-in member, the course of a registration and the device token, each as a branch
 * of its own. Signing in passes from `SET_LOADER_LOGIN` to either a whole new `user` or an error,
 * and later answers are laid over that user. Those answers go through helpers that leave the user
 * alone unless `isAuthenticated` is set, so a late one cannot bring a member back after a
 * sign-out.
 */
import { ACTION_TYPES as T } from '../actionTypes'
import type { AuthState, Member, ServiceRecord } from '../appState'
import type { PutOffPrompt } from '../member/putOffPrompts'
import { branchReducer, setBusy, setField } from './branchReducer'

type Details = NonNullable<Member['details']>

/** Lays fields over the member's details; changes nothing while nobody is signed in. */
const inDetails =
  <Response>(changes: Partial<Details> | ((response: Response, details: Details) => Partial<Details>)) =>
  ({ user }: AuthState, response: Response): Partial<AuthState> | undefined => {
    // `user` is null during a sign-in and an empty object after a sign-out; both stop here.
    if (!user?.isAuthenticated) return
    const details = user.details ?? {}
    return { user: { ...user, details: { ...details, ...(typeof changes === 'function' ? changes(response, details) : changes) } } }
  }

/**
 * Lists are left out on purpose: `mergeDeep` would otherwise merge them index by index.
 */
const isRecord = (value: unknown): value is ServiceRecord => typeof value === 'object' && value !== null && !Array.isArray(value)

/** Records field by field at every depth; lists are replaced whole, so that a privilege withdrawn is gone. */
function mergeDeep<Target extends object>(target: Target, source: object): Target {
  // Works on a copy, since the target is part of the current state.
  const merged = { ...target } as Record<string, unknown>
  for (const [field, value] of Object.entries(source)) {
    const old = merged[field]
    // An undefined value keeps the old one, while null overwrites it. For example, { a: { x: 1, y:
    // 2 }, list: [1, 2] } with { a: { y: 3 }, list: [1] } gives { a: { x: 1, y: 3 }, list: [1] }.
    if (value !== undefined) merged[field] = isRecord(old) && isRecord(value) ? mergeDeep(old, value) : value
  }
  return merged as Target
}

const SETTLED: Partial<AuthState> = { isLoading: false, hasError: false, isUpdatePassword: false, isAccountLocked: false }
/**
 * `isAccountAlertCompleted` is not among these fields, so a sign-out leaves it as it was; the next
 * `SET_LOADER_LOGIN` resets it.
 */
const SIGNED_OUT: Partial<AuthState> = { ...SETTLED, user: {}, isTextConsentPutOff: false, isIdentitySettled: false, putOffPrompts: [] }

/**
 * `isRoleDowngraded` belongs to the user and not to the details, so it is taken out first; an
 * answer without it keeps the old value. The other fields replace details one level deep, unlike
 * the deep merge of `LOAD_BUYER_DETAILS`.
 */
const accountAnswer = ({ user }: AuthState, response: ServiceRecord): Partial<AuthState> | undefined => {
  if (!user?.isAuthenticated) return
  const { isRoleDowngraded = user.isRoleDowngraded, ...details } = response
  return {
    user: { ...user, isRoleDowngraded, details: { ...user.details, ...details, isLoading: false } },
    isAccountAlertCompleted: true,
  }
}

/** Answers of the member-data service carry fresh roles. */
function refreshRoles({ user }: AuthState, { details: rights, ...fresh }: Member): Partial<AuthState> | undefined {
  if (!user?.isAuthenticated) return
  // The service takes members of the application store for guests.
  const isStoreMember = user.isRoleDigital && fresh.isRoleGuest
  // Only the guest flag is held back here, and the rights below; the other fresh fields still
  // replace the old ones.
  const refreshed = isStoreMember ? { ...fresh, isRoleGuest: user.isRoleGuest } : fresh
  return { user: { ...user, ...refreshed, details: { ...user.details, ...(!isStoreMember && rights) } } }
}

export const auth = branchReducer('auth', {
  // The later fields must follow the spread: they turn the empty user into null and `isLoading`
  // back to true.
  [T.SET_LOADER_LOGIN]: () => ({ ...SIGNED_OUT, user: null, isLoading: true, isAccountAlertCompleted: false }),
  [T.SET_USER_AUTH_INFO]: (_, user: Member) => ({ ...SETTLED, user }),
  [T.SET_LOGIN_ERROR]: () => ({ ...SETTLED, user: null, hasError: true }),
  [T.SET_ACCLOCK_ERROR]: () => ({ user: null, isLoading: false, hasError: true, isAccountLocked: true }),
  [T.DELETE_USER_AUTH_INFO]: () => SIGNED_OUT,
  [T.CLEAR_SIGININ_RESPONSE]: () => SIGNED_OUT,
  // The user is emptied whether `expired` is true or false; false merely clears the error and the
  // request for a new password.
  [T.SET_PASSWORD_EXPIRED]: (_, expired: boolean) => ({ user: {}, isLoading: false, hasError: expired, isUpdatePassword: expired }),

  [T.UPDATE_USER_AUTH_INFO]: refreshRoles,
  // For a guest the inner call gives undefined, which spreads to nothing, so the alert counts as
  // completed even then. `accountAnswer` differs: it changes nothing at all for a guest.
  [T.LOAD_BUYER_DETAILS]: (branch, response: ServiceRecord) => ({
    ...inDetails((buyer: ServiceRecord, details) => mergeDeep(details, buyer))(branch, response),
    isAccountAlertCompleted: true,
  }),
  [T.SET_MOBILE_NUMBER]: accountAnswer,
  [T.UPDATE_ACCOUNT_ALERT]: accountAnswer,

  [T.SET_MDS_MEMBER_STATUS]: inDetails({ suspended: false }),
  [T.UPDATE_SUBSCRIPTIONS_MODAL_FLAG]: inDetails((showSubscription: boolean) => ({ showSubscription })),

  [T.UPDATE_BIDDER_EMAIL_LOADER]: inDetails({ isBidderLoading: true }),
  [T.UPDATE_BIDDER_EMAIL_LOADER_STOP]: inDetails((updated: boolean | undefined, { memberMissingEmail }) => ({
    isBidderLoading: false,
    memberMissingEmail: memberMissingEmail && !updated,
  })),
  // With `response` false these end a wait that failed.
  [T.ACCEPT_TERMS_USER_LOADING]: inDetails((response) => setBusy(null, response)),
  [T.CONFIRM_TEXT_SUBSCRIPTION_LOADING]: inDetails((response) => setBusy(null, response)),
  [T.ACCEPT_TERMS_USER]: inDetails({ termsAccepted: true, isLoading: false }),
  // The consent is marked as put off even when nobody is signed in; only the end of the wait needs
  // a member.
  [T.SET_TEXT_SUBSCRIPTION]: (branch, response) => ({
    ...inDetails({ isLoading: false })(branch, response),
    isTextConsentPutOff: true,
  }),
  [T.SETTLE_IDENTITY]: () => ({ isIdentitySettled: true }),
  // New prompts join the earlier ones, without a check for duplicates.
  [T.PUT_OFF_PROMPT]: ({ putOffPrompts = [] }, prompts: PutOffPrompt[]) => ({ putOffPrompts: [...putOffPrompts, ...prompts] }),
  [T.LOAD_SECURITY_QUES]: (_, answer: { results: AuthState['securityQuestions'] }) => ({ securityQuestions: answer.results }),
  [T.SECURITY_QUES_USERS]: inDetails({ securityQuestionsPresent: true, isLoading: false }),
})

export const registration = branchReducer('registration', {
  [T.SET_LOADER_REGISTRATION]: () => ({ response: null, isLoading: true, hasError: false }),
  [T.GET_REGISTRATION_RESPONSE]: (_, response) => ({ response, isLoading: false, hasError: false }),
  [T.SET_REGISTRATION_ERROR]: () => ({ response: null, isLoading: false, hasError: true }),
  // `isLoading` and the country and state lists stay as they are.
  [T.CLEAR_REGISTRATION_RESPONSE]: () => ({ response: null, hasError: false }),
  [T.GET_COUNTRY_LIST]: setField('countryList'),
  [T.GET_STATE_LIST]: setField('statesList'),
  [T.CLEAR_STATE_LIST]: () => ({ statesList: [] }),
})

export const notifications = branchReducer('notifications', {
  [T.SET_DEVICE_TOKEN]: (_, { deviceToken }: { deviceToken: string }) => ({ deviceToken }),
})
