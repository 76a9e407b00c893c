/*
 * Checks what `chooseBidPanel` offers a viewer for a lot before, during and after its sale: the
 * label, amount and button of the bar, and the panel that opens, if there is one. Each case
 * spreads a few fields over a base lot and over a default viewer, a basic member on one site.
 * Further tables cover the lots that offer nothing and the amount that `stayAt` gives to a member
 * who answers a seller. Texts are compared as translation keys, so wording can change without
 * breaking a case.
 */
import { expect, test } from 'vitest'
import type { LotRecord } from '../../../lots/lotRecord'
import type { AuthUser } from '../../../services/memberRecords'
import { siteRegistry } from '../../../site/siteRegistry'
import { chooseBidPanel, stayAt, type BidBarAction, type BidRow, type BidViewer } from './chooseBidPanel'

const US = siteRegistry.getSiteBySiteCode('QXVLUS')
/**
 * The default viewer of the tables. A row that replaces `details` loses these roles too, because
 * the spread is shallow.
 */
const MEMBER: AuthUser = { isAuthenticated: true, memberId: 7, details: { roles: ['ROLE_BASIC'] } }
/**
 * The site decides what a guest sees: the default one asks to complete the registration, while
 * `QXVLDE` opens the bid panel as for a member.
 */
const GUEST: AuthUser = { isAuthenticated: true, memberId: 8, isRoleGuest: true, details: { roles: ['ROLE_GUEST'] } }
/**
 * The empty object replaces `MEMBER` as a whole, so nothing of the signed-in member is left.
 */
const visitor: Partial<BidViewer> = { member: {} }
const on = (siteCode: string): Partial<BidViewer> => ({ site: siteRegistry.getSiteBySiteCode(siteCode) })

/**
 * Without a `bidState` this lot offers nothing, which a later case relies on; the lots below add
 * one. Both amounts are 1200, so only a row that changes one of them shows which is read: with
 * `displayBidAmount` at 0 the bar shows 0, although `currentBid` stays at 1200.
 */
const dated: LotRecord = {
  lotNumber: 41,
  saleDate: '2030-05-01T15:00:00Z',
  saleDateString: 'Wed. May 1, 2030 10:00 AM CDT',
  displayBidAmount: 1200,
  currentBid: 1200,
}
const open: LotRecord = { ...dated, bidState: 'PRELIMBID', bidStatus: 'NEVERBID' }
const live: LotRecord = { ...dated, bidState: 'LIVEBID', bidStatus: 'NEVERBID' }
/**
 * The three amounts differ so that the expected figure shows its source: a lost lot shows the
 * member's own 1100, a counter-offer the seller's 1500, and a purchase the final 1200.
 */
const sold: LotRecord = { ...dated, bidState: 'SOLDLOT', soldFlag: true, sellerMinimum: 1500, myBid: 1100 }
/**
 * The price lies well above the bid of 1200, so buying is still on offer. A row that lowers it to
 * 1200 loses both the purchase row and the button text that goes with it.
 */
const priced = { isBuyTodayLot: true, buyTodayBid: 4000 }
/**
 * With `offerAmt` added, the default site swaps `buyItNow` and `makeAnOffer` for `acceptOffer` and
 * `raiseOffer`; `QXVLCA` keeps the first pair.
 */
const byOwner = { ...priced, isMakeAnOfferLot: true, kivoAppUser: 'owner@example.com' }

/** What the bar says, and what its button does. */
type Bar = [label: string, amount: number | undefined, button?: string, action?: BidBarAction]

const START = 'lotDetails.panelViews.lotBottomView.startBiddingButtonText'
const BUY = 'lotDetails.panelViews.lotBottomView.bidBuyNowButtonText'
const JOIN = 'lotDetails.lotBottomView.buttonText.joinAuction'
const BID = 'START_BIDDING_PANEL_VIEW'

// The last two columns are optional, but leaving them out means different things. A row without a
// view asserts that no panel opens; a row without `rows` leaves the rows unchecked. A bar without
// a button text and action asserts that there is no button. The counter-offer row keeps
// `PRELIMBID` on purpose: the bid status has to win over a bid state that is behind.
test.each<[string, LotRecord, Partial<BidViewer>, Bar, string?, BidRow[]?]>([
  // Before the sale
  ['a lot without a bid', open, {}, ['global.currentBid', 1200, START, 'openPanel'], BID, ['maxBid']],
  [
    'a lot that takes a first bid',
    { ...open, allowStartingBidAmount: true, displayBidAmount: 0 },
    {},
    ['global.currentBid', 0, START, 'openPanel'],
    BID,
    ['startingBid', 'maxBid'],
  ],
  [
    'a lot that starts at an amount',
    { ...open, isStartingBid: true, startingBidAmount: 300, allowStartingBidAmount: true },
    {},
    ['global.startingBid', 300, START, 'openPanel'],
    BID,
    ['maxBid'],
  ],
  [
    'a sealed lot',
    { ...open, isSealedBid: true, allowStartingBidAmount: true },
    {},
    ['global.sealedbid', undefined, START, 'openPanel'],
    BID,
    ['maxBid'],
  ],
  ['a leading member', { ...open, bidStatus: 'WINNING' }, {}, ['global.currentBid', 1200, 'global.increaseBid', 'openPanel'], BID],
  ['an outbid member', { ...open, bidStatus: 'OUTBID' }, {}, ['global.currentBid', 1200, 'global.increaseBid', 'openPanel'], BID],
  ['a price', { ...open, ...priced }, {}, ['global.currentBid', 1200, BUY, 'openPanel'], BID, ['maxBid', 'buyItNow']],
  ['bids that reached the price', { ...open, ...priced, buyTodayBid: 1200 }, {}, ['global.currentBid', 1200, START, 'openPanel'], BID, ['maxBid']],
  [
    'an owner who takes offers',
    { ...open, ...byOwner },
    {},
    ['global.currentBid', 1200, BUY, 'openPanel'],
    BID,
    ['maxBid', 'buyItNow', 'makeAnOffer'],
  ],
  [
    'an owner who has an offer',
    { ...open, ...byOwner, offerAmt: 2000 },
    {},
    ['global.currentBid', 1200, BUY, 'openPanel'],
    BID,
    ['maxBid', 'acceptOffer', 'raiseOffer'],
  ],
  [
    'an offer where the site negotiates none',
    { ...open, ...byOwner, offerAmt: 2000 },
    on('QXVLCA'),
    ['global.currentBid', 1200, BUY, 'openPanel'],
    BID,
    ['maxBid', 'buyItNow', 'makeAnOffer'],
  ],
  [
    'an insurer takes no offers',
    { ...open, ...priced, isMakeAnOfferLot: true, isInsuranceSeller: true },
    {},
    ['global.currentBid', 1200, BUY, 'openPanel'],
    BID,
    ['maxBid', 'buyItNow'],
  ],
  [
    'a page with room takes offers at any price',
    { ...open, isMakeAnOfferLot: true },
    { isOnPage: true },
    ['global.currentBid', 1200, START, 'openPanel'],
    BID,
    ['maxBid', 'makeAnOffer'],
  ],
  ['a sheet takes them below the price alone', { ...open, isMakeAnOfferLot: true }, {}, ['global.currentBid', 1200, START, 'openPanel'], BID, ['maxBid']],
  ['a visitor', open, visitor, ['global.currentBid', 1200, START, 'signIn']],
  [
    'an unfinished registration',
    open,
    { member: GUEST },
    ['global.currentBid', 1200, 'sidebar.completeRegistration', 'completeRegistration'],
    BID,
  ],
  [
    'a downgraded member',
    open,
    { member: { ...MEMBER, isRoleGuest: true, isRoleDowngraded: true } },
    ['global.currentBid', 1200, 'sidebar.upgradeMembership', 'upgradeMembership'],
    BID,
  ],
  ['the same where registration is older', open, { ...on('QXVLDE'), member: GUEST }, ['global.currentBid', 1200, START, 'openPanel'], BID],

  // Without a sale
  ['an upcoming lot', { ...open, saleDateString: '' }, {}, ['upcoming.lot', undefined, 'add.to.watchlist', 'watch']],
  [
    'an upcoming lot that is watched',
    { ...open, saleDateString: '' },
    { isWatched: true },
    ['upcoming.lot', undefined, 'remove.from.watchlist', 'unwatch'],
  ],
  [
    'a lot of the global stack without a date, where the page has room for bidding',
    { ...open, saleDate: undefined, saleDateString: 'Zukünftig' },
    { ...on('QXVLDE'), isOnPage: true },
    ['upcoming.lot', undefined, 'add.to.watchlist', 'watch'],
  ],
  ['an upcoming lot and a visitor', { ...open, saleDateString: '' }, visitor, ['upcoming.lot', undefined, 'add.to.watchlist', 'signIn']],
  ['an upcoming lot and a guest on iOS', { ...open, saleDateString: '' }, { member: GUEST, isIos: true }, ['upcoming.lot', undefined]],

  // During the sale
  ['a live lot', live, {}, ['global.currentBid', 1200, JOIN, 'joinAuction']],
  ['a live lot under seal', { ...live, isSealedBid: true }, {}, ['global.sealedbid', undefined, JOIN, 'joinAuction']],
  ['a live lot and a visitor', live, visitor, ['global.currentBid', 1200, JOIN, 'signIn']],
  ['a live lot, opened from its auction', live, { fromLiveAuctions: true }, ['global.currentBid', 1200, 'global.viewLotOnTheBlock', 'returnToAuction']],
  [
    'a live lot and a barred German member',
    live,
    { ...on('QXVLDE'), member: { ...MEMBER, details: { membershipStatus: { code: 'S' } } } },
    ['global.currentBid', 1200, JOIN, 'explainMembership'],
  ],

  // After the sale
  [
    'a lost lot',
    { ...sold, bidStatus: 'OUTBID' },
    {},
    ['global.lastBid', 1100, 'global.lot.findSimilarVehicles', 'findSimilarVehicles'],
  ],
  [
    'a lost lot whose list knows the last bid',
    { ...sold, bidStatus: 'OUTBID' },
    { listedMaxBid: 1150 },
    ['global.lastBid', 1150, 'global.lot.findSimilarVehicles', 'findSimilarVehicles'],
  ],
  [
    'a seller who wants more, though the state lags behind',
    { ...sold, bidState: 'PRELIMBID', bidStatus: 'SELLER COUNTERED' },
    {},
    ['global.counterBid', 1500, 'global.counterBid', 'openPanel'],
    'COUNTER_BID_PANEL_VIEW',
  ],
  ['a high bid that waits for a confirmation', { ...sold, bidStatus: 'PENDING CONFIRMATION' }, {}, ['global.yourMaxBid', 1100]],
  [
    'a high bid that waits for the seller in Germany',
    { ...sold, bidStatus: 'PENDING APPROVAL', isBuyerHighBiddder: true },
    on('QXVLDE'),
    ['global.yourMaxBid', 1200],
  ],
  ['a purchase to pay', { ...sold, bidStatus: 'PAYMENT DUE' }, {}, ['global.winningBid', 1200, 'paymentStatus.payNow', 'pay']],
  ['a purchase that waits for money', { ...sold, isLotPendingPayment: true }, {}, ['global.winningBid', 1200, 'paymentStatus.payNow', 'pay']],
  [
    'a purchase to pay in Finland, where members have no roles',
    { ...sold, bidStatus: 'PAYMENT DUE' },
    { ...on('QXVLFI'), member: { isAuthenticated: true } },
    ['global.winningBid', 1200, 'paymentStatus.payNow', 'pay'],
  ],
  [
    'a purchase in Germany, which is paid by transfer alone',
    { ...sold, bidStatus: 'PAYMENT DUE' },
    { ...on('QXVLDE'), member: { isAuthenticated: true } },
    ['global.winningBid', 1200],
  ],
  ['a purchase that is paid', { ...sold, bidStatus: 'PAID', isLotOwner: true }, {}, ['global.winningBid', 1200]],
  [
    'a purchase for which the broker pays',
    { ...sold, bidStatus: 'PAYMENT DUE' },
    { member: { ...MEMBER, details: { roles: ['ROLE_BROKER_BIDDER'] } } },
    ['global.winningBid', 1200],
  ],
])('%s', (_, lot, viewer, [label, amount, text, action], view, rows) => {
  // The row's viewer comes last in the spread, so it overrides the default member and site.
  const choice = chooseBidPanel(lot, { member: MEMBER, site: US, ...viewer })
  const { bar } = choice!
  // A missing button yields `undefined` twice, which equals the columns that a short row leaves
  // out.
  expect([bar.label, bar.amount, bar.button?.text, bar.button?.action]).toEqual([label, amount, text, action])
  // On an upcoming lot the note and the button come together or not at all. The guest on iOS is
  // the row that gets neither.
  if (label === 'upcoming.lot') expect(!bar.note, 'a question without a button').toBe(!bar.button)
  expect(choice?.panel?.view).toBe(view)
  // The order of the rows counts as well, since the arrays are compared item by item.
  if (rows) expect(choice?.panel).toHaveProperty('rows', rows)
})

// Several of these lots do get a bar for another viewer or site. The undated lot on `QXVLDE` shows
// the upcoming bar once `isOnPage` is set, and the lot sold with `OUTBID` shows a member the last
// bid.
test.each<[string, LotRecord, Partial<BidViewer>]>([
  ['a lot that others have bought', { ...sold, bidStatus: 'NEVERBID' }, {}],
  ['a lot that a visitor finds sold', { ...sold, bidStatus: 'OUTBID' }, visitor],
  ['a lot of the global stack without a date', { ...open, saleDate: undefined, saleDateString: 'Zukünftig' }, on('QXVLDE')],
  ['a high bid that waits for the seller, where nobody tells it', { ...sold, bidStatus: 'AWAITING APPROVAL' }, {}],
  ['a lot in no known state', dated, {}],
])('%s offers nothing', (_, lot, viewer) => {
  expect(chooseBidPanel(lot, { member: MEMBER, site: US, ...viewer })).toBeUndefined()
})

// The same counter-offer gives 1100, the `myBid` of the sold lot, without room on the page, and
// 1200 with it.
test.each([
  ['the own maximum', false, 1100],
  ['the amount at which the sale has ended, where the page has room', true, 1200],
])('who answers a seller may stay at %s', (_, isOnPage, amount) => {
  const choice = chooseBidPanel({ ...sold, bidStatus: 'SELLER COUNTERED' }, { member: MEMBER, site: US, isOnPage })
  // Without a choice this yields `undefined`, which fails against the expected amount.
  expect(choice && stayAt(choice)).toBe(amount)
})

// The bid stands at 1200, so a price of 4000 is shown and one of 900 is left out. The table above
// covers a price equal to the bid.
test('a price stands beside the bid until bids have reached it', () => {
  const priceOf = (lot: LotRecord) => chooseBidPanel(lot, { member: MEMBER, site: US })?.bar.buyNowPrice
  expect([4000, 900].map((buyTodayBid) => priceOf({ ...open, ...priced, buyTodayBid }))).toEqual([4000, undefined])
})
