/*
 * Builds the data with which a buyer logs in to a sale: one without a number, or one who may only
 * watch, goes in as ANONYMOUS, and the session's token is preferred to the buyer's own.
 */
import { device } from '../../../platform/device'
import type { LiveSaleSummary } from '../../../services/liveSaleConverter'
import { site } from '../../../services/serviceSite'
import type { AuctionBuyer } from './loadLane'

/**
 * A browser has no entry here and sends the number of ios.
 */
const CLIENT_TYPES = { android: 5, ios: 3 }

/** How a buyer enters a sale. */
export const loginData = ({ yardNumber, lane, auctionKey, companyCode }: LiveSaleSummary, buyer: AuctionBuyer) => ({
  TOKEN: buyer.auctionToken,
  BUYERNUMBER: buyer.isInactive ? 'ANONYMOUS' : String(buyer.buyerNumber ?? 'ANONYMOUS'),
  BUYERTOKEN: buyer.sessionBuyerToken || buyer.buyerToken,
  LANG: 'en-US',
  YARD: yardNumber,
  LANE: lane,
  AUCTIONKEY: auctionKey,
  CLIENTTYPE: device.isWeb ? CLIENT_TYPES.ios : CLIENT_TYPES[device.platformName],
  CMPCODE: companyCode,
  SITECODE: site.auctionClientSiteCode,
  DEVICENAME: 'P6',
})
