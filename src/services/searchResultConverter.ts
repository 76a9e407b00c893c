/*
 * Maps raw documents of the search index to the rows that lot lists show, in one way for each of
 * the two stacks. `convert` and `gsconvert` pass their row mapping to `resultOf`, which adds what
 * belongs to the page as a whole. `convertUpdateDynamicResult` reads a different kind of answer
 * and yields partial rows with current bid fields, which find their lot by `lotNumber`.
 * Suggestions are a separate small conversion.
 */
import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { i18n } from '../i18n/i18n'
import type { SiteDefinition } from '../site/siteDefinition'
import { documentsOf, resultSetOf, type ServiceRow } from './answerRows'
import { odometerUnit, vehicleName } from './lotDetailsConverter'
import type { LotListItem, LotListResult } from './lotListRecords'
import { pictureAddress } from './pictureAddress'
import { searchContextUtils } from './searchContext'
import { statusMapper } from './statusMapper'

/**
 * Counts words, not entries of the list, hence the doubling where the list is cut.
 */
const MAX_SUGGESTIONS = 15

const BYTE_ORDER_MARK = '\uFEFF'

/**
 * An empty page keeps the total: `numFound` 90 with no documents gives no rows but a `resultCount`
 * of 90, and a missing answer gives 0. The search context is built from the raw documents, so its
 * key is `lot_number`, not the `lotNumber` of the finished rows.
 */
function resultOf(answer: any, rowOf: (lot: ServiceRow) => LotListItem): LotListResult {
  const lots = documentsOf(answer)
  if (!lots.length) return { results: [], resultCount: answer?.response?.numFound ?? 0 }
  return {
    results: lots.map(rowOf),
    resultCount: answer.response.numFound,
    searchContext: searchContextUtils.setSearchContext(lots, 'lot_number'),
    mapMarkers: answer.facet_counts?.latlngFacets,
  }
}

/** Turns pages of the search index into lot rows. */
export const searchResultConverter = {
  // A missing price needs no check of its own, since `undefined > 0` is false. The odometer unit
  // is derived from the currency here, while `gsconvert` translates a unit that the lot itself
  // names.
  convert: (answer: any): LotListResult =>
    resultOf(answer, (lot) => ({
      lotNumber: lot.lot_number,
      key: lot.lot_number,
      lotDescription: lot.lot_desc,
      lotImageSmall: pictureAddress(lot.lot_thumbnail_image_path) || undefined,
      lotItemNumber: lot.ItemNumber,
      auctionAssignmentNumber: lot.auction_assignment_number,
      yardName: statusMapper.getYardAbbr(lot.yard_number, lot.yard_name),
      yardTimeZone: lot.time_zone,
      currencyCode: lot.currency_code,
      displayBidAmount: lot.current_high_bid || 0,
      buyTodayBid: lot.buy_it_now_price,
      isBuyTodayLot: lot.buy_it_now_price > 0,
      saleDate: lot.auction_date_utc,
      auctionTimeLeft: dateTimeUtils.getTimerFromUTCDate(lot.time_zone, lot.auction_date_utc),
      auctionDateType: lot.auction_date_type,
      odometer_reading_desc: lot.odometer_brand_calculated,
      odometer_reading_received: lot.odometer_reading_received,
      odometer_uom: odometerUnit(lot.currency_code),
      isClosed: lot.closed_flag,
      isSealedBid: lot.sealed_bid_flag,
      lotBidStatus: lot.BidStatus,
      runLights: lot.run_lights,
      condition_report_grade: lot.condition_report_grade,
      announcements: lot.announcements,
      qarvelSelectCode: lot.qarvel_select_code,
    })),

  // These rows lack the flags for buying at once, for leading and for being outbid;
  // `convertUpdateDynamicResult` supplies them.
  gsconvert(answer: any): LotListResult {
    const undated = i18n.translate('global.future')
    return resultOf(answer, (lot) => {
      // Either date is enough for a timer and type `F`. A lot with neither shows the translated
      // text for a future sale and gets type `E`.
      const saleTime = lot.auction_date_utc || lot.sale_date_utc
      return {
        lotNumber: lot.lot_number,
        key: lot.lot_number,
        lotDescription: vehicleName(lot.lot_year, lot.lot_make_desc, lot.lot_model_desc, lot.lot_desc),
        lotImageSmall: (lot.lot_thumbnail_image_path ?? '').replace(BYTE_ORDER_MARK, ''),
        lotItemNumber: lot.auction_assignment_number,
        auctionAssignmentNumber: lot.auction_assignment_number || '',
        yardName: lot.yard_name,
        yardTimeZone: lot.time_zone,
        currencyCode: lot.currency_code,
        displayBidAmount: lot.current_high_bid,
        buyTodayBid: lot.buy_it_now_price,
        saleDate: lot.sale_date_utc,
        auctionTimeLeft: saleTime ? dateTimeUtils.getTimerFromUTCDate(lot.time_zone, saleTime) : undated,
        auctionDateType: saleTime ? 'F' : 'E',
        odometer_reading_desc: lot.actual_odometer_brand,
        odometer_reading_received: lot.odometer_reading_received,
        odometer_uom: i18n.trServiceData(lot.odometer_uom),
      }
    })
  },

  /** Fresh bid fields of global-stack lots, to be laid over their rows. */
  convertUpdateDynamicResult: (answer: any, site: SiteDefinition, memberId = 0): LotListItem[] =>
    resultSetOf(answer).map((lot) => {
      // The test for a positive id keeps a guest, whose id is 0, from matching a lot with a
      // `current_high_bidder` of 0.
      const isHighBidder = memberId > 0 && lot.current_high_bidder === memberId
      // Used twice below: a lot is live only if its own status is `O` as well, and a sale with
      // status `I` keeps even a lot with status `C` or `Y` from counting as sold.
      const isLiveBid = lot.sale_status_code === 'I'
      return {
        lotNumber: lot.lot_number,
        key: lot.lot_number,
        // Zero where nobody has bid, as on the lot's own page: the least that could be bid is no bid.
        displayBidAmount: lot.current_high_bid ?? 0,
        isBuyerHighBiddder: isHighBidder,
        isUserOutBid: memberId > 0 && lot.max_bid_amount > 0 && !isHighBidder,
        isBuyTodayLot: lot.buy_it_now_price > 0 && Boolean(lot.default_bid_amount) && lot.lot_status_code !== 'C',
        isLiveBid: lot.lot_status_code === 'O' && isLiveBid,
        lotStatus: statusMapper.getGsSaleStatusDescription(lot, site),
        reservePrice: lot.reserve_price,
        isSoldLot: !isLiveBid && (lot.lot_status_code === 'C' || lot.lot_status_code === 'Y'),
      }
    }),
}

/** Suggestions alternate with their counts. */
export const suggestionConverter = {
  // The cut comes first, then the even indexes 0 to 28 are kept, which makes 15 words at most.
  convert: (suggestions: unknown): string[] =>
    Array.isArray(suggestions)
      ? suggestions.slice(0, 2 * MAX_SUGGESTIONS).filter((_, index) => index % 2 === 0)
      : [],
}
