import { takesMaxBids } from '../../../services/backEnds/servingBackEnd'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { saleBarrier } from '../sale/checkBid'
import { getNextBid } from '../sale/liveBidSteps'
import type { SaleState } from '../sale/saleState'

/** How the member stands on a lot that is still to come. */
export function standingOn({ highestPrelimBidder, maxPrelimBid }: LiveLotRecord, buyerNumber?: number): 'leads' | 'trails' | undefined {
  if (buyerNumber === undefined) return undefined
  return highestPrelimBidder === buyerNumber ? 'leads' : maxPrelimBid ? 'trails' : undefined
}

/** What the lot costs at least: the member's own maximum, or the price. A new maximum has to beat it. */
export const amountOn = ({ maxPrelimBid = 0, currentBid }: LiveLotRecord) => Math.max(maxPrelimBid, currentBid)

export const lowestMaxBid = (lot: LiveLotRecord, { bidIncrementData }: SaleState) => getNextBid(amountOn(lot), bidIncrementData)

/** What a maximum would commit beyond what the member has committed already. */
const newlyCommitted = (lot: LiveLotRecord, amount: number, buyerNumber?: number) =>
  standingOn(lot, buyerNumber) === 'leads' ? amount - (lot.maxPrelimBid ?? 0) : amount

/** Does the member's allowance bear this maximum? Without a known allowance it bears nothing. */
export function isCovered(lot: LiveLotRecord, amount: number, { prelimBidLimits: limits }: SaleState, buyerNumber?: number): boolean {
  return Boolean(limits?.maxPrebidAmount) && limits!.maxPrebidAmount >= limits!.usedPrebidAmount + newlyCommitted(lot, amount, buyerNumber)
}

/** The lots that are called next take no more maximum bids once the bidding runs. */
const CLOSED_POSITIONS = 3

interface Place {
  /** 0 is the lot on the block. */
  position: number
  site: SiteDefinition
  buyerNumber?: number
}

/** May the member place a maximum bid on a lot to come? */
export function takesMaxBid(lot: LiveLotRecord, sale: SaleState, { position, site, buyerNumber }: Place): boolean {
  const { prelimBidLimits: limits, block } = sale
  const isRunning = block.phase !== 'waiting'
  if (!takesMaxBids(site) || (isRunning && position < CLOSED_POSITIONS)) return false
  if (saleBarrier(sale, lot.lotNumber, { site })) return false
  const isCountSpent = limits !== undefined && limits.maxPrebidCount <= limits.usedPrebidCount
  // Raising an own bid takes no further one, except on the newer stack.
  if (isCountSpent && (site.isGlobalStack || standingOn(lot, buyerNumber) !== 'leads')) return false
  return !limits || isCovered(lot, lowestMaxBid(lot, sale), sale, buyerNumber)
}
