/*
 * Asks the live auction for a sale's lots, for entry to a sale and for its bid steps. The first
 * two attach the user's number and a token through `asAuctionUser`.
 */
import type { SiteDefinition } from '../../site/siteDefinition'
import { asAuctionUser } from '../auctionAccess'
import { httpClient, path } from '../httpClient'
import { site } from '../serviceSite'
import type { BackEnd } from './backEnd'

const { get } = httpClient

/** The code by which the live auction knows a site's company. */
export const auctionCompany = ({ isGlobalStack, companyCode, company }: SiteDefinition) => (isGlobalStack ? companyCode : company)

/** The live auction of the sites with `isG2Auction`. */
export const g2Auction = {
  // Company, yard and lane are joined without separators in one stretch of the path. The user
  // number defaults to 0.
  getLotList(yardNumber, lane, userNumber = 0) {
    // Off the global stack, yard 12 becomes '012', while 1234 keeps its four digits.
    const yard = site.isGlobalStack ? yardNumber : String(yardNumber).padStart(3, '0')
    return get(path`/g2/api/v1/lot/${auctionCompany(site)}${yard}${lane}/false`, asAuctionUser(userNumber, 'JUSTTEMP'))
  },
  auctionUserLogin: ({ auctionKey, userNumber }, buyerToken) =>
    get(path`/g2/api/v1/buyer/login/${auctionKey}/false?siteCode=${site.siteCode}`, asAuctionUser(userNumber, buyerToken)),
  liveBidIncrementModel: () => get('/g2/api/v1/config'),
} satisfies Partial<BackEnd>
