import { logFailure } from '../../platform/logFailure'
import { storage } from '../../platform/storage'

const KEY = 'hasLoggedIn'

const tell = (error: unknown) => logFailure('The storage does not tell of an earlier sign-in', error)

/** Whether somebody has signed in on this device before. A storage that fails keeps nobody from going on. */
export const earlierSignIn = {
  exists: async (): Promise<boolean> => (await storage.getItem(KEY).catch(tell)) === 'Y',
  remember: (): Promise<void> => storage.setItem(KEY, 'Y').catch(tell),
  forget: (): Promise<void> => storage.removeItem(KEY).catch(tell),
}
