import { logFailure } from '../../platform/logFailure'
import { secureStorage } from '../../platform/secureStorage'

const KEY = 'signInCredential'

export interface StoredCredential {
  username: string
  password: string
}

/** The key store answers each call in its own time; a removal must not be overtaken. */
let last: Promise<unknown> = Promise.resolve()
const inTurn = (work: () => Promise<void>) => (last = last.then(work)) as Promise<void>

/** The last successful sign-in, for biometric and automatic ones. The only place that ever holds a password. */
export const signInCredential = {
  async read(): Promise<StoredCredential | undefined> {
    await last
    try {
      return JSON.parse((await secureStorage.getItem(KEY)) ?? 'null') ?? undefined
    } catch {
      return undefined
    }
  },
  store: ({ username, password }: StoredCredential): Promise<void> =>
    inTurn(() =>
      secureStorage.setItem(KEY, JSON.stringify({ username, password })).catch((error: unknown) => {
        logFailure('The sign-in could not be kept', error)
      }),
    ),
  remove: (): Promise<void> => inTurn(() => secureStorage.removeItem(KEY).catch(() => {})),
}
