/*
 * Turns one answer of a stored procedure into three lists of sales: live now, later today and on
 * coming days. convertAuctions first drops the rows that the viewer may not see, then each list
 * picks its rows by their flags, converts them and sorts them by start. The picking is done on the
 * raw rows, since flags such as SHOWLINK and LIVEBID are not carried into the converted sale.
 */
import { commonUtils } from '../../../i18n/commonUtils'
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { stateName } from '../../../i18n/stateName'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { rowsOf, type ServiceRow } from '../../answerRows'
import { laneName, type AuctionRow, type AuctionSchedule } from '../../auctionsConverter'
import type { SprocResult } from '../../sprocGateway'
import { yardRegionName } from '../../yardRegionName'

/** Sales carry the badge of their platform, which is known by this name. */
const SALE_PLATFORM_NAMES: Record<string, string | undefined> = {
  WRKHA: 'Wreckhaven', VYUSA: 'Vyrda', QXZRA: 'ZRN', QXKTW: 'KTW', QXVLA: 'Qarvel US', QXCAA: 'Qarvel CN', QXUKA: 'Qarvel UK',
  QXIEA: 'Qarvel IE', QXMEA: 'Qarvel MEA',
}

/** `SALETYPE` of the sales that members alone may see. */
const FOR_MEMBERS = 1

const trimmed = (value: string | undefined) => commonUtils.safeTrim(value) ?? ''

/**
 * A virtual yard is marked with a leading asterisk, by its flag or by its name: "VIRTUAL EAST"
 * becomes "*VIRTUAL EAST". A name that already starts with an asterisk stays as it is, so the mark
 * is not doubled.
 */
function facilityOf({ FACILITY, VIRTUAL_YARD_YN }: ServiceRow): string {
  const name = trimmed(FACILITY)
  return (VIRTUAL_YARD_YN === 'Y' || name.includes('VIRTUAL')) && !name.startsWith('*') ? `*${name}` : name
}

const zoneOf = ({ TIMEZONECODE }: ServiceRow) => trimmed(TIMEZONECODE)
/**
 * STARTTIME wins when it is filled, otherwise AUCTIONTIME counts. The test for upcoming sales and
 * auctionDateUtc both use this moment, so they agree.
 */
const startOf = (row: ServiceRow) => dateTimeUtils.getUtcDateTime(zoneOf(row), row.AUCTIONDATE, row.STARTTIME || row.AUCTIONTIME)

/**
 * The region "UK" is a special case twice: its name is looked up as the state name of "GB", and
 * its date is written the British way. An empty region stays empty, and an unknown platform code
 * gives an empty text.
 */
const convertRow = (row: ServiceRow, site: SiteDefinition): AuctionRow => {
  const { AUCTIONDATE: date, AUCTIONTIME, STARTTIME } = row
  const [zone, region] = [zoneOf(row), trimmed(row.REGIONNAME)]
  const time = STARTTIME || AUCTIONTIME
  const start = dateTimeUtils.getTzDateTime(zone, date, AUCTIONTIME)
  return {
    facility: facilityOf(row),
    lane: trimmed(row.LANENUMBER),
    laneDesc: laneName(trimmed(row.LANEDESC)),
    totalItems: row.ITEMCOUNT,
    yardNumber: row.YARDNUMBER,
    yardRegion: region && yardRegionName(region === 'UK' ? stateName('GB') : region, site),
    locationNumber: [row.YARDNUMBER],
    saleDate: start.instant || '',
    auctionDate: region === 'UK' ? dateTimeUtils.getLocalFullDateUK(zone, start) : dateTimeUtils.getLocalFullDate(zone, start),
    auctionDateUtc: startOf(row).format('YYYY-MM-DDTHH:mm:ss[Z]'),
    startTime: dateTimeUtils.convertTimepart(zone, date, time),
    timeZoneCode: zone,
    timer: dateTimeUtils.getCurrentDayTimer(zone, date, AUCTIONTIME),
    solrSaleTime: dateTimeUtils.getSolrSaleTime(zone, date, time),
    platformCode: SALE_PLATFORM_NAMES[trimmed(row.PLATFORMCODE)] ?? '',
    saleType: row.SALETYPE,
    saleHighlights: trimmed(row.SALEHIGHLIGHTS),
    closedFlag: row.CLOSEDFLAG,
    isLive: row.CLOSEDFLAG === 'I',
  }
}

/**
 * An empty saleDate counts as 0 here, so a sale without an instant sorts ahead of the dated ones.
 */
const byStart = (one: AuctionRow, other: AuctionRow) => Number(one.saleDate) - Number(other.saleDate)

/** Sales of today and the days to come, out of the rows of the stored procedure. */
export function convertAuctions(answer: SprocResult, site: SiteDefinition, isSignedIn: boolean): AuctionSchedule {
  const { serverTime } = answer as { serverTime?: string }
  // The defaults keep a row without FACILITY from failing on includes.
  const shown = rowsOf(answer).filter(({ FACILITY = '', SALETYPE }) => !FACILITY.includes('SEALED') && (isSignedIn || SALETYPE !== FOR_MEMBERS))
  const sales = (fits: (row: ServiceRow) => boolean) => shown.filter(fits).map((row) => convertRow(row, site)).sort(byStart)
  return {
    salesLive: sales(({ CLOSEDFLAG }) => CLOSEDFLAG === 'I').map((sale) => ({ ...sale, solrSaleTime: undefined })),
    salesLaterToday: sales(({ CLOSEDFLAG, LIVEBID, ITEMCOUNT }) => CLOSEDFLAG === 'N' && LIVEBID === 'Y' && ITEMCOUNT > 0),
    upcoming: sales((row) => row.SHOWLINK === 'Y' && !row.CLOSEDFLAG && !row.ITEMCOUNT && dateTimeUtils.isAfterToday(zoneOf(row), startOf(row), serverTime)),
  }
}
