import type { PrelimBidLimits } from '../../../services/commonApi'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import type { SiteDefinition } from '../../../site/siteDefinition'
import type { CueName } from '../sounds/soundNames'
import type { BidIncrementData } from './liveBidSteps'

export interface PlacedBid {
  amount: number
  /** Where the bidder is at home: two letters, and the three of the country. */
  region: string
  country: string
}

/** The lot on the block. The ring, the price, the bids before and the buttons are all drawn from this. */
export interface Block {
  /** 0 until the first lot is called. */
  lotNumber: number
  phase: 'waiting' | 'called' | 'open' | 'sold'
  /** When the ring was filled, on this device's clock. */
  since: number
  /** How long it lasts. */
  seconds: number
  /** The newest last, and two before it. */
  bids: readonly PlacedBid[]
  /** Number of the buyer who leads. */
  leader?: number
}

/** What has just happened, told for a moment over the price. */
export type MeterSign = 'getReady' | 'monsterBid' | 'bonusTime'

export type SaleType = 'onApproval' | 'pureSale' | 'onReserve'

export interface SaleState {
  /** In running order. */
  lotList: readonly LiveLotRecord[]
  bidIncrementData: BidIncrementData
  block: Block
  sign?: MeterSign
  /** When bidding on the first lot starts. */
  startsAt?: number
  saleType?: SaleType
  /** What the auctioneer asks for. */
  nextBid: number
  /** What the member's button offers, never less. */
  bidAmount: number
  /** The member has bid on this lot, now or in advance. */
  iBid: boolean
  /** Earlier bids on this lot were not told: the member's own may be among them. */
  missesBids?: boolean
  /** Bids up to `amount` go out by themselves. */
  ved4U?: { amount: number; lotNumber: number }

  /** "Y", or why not; nothing until the sale has told. */
  eligibleToBid?: string
  /** What the member may still win. */
  amountLimit?: number
  countLimit?: number
  amountLimitGStack?: number
  countLimitGStack?: number
  invalidLots?: readonly number[]
  prelimBidLimits?: PrelimBidLimits

  /** Seconds of a ring, where the sale has its own. */
  timings: Partial<Record<'FIRSTLOT' | 'NEXTLOT' | 'COUNTDOWN' | 'DELAY', number>>
  /** What was heard of the lot on the block, for the sounds alone. */
  heard: { bids: number; bidders: readonly number[]; minMet: boolean; wasHot: boolean }
  auctionEnded: boolean
}

export interface SaleContext {
  site: SiteDefinition
  /** Undefined for guests. */
  buyerNumber?: number
  /** Members of the newer stack whose account is not active. */
  isInactive?: boolean
  watchedLots: readonly number[]
  now: number
  /** Milliseconds since a message that is only repeated was sent. */
  age?: number
  /** Whoever comes in hears the last bids on a lot alone. */
  isEntering?: boolean
}

/** How many lots and how much money a maximum bid binds. */
export interface Commitment {
  lots: number
  amount: number
}

export type SaleEffect =
  | { kind: 'sound'; name: CueName; intensity?: number; isAlone?: boolean }
  | { kind: 'hush' }
  | { kind: 'minimumRevealed'; amount: number }
  | { kind: 'maxBidRefused'; lotNumber: number }
  | { kind: 'bid'; lotNumber: number; bidAmount: number }
  /** With what the member's own bid has bound, for when they cannot be read. */
  | { kind: 'readLimits'; committed: Commitment }
  | { kind: 'checkEligibility' }

export interface SaleStep {
  state: SaleState
  effects: readonly SaleEffect[]
}

const NOTHING_HEARD = { bids: 0, bidders: [], minMet: false, wasHot: false }

export const startOfLot = { sign: undefined, saleType: undefined, iBid: false, missesBids: false, ved4U: undefined, heard: NOTHING_HEARD }

/** Until the first live bid, price and standing on the block are what its lot was given before the sale. */
export function withEarlierBids(state: SaleState, buyerNumber?: number): SaleState {
  const { currentBid = 0, highestPrelimBidder: leader, maxPrelimBid } = lotOnBlock(state) ?? {}
  return {
    ...state,
    block: { ...state.block, leader },
    nextBid: currentBid,
    bidAmount: currentBid,
    iBid: Boolean(maxPrelimBid) || Boolean(buyerNumber && leader === buyerNumber),
  }
}

export function openSale(
  lotList: readonly LiveLotRecord[], bidIncrementData: BidIncrementData, prelimBidLimits?: PrelimBidLimits, buyerNumber?: number,
): SaleState {
  const sale: SaleState = {
    ...startOfLot,
    lotList,
    bidIncrementData,
    prelimBidLimits,
    block: { lotNumber: lotList[0]?.lotNumber ?? 0, phase: 'waiting', since: 0, seconds: 0, bids: [] },
    nextBid: 0,
    bidAmount: 0,
    timings: {},
    auctionEnded: false,
  }
  return withEarlierBids(sale, buyerNumber)
}

export const lotOnBlock = ({ lotList, block }: SaleState): LiveLotRecord | undefined =>
  lotList.find(({ lotNumber }) => lotNumber === block.lotNumber)

/** From the lot on the block on. */
export function lotsToCome({ lotList, block }: SaleState): readonly LiveLotRecord[] {
  const position = lotList.findIndex(({ lotNumber }) => lotNumber === block.lotNumber)
  return lotList.slice(Math.max(0, position))
}

export const isLeading = ({ block }: SaleState, { buyerNumber }: Pick<SaleContext, 'buyerNumber'>): boolean =>
  Boolean(buyerNumber) && block.leader === buyerNumber
