import { takeTurns } from './takeTurns'

const { locks } = globalThis.navigator ?? {}

/** In all tabs of the browser. One that has no locks, or a page without encryption, knows only its own. */
export const inTurn = <Result>(name: string, work: () => Promise<Result>): Promise<Result> =>
  locks ? (locks.request(name, work) as Promise<Result>) : takeTurns(name, work)
