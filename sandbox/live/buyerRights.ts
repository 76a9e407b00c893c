import type { Lot, Sale } from '../data/lots'
import type { Member } from '../data/members'
import type { Site } from '../data/sites'
import type { World } from '../data/world'

/** May the buyer bid, and how many lots and how much money are left to win in this sale. */
export function buyerProfile(world: World, sale: Sale, member: Member) {
  const { lots, amount } = member.allowance ?? { lots: 25, amount: 250000 }
  const won = world.lotsOf(sale.site).filter((lot) => lot.sale === sale && lot.outcome?.buyer === member.number)
  return {
    ELIGFLG: member.suspended ? 'LE' : member.noLicence || member.pending ? 'N' : 'Y',
    MAXAWDCNT: lots - won.length,
    MAXAWDDLR: amount - won.reduce((sum, { outcome }) => sum + outcome!.price, 0),
  }
}

/** Lots that are only good for parts go to those who may break them. */
export const forbiddenLots = (world: World, sale: Sale, member: Member) =>
  member.buysBreakers ? [] : world.lotsOf(sale.site).filter((lot) => lot.sale === sale && lot.title[0] === 'B').map(({ number }) => number)

/** What a member has committed by maximum bids that lead in sales under way. */
export function prebidLimits(world: World, member: Member | null, site: Site) {
  const isLed = (lot: Lot) => world.stateOf(lot) === 'live' && lot.highBidder === member?.number && lot.maxBids.has(lot.highBidder)
  const led = world.lotsOf(site).filter(isLed)
  const { lots, amount } = member?.allowance ?? { lots: 20, amount: 100000 }
  return {
    maxPrebidCount: lots,
    maxPrebidAmount: amount,
    usedPrebidCount: led.length,
    usedPrebidAmount: led.reduce((sum, lot) => sum + (lot.maxBids.get(member!.number) ?? 0), 0),
  }
}
