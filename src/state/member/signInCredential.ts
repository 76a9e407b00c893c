import { logFailure } from '../../platform/logFailure'
import { secureStorage } from '../../platform/secureStorage'

const KEY = 'signInCredential'

export interface StoredCredential {
  username: string
  password: string
}

/** The last successful sign-in, for biometric and automatic ones. The only place that ever holds a password. */
export const signInCredential = {
  async read(): Promise<StoredCredential | undefined> {
    try {
      return JSON.parse((await secureStorage.getItem(KEY)) ?? 'null') ?? undefined
    } catch {
      return undefined
    }
  },
  async store({ username, password }: StoredCredential): Promise<void> {
    await secureStorage.setItem(KEY, JSON.stringify({ username, password })).catch((error: unknown) => {
      logFailure('The sign-in could not be kept', error)
    })
  },
  async remove(): Promise<void> {
    await secureStorage.removeItem(KEY).catch(() => {})
  },
}
