/*
 * Describes the rows in which a member can enter or accept an amount, as data: the value a row
 * holds, its texts, its button and the rhythm of its pulse. A row's name and its value key are
 * separate things, so two rows can work on the same amount. Optional fields that a row leaves out
 * are undefined, which reads as off for the flags.
 */
import type { ButtonKind } from '../../../ui/BrandButton'
import type { BidRow } from './chooseBidPanel'
import type { BidKind } from './suggestBids'

export interface BidViewConfig {
  /** The amount in the row's box. */
  bidValueKey: BidKind
  /** Translation keys. */
  headerText1: string
  headerText2: string
  /** Without one the row only takes an amount. */
  bidButtonText?: string
  /**
   * May be missing even where there is a button, as for maxBid and counterBid.
   */
  buttonKind?: ButtonKind
  bidInputEditable?: boolean
  /**
   * Separate from bidInputEditable: offers can be typed but have no plus and minus buttons.
   */
  showIncDecButton?: boolean
  /** Milliseconds to the first beat with which the button asks for attention, and between two of them. */
  pulse: [delay: number, pause: number]
}

/**
 * Shortens the keys of one panel: start('buyNowButtonText') gives
 * lotDetails.panelViews.startBiddingPanelView.buyNowButtonText. Rows with texts from elsewhere
 * write the whole key.
 */
const start = (name: string) => `lotDetails.panelViews.startBiddingPanelView.${name}`

/**
 * The Record type makes a BidRow without an entry a type error. makeAnOffer and raiseOffer both
 * hold makeAnOfferBid, so they share one amount. The delays of maxBid, buyItNow and makeAnOffer
 * are 0, 1000 and 2000, which keeps their first beats apart.
 */
export const BID_VIEW_CONFIGS: Record<BidRow | 'counterBid', BidViewConfig> = {
  startingBid: {
    bidValueKey: 'startingBid',
    headerText1: start('startingBid.headerText1'),
    headerText2: start('startingBid.headerText2'),
    bidInputEditable: true,
    showIncDecButton: true,
    pulse: [500, 4000],
  },
  maxBid: {
    bidValueKey: 'setMaxBid',
    headerText1: start('maxBid.headerText1'),
    headerText2: start('maxBid.headerText2'),
    bidButtonText: 'lotDetails.panelViews.lotBottomView.bidNowButtonText',
    bidInputEditable: true,
    showIncDecButton: true,
    pulse: [0, 3000],
  },
  buyItNow: {
    bidValueKey: 'buyItNowBid',
    headerText1: start('buyItNow.headerText1'),
    headerText2: start('buyItNow.headerText2'),
    bidButtonText: start('buyNowButtonText'),
    buttonKind: 'accept',
    pulse: [1000, 3000],
  },
  makeAnOffer: {
    bidValueKey: 'makeAnOfferBid',
    headerText1: 'global.makeAnOffer',
    headerText2: start('makeAnOffer.headerText2'),
    bidButtonText: start('makeOfferButtonText'),
    buttonKind: 'quiet',
    bidInputEditable: true,
    pulse: [2000, 3000],
  },
  acceptOffer: {
    bidValueKey: 'acceptOfferBid',
    headerText1: 'myOffers.acceptOffer',
    headerText2: 'myOffers.viewMyOffers',
    bidButtonText: 'global.accept',
    buttonKind: 'accept',
    pulse: [1000, 3000],
  },
  raiseOffer: {
    bidValueKey: 'makeAnOfferBid',
    headerText1: 'myOffers.raiseOffer',
    headerText2: 'myOffers.offerPlaced',
    bidButtonText: 'myOffers.raiseOffer',
    buttonKind: 'quiet',
    bidInputEditable: true,
    pulse: [2000, 3000],
  },
  counterBid: {
    bidValueKey: 'counterBid',
    headerText1: 'global.yourBid',
    headerText2: 'lotDetails.panelViews.counterBidPanelView.headerText2',
    bidButtonText: 'global.counterBid',
    bidInputEditable: true,
    showIncDecButton: true,
    pulse: [500, 2000],
  },
}
