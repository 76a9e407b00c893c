import { clearCookies } from '../../platform/clearCookies'
import { endedSessions } from '../../platform/endedSessions'
import { storage } from '../../platform/storage'
import type { HttpFailure, PlannedRequest } from '../../services/httpClient'
import { memberApi } from '../../services/memberApi'
import { authStore } from './authStore'

const KEY = 'owedSignOuts'
/** Whoever signs in at the same services has to wait for the answer. */
const TIME_LIMIT = 15_000
const PAUSE = 30_000

interface SignOut extends PlannedRequest {
  owedSince: number
}

/** By address, so that no session is ended twice. */
let owed: Readonly<Record<string, SignOut>> = {}
const attempts = new Map<string, Promise<void>>()
/** Hosts at which somebody signs in just now. */
const signingIn = new Set<string>()
let signIns = 0
let nextTry: ReturnType<typeof setTimeout> | undefined

function remember(next: typeof owed): void {
  owed = next
  endedSessions.setHosts(Object.values(owed).map(({ host }) => host))
}

function keep(requests: readonly SignOut[]): void {
  remember(Object.fromEntries(requests.map((request) => [request.address, request])))
  const stored = requests.length ? storage.setItem(KEY, JSON.stringify(owed)) : storage.removeItem(KEY)
  stored.catch(() => {})
}

const keepWithout = (isSettled: (request: SignOut) => boolean) => keep(Object.values(owed).filter((request) => !isSettled(request)))

async function signOut(request: SignOut): Promise<void> {
  const before = signIns
  const { status = 500 } = await memberApi.logout(request, TIME_LIMIT).catch((failure: HttpFailure) => failure)
  // A phone has one store of cookies for all sites: somebody may be signed in by them again.
  const isCleared = before === signIns && !authStore.getIsAuthenticated() && (await clearCookies())
  if (status < 500 || isCleared) keepWithout(({ address }) => address === request.address)
}

function attempt(request: SignOut): Promise<void> {
  const { address } = request
  const running = attempts.get(address) ?? signOut(request).finally(() => attempts.delete(address))
  attempts.set(address, running)
  return running
}

function settle(): void {
  clearTimeout(nextTry)
  const requests = Object.values(owed)
  if (requests.length) nextTry = setTimeout(settle, PAUSE)
  for (const request of requests) if (!signingIn.has(request.host)) void attempt(request)
}

/**
 * A sign-out that the services have not taken leaves a session open that the device still holds. Until they have, nothing
 * is asked with it: nobody shall read the answers to somebody who has left.
 */
export const owedSignOut = {
  /** Completes when the services have answered, or not. */
  async owe(request: PlannedRequest): Promise<void> {
    keep([...Object.values(owed), { ...request, owedSince: Date.now() }])
    settle()
    await attempts.get(request.address)
  },

  /** A sign-out that arrives after a sign-in would end the new session, so they take turns. */
  async signIn<Answer>({ host }: PlannedRequest, send: () => Promise<Answer>, opensSession: (answer: Answer) => boolean): Promise<Answer> {
    const begin = Date.now()
    const isFormer = (request: SignOut) => request.host === host && request.owedSince <= begin
    signIns += 1
    signingIn.add(host)
    try {
      await Promise.all(Object.values(owed).filter(isFormer).map(({ address }) => attempts.get(address)))
      const answer = await send()
      // The new session has taken the place of the old one.
      if (opensSession(answer)) keepWithout(isFormer)
      return answer
    } finally {
      signingIn.delete(host)
      settle()
    }
  },

  /** Reads what the last run, or another tab, owes; tells whether it is anything. */
  async restore(): Promise<boolean> {
    const text = await storage.getItem(KEY).catch(() => null)
    remember(JSON.parse(text ?? '{}'))
    return Object.keys(owed).length > 0
  },

  settle,
}
