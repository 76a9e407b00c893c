import { incrementAt } from '../data/increments'
import type { Lot } from '../data/lots'
import { strangerNumber } from '../data/members'
import { Random } from '../data/random'

/** What the auctioneer sees. Times are milliseconds on the sale's own clock, which stands while nobody watches. */
export interface Block {
  /** Between two lots the one that comes next; none after the last. */
  lot: Lot | undefined
  phase: 'between' | 'called' | 'open'
  /** When the phase began, or the ring was filled anew. */
  since: number
  /** How long this phase lasts unless something happens. */
  seconds: number
  /** Bonus time was given, or the seller has spoken: once for each lot. */
  isSpoken: boolean
}

export type SaleEvent =
  | { kind: 'call' | 'start' | 'hammer' | 'end' }
  | { kind: 'bid'; bidder: number; amount: number }
  | { kind: 'bonus'; seconds: number }
  | { kind: 'reveal' | 'release' }

const LOWEST_BID = 25
const STARTS_AFTER = 50
const BONUS_SECONDS = 12
/** The ring is empty a little before its time, so that a bid of the last moment still arrives. */
const RING_SHARE = 0.96

export const askingPrice = ({ site, currentBid }: Lot) =>
  currentBid > 0 ? currentBid + incrementAt(site.country, currentBid) : LOWEST_BID

/** A buyer whose maximum, given before the lot was called, allows the next bid. */
function absentBidder(lot: Lot, price: number): number | undefined {
  const others = [...lot.maxBids].filter(([buyer, limit]) => buyer !== lot.highBidder && limit >= price)
  return others.sort(([, one], [, other]) => other - one)[0]?.[0]
}

/** What happens next in a sale, and when, if no member bids before. The same sale, clock and seed always go on alike. */
export function nextEvent({ lot, phase, since, seconds, isSpoken }: Block, clock: number, seed: number): { at: number; event: SaleEvent } {
  const soon = (milliseconds: number) => Math.max(clock, since + milliseconds)
  if (!lot) return { at: soon(seconds * 1000), event: { kind: 'end' } }
  if (phase === 'between') return { at: soon(seconds * 1000), event: { kind: 'call' } }
  if (phase === 'called') return { at: soon(STARTS_AFTER), event: { kind: 'start' } }

  const price = askingPrice(lot)
  const absent = absentBidder(lot, price)
  if (absent) return { at: soon(400), event: { kind: 'bid', bidder: absent, amount: price } }

  const random = new Random(seed + lot.number * 7 + lot.currentBid)
  const ring = seconds * 1000 * RING_SHARE
  if (!isSpoken && random.chance(0.05)) {
    if (lot.reserve > price) return { at: soon(ring * 0.3), event: { kind: random.chance(0.5) ? 'reveal' : 'release' } }
    return { at: soon(ring * 0.7), event: { kind: 'bonus', seconds: BONUS_SECONDS } }
  }
  const worth = lot.value * lot.damage.left
  if (price < worth * 1.3 && random.chance(price < worth * 0.5 ? 0.93 : 0.82)) {
    const isMonster = random.chance(0.05)
    const amount = isMonster ? price + random.between(3, 9) * incrementAt(lot.site.country, price) : price
    // Most answer at once, some wait until the ring is nearly empty.
    const wait = 700 + ring * 0.75 * random.next() ** 3
    return { at: soon(wait), event: { kind: 'bid', bidder: strangerNumber(random.between(1, 12) + (lot.number % 300)), amount } }
  }
  return { at: soon(ring), event: { kind: 'hammer' } }
}
