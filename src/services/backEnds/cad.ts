/*
 * Turns the shared bid, offer and list requests into `cadApi` calls, mostly by renaming fields,
 * and passes the answers that need it through the lot and auction converters. No state is kept
 * here: site codes come from `site`, and most calls leave out the member's number that the shared
 * signatures offer.
 */
import { device } from '../../platform/device'
import { listOf } from '../answerRows'
import { auctionsConverter } from '../auctionsConverter'
import { cadApi } from '../cadApi'
import { converted, type HttpAnswer } from '../httpClient'
import { lotBiddingConverter } from '../lotBiddingConverter'
import { lotListConverter } from '../lotListConverter'
import { site } from '../serviceSite'
import type { BackEnd, BidUpdate } from './backEnd'

/**
 * Read once when the module loads. Because of `||`, an empty model falls back on the platform name
 * just as a missing one does.
 */
const deviceName = device.model || device.platformName

const lotList = ({ data }: HttpAnswer) => lotListConverter.getCADLotInfoDetails(data)

/** The auction service of the sites with `enableCad`. */
export const cad = {
  // Only an `incrementBid` of exactly 1 becomes 'Y'; 0 or a missing value becomes 'N'.
  submitBid: ({ lotNumber, currentBid, maxBid, startingBid, yardNumber: facilityId, auctionId, incrementBid }) =>
    cadApi.submitBid({
      lotNumber, currentBid, maxBid, startingBid, facilityId, auctionId, incrementBid: incrementBid === 1 ? 'Y' : 'N',
      siteCode: site.siteCode, deviceName, bidSource: 'MBL',
    }),
  submitBuyItNow: ({ lotNumber, maxBid: bidAmount }) =>
    cadApi.submitBuyItNow({ bidAmount, countryGroupCode: site.countryGroupCode, deviceName, lotNumber }),
  // The offered amount arrives as `maxBid` and leaves as `offerAmt`; whether it raises an earlier
  // offer travels beside the body as a second argument.
  submitMakeAnOffer: ({ lotNumber, kivoAppLot, maxBid, isRaisedOffer }) =>
    cadApi.makeAnOffer({ lotNumber, kivoLot: kivoAppLot, offerAmt: maxBid }, isRaisedOffer),
  submitCounterBid: ({ lotNumber, bidAmount, bidType }) =>
    cadApi.counterBid({ lotNumber, bidAmount, deviceName, bidSource: 'MBL' }, bidType),
  acceptOffer: ({ lotNumber, kivoAppLot, offerAmt }) => cadApi.acceptOffer({ kivoLot: kivoAppLot, offerAmt, lotNumber, bidSource: 'MBL' }),
  getOfferForLot: cadApi.getOffersForLot,

  getDynamicLotDetails: (_memberId, lotNumber) =>
    converted(cadApi.getDynamicLotDetails(lotNumber), lotBiddingConverter.convertCADDynamicLotDetails),
  /** Guests are told nothing. */
  getUpdatedBidInfo: async (lotNumbers, memberId) =>
    memberId > 0 ? converted(cadApi.getBidsForLots(lotNumbers.join(',')), (bids) => listOf(bids) as BidUpdate[]) : {},
  getBidIncrementsFromApi: cadApi.getBidIncrements,

  // Without a filter both dates go on as undefined; paging, sorting and `justCount` are not passed
  // on.
  getLotsWon: ({ filter }) => cadApi.getLotsWon(filter?.from, filter?.to).then(lotList),
  getLotsLost: ({ filter }) => cadApi.getLotsLost(filter?.from, filter?.to).then(lotList),
  getMyOffers: () => converted(cadApi.getMyOffers(), lotListConverter.convertMyOffers),

  getAuctions: async () => auctionsConverter.convertCadAuctions((await cadApi.getAuctions()).data, site),
  getBuyerToken: async () => (await cadApi.getBuyerToken()).data.token,
  // Completes without a request, so callers can await it on any site.
  sprocToLogBuyerToSale: async () => {},
} satisfies Partial<BackEnd>
