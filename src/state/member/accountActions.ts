/*
 * Reads and changes the signed-in member's record through `memberApi` and `secureMds`, and hands
 * the answers to the store as actions. A thunk takes its session watch before the first request
 * and checks it once the answer is there, so that nothing about a member who has left is stored
 * under the next one. Where a site has `enableMds`, the record is read again from `secureMds`,
 * elsewhere from `memberApi`. Failures go three ways: some thunks reject and leave the report to
 * the caller, some show the error to the member, some only log it.
 */
import { i18n } from '../../i18n/i18n'
import { logFailure } from '../../platform/logFailure'
import type { HttpAnswer, HttpFailure } from '../../services/httpClient'
import { memberApi, type MarketingChannel, type MarketingStatus } from '../../services/memberApi'
import { memberConverter } from '../../services/memberConverter'
import type { AccountAlert, AccountAlertAnswer, ContactPreferences, SecurityAnswer } from '../../services/memberRecords'
import { secureMds, type AlertUpdate, type TextMessagePhone } from '../../services/secureMds'
import { outParam, type SprocResult } from '../../services/sprocGateway'
import { GUEST_PRIVILEGES } from '../../site/appConstants'
import { ACTION_TYPES } from '../actionTypes'
import type { DeferredAction, Member } from '../appState'
import { errorActions } from '../messages/errorActions'
import { snackbarActions } from '../messages/snackbarActions'
import { watchSession, withinSession } from './memberSession'

const loadAccountAlert = (response: AccountAlertAnswer) => ({ type: ACTION_TYPES.UPDATE_ACCOUNT_ALERT, response })

/** A procedure reports its own errors in a successful answer. */
const technicalMessage = ({ data }: HttpAnswer<SprocResult>) => outParam(data, 'Out_Technical_Message')

/** What the service wants of the member now; rejects when it cannot be had. */
const readAccountAlerts = (): DeferredAction<Promise<AccountAlert>> => async (dispatch) => {
  // Has to come before the `await`: a watch taken after it would belong to whoever is signed in by
  // then.
  const isSameSession = watchSession()
  const { data } = await secureMds.getAccountAlert()
  // An answer without `accountAlert` leaves the stored alerts as they are. The caller still gets
  // an empty record, so it can read fields without a check.
  if (isSameSession() && data?.accountAlert) dispatch(loadAccountAlert(data))
  return data?.accountAlert ?? {}
}

/**
 * Swallows the rejection of `readAccountAlerts`, which is why `acceptTerms` can start it without
 * waiting or catching.
 */
const getAccountAlerts = (): DeferredAction<Promise<void>> => async (dispatch) => {
  await dispatch(readAccountAlerts()).catch((error) => logFailure('The account alerts could not be read', error))
}

/**
 * Rejects on failure. `getBuyerInfo` turns that into a message for the member, while
 * `readMemberRecord` passes it on.
 */
const loadBuyerInfo =
  (memberId: number): DeferredAction<Promise<void>> =>
  async (dispatch) => {
    const isSameSession = watchSession()
    const { data: response } = await memberApi.getBuyerInfo(memberId)
    if (isSameSession()) dispatch({ type: ACTION_TYPES.LOAD_BUYER_DETAILS, response })
  }

const getBuyerInfo =
  (memberId: number): DeferredAction<Promise<void>> =>
  async (dispatch) => {
    const isSameSession = watchSession()
    await dispatch(loadBuyerInfo(memberId)).catch((failure) => {
      if (isSameSession()) dispatch(errorActions.handleError(failure))
    })
  }

/** Both acceptances of terms run alike: the prompt stays away meanwhile and comes back when the service refuses. */
const acceptTerms =
  (accept: (member: Member) => Promise<unknown>): DeferredAction<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { auth, siteConfig } = getState()
    // Without a member number nothing is sent and the prompt is left alone.
    // `acceptTermsAndConditions` relies on this check when it asserts that `memberId` is there.
    if (!auth.user?.memberId) return false
    const isSameSession = watchSession()
    dispatch({ type: ACTION_TYPES.ACCEPT_TERMS_USER_LOADING })
    try {
      await accept(auth.user)
      if (!isSameSession()) return false
      dispatch({ type: ACTION_TYPES.ACCEPT_TERMS_USER })
      // Not awaited: the service has accepted the terms, so a failure to read the record
      // afterwards is logged and the result stays `true`.
      dispatch(accountActions.readMemberRecord()).catch((error) => logFailure('The member could not be read after the terms', error))
      if (siteConfig.enableMds) void dispatch(getAccountAlerts())
      return true
    } catch (failure) {
      // Whoever has left gets neither the prompt nor the message back.
      if (!isSameSession()) return false
      dispatch({ type: ACTION_TYPES.ACCEPT_TERMS_USER_LOADING, response: false })
      dispatch(errorActions.handleError(failure))
      return false
    }
  }

/** Records the answer to one alert; the caller reports a failure. */
const updateAccountAlert =
  (update: AlertUpdate, successText?: string): DeferredAction<Promise<AccountAlertAnswer | undefined>> =>
  async (dispatch) => {
    const isSameSession = watchSession()
    const { data } = await secureMds.updateAccountAlert(update)
    // Completes with `undefined` if the member has left or the answer holds no alert; the success
    // text is then not shown either.
    if (!isSameSession() || !data?.accountAlert) return
    dispatch(loadAccountAlert(data))
    if (successText) dispatch(snackbarActions.showSuccess(successText))
    return data
  }

const putOffTextConsent = () => ({ type: ACTION_TYPES.SET_TEXT_SUBSCRIPTION })

/** Whoever has proved who he is, or cannot now, is not asked again before the next sign-in. */
const settleIdentity = () => ({ type: ACTION_TYPES.SETTLE_IDENTITY })

/** Operations that keep the signed-in member's record current. */
export const accountActions = {
  getAccountAlerts,
  readAccountAlerts,
  getBuyerInfo,
  updateAccountAlert,

  /** Reads the record of the signed-in member again, whichever service has it; rejects when it cannot be had. */
  readMemberRecord: (): DeferredAction<Promise<void>> => async (dispatch, getState) => {
    const { auth, siteConfig } = getState()
    // `getAccountInfo` needs no number. The buyer record is asked for by number, with 0 if the
    // member has none.
    await dispatch(siteConfig.enableMds ? accountActions.getAccountInfo() : loadBuyerInfo(auth.user?.memberId ?? 0))
  },

  /** Rejects when the account could not be loaded. */
  getAccountInfo: (): DeferredAction<Promise<void>> => async (dispatch, getState) => {
    const isSameSession = watchSession()
    try {
      const { data } = await secureMds.getAccountInfo()
      // Read after the answer, not before the request, so that what other actions changed in the
      // member meanwhile goes into the merge.
      const member = getState().auth.user
      if (!member || !isSameSession()) return
      const account = memberConverter.withDigitalMembership(data, [...GUEST_PRIVILEGES], member.siteGroupCode)
      // Merged on its own because `...account` below would replace `details` as a whole. Later
      // spreads win: stored `{ a: 1, b: 2 }` and loaded `{ b: 3 }` give `{ a: 1, b: 3 }`, and the
      // fields from `endOfMembership` go over both.
      const details = { ...member.details, ...account.details, ...memberConverter.endOfMembership(account.details?.membershipRenewDueDate) }
      dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { ...member, ...account, details } })
    } catch (error) {
      logFailure('The account could not be read', error)
      throw error
    }
  },

  acceptTermsAndConditions: () => acceptTerms((member) => memberApi.acceptTermsAndConditions(member.memberId!)),
  // Completes the alert that asks for these terms, by the id kept in the member's details. It
  // calls the service directly, so its answer is not dispatched; the alerts are read again by
  // `acceptTerms` where `enableMds` is set.
  acceptEpayTermsAndConditions: () =>
    acceptTerms((member) =>
      secureMds.updateAccountAlert({
        userActionId: member.details?.accountAlert?.ePayTnc?.userActionId,
        actionStatus: 'COMPLETED',
      }),
    ),

  /**
   * Sets a missing e-mail address in three steps. Completes with the service's objection, or with nothing when the
   * address is set; rejects when a request fails, or the member leaves meanwhile.
   */
  updateBidderEmailData:
    (email: string): DeferredAction<Promise<string | undefined>> =>
    async (dispatch, getState) => {
      const bidder = memberConverter.gsConvertBidderEmail(email, getState().auth.user)
      // With nothing to send, it completes before the loader has started.
      if (!bidder) return
      const isSameSession = watchSession()
      dispatch({ type: ACTION_TYPES.UPDATE_BIDDER_EMAIL_LOADER })
      // Turns true only after the third step. An objection, a failed request or a member who
      // leaves ends the loader with `false`.
      let isUpdated = false
      try {
        let objection = technicalMessage(await withinSession(memberApi.updateBidderEmailData(bidder)))
        if (objection) return objection
        // The order is fixed: the third step sends the `Out_Master_Reseller` that this one answers
        // with.
        const { data } = await withinSession(memberApi.getBrokerDetails(bidder))
        objection = technicalMessage(await withinSession(memberApi.updateBidderAccount(bidder.bidderNumber, outParam(data, 'Out_Master_Reseller'))))
        if (objection) return objection
        isUpdated = true
      } finally {
        if (isSameSession()) dispatch({ type: ACTION_TYPES.UPDATE_BIDDER_EMAIL_LOADER_STOP, response: isUpdated })
      }
    },

  // Handles its own failures, since the sign-in starts it without waiting for it.
  securityQuestions: (): DeferredAction<Promise<void>> => async (dispatch) => {
    const isSameSession = watchSession()
    try {
      const { data: response } = await memberApi.getSecurityQuestions()
      if (isSameSession()) dispatch({ type: ACTION_TYPES.LOAD_SECURITY_QUES, response })
    } catch (failure) {
      if (isSameSession()) dispatch(errorActions.handleError(failure))
    }
  },
  PostSecurityQuestions:
    (answers: readonly SecurityAnswer[]): DeferredAction<Promise<void>> =>
    async (dispatch, getState) => {
      // Other sites send nothing, and the promise completes all the same.
      if (!getState().siteConfig.isGlobalStack) return
      const isSameSession = watchSession()
      try {
        await memberApi.saveSecurityQuestions(answers)
        if (isSameSession()) dispatch({ type: ACTION_TYPES.SECURITY_QUES_USERS })
      } catch (error) {
        // The member is not told, and the caller cannot tell this from success.
        logFailure('The security questions were not stored', error)
      }
    },

  /** The member is asked no more in this visit, even if the answer gets lost: the service then asks again another day. */
  answerMarketingConsent:
    (status: MarketingStatus, channels: readonly MarketingChannel[]): DeferredAction<Promise<void>> =>
    async (dispatch) => {
      const isSameSession = watchSession()
      dispatch({ type: ACTION_TYPES.UPDATE_SUBSCRIPTIONS_MODAL_FLAG, response: false })
      await memberApi.updateSubscription(status, channels).catch((failure: HttpFailure) => {
        if (isSameSession()) dispatch(errorActions.handleError(failure, i18n.translate('global.subscriptionsNotPosted')))
      })
    },

  /** The consent to text messages is not asked for again before the next sign-in. */
  putOffTextConsent,
  settleIdentity,
  subscribeToMobileCommunication:
    (update: AlertUpdate, phone: TextMessagePhone): DeferredAction<Promise<void>> =>
    async (dispatch) => {
      const isSameSession = watchSession()
      dispatch({ type: ACTION_TYPES.CONFIRM_TEXT_SUBSCRIPTION_LOADING })
      try {
        // The number goes first: if it cannot be stored, the consent is not sent.
        const { data: stored } = await secureMds.updatePhnNumTextSub(phone)
        if (!isSameSession()) return
        // An answer without a number keeps the one in the store, and the consent is still
        // recorded.
        if (stored) dispatch({ type: ACTION_TYPES.SET_MOBILE_NUMBER, response: memberConverter.mapMobilePhone(stored) })
        // `updateAccountAlert` rejects on failure, so both requests end in the same `catch`.
        await dispatch(updateAccountAlert(update, i18n.translate('communicationModal.contactUpdated')))
        dispatch({ type: ACTION_TYPES.CONFIRM_TEXT_SUBSCRIPTION_LOADING, response: false })
      } catch (failure) {
        if (!isSameSession()) return
        dispatch(errorActions.handleError(failure, i18n.translate('global.textConsentFailed')))
        // A failed attempt counts as put off, so the member is not asked again at once.
        dispatch(putOffTextConsent())
      }
    },

  // Changes the store alone and sends nothing. The mapped preferences replace fields of the same
  // name in `details`; the others stay.
  updateAccountContactPreferences:
    ({ contactPreferences }: { contactPreferences?: ContactPreferences }): DeferredAction =>
    (dispatch, getState) => {
      const member = getState().auth.user
      if (!member || !contactPreferences) return
      const details = { ...member.details, ...memberConverter.mapContactPreferences(contactPreferences) }
      dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { ...member, details } })
    },

  // Raises the loader that `subscribeToMobileCommunication` also raises when it starts and takes
  // down after success.
  showDetailsLoader: () => ({ type: ACTION_TYPES.CONFIRM_TEXT_SUBSCRIPTION_LOADING }),
}
