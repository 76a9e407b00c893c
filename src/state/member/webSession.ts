import { storage } from '../../platform/storage'
import { httpClient, type PlannedRequest } from '../../services/httpClient'
import { onMemberLeft } from './memberSession'
import { owedSignOut } from './owedSignOut'

const KEY = 'openWebSession'

/** The member web site has a session of its own while one of its pages is shown. A page that closes suddenly leaves it open. */
export const webSession = {
  async open(signInAddress: string, account: object, signOutAddress: string): Promise<void> {
    const signOut: PlannedRequest = { host: signOutAddress.replace(/\/[^/]*$/, ''), address: signOutAddress, headers: {} }
    await storage.setItem(KEY, JSON.stringify(signOut)).catch(() => {})
    await owedSignOut.signIn(signOut, () => httpClient.post(signInAddress, account, { isSignIn: true }), () => true)
  },

  async end(): Promise<void> {
    const signOut = await storage.getItem(KEY).catch(() => null)
    if (!signOut) return
    const owed = owedSignOut.owe(JSON.parse(signOut))
    await storage.removeItem(KEY).catch(() => {})
    await owed
  },
}

onMemberLeft(() => void webSession.end())
