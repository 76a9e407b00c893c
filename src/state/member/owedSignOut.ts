import { clearCookies } from '../../platform/clearCookies'
import { storage } from '../../platform/storage'
import type { HttpFailure } from '../../services/httpClient'
import { memberApi } from '../../services/memberApi'

const KEY = 'owedSignOut'

let isOwed = false
let attempt: Promise<void> | undefined

function settled() {
  isOwed = false
  storage.removeItem(KEY).catch(() => {})
}

async function signOut() {
  const isAnswered = await memberApi.logout().then(
    () => true,
    ({ status }: HttpFailure) => status !== undefined,
  )
  if ((await clearCookies()) || isAnswered) settled()
  attempt = undefined
}

/**
 * A member who signs out without a connection is still signed in at the services. They hear of it as soon as they can
 * be reached, before anything else is asked: nobody shall read the answers to somebody who has left.
 */
export const owedSignOut = {
  /** Gives nothing when nothing is owed. */
  settle: (): Promise<void> | undefined => (isOwed ? (attempt ??= signOut()) : undefined),

  async owe(): Promise<void> {
    isOwed = true
    storage.setItem(KEY, 'yes').catch(() => {})
    await owedSignOut.settle()
  },

  /** Whoever has signed in since has ended the old session. */
  cancel: (): void => void (isOwed && settled()),

  /** Brings back what the last run owed; tells whether it did. */
  async restore(): Promise<boolean> {
    return (isOwed ||= (await storage.getItem(KEY).catch(() => null)) !== null)
  },
}
