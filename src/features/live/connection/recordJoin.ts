/*
 * Reports an entry into a sale to the store, then to the service that logs buyers, and for
 * numbered buyers also to the member service and the activity log. The circle narrows from step to
 * step, so an early return leaves out all that follows it.
 */
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { device } from '../../../platform/device'
import { VISITOR } from '../../../services/backEnds/backEnd'
import { commonApi } from '../../../services/commonApi'
import type { LiveSaleSummary } from '../../../services/liveSaleConverter'
import { memberActivityLog } from '../../../services/memberActivityLog'
import { memberApi } from '../../../services/memberApi'
import { site } from '../../../services/serviceSite'
import { ACTION_TYPES } from '../../../state/actionTypes'
import { appStateStore } from '../../../state/appStateStore'
import type { AuctionBuyer } from './loadLane'

/** Tells the back office and the analytics that somebody has entered a sale. Nobody waits for it. */
export function recordJoin(summary: LiveSaleSummary, { buyerNumber, buyerToken, auctionToken }: AuctionBuyer): void {
  const { yardNumber, lane, auctionId, auctionKey, saleStartTimestamp, startsAt } = summary
  const saleList = { timeStamp: startsAt, yard: { number: yardNumber }, lane }
  appStateStore.dispatch({ type: ACTION_TYPES.LOADED_AUCTION_DETAILS, response: { saleList, userDetails: { buyerNumber } } })
  // A demonstration has no yard, and no service hears of it.
  if (yardNumber) commonApi.sprocToLogBuyerToSale(yardNumber, lane, appStateStore.getState().auth.user?.memberId ?? VISITOR).catch(() => {})
  // loadLane gives visitors and refused members no buyerNumber, so for them nothing below is sent.
  if (!buyerNumber) return
  // Not awaited; the empty catch keeps a failed call from becoming an unhandled rejection. Without
  // brand and model the joined name is empty, and the platform's name takes its place.
  memberApi.saveAucDetails({
    auctionId, auctionKey, auctionToken, buyerNumber, buyerToken, compCode: site.companyCode, confLang: site.defaultlanguageCode,
    deviceName: [device.brand, device.model].filter(Boolean).join(' ') || device.platformName, laneCode: lane, saleStartTime: saleStartTimestamp, siteCode: site.siteCode, yardNumber,
    clientType: device.isTablet() ? 'macro' : 'micro',
  }).catch(() => {})
  if (site.isGlobalStack) return
  // The date goes out as a number: 31 January 2027 becomes 20270131.
  const date = Number(dateTimeUtils.getCurrentDateByFormat('YYYYMMDD'))
  memberActivityLog.log_joinAuction(site.brandedEmailSiteCode, { buyerNumber, yardNumber, date, auctionToken, lane, deviceName: 'P6' })
}
