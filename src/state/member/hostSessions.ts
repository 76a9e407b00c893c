import { clearCookies } from '../../platform/clearCookies'
import { endedSessions } from '../../platform/endedSessions'
import { inTurn } from '../../platform/inTurn'
import { logFailure } from '../../platform/logFailure'
import { storage } from '../../platform/storage'
import type { HttpFailure, PlannedRequest } from '../../services/httpClient'
import { isOutage } from '../../services/isOutage'
import { memberApi } from '../../services/memberApi'
import { authStore } from './authStore'

/** Each has an entry of its own, so that two tabs of a browser do not overwrite each other's. */
const PREFIX = 'owedSignOut '
/** Whoever signs in at the same services has to wait for the answer. */
const TIME_LIMIT = 15_000
const PAUSE = 30_000

interface SignOut extends PlannedRequest {
  owedSince: number
}

interface SignIn<Answer> {
  send: () => Promise<Answer>
  opensSession: (answer: Answer) => boolean
  /** Shows the member. The next tab in turn has to find that he is there. */
  take?: (answer: Answer) => Promise<void>
  /** Whether the new session, or the one that an answer nobody has seen may have opened, is nobody's any more. */
  isLeft?: (answer?: Answer) => boolean
}

let owed: readonly SignOut[] = []
/** Not in the storage yet, or refused by it. */
const unstored = new Map<string, SignOut>()
let signIns = 0
let nextTry: ReturnType<typeof setTimeout> | undefined

function remember(requests: readonly SignOut[]): void {
  owed = requests
  endedSessions.setHosts(owed.map(({ host }) => host))
}

function keep(request: SignOut): void {
  const { address } = request
  unstored.set(address, request)
  remember([...owed.filter((other) => other.address !== address), request])
  storage.setItem(PREFIX + address, JSON.stringify(request)).then(() => unstored.delete(address), () => {})
}

async function forget(isSettled: (request: SignOut) => boolean): Promise<void> {
  const settled = owed.filter(isSettled)
  remember(owed.filter((request) => !isSettled(request)))
  for (const { address } of settled) unstored.delete(address)
  await Promise.allSettled(settled.map(({ address }) => storage.removeItem(PREFIX + address)))
}

async function read(): Promise<void> {
  try {
    const keys = (await storage.getKeys()).filter((key) => key.startsWith(PREFIX))
    const texts = await Promise.all(keys.map(storage.getItem))
    const stored = texts.flatMap((text): SignOut[] => (text ? [JSON.parse(text)] : []))
    remember([...stored.filter(({ address }) => !unstored.has(address)), ...unstored.values()])
  } catch (error) {
    logFailure('The device does not tell which sessions are still to be ended', error)
  }
}

async function signOut(request: SignOut): Promise<void> {
  const before = signIns
  const answer = await memberApi.logout(request, TIME_LIMIT).catch((failure: HttpFailure) => failure)
  // A phone has one store of cookies for all sites: somebody may be signed in by them again.
  const isCleared = before === signIns && !authStore.getIsAuthenticated() && (await clearCookies())
  if (!isOutage(answer) || isCleared) await forget(({ address }) => address === request.address)
}

/** A sign-out that arrives after a sign-in would end the new session, and a late sign-in take its place. */
const atHost = <Result>(host: string, work: () => Promise<Result>) => inTurn(`session at ${host}`, work)

const settleAt = (host: string): Promise<void> =>
  atHost(host, async () => {
    // Another tab may have settled it, or signed somebody in.
    await read()
    await Promise.all(owed.filter((request) => request.host === host).map(signOut))
    clearTimeout(nextTry)
    if (owed.length) nextTry = setTimeout(settle, PAUSE)
  })

/** Completes when the services have answered, or not. */
async function settle(): Promise<void> {
  const hosts = new Set(owed.map((request) => request.host))
  await Promise.all([...hosts].map(settleAt))
}

/**
 * The sessions that the services hold open for this device, by their host: every sign-in and sign-out takes its turn here,
 * in whatever tab. A sign-out that the services have not taken stays owed, and is sent again. Until they have taken it,
 * nothing is asked with that session: nobody shall read the answers to somebody who has left.
 */
export const hostSessions = {
  /** Completes as `settle` does. */
  async end(request: PlannedRequest): Promise<void> {
    keep({ ...request, owedSince: Date.now() })
    await settleAt(request.host)
  },

  /** Waits for whoever signs in or out at the same services, in any tab. */
  signIn<Answer>(request: PlannedRequest, { send, opensSession, take, isLeft = () => false }: SignIn<Answer>): Promise<Answer> {
    return atHost(request.host, async () => {
      // Called off before its turn: nothing is sent, so nothing has to be ended, least of all whom another tab has signed in.
      if (isLeft()) throw {} satisfies HttpFailure
      const begin = Date.now()
      signIns += 1
      let answer: Answer | undefined
      try {
        answer = await send()
        if (opensSession(answer)) {
          await read()
          // The new session has taken the place of the old one.
          await forget(({ host, owedSince }) => host === request.host && owedSince <= begin)
        }
        await take?.(answer)
        return answer
      } finally {
        // Before the next one signs in, whose session would be ended otherwise.
        if (isLeft(answer)) void hostSessions.end(request)
      }
    })
  },

  /** Learns what the last run, or another tab, owes. */
  restore: read,

  settle,
}
