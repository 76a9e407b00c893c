import { secureStorage } from './secureStorage'

/** For what somebody is in the middle of, and nobody else may read. */
export const sessionSecrets = secureStorage
