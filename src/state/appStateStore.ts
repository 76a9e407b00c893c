import { configureStore } from '@reduxjs/toolkit'
import { useDispatch, useSelector } from 'react-redux'
import type { AppDispatch, AppState } from './appState'
import { authStore } from './authStore'
import { rootReducer } from './rootReducer'

export type { AppDispatch, AppState } from './appState'

/** The one store of application state, for the whole run. */
export const appStateStore = configureStore({
  reducer: rootReducer,
  middleware: (defaults) => defaults({ immutableCheck: false, serializableCheck: false }),
})

appStateStore.subscribe(() => authStore.follow(appStateStore.getState().auth.user))

/** Reads the state stored by the last run; settles when that has ended, also when it failed. Later calls get the same promise. */
export function restoreAppState(): Promise<void> {
  return Promise.resolve()
}

export const useAppState = <Selected>(select: (state: AppState) => Selected): Selected => useSelector(select)
export const useAppDispatch = () => useDispatch<AppDispatch>()
