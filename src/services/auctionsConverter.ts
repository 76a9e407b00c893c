import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { i18n } from '../i18n/i18n'
import { translator } from '../i18n/translator'
import type { SiteDefinition } from '../site/siteDefinition'
import { listOf, type ServiceRow } from './answerRows'
import { yardRegionName } from './yardRegionName'

/** One sale of a yard. Each back end fills its own share. */
export interface AuctionRow {
  facility: string
  companyCode?: string
  lane?: string
  laneDesc?: string
  auctionId?: number | string
  totalItems?: number
  yardNumber?: number
  yard?: { number?: number; country?: string }
  yardRegion?: string
  /** Numbers of the yards whose lots are sold. */
  locationNumber: readonly (number | string)[]
  /** Key by which sales are put in order. */
  saleDate?: number | string
  auctionDate?: string
  auctionDateUtc?: string
  startTime?: string
  saleStartTimestamp?: string
  timeZoneCode?: string
  /** Time left, as a text such as "2d 3h 4m"; empty once the sale has begun. */
  timer?: string
  counter?: string
  /** The sale's day as the search index asks for it. */
  solrSaleTime?: string
  platformCode?: string
  saleType?: string | number
  saleHighlights?: string
  closedFlag?: string
  isLive: boolean
}

export interface AuctionSchedule {
  salesLive: AuctionRow[]
  salesLaterToday: AuctionRow[]
  upcoming: AuctionRow[]
}

const facilityIds = (entry: ServiceRow) => listOf(entry.auctionHost?.facilities).map(({ facilityId }) => facilityId)

function utcTimes(utcTime: string, site: SiteDefinition) {
  const timer = dateTimeUtils.getTimerFromUTCDate(null, utcTime)
  return {
    startTime: dateTimeUtils.convertTimepartFromUTC(utcTime),
    auctionDate: dateTimeUtils.getLocalFullDateFromUTC(utcTime, site.writesDatesWithDots ? 'DD.MM.YYYY' : 'DD/MM/YYYY'),
    solrSaleTime: dateTimeUtils.getSOLRAuctionDateForUtc(utcTime),
    timer,
    counter: timer,
  }
}

/** "LANE A" */
export const laneName = (text = '') => text.replace(/^lane\b/i, () => i18n.translate('global.lane'))

function convertSale(sale: ServiceRow, site: SiteDefinition, isLive: boolean, facilities?: (number | string)[]): AuctionRow {
  return {
    ...utcTimes(sale.saleStartTimestamp, site),
    facility: sale.yardName,
    companyCode: sale.companyCode,
    lane: sale.laneCode,
    laneDesc: laneName(`LANE ${sale.laneCode}`),
    auctionId: sale.auctionId,
    totalItems: sale.totalItems,
    yardNumber: sale.yardNumber,
    yard: sale.yard,
    locationNumber: facilities ?? [sale.locationNumber ?? []].flat(),
    saleStartTimestamp: sale.saleStartTimestamp,
    saleDate: dateTimeUtils.convertUTCStrToEPOCH(sale.saleTimestampEpochUTC),
    saleType: sale.saleType,
    isLive,
  }
}

function convertCalendarEntry(entry: ServiceRow, site: SiteDefinition): AuctionRow {
  const host = entry.auctionHost ?? {}
  const countryName = host.country?.countryName ?? ''
  return {
    ...utcTimes(entry.auctionTimeStampUTC, site),
    facility: host.auctionHostName ?? '',
    auctionId: entry.auctionId,
    yardNumber: host.auctionHostId ?? '',
    locationNumber: facilityIds(entry),
    saleDate: entry.auctionTimeStampUTC,
    auctionDateUtc: entry.auctionTimeStampUTC,
    platformCode: countryName,
    saleType: countryName,
    isLive: false,
  }
}

/** The service writes the day of a sale and the time until then in English words; parts of the time that are zero leave their blanks. */
function spokenTimes({ timeZoneCode, saleDate, startTime, auctionDate, timer }: ServiceRow): Pick<AuctionRow, 'auctionDate' | 'timer'> {
  if (translator.speaksEnglish()) return { auctionDate, timer: timer?.trim().replace(/ +/g, ' ') }
  return {
    auctionDate: /[a-z]/i.test(auctionDate ?? '') ? dateTimeUtils.getLocalFullDate(timeZoneCode, String(saleDate)) : auctionDate,
    timer: timer && dateTimeUtils.getCurrentDayTimer(timeZoneCode, saleDate, startTime),
  }
}

const convertCadSale = (site: SiteDefinition) => (sale: ServiceRow): AuctionRow => ({
  facility: sale.facility,
  lane: sale.laneNumber,
  laneDesc: laneName(sale.laneDesc),
  totalItems: sale.totalItems,
  yardNumber: sale.yardNumber,
  yardRegion: sale.regionName && yardRegionName(sale.regionName, site),
  locationNumber: [sale.yardNumber],
  saleDate: sale.saleDate,
  ...spokenTimes(sale),
  auctionDateUtc: sale.auctionDateUtc,
  startTime: dateTimeUtils.convertTimepart(sale.timeZoneCode, sale.saleDate, sale.startTime),
  timeZoneCode: sale.timeZoneCode,
  solrSaleTime: sale.solrSaleTime,
  platformCode: sale.platform,
  saleType: sale.saleType,
  saleHighlights: sale.saleHighlights,
  closedFlag: sale.closedFlag,
  isLive: Boolean(sale.isLive),
})

export const isRunning = ({ closedFlag, cacheStatus }: ServiceRow) =>
  closedFlag === 'I' || closedFlag === 'X' || (closedFlag === 'U' && cacheStatus === true)

const NOT_BEGUN = ['N', 'Q', 'L']

/** One that should have begun before today does not take place any more. */
const isPast = ({ saleStartTimestamp }: ServiceRow) =>
  dateTimeUtils.convertUTCStrToEPOCH(saleStartTimestamp) < Number(dateTimeUtils.getSolrUserCurrentDayinEPOCH())

const isStillToCome = (sale: ServiceRow) => NOT_BEGUN.includes(sale.closedFlag) && !isPast(sale)

/** Another service may know sooner that a sale of today is under way. */
export const mayHaveBegun = (sale: ServiceRow) =>
  [...NOT_BEGUN, 'U'].includes(sale.closedFlag) && !isPast(sale) && !dateTimeUtils.isAfterTodayUTC(sale.saleStartTimestamp)

/** Sales of today and the days to come, out of the auction services of two back ends. */
export const auctionsConverter = {
  /** Today's sales and the calendar of the global stack. The calendar knows which yards a sale of today sells for. */
  convertGsAuctions(today: any, calendar: any, site: SiteDefinition): AuctionSchedule {
    const sales = listOf(today?.data)
    const entries = listOf(calendar?.data)
    const facilities = new Map(entries.map((entry) => [entry.auctionId, facilityIds(entry)]))
    const todaysIds = new Set(sales.map((sale) => sale.auctionId))
    const convert = (isLive: boolean) => (sale: ServiceRow) => convertSale(sale, site, isLive, facilities.get(sale.auctionId))
    return {
      salesLive: sales.filter(isRunning).map(convert(true)),
      salesLaterToday: sales.filter(isStillToCome).map(convert(false)),
      upcoming: entries
        .filter((entry) => !todaysIds.has(entry.auctionId) && entry.showLink === true)
        .filter((entry) => dateTimeUtils.isAfterTodayUTC(entry.auctionTimeStampUTC))
        .map((entry) => convertCalendarEntry(entry, site)),
    }
  },

  convertRecommended: (answer: any, site: SiteDefinition): AuctionRow[] =>
    listOf(answer?.data).map((sale) => ({
      ...convertSale({ ...sale, saleStartTimestamp: sale.saleTimestampEpochUTC }, site, true),
      auctionId: sale.auctionKey,
    })),

  convertCadAuctions: (answer: any, site: SiteDefinition): AuctionSchedule => ({
    salesLive: listOf(answer?.liveSales).map((sale) => ({ ...convertCadSale(site)(sale), solrSaleTime: undefined })),
    salesLaterToday: listOf(answer?.salesLaterToday).map(convertCadSale(site)),
    upcoming: listOf(answer?.upcomingAuctions).map(convertCadSale(site)),
  }),
}
