import { biometrics } from '../../platform/biometrics'
import { logFailure } from '../../platform/logFailure'
import { secureStorage } from '../../platform/secureStorage'
import type { StoredCredential } from './signInCredential'

const KEY = 'ownersSignIn'
/** Stands beside it, and can be read without the owner. */
const NAME = 'ownersUserName'

/** What a finger or face signs in with. It outlives the session: the device itself asks for them before it gives it out. */
export const ownersSignIn = {
  userName: (): Promise<string | null> => secureStorage.getItem(NAME).catch(() => null),

  /** Gives whether it is kept. */
  async store({ username, password }: StoredCredential, reason: string): Promise<boolean> {
    try {
      await biometrics.keep(KEY, JSON.stringify({ username, password }), reason)
      await secureStorage.setItem(NAME, username)
      return true
    } catch (error) {
      logFailure('The sign-in was not kept for the owner', error)
      return false
    }
  },

  /** Nothing for anybody else. */
  async read(reason: string): Promise<StoredCredential | undefined> {
    try {
      return JSON.parse((await biometrics.read(KEY, reason)) ?? 'null') ?? undefined
    } catch {
      return undefined
    }
  },

  remove: async (): Promise<void> => void (await Promise.allSettled([KEY, NAME].map(secureStorage.removeItem))),
}
