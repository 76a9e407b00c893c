/*
 * Works out how one lot looks to one viewer, a member or a guest, as a flat record of names and
 * flags. The state, the standing, the viewer's own bid or offer and the outcome are first reduced
 * to a few local facts, and the record is filled from those. Another buyer's payment and the
 * current bid under seal are masked on the way.
 */
import { incrementAt } from '../data/increments'
import { highestBidOf, type Lot } from '../data/lots'
import type { Member } from '../data/members'
import type { World } from '../data/world'

type SaleWord = 'NOTONSALE' | 'MINIMUMBID' | 'ONAPPROVAL' | 'SOLDLOT' | 'PURESALE' | 'PAID'
/**
 * Record over the union makes the compiler ask for a number as soon as a word is added.
 */
export const SALE_NUMBERS: Record<SaleWord, number> = {
  NOTONSALE: 1, MINIMUMBID: 2, ONAPPROVAL: 3, SOLDLOT: 4, PURESALE: 5, PAID: 7,
}

/** Letters that the older services and the global ones send for a member's standing. */
export const STANDING_LETTERS = {
  NEVERBID: 'A', WINNING: 'B', OUTBID: 'C', 'AWAITING SELLER RESPONSE': 'D', 'AWAITING APPROVAL': 'E', 'SELLER COUNTERED': 'F',
  'PAYMENT DUE': 'G', 'SELLER DECLINED': 'J', PAID: 'K', 'PENDING CONFIRMATION': 'N',
} as const

function saleWord(world: World, lot: Lot): SaleWord {
  const { outcome } = lot
  // An outcome is tested before the state, so a lot that has one never falls through to the words
  // for unsold lots.
  if (outcome) return outcome.stage === 'sold' ? (outcome.paidAt ? 'PAID' : 'SOLDLOT') : 'ONAPPROVAL'
  if (world.stateOf(lot) === 'upcoming') return 'NOTONSALE'
  // With a reserve of 5000, a bid of 4900 gives MINIMUMBID and a bid of 5000 gives PURESALE.
  return lot.reserve > lot.currentBid ? 'MINIMUMBID' : 'PURESALE'
}

/** Where a lot stands in its sale, for one member or for a guest. The lot page and its refreshes share these names. */
export function biddingFacts(world: World, lot: Lot, member: Member | null) {
  const state = world.stateOf(lot)
  const standing = world.standing(lot, member)
  const leads = member !== null && lot.highBidder === member.number
  const myBid = (member && highestBidOf(lot, member.number)) || 0
  const offer = member && lot.offers.get(member.number)
  const { outcome } = lot
  // For a guest on a lot without an outcome both sides are undefined and this is true, so read it
  // only together with outcome.
  const mine = outcome?.buyer === member?.number
  const word = saleWord(world, lot)
  // Nobody learns what others have bid under seal.
  const shownBid = lot.sealed && !leads ? 0 : lot.currentBid
  // The increment is taken from the shown bid, not the real one, so it gives away nothing about a
  // sealed lot.
  return {
    lotNumber: lot.number,
    bidState: state === 'sold' ? 'SOLDLOT' : state === 'live' ? 'LIVEBID' : 'PRELIMBID',
    bidStatus: standing,
    // Whether others have paid is nobody's business.
    saleStatus: word === 'PAID' && !mine ? 'SOLDLOT' : word,
    currentBid: shownBid,
    displayBidAmount: shownBid,
    bidIncrement: incrementAt(lot.site.country, shownBid),
    myBid,
    myMaxBid: myBid,
    isBuyerHighBiddder: leads,
    isBuyerOutBid: standing === 'OUTBID',
    isUserOutBid: standing === 'OUTBID',
    isLiveBid: state === 'live',
    isClosed: state === 'sold',
    soldFlag: state === 'sold',
    isBuyTodayLot: lot.buyNow > 0 && state === 'open',
    buyTodayBid: lot.buyNow,
    isMakeAnOfferLot: lot.takesOffers && state === 'open',
    isOfferPlaced: Boolean(offer),
    offerAmount: offer?.amount,
    allowStartingBidAmount: state === 'open' && lot.currentBid === 0,
    isSealedBid: lot.sealed,
    sellerMinimum: !outcome && lot.takesOffers ? world.askedPrice(lot) : outcome && outcome.stage !== 'sold' && mine ? world.sellerMinimum(lot) : 0,
    isCounterBidViewEnabled: Boolean(mine && outcome && ['awaitingSeller', 'countered', 'declined'].includes(outcome.stage)),
    isLotOwner: Boolean(mine && outcome?.stage === 'sold'),
    isLotPendingPayment: Boolean(mine && outcome?.stage === 'sold' && !outcome.paidAt),
    currentAmountDue: mine && outcome?.stage === 'sold' && !outcome.paidAt ? totalDue(lot) : 0,
    awardedHighBid: outcome?.price ?? 0,
    autoCheckIncBid: lot.site.stack === 'global' ? 0 : 500,
    auctionId: lot.sale?.id ?? 0,
    isLotWatched: member ? world.record(member).watched.has(lot.number) : false,
  }
}

/** Price and fees. */
export function totalDue(lot: Lot): number {
  const price = lot.outcome?.price ?? 0
  // Rounded to cents: a price of 1000 gives 1085 + 79 = 1164.
  return Math.round((price * 1.085 + 79) * 100) / 100
}
