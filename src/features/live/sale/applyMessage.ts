/*
 * Folds auction messages, one at a time, into the state of a sale and returns the new state with
 * the effects, such as sounds and bids, that the caller has to carry out. applyMessage works out
 * when the message was true, and apply picks the handler by its type. The handlers that start a
 * lot, take a bid or record a sale first put the message's lot on the block if another is there. A
 * bid then goes through hear, bidSound and answerForMember, which rely on the counts in heard and
 * on the standing order in ved4U.
 */
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import type { CueName } from '../sounds/soundNames'
import { applyPrebid, giveBack } from './applyPrebid'
import { checkBid } from './checkBid'
import type { AuctionMessage, MessageOf } from './parseMessage'
import {
  isLeading, lotOnBlock, startOfLot, type PlacedBid, type SaleContext, type SaleEffect, type SaleState, type SaleStep, type SaleType,
  withEarlierBids,
} from './saleState'

const RING_SECONDS = { FIRSTLOT: 18, NEXTLOT: 15, COUNTDOWN: 10 }
const HIGH_VALUE = 30000
const HOT_FROM_BID = 15
/** Up to here a newcomer is heard only as the lot's first bidder. */
const NEWCOMERS_FROM_BID = 8
/** To whoever comes in; there may have been more. */
const BIDS_TOLD = 3
/**
 * Looked for in the lower-cased description, so a make must be in lower case here; the first that
 * matches wins.
 */
const FEATURED: [make: string, name: CueName][] = [['ferrari', 'FeaturedFerrari'], ['lamborghini', 'FeaturedLambo'], ['mclaren', 'FeaturedMclaren']]

const cue = (name: CueName, intensity = 0): SaleEffect => ({ kind: 'sound', name, intensity })
/** Cuts off the cue before it, and the background is lower meanwhile. */
const loudCue = (name: CueName, intensity = 0): SaleEffect => ({ kind: 'sound', name, intensity, isAlone: true })

const unchanged = (state: SaleState): SaleStep => ({ state, effects: [] })

/**
 * A timing of 0 counts as not told, hence || and not ??: applyProperty stores 0 for a value that
 * is no number, and the ring then runs its default 18, 15 or 10 seconds.
 */
const ringSeconds = ({ timings }: SaleState, kind: keyof typeof RING_SECONDS) => timings[kind] || RING_SECONDS[kind]

/**
 * Approval outranks the reserve, and without either the lot is a pure sale. Off the global stack,
 * or without a record of the lot, the flags of the message alone decide. On the global stack a lot
 * with a minimum bid is never on approval: aprFlag true, hasMinBid true and minMet false give
 * 'onReserve'.
 */
function saleTypeOf(lot: LiveLotRecord | undefined, aprFlag: boolean, minMet: boolean, { site }: SaleContext): SaleType {
  if (!site.isGlobalStack || !lot) return aprFlag ? 'onApproval' : minMet ? 'pureSale' : 'onReserve'
  // Where the site knows approval beforehand, the record of the lot counts and the flag of the
  // message is ignored.
  const isOnApproval = site.knowsApprovalBeforeSale ? lot.isOnApproval : aprFlag
  return isOnApproval && !lot.hasMinBid ? 'onApproval' : minMet ? 'pureSale' : 'onReserve'
}

/** Puts a lot on the block, whatever it is that speaks of it first. */
function callLot(state: SaleState, lotNumber: number, since: number, { buyerNumber }: SaleContext, item?: MessageOf<'CURITEM'>): SaleState {
  // An unlisted lot goes in right after the one that was on the block: with 10, 20, 30 listed and
  // 10 on the block, calling 15 gives 10, 15, 20, 30. If the old lot is not listed either,
  // findIndex gives -1 and the new one goes to the front.
  const position = state.lotList.findIndex((lot) => lot.lotNumber === state.block.lotNumber)
  const known = state.lotList.find((lot) => lot.lotNumber === lotNumber)
  // Only CURITEM brings details of an unlisted lot. Called by another message it has little more
  // than its number, and borrows the currency of the first lot in the list.
  const lot: LiveLotRecord = known ?? {
    lotNumber, itemNumber: item?.itemNumber, description: item?.description ?? '', yardName: item?.yardName ?? '',
    currencyCode: item?.currency ?? state.lotList[0]?.currencyCode ?? '', pictures: [], highlights: [], runLights: ['', '', ''],
    additionalLotNotes: [], currentBid: 0, isOnApproval: false, hasMinBid: false, minMet: false, facts: {},
  }
  // startOfLot has to follow the old state, or the values of the lot before would overwrite the
  // fresh ones.
  const called: SaleState = {
    ...state,
    ...startOfLot,
    lotList: known ? state.lotList : [...state.lotList.slice(0, position + 1), lot, ...state.lotList.slice(position + 1)],
    block: { lotNumber, phase: 'called', since, seconds: 0, bids: [] },
  }
  return withEarlierBids(called, buyerNumber)
}

/** Later messages of a lot that was never called call it themselves. */
const withLot = (state: SaleState, lotNumber: number, since: number, context: SaleContext) =>
  lotNumber === state.block.lotNumber ? state : callLot(state, lotNumber, since, context)

/**
 * The asked amount stays when a message brings 0, and the member's own amount is only ever raised:
 * chosen 700 stays 700 while 600 is asked, and becomes 750 once 750 is.
 */
const raiseAsked = (state: SaleState, nextBid: number): Pick<SaleState, 'nextBid' | 'bidAmount'> => {
  const asked = nextBid || state.nextBid
  return { nextBid: asked, bidAmount: Math.max(state.bidAmount, asked) }
}

/**
 * Calls the lot even if it is on the block already, unlike withLot, so the values of startOfLot
 * are set anew. A message without a lot number calls the current lot again.
 */
function applyCurrentItem(state: SaleState, message: MessageOf<'CURITEM'>, context: SaleContext, since: number): SaleStep {
  const next = callLot(state, message.lotNumber || state.block.lotNumber, since, context, message)
  const lot = lotOnBlock(next)
  const home = message.bidderCountryState ?? ''
  // The first two characters are the region and the rest is the country: 'TXUSA' gives 'TX' and
  // 'USA'.
  const opening: PlacedBid = { amount: lot?.currentBid ?? 0, region: home.slice(0, 2), country: home.slice(2) }
  return unchanged({
    ...next,
    block: { ...next.block, bids: [opening] },
    saleType: saleTypeOf(lot, message.aprFlag, Boolean(lot?.minMet), context),
    startsAt: undefined,
  })
}

/**
 * Picks one cue, the most personal first: a watched lot, then a featured make, then a high value.
 * A retail value that is missing or no number becomes NaN, which is not above the limit, so the
 * plain start cue is heard.
 */
function startCue(lot: LiveLotRecord | undefined, { watchedLots }: SaleContext): SaleEffect {
  if (lot && watchedLots.includes(lot.lotNumber)) return cue('WatchItemNext', 2)
  const description = lot?.description.toLowerCase() ?? ''
  const featured = FEATURED.find(([make]) => description.includes(make))
  if (featured) return cue(featured[1])
  return Number(lot?.facts.retailValue) > HIGH_VALUE ? cue('HighValueLot', 4) : cue('StartItem', 1)
}

function applyStart(earlier: SaleState, message: MessageOf<'STARTITEM'>, context: SaleContext, since: number): SaleStep {
  const state = withLot(earlier, message.lotNumber, since, context)
  const isFirst = state.lotList[0]?.lotNumber === message.lotNumber
  // CURITEM may have left an opening with its region and country; these are kept, and only the
  // amount is replaced by the start bid.
  const [opening = { region: '', country: '' }] = state.block.bids
  const lot = lotOnBlock(state)
  // Both amounts are set outright, not raised as in raiseAsked, so an amount the member chose
  // before the start does not survive it.
  const asked = message.nextBid || state.nextBid
  return {
    state: {
      ...state,
      nextBid: asked,
      bidAmount: asked,
      block: {
        ...state.block, phase: 'open', since, seconds: ringSeconds(state, isFirst ? 'FIRSTLOT' : 'NEXTLOT'),
        bids: [{ ...opening, amount: Number(message.startBid) || 0 }],
      },
      sign: 'getReady',
      saleType: saleTypeOf(lot, message.aprFlag, message.minMet, context),
      startsAt: undefined,
    },
    effects: [...(isFirst ? [cue('StartOfAuction', 2)] : []), startCue(lot, context)],
  }
}

/** Counts a bid, and picks the sound that it makes beside its own. */
function hear({ heard }: SaleState, bidder: number, minMet: boolean): { heard: SaleState['heard']; effects: SaleEffect[] } {
  const bids = heard.bids + 1
  // A bidder is noted even when he is not announced. Someone new on bid 2 stays silent and is in
  // the list from then on, so bid 8 does not announce him either.
  const isNew = !heard.bidders.includes(bidder) && (heard.bidders.length === 0 || bids >= NEWCOMERS_FROM_BID)
  const next = { ...heard, bids, bidders: [...new Set([...heard.bidders, bidder])], minMet: heard.minMet || minMet }
  // Comes first because it can happen only once: minMet stays true in heard afterwards.
  if (minMet && !heard.minMet) return { heard: next, effects: [cue('PureSale', 1)] }
  if (isNew) return { heard: next, effects: [cue('NewBidder', 2)] }
  // wasHot is set only when the cue is really given. If bid 15 comes from a newcomer, NewBidder
  // takes its place and HotLot waits for the next bid that has no other cue.
  if (bids >= HOT_FROM_BID && !heard.wasHot) return { heard: { ...next, wasHot: true }, effects: [cue('HotLot')] }
  return { heard: next, effects: [] }
}

/**
 * A monster bid sounds the same whoever made it, the member included.
 */
function bidSound(isMonster: boolean, isMine: boolean, isOutbid: boolean): SaleEffect {
  if (isMonster) return loudCue('MonsterBid', 5)
  return loudCue(isMine ? 'Qarvel_LiveBidding_IPlaceABid_BidPlaced_1' : isOutbid ? 'outbid' : 'OthersBid', 1)
}

function applyBid(earlier: SaleState, message: MessageOf<'BIDREC'>, context: SaleContext, since: number): SaleStep {
  const state = withLot(earlier, message.lotNumber, since, context)
  const bidder = Number(message.buyerNumber)
  const isMine = Boolean(context.buyerNumber) && bidder === context.buyerNumber
  // Judged on the state before this bid, while the leader is still the former one. Once the member
  // has bid on the lot, every bid of somebody else counts as outbidding him.
  const isOutbid = !isMine && (state.iBid || isLeading(state, context))
  // More than was asked for: with 500 asked, 600 is one and 500 is not.
  const isMonster = earlier.block.phase === 'open' && state.nextBid > 0 && message.currentBid > state.nextBid
  const bid = { amount: message.currentBid, region: message.buyerState ?? '', country: message.buyerCountry ?? '' }
  // The first bid often has the opening amount: then it takes the opening's place.
  const before = state.block.bids.at(-1)?.amount === bid.amount ? state.block.bids.slice(0, -1) : state.block.bids
  const { heard, effects } = hear(state, bidder, message.minMet)
  // The ring starts again with each bid, and only the last three amounts are kept: 400, 450, 500
  // and a new 550 leave 450, 500, 550. Once true, iBid and missesBids stay so through further
  // bids.
  const next: SaleState = {
    ...state,
    ...raiseAsked(state, message.nextBid),
    block: {
      ...state.block, phase: 'open', since, seconds: ringSeconds(state, 'COUNTDOWN'), bids: [...before, bid].slice(-3), leader: bidder || undefined,
    },
    sign: isMonster ? 'monsterBid' : undefined,
    saleType: saleTypeOf(lotOnBlock(state), message.aprFlag, message.minMet, context),
    iBid: state.iBid || isMine,
    missesBids: state.missesBids || (context.isEntering && heard.bids >= BIDS_TOLD),
    heard,
  }
  // Needs the finished state, since the answer is made with the amount asked after this bid.
  return answerForMember({ state: next, effects: [...effects, bidSound(isMonster, isMine, isOutbid)] }, isMine, context)
}

/** Bids on for a member who has left that to the application, until the next bid would be more than he allowed. */
function answerForMember({ state, effects }: SaleStep, isMine: boolean, context: SaleContext): SaleStep {
  const { ved4U, nextBid, block } = state
  if (!ved4U) return { state, effects }
  // The order ends here even if the member has just bid himself. With 1000 allowed, a rival's bid
  // that makes 1000 the next one is answered; after the member's own 1000 the next is higher, and
  // the order is dropped.
  if (nextBid > ved4U.amount || ved4U.lotNumber !== block.lotNumber || !checkBid(state, nextBid, context).isAllowed) {
    return { state: { ...state, ved4U: undefined }, effects }
  }
  // No answer to his own bid, or he would bid against himself.
  return isMine ? { state, effects } : { state, effects: [...effects, { kind: 'bid', lotNumber: block.lotNumber, bidAmount: nextBid }] }
}

/**
 * A sale on approval counts as sold only on the global stack.
 */
function soldCue(saleType: SaleType, hasWon: boolean, hasLost: boolean, { site }: SaleContext): CueName {
  const isNotSold = saleType === 'onReserve' || (saleType === 'onApproval' && !site.isGlobalStack)
  if (isNotSold) return 'Qarvel_LiveBidding_ItemSaleComplete_ItemNotSold'
  return hasWon ? 'SoldWon' : hasLost ? 'SoldLost' : 'Qarvel_LiveBidding_ItemSaleComplete_Sold'
}

function applySold(earlier: SaleState, message: MessageOf<'SOLD'>, context: SaleContext, since: number): SaleStep {
  const state = withLot(earlier, message.lotNumber, since, context)
  const buyer = Number(message.buyerNumber)
  const hasWon = Boolean(context.buyerNumber) && buyer === context.buyerNumber
  const lot = lotOnBlock(state)
  const saleType = saleTypeOf(lot, message.aprFlag, message.minMet, context)
  const { amountLimit, countLimit } = state
  // Only a maximum that still leads is given back here; applyPrebid has already freed one that a
  // rival passed. If the member wins, the commitment stays used.
  const hadCommitted = !hasWon && lot?.maxPrelimBid && lot.highestPrelimBidder === context.buyerNumber
  const last = state.block.bids.at(-1)
  // Where the message leaves out the buyer's region or country, that of the last bid on the block
  // is shown.
  const price = { amount: message.bid, region: message.buyerState ?? last?.region ?? '', country: message.buyerCountry ?? last?.country ?? '' }
  // A win uses up the limits: 5000 and 2 lots become 3800 and 1 after a bid of 1200. A limit that
  // was not told stays undefined, which checkBid takes as no limit.
  return {
    state: {
      ...state,
      block: { ...state.block, phase: 'sold', since, seconds: 0, bids: [price], leader: buyer || undefined },
      sign: undefined,
      saleType,
      ved4U: undefined,
      ...(hadCommitted && { prelimBidLimits: giveBack(state.prelimBidLimits, lot.maxPrelimBid!) }),
      ...(hasWon && {
        amountLimit: amountLimit === undefined ? undefined : amountLimit - message.bid,
        countLimit: countLimit === undefined ? undefined : countLimit - 1,
      }),
    },
    effects: [cue(soldCue(saleType, hasWon, state.iBid && !hasWon, context))],
  }
}

function applySeller(state: SaleState, { lotNumber, command, minBid }: MessageOf<'SELLER'>): SaleStep {
  // Unlike a bid or a sale, such a message never calls a lot; for any other lot it is ignored.
  if (lotNumber !== state.block.lotNumber) return unchanged(state)
  if (command === 'RVLMINBID') return { state, effects: [cue('RevealMinBid', 3), { kind: 'minimumRevealed', amount: Number(minBid) }] }
  // Holds until a later bid or sale message works out the type again from its own flags.
  if (command === 'RELEASEBID') return { state: { ...state, saleType: 'pureSale' }, effects: [cue('ReleaseMinBid', 5)] }
  return unchanged(state)
}

function applyBonusTime(state: SaleState, seconds: number, since: number): SaleStep {
  // Written as a negation so that NaN, from a bonus time that is missing or no number, is turned
  // away too; seconds <= 0 would let it pass.
  if (!(seconds > 0) || state.block.phase !== 'open') return unchanged(state)
  return {
    state: { ...state, block: { ...state.block, since, seconds }, sign: 'bonusTime' },
    effects: [{ kind: 'hush' }, cue('Qarvel_BonusTime', 8)],
  }
}

const TIMINGS = ['FIRSTLOT', 'NEXTLOT', 'COUNTDOWN', 'DELAY'] as const

function applyProperty(state: SaleState, { tag, value }: MessageOf<'PROP'>, since: number): SaleStep {
  const name = TIMINGS.find((timing) => timing === tag)
  if (!name) return unchanged(state)
  const seconds = Number(value) || 0
  const timings = { ...state.timings, [name]: seconds }
  // Seconds become a moment in milliseconds: a delay of 90 sets startsAt 90000 after the message.
  // A delay of 0 is stored but leaves startsAt as it was.
  return unchanged(name === 'DELAY' && seconds > 0 ? { ...state, timings, startsAt: since + seconds * 1000 } : { ...state, timings })
}

function apply(state: SaleState, message: AuctionMessage, context: SaleContext, since: number): SaleStep {
  switch (message.msgType) {
    case 'CURITEM':
      return applyCurrentItem(state, message, context, since)
    case 'STARTITEM':
      return applyStart(state, message, context, since)
    case 'BIDREC':
      return applyBid(state, message, context, since)
    case 'SOLD':
      return applySold(state, message, context, since)
    case 'PREBID':
      return applyPrebid(state, message, context)
    case 'SELLER':
      return applySeller(state, message)
    case 'AUCTIONEER':
      return message.eventCode === 'BONUSTIME' ? applyBonusTime(state, Number(message.bonusTime), since) : unchanged(state)
    case 'LOGINRESP': {
      // The countdown of the login counts only before the first lot is called, and only while no
      // DELAY was told, which takes precedence.
      const isWaiting = state.block.phase === 'waiting' && message.countDown > 0 && !state.timings.DELAY
      const startsAt = isWaiting ? since + message.countDown * 1000 : state.startsAt
      return { state: { ...state, startsAt }, effects: context.site.isGlobalStack ? [{ kind: 'checkEligibility' }] : [] }
    }
    case 'BUYERPRF': {
      const { eligibleToBid, maxAllowedAmount, maxAllowedCount } = message
      // Replaces the limits outright, so what applySold had subtracted is gone and the new figures
      // count.
      return unchanged({ ...state, eligibleToBid, amountLimit: maxAllowedAmount, countLimit: maxAllowedCount })
    }
    case 'ENDBUYER':
      return unchanged({ ...state, eligibleToBid: 'EB' })
    case 'INVALIDLOTS':
      return unchanged({ ...state, invalidLots: message.invalidLots })
    case 'BIDLIMIT':
      if (!context.site.isGlobalStack) return unchanged(state)
      return unchanged({ ...state, amountLimitGStack: message.amountLimit, countLimitGStack: message.countLimit })
    case 'PROP':
      return applyProperty(state, message, since)
    case 'ENDAUC':
      // Without ved4U, answerForMember sends no more bids for the member.
      return { state: { ...state, ved4U: undefined, auctionEnded: true }, effects: [loudCue('Applause')] }
    default:
      return unchanged(state)
  }
}

/** What a repeated message may still cause: nobody is to hear, read or pay for what is past. */
const OUTLIVES_ITS_TIME: SaleEffect['kind'][] = ['readLimits', 'checkEligibility']

/** The next state of a sale, and what has to happen beside it, in this order. */
export function applyMessage(state: SaleState, message: AuctionMessage, context: SaleContext): SaleStep {
  const { now, age } = context
  // Clocks run from when the message was true, not from when it arrived: an age of 4000 leaves 6
  // seconds of a 10-second ring.
  const step = apply(state, message, context, now - (age ?? 0))
  // An age of 0 still marks a repeated message; only undefined means live. The state changes
  // either way, but a repeated bid makes no sound and sends no answering bid.
  return age === undefined ? step : { ...step, effects: step.effects.filter(({ kind }) => OUTLIVES_ITS_TIME.includes(kind)) }
}
