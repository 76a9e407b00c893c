import { endedSessions } from '../../platform/endedSessions'
import { storage } from '../../platform/storage'
import { httpClient, type HttpFailure, type PlannedRequest } from '../../services/httpClient'
import { hostSessions } from './hostSessions'
import { onMemberLeft } from './memberSession'

const KEY = 'openWebSession'

const signIn = (address: string, account: object, signOut: PlannedRequest): Promise<boolean> =>
  hostSessions.signIn(signOut, { send: () => httpClient.post(address, account, { isSignIn: true }), opensSession: () => true }).then(
    () => true,
    (failure: HttpFailure) => (failure.status ? false : Promise.reject(failure)),
  )

/**
 * The member web site has a session of its own while one of its pages is shown, which may also ask for the password itself.
 * A page that closes suddenly leaves it open.
 */
export const webSession = {
  /** Without an account, or with one that is refused, the page knows nobody; rejects when the site does not answer. */
  async open(signInAddress: string, account: object | undefined, signOutAddress: string): Promise<void> {
    const signOut: PlannedRequest = { host: signOutAddress.replace(/\/[^/]*$/, ''), address: signOutAddress, headers: {} }
    await storage.setItem(KEY, JSON.stringify(signOut)).catch(() => {})
    if (account && (await signIn(signInAddress, account, signOut))) return
    await hostSessions.end(signOut)
    if (endedSessions.covers(signOutAddress)) throw new Error('Somebody who has left may still be signed in to the member web site')
  },

  async end(): Promise<void> {
    const signOut = await storage.getItem(KEY).catch(() => null)
    if (!signOut) return
    const owed = hostSessions.end(JSON.parse(signOut))
    await storage.removeItem(KEY).catch(() => {})
    await owed
  },
}

onMemberLeft(() => void webSession.end())
