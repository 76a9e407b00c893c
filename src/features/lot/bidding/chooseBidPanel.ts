import type { TextKey } from '../../../i18n/textKey'
import { isSold } from '../../../lots/isSold'
import type { LotRecord } from '../../../lots/lotRecord'
import { BARRIER_TEXTS, mayBid, type BidBarrier } from '../../../lots/mayBid'
import type { AuthUser } from '../../../services/memberRecords'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { paysForLots } from '../../../state/member/memberRoles'
import { ownBids } from './ownBids'
import { standingBid } from './suggestBids'

/** What a press on the bar's button leads to. */
export type BidBarAction =
  | 'openPanel'
  | 'signIn'
  | 'completeRegistration'
  | 'upgradeMembership'
  | 'returnToAuction'
  | 'joinAuction'
  | 'explainMembership'
  | 'pay'
  | 'findSimilarVehicles'
  | 'watch'
  | 'unwatch'

/** What stays in sight. Texts are translation keys. */
export interface BidBarContent {
  label: TextKey
  amount?: number
  buyNowPrice?: number
  /** What else there is to know. */
  note?: TextKey
  button?: { text: TextKey; action: BidBarAction }
}

export type BidRow = 'startingBid' | 'maxBid' | 'buyItNow' | 'acceptOffer' | 'makeAnOffer' | 'raiseOffer'

/** The first step of the sheet that the bar opens. */
export type FirstPanelView =
  | { view: 'START_BIDDING_PANEL_VIEW'; rows: BidRow[] }
  /** With the bid at which the member may stay. */
  | { view: 'COUNTER_BID_PANEL_VIEW'; stayAt: number }

export interface BidPanelChoice {
  bar: BidBarContent
  panel?: FirstPanelView
}

export interface BidViewer {
  member: AuthUser
  site: SiteDefinition
  isWatched?: boolean
  /** The member's highest bid as the list knows it from which the lot was opened. */
  listedMaxBid?: number
  /** The lot was opened from the live auction that will call it. */
  fromLiveAuctions?: boolean
  isIos?: boolean
  /** The first step stands on the page itself, where visitors see it too. */
  isOnPage?: boolean
}

const WAITING = ['AWAITING APPROVAL', 'PENDING APPROVAL', 'PENDING CONFIRMATION']
const SELLER_RESPONSES = ['AWAITING SELLER RESPONSE', 'SELLER COUNTERED', 'SELLER DECLINED']

/** The bid to beat; before the first one the amount to start with. Under seal only the buyer learns it. */
export const shownBid = ({ isSealedBid, isLotOwner, isStartingBid, startingBidAmount, displayBidAmount, currentBid }: LotRecord) =>
  isSealedBid && !isLotOwner ? undefined : (isStartingBid && startingBidAmount) || (displayBidAmount ?? currentBid ?? 0)

/** Bids that have reached the price end the offer to buy at once. */
const isBelowPrice = ({ displayBidAmount = 0, buyTodayBid = 0 }: LotRecord) => displayBidAmount < buyTodayBid

const bidLabel = ({ isSealedBid, isStartingBid }: LotRecord) =>
  isSealedBid ? 'global.sealedbid' : isStartingBid ? 'global.startingBid' : 'global.currentBid'

function bidRows(lot: LotRecord, { site, isOnPage }: BidViewer): BidRow[] {
  const { isBuyTodayLot, isMakeAnOfferLot, isInsuranceSeller, kivoAppUser, offerAmt } = lot
  const hasPrice = isBuyTodayLot && isBelowPrice(lot)
  const takesOffers = isMakeAnOfferLot && !isInsuranceSeller
  const isNegotiating = site.enableMakeAnOffer && kivoAppUser && offerAmt
  const rows: [BidRow, unknown][] = [
    ['startingBid', lot.allowStartingBidAmount && !lot.isSealedBid && !lot.isStartingBid],
    ['maxBid', true],
    ['buyItNow', hasPrice && !isNegotiating],
    ['acceptOffer', hasPrice && isNegotiating],
    // In a sheet an offer is the way to get the lot for less than its price.
    ['makeAnOffer', takesOffers && (isOnPage || isBelowPrice(lot)) && !isNegotiating],
    ['raiseOffer', takesOffers && isNegotiating],
  ]
  return rows.filter(([, isShown]) => isShown).map(([row]) => row)
}

function upcomingLot({ member, site, isWatched, isIos }: BidViewer): BidPanelChoice {
  const mayWatch = !(isIos && site.sellsDigitalMembership && member.isRoleGuest)
  if (!mayWatch) return { bar: { label: 'upcoming.lot' } }
  const text = isWatched ? 'remove.from.watchlist' : 'add.to.watchlist'
  const action = !member.isAuthenticated ? 'signIn' : isWatched ? 'unwatch' : 'watch'
  return {
    bar: {
      label: 'upcoming.lot',
      note: isWatched ? 'wanna.unwatch.lot.text' : 'lotDetails.panelViews.upcomingLotPanelView.addToWatchlistText',
      button: { text, action },
    },
  }
}

function liveLot(lot: LotRecord, { member, site, fromLiveAuctions, isOnPage }: BidViewer): BidPanelChoice {
  const bar: BidBarContent = { label: bidLabel(lot), amount: shownBid(lot) }
  if (fromLiveAuctions) {
    return { bar: { ...bar, button: { text: 'global.viewLotOnTheBlock', action: 'returnToAuction' } } }
  }
  const barrier = mayBid(site, member, lot)
  // Tablets let visitors watch a sale.
  const action = barrier === 'signedOut' && !isOnPage ? 'signIn' : barrier === 'membershipInactive' ? 'explainMembership' : 'joinAuction'
  return { bar: { ...bar, button: { text: 'lotDetails.lotBottomView.buttonText.joinAuction', action } } }
}

/** Only a member who took part in the sale still has something to do. */
function soldLot(lot: LotRecord, { member, site, listedMaxBid, isOnPage }: BidViewer): BidPanelChoice | undefined {
  const { bidStatus = '', isLotPendingPayment, isLotOwner, kivoAppUser, currentAmountDue } = lot
  if (!member.isAuthenticated) return undefined
  if (bidStatus === 'OUTBID') {
    return {
      bar: {
        label: 'global.lastBid',
        note: 'global.lot.biddingEndedMessage',
        amount: listedMaxBid ?? lot.myBid,
        button: { text: 'global.lot.findSimilarVehicles', action: 'findSimilarVehicles' },
      },
    }
  }
  if (SELLER_RESPONSES.includes(bidStatus)) {
    return {
      bar: {
        label: 'global.counterBid',
        amount: lot.sellerMinimum,
        button: { text: 'global.counterBid', action: 'openPanel' },
      },
      panel: { view: 'COUNTER_BID_PANEL_VIEW', stayAt: standingBid(lot, isOnPage) },
    }
  }
  if (bidStatus === 'PAYMENT DUE' || isLotPendingPayment || isLotOwner || (kivoAppUser && currentAmountDue)) {
    // The global stack knows no roles.
    const mayPay = site.isGlobalStack || paysForLots(member.details?.roles)
    const isDue = mayPay && bidStatus !== 'PAID'
    const payment = site.paysByTransferAlone ? { note: 'payments.byTransferAlone' } as const : { button: { text: 'paymentStatus.payNow', action: 'pay' } } as const
    const sum = currentAmountDue
      ? { label: 'lotDetails.lotInfoView.lotInfoTopView.amountDue', amount: currentAmountDue } as const
      : { label: 'global.winningBid', amount: shownBid(lot) } as const
    return { bar: { ...sum, ...(isDue && payment) } }
  }
  // Who has the high bid sees it while he waits, on the sites that tell it then.
  const { maximum } = WAITING.includes(bidStatus) ? ownBids(lot, site) : {}
  return maximum === undefined ? undefined : { bar: { label: 'global.yourMaxBid', amount: maximum } }
}

const BID_BUTTONS: Partial<Record<string, TextKey>> = {
  NEVERBID: 'lotDetails.panelViews.lotBottomView.startBiddingButtonText',
  WINNING: 'global.increaseBid',
  OUTBID: 'global.increaseBid',
}

/** What takes a barrier away. */
const WAYS_ON: Partial<Record<BidBarrier, BidBarContent['button']>> = {
  registrationUnfinished: { text: 'sidebar.completeRegistration', action: 'completeRegistration' },
  membershipDowngraded: { text: 'sidebar.upgradeMembership', action: 'upgradeMembership' },
}

function openLotButton(lot: LotRecord, barrier: BidBarrier | undefined, hasPrice: boolean): BidBarContent['button'] {
  const text = hasPrice ? 'lotDetails.panelViews.lotBottomView.bidBuyNowButtonText' : BID_BUTTONS[lot.bidStatus ?? '']
  if (!barrier || barrier === 'signedOut') return text && { text, action: barrier ? 'signIn' : 'openPanel' }
  return WAYS_ON[barrier]
}

function openLot(lot: LotRecord, viewer: BidViewer): BidPanelChoice {
  const hasPrice = Boolean(lot.isBuyTodayLot && isBelowPrice(lot))
  const barrier = mayBid(viewer.site, viewer.member, lot)
  return {
    bar: {
      label: bidLabel(lot),
      amount: shownBid(lot),
      buyNowPrice: hasPrice ? lot.buyTodayBid : undefined,
      note: barrier && BARRIER_TEXTS[barrier],
      button: openLotButton(lot, barrier, hasPrice),
    },
    panel: { view: 'START_BIDDING_PANEL_VIEW', rows: bidRows(lot, viewer) },
  }
}

function chooseForState(lot: LotRecord, viewer: BidViewer): BidPanelChoice | undefined {
  if (!lot.saleDateString) return upcomingLot(viewer)
  if (lot.bidState === 'LIVEBID') return liveLot(lot, viewer)
  if (isSold(lot)) return soldLot(lot, viewer)
  if (lot.bidState !== 'PRELIMBID') return undefined
  // The global stack has words in place of the date of a sale to come; nobody can bid there yet.
  if (viewer.site.isGlobalStack && !lot.saleDate) return viewer.isOnPage ? upcomingLot(viewer) : undefined
  return openLot(lot, viewer)
}

export const stayAt = ({ panel }: BidPanelChoice) => (panel?.view === 'COUNTER_BID_PANEL_VIEW' ? panel.stayAt : 0)

/** What a lot offers to whoever looks at it: the bar under the page, its button, and the sheet that it opens. */
export function chooseBidPanel(lot: LotRecord, viewer: BidViewer): BidPanelChoice | undefined {
  const choice = chooseForState(lot, viewer)
  return choice && !viewer.member.isAuthenticated && !viewer.isOnPage ? { bar: choice.bar } : choice
}
