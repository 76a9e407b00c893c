import { useDispatch, useSelector } from 'react-redux'
import { applyMiddleware, legacy_createStore as createStore } from 'redux'
import { thunk } from 'redux-thunk'
import { onLeavingScreen, onReturningToScreen } from '../platform/appActivity'
import { browserSession } from '../platform/browserSession'
import { endedSessions } from '../platform/endedSessions'
import { logFailure } from '../platform/logFailure'
import { storage } from '../platform/storage'
import { httpClient } from '../services/httpClient'
import { memberConverter } from '../services/memberConverter'
import { queryClient } from '../services/queryClient'
import { secureMds } from '../services/secureMds'
import { apiHostOf } from '../services/serviceSite'
import { BRAND_CONFIG } from '../site/buildSettings'
import { ACTION_TYPES } from './actionTypes'
import { analyticsMiddleware } from './analytics/analyticsMiddleware'
import type { AppDispatch, AppState } from './appState'
import { authStore } from './member/authStore'
import { hostSessions } from './member/hostSessions'
import { onMemberLeft, watchSession } from './member/memberSession'
import { ownSession } from './member/ownSession'
import { putOffPrompts } from './member/putOffPrompts'
import { signInCredential } from './member/signInCredential'
import { webSession } from './member/webSession'
import { errorActions } from './messages/errorActions'
import { rootReducer } from './rootReducer'
import { createStateSaver } from './stateSaver'

export type { AppDispatch, AppState } from './appState'

/** The one store of application state, for the whole run. */
export const appStateStore = createStore(rootReducer, applyMiddleware<AppDispatch, AppState>(thunk, analyticsMiddleware))

appStateStore.subscribe(() => authStore.follow(appStateStore.getState().auth.user))

const { dispatch } = appStateStore

/** A late answer to the last member, or to a guest, says nothing about the next one. */
function watchMember(): () => boolean {
  const isMember = authStore.getIsAuthenticated()
  const isSameSession = watchSession()
  return () => isMember && isSameSession()
}

httpClient.setSessionWatcher(() => {
  const isSameMember = watchMember()
  return () => void (isSameMember() && dispatch(errorActions.handle401Error()))
})
secureMds.setRolesWatcher(() => {
  const isSameMember = watchMember()
  return (roles) => {
    if (isSameMember()) dispatch({ type: ACTION_TYPES.UPDATE_USER_AUTH_INFO, response: memberConverter.convertMdsRefreshLogin(roles) })
  }
})

browserSession.watch(async () => {
  await hostSessions.restore()
  void hostSessions.settle()
  if (!ownSession.isShown(appStateStore.getState())) dispatch(errorActions.handle401Error())
})

// An open screen asks again as whoever comes next: the member is part of every key.
onMemberLeft(() => queryClient.clear())

/** Of a start for another tab, in milliseconds. */
const LONGEST_WAIT = 3000

let restored: Promise<void> | undefined

/**
 * Brings back what the last run stored, and stores the state from then on. Settles when the reading has ended, also
 * when it failed; further calls get the same promise.
 */
export const restoreAppState = (): Promise<void> => (restored ??= restore())

async function restore() {
  const key = `qarvel-member-mobile-native_vs_5_4_${BRAND_CONFIG.USER_DEFAULT_SITECODE}`
  const debt = hostSessions.restore()
  try {
    const text = await storage.getItem(key)
    dispatch({ type: ACTION_TYPES.LOAD_STORED_STATE, response: JSON.parse(text ?? 'null') })
  } catch (error) {
    logFailure('The state of the last run could not be read', error)
  }
  await debt
  const { siteConfig } = appStateStore.getState()
  // The member had left, or another tab has signed in somebody else since this was stored.
  const hasLeft = endedSessions.covers(`${apiHostOf(siteConfig)}/`) || !ownSession.isShown(appStateStore.getState())
  if (hasLeft) dispatch({ type: ACTION_TYPES.DELETE_USER_AUTH_INFO })
  if (!authStore.getIsAuthenticated()) void signInCredential.remove()
  // Before anything else is asked, unless the services are silent, or another tab signs somebody in just now.
  await Promise.race([hostSessions.settle(), new Promise<void>((goOn) => setTimeout(goOn, LONGEST_WAIT))])
  void webSession.end()
  const saver = createStateSaver(appStateStore.getState, async (text) => {
    if (ownSession.isShown(appStateStore.getState())) await storage.setItem(key, text)
  })
  await dispatch(putOffPrompts.read())
  // Nobody knows how long an application that has been put aside may go on.
  let isAway = false
  appStateStore.subscribe(() => (isAway ? saver.save() : saver.saveSoon()))
  onLeavingScreen(() => {
    isAway = true
    saver.save()
  })
  onReturningToScreen(() => {
    isAway = false
  })
}

export const useAppState = <Selected>(select: (state: AppState) => Selected): Selected => useSelector(select)
export const useAppDispatch = () => useDispatch<AppDispatch>()
