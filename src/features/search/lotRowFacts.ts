import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { lotNumberText } from '../../lots/lotNumberText'
import { odometer } from '../../lots/odometer'
import type { LotListItem } from '../../services/lotListRecords'
import type { SiteDefinition } from '../../site/siteDefinition'

type RowSite = Pick<SiteDefinition, 'zeroIsUnknown' | 'odometerWithoutUnit' | 'isGlobalStack' | 'search'>

const { translate } = i18n

/** Each fact of a lot's row as its text; undefined where the row says nothing. */
export const lotRowFacts = {
  /** With the lot's place in its sale. */
  lotNumber: ({ lotNumber, auctionAssignmentNumber }: LotListItem): string =>
    lotNumberText([lotNumber, auctionAssignmentNumber].filter(Boolean).join('/')),

  odometer(lot: LotListItem, site: RowSite): string | undefined {
    const { odometer_reading_received: reading, odometer_uom: unit, odometer_reading_desc: trust } = lot
    const shown = odometer({ reading, unit, trust }, site)
    if (!shown) return Number(reading ?? NaN) === 0 ? undefined : translate('lotdetails.lotInfo.N/A')
    return [shown.distance, shown.trust].filter(Boolean).join(' ')
  },

  conditionGrade(lot: LotListItem, site: RowSite): string | undefined {
    const grade = parseFloat(lot.condition_report_grade ?? '')
    return site.search?.listviewrow.staticRowDetails.conditionReporting && grade > 0 ? grade.toFixed(1) : undefined
  },

  /** What stands where the amount belongs. */
  price(lot: LotListItem): string | undefined {
    if (lot.isSealedBid) return translate('global.sealedbid')
    if (lot.isLiveBid) return translate('global.auctionInProgress')
    const isShown = lot.displayBidAmount !== undefined && lot.displayBidAmount !== null && !lot.isSoldLot && lot.saleDate
    return isShown ? i18n.formatCurrency(lot.displayBidAmount, lot.currencyCode) : undefined
  },

  /** How long the sale is away, or that its day is not known. */
  timeLeft(lot: LotListItem, site: RowSite): string | undefined {
    const { auctionTimeLeft, auctionDateType } = lot
    if (lot.isLiveBid) return undefined
    if (!lot.isClosed) {
      if (auctionDateType === 'F' && auctionTimeLeft) return auctionTimeLeft
      if (auctionDateType === 'E') return translate('global.future')
      if (!site.isGlobalStack && !lot.saleDate && !auctionTimeLeft) return translate('upcoming.lot')
    }
    return site.isGlobalStack ? auctionTimeLeft || undefined : undefined
  },

  /** The buy-it-now offer, as long as nobody has bid more; elsewhere the global stack tells its status. */
  offer(lot: LotListItem, site: RowSite): string | undefined {
    if (!lot.isBuyTodayLot) return site.isGlobalStack ? lot.lotStatus || undefined : undefined
    const price = lot.buyTodayBid ?? 0
    if (price < (lot.displayBidAmount ?? 0)) return undefined
    return fillText('global.buyItNowFor', { amount: i18n.formatCurrency(price, lot.currencyCode) })
  },
}
