import { takeTurns } from './takeTurns'

/** In milliseconds; longer than a sign-out may take. The system can freeze a tab in the middle of its turn. */
const LONGEST_WAIT = 20_000

const { locks } = globalThis.navigator ?? {}

/** In all tabs of the browser. One that has no locks, or a page without encryption, knows only its own. */
export async function inTurn<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
  let own: Promise<Result> | undefined
  const waiting = new AbortController()
  setTimeout(() => waiting.abort(), LONGEST_WAIT)
  await locks?.request(name, { signal: waiting.signal }, () => (own = work())).catch(() => {})
  return own ?? takeTurns(name, work)
}
