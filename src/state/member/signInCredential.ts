import { logFailure } from '../../platform/logFailure'
import { secureStorage } from '../../platform/secureStorage'
import { takeTurns } from '../../platform/takeTurns'

const KEY = 'signInCredential'

export interface StoredCredential {
  username: string
  password: string
}

/** The key store answers each call in its own time; a removal must not be overtaken. */
const next = <Result>(work: () => Promise<Result>) => takeTurns(KEY, work)

/**
 * The sign-in of this session, for pages of the member web site that want one of their own. It goes with the session:
 * nobody is asked before it is given out.
 */
export const signInCredential = {
  read: (): Promise<StoredCredential | undefined> =>
    next(async () => JSON.parse((await secureStorage.getItem(KEY)) ?? 'null') ?? undefined).catch(() => undefined),
  store: ({ username, password }: StoredCredential): Promise<void> =>
    next(() => secureStorage.setItem(KEY, JSON.stringify({ username, password }))).catch((error: unknown) => {
      logFailure('The sign-in could not be kept', error)
    }),
  remove: (): Promise<void> => next(() => secureStorage.removeItem(KEY)).catch(() => {}),
}
