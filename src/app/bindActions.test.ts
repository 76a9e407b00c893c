/*
 * Binds against the real store, so that a call's effect can be read back from the state.
 */
import { expect, test } from 'vitest'
import { appStateStore } from '../state/appStateStore'
import { bindActions } from './bindActions'

// Binding throws when two groups share a name.
test('bound actions dispatch and hand back what the dispatch gives', async () => {
  const actions = bindActions(appStateStore.dispatch)
  actions.setDefaultMiles(50)
  expect(appStateStore.getState().settings.userDefaultMiles).toBe(50)
  expect(actions.getCounterOnSignIn()).toBeUndefined()
  // The promise of an asynchronous action comes through unchanged, so callers can await it.
  await expect(actions.reLoginAfterRegistrationComplete()).resolves.toBeUndefined()
})
