/*
 * Plays short series of wire messages through the parser and applyMessage, and checks the state,
 * sounds and bids that come out. Small builders write the messages, and play hands the state from
 * one to the next. Most cases start from the same sale and the same opening messages, so they
 * count on applyMessage leaving the state it is given unchanged.
 */
import { describe, expect, test } from 'vitest'
import type { LiveLotRecord } from '../../../services/liveLotConverter'
import { applyMessage } from './applyMessage'
import { settleMaxBid, sendMaxBid } from './applyPrebid'
import { raiseBid, turnVed4UOn } from './bidControls'
import { parseMessage } from './parseMessage'
import { isLeading, openSale, type SaleContext, type SaleEffect, type SaleState } from './saleState'

const ME = 77
const RIVAL = 900001
/**
 * The clock stands at 1000: a ring that starts with a fresh message has this as its beginning.
 */
const classic: SaleContext = { site: { siteCode: 'QXVLUS' }, buyerNumber: ME, watchedLots: [], now: 1000 }

const lot = (lotNumber: number, rest: Partial<LiveLotRecord> = {}): LiveLotRecord => ({
  lotNumber, description: `2015 FORD FOCUS ${lotNumber}`, yardName: '', currencyCode: 'USD', pictures: [], highlights: [], runLights: ['', '', ''],
  additionalLotNotes: [], currentBid: 100, isOnApproval: false, hasMinBid: false, minMet: false, facts: {}, ...rest,
})
const steps = { priceLimit: [1000, 5000], bidIncrement: [25, 50] }
/**
 * One lot and 500 are used already; the case of a lost maximum below gives back just that.
 */
const sale = openSale([lot(1), lot(2), lot(3, { currentBid: 300 })], steps, { maxPrebidCount: 5, maxPrebidAmount: 9000, usedPrebidCount: 1, usedPrebidAmount: 500 })

/**
 * The age is left out for a fresh message; with one, the message counts as a repetition.
 */
type Wire = [tag: string, data: object, age?: number]
const called = (LOTNO: number): Wire => ['CURITEM', { LOTNO, DESCRIPT: 'X', DAMAGE: 'TXUSA', APRFLG: 'N' }]
const start = (LOTNO: number, NEXT = 125): Wire => ['STARTITEM', { LOTNO, STARTAMT: '100', NEXT, APRFLG: 'N', MINMET: 'N' }]
/**
 * The next amount is always 25 above the bid, unless rest overrides it, as it does for a bid on
 * lot 2.
 */
const bid = (BUYERNO: number, CURBID: number, rest = {}): Wire =>
  ['BIDREC', { LOTNO: 1, CURBID, NEXT: CURBID + 25, BUYERNO: String(BUYERNO), BUYERST: 'TX', BUYERCTR: 'USA', MINMET: 'N', ...rest }]
const sold = (BUYERNO: number, BID: number, MINMET = 'Y'): Wire => ['SOLD', { LOTNO: 1, BID, BUYERNO: String(BUYERNO), APRFLG: 'N', MINMET }]
/**
 * Concerns lot 3 throughout, which costs 300 and is still to come while lot 1 is on the block.
 */
const prebid = (EVENTCODE: string, BUYERNO: number, PREBID: number): Wire => ['PREBID', { LOTNO: 3, EVENTCODE, BUYERNO: String(BUYERNO), PREBID }]
const late = ([tag, data]: Wire, age: number): Wire => [tag, data, age]
/**
 * These set the limits from which the cases count down: two lots and 1000 in money.
 */
const rights: Wire[] = [['BUYERPRF', { ELIGFLG: 'Y', MAXAWDCNT: 2, MAXAWDDLR: 1000 }], ['INVALIDLOTS', []]]

/**
 * The state is carried on, but the effects are replaced at each step: what comes back are those of
 * the last message alone. Earlier messages only prepare the scene.
 */
function play(wires: Wire[], from: SaleState = sale, context = classic) {
  let state = from
  let effects: readonly SaleEffect[] = []
  for (const [tag, data, age] of wires) {
    const message = parseMessage({ tag, data: JSON.stringify(data), dictionary: { sale: 'K' } })
    ;({ state, effects } = applyMessage(state, message, { ...context, age }))
  }
  // An effect may name one sound or several; flatMap makes one flat list of both.
  return { state, sounds: effects.flatMap((effect) => (effect.kind === 'sound' ? effect.name : [])), effects }
}

const opened = [...rights, called(1), start(1)]

// Only the fields named in a row are compared, but arrays must agree in length. So with the
// opening 100 and bids of 125, 150 and 175, the 100 has to be gone. A start told 400 late begins
// its ring at 1000 - 400 = 600. Winning at 125 leaves 1000 - 125 = 875 and one lot of two.
describe('the lot on the block', () => {
  test.each<[string, Wire[], object]>([
    ['opens at the price of the first bid', opened, { nextBid: 125, bidAmount: 125, iBid: false, block: { phase: 'open', since: 1000, seconds: 18 } }],
    ['belongs to whoever bids', [...opened, bid(ME, 125)], { nextBid: 150, iBid: true, block: { leader: ME, seconds: 10 } }],
    ['has three bids at most, the opening among them', [...opened, bid(ME, 125), bid(RIVAL, 150), bid(ME, 175)], {
      block: { bids: [{ amount: 125 }, { amount: 150 }, { amount: 175 }] },
    }],
    ['counts a first bid of the opening amount once', [...opened, bid(RIVAL, 100)], { block: { bids: [{ amount: 100, region: 'TX' }] } }],
    ['starts its ring where it would be when a message is repeated', [called(1), late(start(1), 400)], { block: { since: 600 } }],
    ['changes with the first word of another lot', [...opened, bid(ME, 125, { LOTNO: 2, NEXT: 150 })], { bidAmount: 150, block: { lotNumber: 2 } }],
    ['may be missing in the list', [...opened, called(9)], { block: { lotNumber: 9, phase: 'called' }, nextBid: 0, bidAmount: 0 }],
    ['gets bonus time', [...opened, ['AUCTIONEER', { EVENTCODE: 'BONUSTIME', BONUSTIME: '30' }]], { block: { seconds: 30 } }],
    ['takes its price from what the member may still win', [...opened, bid(ME, 125), sold(ME, 125)], { amountLimit: 875, countLimit: 1, block: { phase: 'sold' } }],
    ['costs nothing when another gets it', [...opened, bid(ME, 125), bid(RIVAL, 150), sold(RIVAL, 150)], { amountLimit: 1000, countLimit: 2 }],
  ])('%s', (_, wires, expected) => expect(play(wires).state).toMatchObject(expected))

  // The lists must match in full and in order. A rival who has bid before brings no NewBidder
  // again, and a price that reaches its minimum is heard before the bid itself.
  test.each<[string, Wire[], string[]]>([
    ['a first lot', [called(1), start(1)], ['StartOfAuction', 'StartItem']],
    ['a bid from somebody new', [...opened, bid(RIVAL, 125)], ['NewBidder', 'OthersBid']],
    ['being outbid', [...opened, bid(RIVAL, 125), bid(ME, 150), bid(RIVAL, 175)], ['outbid']],
    ['a bid far above the price', [...opened, bid(RIVAL, 900)], ['NewBidder', 'MonsterBid']],
    ['a price that reaches the minimum', [...opened, bid(RIVAL, 125), bid(RIVAL, 150, { MINMET: 'Y' })], ['PureSale', 'OthersBid']],
    ['a lot won', [...opened, bid(ME, 125), sold(ME, 125)], ['SoldWon']],
    ['a lot lost', [...opened, bid(ME, 125), bid(RIVAL, 150), sold(RIVAL, 150)], ['SoldLost']],
    ['a lot that stays below its minimum', [...opened, bid(ME, 125), sold(ME, 125, 'N')], ['Qarvel_LiveBidding_ItemSaleComplete_ItemNotSold']],
    ['nothing of what is only repeated', [...opened, late(bid(ME, 125), 50)], []],
  ])('sounds of %s', (_, wires, expected) => expect(play(wires).sounds).toEqual(expected))

  test('a lot is hot once, from the fifteenth bid on', () => {
    const bids = Array.from({ length: 17 }, (_, index) => bid(RIVAL, 125 + 25 * index))
    // Each round plays the lot anew with one bid more, because play tells the sounds of the last
    // message only.
    const heard = bids.map((_, index) => play([...opened, ...bids.slice(0, index + 1)]).sounds.includes('HotLot'))
    // The fifteenth bid, of 125 + 14 × 25 = 475, is the only one heard as hot; the two after it
    // are not.
    expect(heard.flatMap((isHot, index) => (isHot ? index + 1 : []))).toEqual([15])
  })
})

describe('bids that the application places by itself', () => {
  // The rival stands at 125, and the box allows up to 200.
  const on = turnVed4UOn({ ...play([...opened, bid(RIVAL, 125)]).state, bidAmount: 200 }, classic)

  test('start at once, and only against others', () => {
    // The first bid is the next step, 150, and not the whole amount in the box.
    expect(on.effects).toEqual([{ kind: 'bid', lotNumber: 1, bidAmount: 150 }])
    expect(turnVed4UOn({ ...play([...opened, bid(ME, 125)]).state, bidAmount: 200 }, classic).effects).toEqual([])
  })

  // All rows go on from that state. After a rival's 175 the next step is 200, which the box just
  // allows; after 200 it would be 225, so nothing is sent and the bidding ends. A repeated message
  // sends nothing either, but leaves it on.
  test.each<[string, Wire[], number | undefined, boolean]>([
    ['answer a rival up to the amount in the box', [bid(ME, 150), bid(RIVAL, 175)], 200, true],
    ['never go above it', [bid(RIVAL, 200)], undefined, false],
    ['end when nothing is left to answer with', [bid(ME, 200)], undefined, false],
    ['do not answer what is only repeated', [late(bid(RIVAL, 175), 900)], undefined, true],
    ['end with the lot', [sold(RIVAL, 150)], undefined, false],
    ['do not pass to the next lot', [called(2)], undefined, false],
    ['end when the member has no right to bid any more', [['ENDBUYER', {}], bid(RIVAL, 175)], undefined, false],
  ])('%s', (_, wires, amount, isOn) => {
    const { state, effects } = play(wires, on.state)
    const sent = effects.find((effect) => effect.kind === 'bid')
    expect([sent?.bidAmount, Boolean(state.ved4U)]).toEqual([amount, isOn])
  })

  test('no step leads beyond what the member may win', () => {
    // The limit is 1000: from 950 a step of 25 still fits, from 1000 none does.
    const { state } = play(opened)
    expect(raiseBid({ ...state, bidAmount: 950 }, classic).bidAmount).toBe(975)
    expect(raiseBid({ ...state, bidAmount: 1000 }, classic).bidAmount).toBe(1000)
  })
})

describe('a maximum bid on a lot to come', () => {
  // The maximum has been sent but not answered; the cases differ in what comes back.
  const sent = sendMaxBid(play(opened).state, 3, 500)
  // Picks the third lot of the list by its place, which is lot 3 here.
  const standing = ({ lotList: [, , { currentBid, maxPrelimBid, highestPrelimBidder }] }: SaleState) => [currentBid, maxPrelimBid, highestPrelimBidder]
  // The answer comes in two messages: the new price of 325, one step above 300, and then the
  // maximum of 500.
  const led = play([prebid('PRCD', ME, 325), prebid('MAXB', ME, 500)], sent).state

  test('leads', () => expect(standing(led)).toEqual([325, 500, ME]))

  test('is told when another allows more, and is free again once', () => {
    const { state } = play([prebid('PRCD', RIVAL, 525), prebid('PRCD', RIVAL, 550)], led)
    expect(standing(state)).toEqual([550, 500, RIVAL])
    expect(state.prelimBidLimits).toMatchObject({ usedPrebidCount: 0, usedPrebidAmount: 0 })
  })

  test('binds money and one lot where the allowance cannot be read: a higher maximum only the difference', () => {
    // Gives what the last message tells to be bound, or undefined if it asks for no reading of the
    // limits.
    const committed = (wires: Wire[], from: SaleState) => {
      const effect = play(wires, from).effects.find(({ kind }) => kind === 'readLimits')
      return effect?.kind === 'readLimits' && effect.committed
    }
    // At 525 the rival is above the member's 500, so nothing of it is bound any more.
    const lost = play([prebid('PRCD', RIVAL, 525)], led).state
    expect(committed([prebid('PRCD', ME, 325), prebid('MAXB', ME, 500)], sent)).toEqual({ lots: 1, amount: 500 })
    // Raising a leading 500 to 700 binds 200 more and no further lot; after being outbid, the same
    // 700 binds in full and takes a lot again.
    expect(committed([prebid('PRCD', ME, 325), prebid('MAXB', ME, 700)], sendMaxBid(led, 3, 700))).toEqual({ lots: 0, amount: 200 })
    expect(committed([prebid('PRCD', ME, 550), prebid('MAXB', ME, 700)], sendMaxBid(lost, 3, 700))).toEqual({ lots: 1, amount: 700 })
  })

  test('counts as outbid when only a rival is answered to', () => {
    // No message confirms the member's own 500. Settling still writes it to the lot, so that the
    // member is seen to trail.
    expect(standing(settleMaxBid(play([prebid('PRCD', RIVAL, 525)], sent).state, 3))).toEqual([525, 500, RIVAL])
  })

  test('leaves nothing behind when it is refused', () => {
    const { state, effects } = play([prebid('INVLD', ME, 300)], sent)
    // Settling after a refusal must not bring the refused maximum back; only the price of 300
    // remains.
    expect(standing(settleMaxBid(state, 3))).toEqual([300, undefined, undefined])
    expect(effects).toEqual([{ kind: 'maxBidRefused', lotNumber: 3 }])
  })

  test('leads when the lot is called', () => {
    const { state } = play([called(3)], led)
    expect([state.iBid, isLeading(state, classic)]).toEqual([true, true])
  })

  test('tells price and standing on the first lot, too, while the sale waits for it', () => {
    // Cutting off the first two lots makes lot 3 the one that the sale waits for.
    const enter = (state: SaleState) => openSale(state.lotList.slice(2), steps, undefined, ME)
    const shown = (state: SaleState) => [state.nextBid, isLeading(state, classic), state.iBid]
    // Price, leading, and having bid: an outbid member no longer leads but still counts as having
    // bid.
    const outbid = [525, false, true]
    expect(shown(enter(sale))).toEqual([300, false, false])
    expect(shown(enter(led))).toEqual([325, true, true])
    expect(shown(play([prebid('PRCD', RIVAL, 525)], enter(led)).state)).toEqual(outbid)
    expect(shown(settleMaxBid(play([prebid('PRCD', RIVAL, 525)], sendMaxBid(enter(sale), 3, 500)).state, 3, ME))).toEqual(outbid)
  })
})
