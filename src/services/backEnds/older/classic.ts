/*
 * Serves bids through plain posts, and lists, lot details and auctions through stored procedures
 * whose rows are then converted. Procedure parameters are matched by position, so their order in
 * the arrays matters. The closing type check demands every member that `cad` has, which lets
 * either object take the same place; a member added to `cad` must be added here too.
 */
import { rowsOf } from '../../answerRows'
import { asMember, converted, httpClient } from '../../httpClient'
import { lotListConverter } from '../../lotListConverter'
import { site } from '../../serviceSite'
import { readProcedure, sprocGateway } from '../../sprocGateway'
import type { BackEnd } from '../backEnd'
import type { cad } from '../cad'
import { memberOffers } from '../memberOffers'
import { convertAuctions } from './classicAuctions'
import { convertSprocLotDetails } from './classicLotDetails'

const { post } = httpClient

/** Lots won or lost in a range of days. */
const lotsOf = (procedure: 'MBRWBLTSWNSQL' | 'MBRWBLTSNWSQL'): BackEnd['getLotsWon'] => ({ memberId, filter }) =>
  converted(
    readProcedure(procedure, [site.siteCode, memberId, filter?.from, filter?.to], { ...asMember, siteCode: site.siteCode }),
    lotListConverter.convertLotsSprocs,
  )

/** Bidding, lists and auctions on the sites without `enableCad`. */
export const classic = {
  ...memberOffers,
  // `incrementBid` changes its name on the way: 1 becomes 'Y' in `isAutoBiddingRequired`, anything
  // else 'N'.
  submitBid: ({ memberId, lotNumber, startingBid, maxBid, yardNumber, lotCountry, currentBid, auctionId, incrementBid }) =>
    post('/submitbid/', {
      memberId, lotNumber, startingBid, maxBid, yardNumber, lotCountry, currentBid, auctionId, isAutoBiddingRequired: incrementBid === 1 ? 'Y' : 'N',
    }, asMember),
  submitBuyItNow: ({ memberId, lotNumber, maxBid, yardNumber, lotCountry }) =>
    post('/submitbuyitnow/', { memberId, lotNumber, maxBid, yardNumber, lotCountry }, asMember),
  // Posted whole, so a field added to the offer type reaches the service as well.
  submitMakeAnOffer: (offer) => post('/submitmakeanoffer/', offer, asMember),
  submitCounterBid: (counter) => post('/submitcounterbid/', counter, asMember),

  getDynamicLotDetails: (memberId, lotNumber) =>
    converted(readProcedure('MBRWBLTDTDSQL', [site.siteCode, memberId, lotNumber]), convertSprocLotDetails),
  /** Guests are told nothing. */
  getUpdatedBidInfo: async (lotNumbers, memberId) =>
    memberId > 0
      ? converted(readProcedure('MBRWBGWSSRSQL', [site.siteCode, memberId, lotNumbers.join('|')]), (answer) =>
          rowsOf(answer).map(({ LOTNBR, CURRENTBID, HIGHBIDDER, HAS_BID, LIVE_BID, CLOSE_FLAG, VAT }) => {
            // Compared as numbers, since the row may hold text. For member 123, a HIGHBIDDER of
            // '456' with HAS_BID 'Y' means outbid; with HAS_BID 'N' the member is neither high
            // bidder nor outbid.
            const isHighBidder = Number(HIGHBIDDER) === memberId
            return {
              lotNumber: Number.parseInt(LOTNBR, 10),
              displayBidAmount: Math.trunc(Number(CURRENTBID ?? 0)),
              isBuyerHighBiddder: isHighBidder,
              isUserOutBid: HAS_BID === 'Y' && !isHighBidder,
              isLiveBid: LIVE_BID === 'Y',
              isClosed: CLOSE_FLAG === 'Y',
              vat: VAT,
            }
          }))
      : {},
  // No steps are told here, and no request is made.
  getBidIncrementsFromApi: async () => ({ data: [] }),

  getLotsWon: lotsOf('MBRWBLTSWNSQL'),
  getLotsLost: lotsOf('MBRWBLTSNWSQL'),

  // Whether somebody is signed in does not alter the request; the converter uses it to choose
  // which sales to list.
  getAuctions: async (isSignedIn) => {
    const { data } = await readProcedure('MBRWBSLAUCSQL', [site.siteCode], { siteCode: site.siteCode, hasBritishProcedures: site.hasBritishProcedures })
    return convertAuctions(data, site, isSignedIn)
  },
  getBuyerToken: async (memberId) => {
    const { data } = await sprocGateway.executeSproc('UT462SQL', [memberId])
    // The token is the first out parameter. If it is missing the result is an empty string, not an
    // error.
    return String(data?.outParams?.[0]?.paramValue ?? '').trim()
  },
  // Unlike its namesake in `cad`, this one sends a request, so it can fail.
  sprocToLogBuyerToSale: (yardNumber, lane, memberId) => sprocGateway.executeSproc('LX742SQL', [yardNumber, lane, memberId]),
} satisfies Pick<BackEnd, keyof typeof cad>
