/*
 * Sends auction, bid and offer calls to one API of the main host. Lookups put their values in the
 * query, while commitments are POSTs with the typed record as body. Where a flag only selects an
 * operation, as in `counterBid` and `makeAnOffer`, it picks the path and stays out of the body.
 */
import { ENDPOINT_CONFIG } from '../site/buildSettings'
import { httpClient } from './httpClient'

// Every site that bids through this service is served by the main host.
const { get, post } = httpClient.under(() => `${ENDPOINT_CONFIG.C3_API_HOST}/cad-api/v1`)

export type CounterBidChoice = 'acceptSellerMinimum' | 'keepCurrentBid' | 'increaseBid'

/** What a member answers to a seller's counter offer: exactly one of them is true. */
export type CounterBidType = Record<CounterBidChoice, boolean>

/** Where a commitment comes from. */
interface Sender {
  deviceName: string
  bidSource: 'MBL'
}

interface CadBid extends Sender {
  lotNumber: number
  currentBid: number
  maxBid: number
  startingBid?: number
  facilityId?: number
  auctionId?: number | string
  /**
   * A letter, not a number: a caller that holds `incrementBid: 1` has to turn it into 'Y' first.
   */
  incrementBid: 'Y' | 'N'
  siteCode?: string
}

interface CadPurchase extends Pick<Sender, 'deviceName'> {
  lotNumber: number
  bidAmount: number
  countryGroupCode?: string
}

interface CadCounterBid extends Sender {
  lotNumber: number
  bidAmount: number
}

interface CadOffer {
  lotNumber: number
  offerAmt: number
  kivoLot?: boolean | string
}

/** The auction service of the sites with `enableCad`. Refusals of a bid carry a `code`. */
export const cadApi = {
  getAuctions: () => get('/auctions'),
  getAuctionToken: () => get<{ token: string }>('/token/auction'),
  getBuyerToken: () => post<{ token: string }>('/token/buyer'),

  getDynamicLotDetails: (lotNumber: number) => get('/lot/details', { query: { lotNumber } }),
  // Has a time limit of its own, 10 seconds.
  getBidIncrements: (countryCode: string) => get('/bidding/bid-increments', { query: { countryCode }, timeout: 10_000 }),
  // Several lots go as one text with commas: 41 and 42 are passed as "41,42".
  getBidsForLots: (lotNumbers: string) => get('/bids/lots-list', { query: { lotNumbers } }),
  // Either end may be left open; an undefined date does not appear in the address.
  getLotsWon: (fromDate?: string, toDate?: string) => get('/bids/won', { query: { fromDate, toDate } }),
  getLotsLost: (fromDate?: string, toDate?: string) => get('/bids/lost', { query: { fromDate, toDate } }),

  submitBid: (bid: CadBid) => post('/bidding/prelim-bid', bid),
  submitBuyItNow: (purchase: CadPurchase) => post('/bidding/buy-it-now', purchase),
  // The flags are tested in this order and `increaseBid` is not read, so the last path also serves
  // a record whose flags are all false. The body is the same in the three cases, `bidAmount`
  // included.
  counterBid: (counter: CadCounterBid, { acceptSellerMinimum, keepCurrentBid }: CounterBidType) =>
    acceptSellerMinimum ? post('/bidding/accept-counter-offer', counter)
    : keepCurrentBid ? post('/bidding/keep-current-bid', counter)
    : post('/bidding/counter-bid', counter),

  getMyOffers: () => get('/offers/my-offers'),
  getOffersForLot: (lotNumber: number) =>
    get<{ offerAmount?: number }>('/offers/offers-for-lot', { query: { lotNumber } }),
  // Without `raise` the offer counts as a first one and goes to `/offer/submit`.
  makeAnOffer: (offer: CadOffer, raise?: boolean) => post(raise ? '/offer/raise' : '/offer/submit', offer),
  acceptOffer: (offer: CadOffer & Pick<Sender, 'bidSource'>) => post('/offer/accept', offer),
}
