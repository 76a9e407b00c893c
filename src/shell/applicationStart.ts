import type { UserDefaults } from './userDefaults'

type Start = (settings: UserDefaults | undefined) => Promise<void>

let start: Start = () => Promise.reject(new Error('The application start has not been handed in'))

/** Start-up hands in how the application starts; what lies above it may start it again. */
export const setApplicationStart = (startApp: Start): void => void (start = startApp)

/** Starts the application anew, after a change of site or language: every open screen is replaced. */
export const restartApplication = (settings: UserDefaults): Promise<void> => start(settings)
