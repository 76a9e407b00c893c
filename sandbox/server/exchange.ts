import type { Lot } from '../data/lots'
import type { Member } from '../data/members'
import type { Site } from '../data/sites'
import type { World } from '../data/world'
import type { LiveSales } from '../live/LiveSales'
import type { SearchIndex } from '../search/searchIndex'

/** One request with everything that an answer is made from. */
export interface Exchange {
  world: World
  index: SearchIndex
  liveSales: LiveSales
  site: Site
  /** Whoever is signed in on the host that was asked. */
  member: Member | null
  /** Parts of the path that the route names, decoded. */
  parameters: Record<string, string>
  query: URLSearchParams
  /** The same as it came, without decoding. */
  rawQuery: string
  /** Parsed JSON; an empty record without a body. */
  body: any
  headers: NodeJS.Dict<string | string[]>
  /** Address of the sandbox, without a scheme and without a path. */
  address: string
  plainPictures: boolean
  signIn(member: Member): void
  signOut(): void
}

export type Handler = (exchange: Exchange) => unknown
export type Routes = Record<string, Handler>

/** An answer that is not plain JSON with status 200. */
export class Reply {
  constructor(
    readonly status: number,
    readonly data: unknown,
    readonly type = 'application/json; charset=utf-8',
    readonly headers: Record<string, string> = {},
  ) {}
}

export const html = (page: string) => new Reply(200, page, 'text/html; charset=utf-8')

/** Thrown by a handler to answer with a failure. */
export class Refused extends Error {
  constructor(readonly status: number, readonly data: unknown) {
    super(`refused with ${status}`)
  }
}

/** A handler that only answers somebody who is signed in. */
export const forMember = (handler: (exchange: Exchange & { member: Member }) => unknown): Handler => (exchange) => {
  if (!exchange.member) throw new Refused(401, { errorId: 'UNAUTHORIZED', message: 'UNAUTHORIZED' })
  return handler(exchange as Exchange & { member: Member })
}

export function findLot({ world }: Exchange, number: unknown): Lot {
  const lot = world.lot(number)
  if (!lot) throw new Refused(404, { errorId: 'LOT_NOT_FOUND' })
  return lot
}
