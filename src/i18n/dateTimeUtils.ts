import { siteRegistry } from '../site/siteRegistry'
import { dateNames } from './dateNames'
import { AMERICAN_DATES, COUNTING_TO_24, DATE_PATTERNS } from './datePatterns'
import { fillText } from './fillText'
import { languageRegistry } from './languageRegistry'
import { TIME_ZONE_CODES, TIME_ZONES } from './timeZones'
import { translator } from './translator'
import { deviceZone, isZone, ZonedTime } from './zonedTime'

/** A time stamp of a service, milliseconds since the epoch, or a time that was read before. */
type TimeInput = string | number | Date | ZonedTime | null | undefined
type Digits = string | number | null | undefined

const SECOND = 1000
const MINUTE = 60 * SECOND
const DAY = 24 * 60 * MINUTE

const DATE_PARTS = '(\\d{4})-?(\\d\\d)-?(\\d\\d)'
// Some services part hours and minutes by dots.
const TIME_PARTS = '(\\d\\d?)[:.]?(\\d\\d)(?:[:.]?(\\d\\d)(?:\\.\\d+)?)?'
const DATE = new RegExp(`^${DATE_PARTS}$`)
const TIME = new RegExp(`^${TIME_PARTS}$`)
const TIMESTAMP = new RegExp(`^${DATE_PARTS}(?:[T ]${TIME_PARTS})? ?(Z|UTC|[+-]\\d\\d:?\\d\\d)?$`)

const SERVICE_ZONES = new Map(TIME_ZONE_CODES.flatMap(({ name, codes }) => codes.map(code => [code, name])))
/** By winter and summer code; of zones that share one, the first. */
const ZONES_BY_CODE = new Map(
  Object.entries(TIME_ZONES).reverse().flatMap(([name, codes]) => Object.values(codes).map((code) => [code, name])),
)

type Parts = (string | undefined)[]

// Lists of thousands of rows read several times in each, so these two take numbers by their places.

/** Start of the day at a place in the parts, as if in UTC; NaN for a day that its month lacks. */
function dayAt(parts: Parts, place: number) {
  const day = Number(parts[place + 2])
  const date = Date.UTC(Number(parts[place]), Number(parts[place + 1]) - 1, day)
  return new Date(date).getUTCDate() === day ? date : NaN
}

/** Milliseconds since midnight. */
function timeAt(parts: Parts, place: number) {
  const hours = Number(parts[place])
  const minutes = Number(parts[place + 1])
  const seconds = Number(parts[place + 2] ?? 0)
  return hours < 24 && minutes < 60 && seconds < 60 ? ((hours * 60 + minutes) * 60 + seconds) * SECOND : NaN
}

/** Reads "2026-03-29" or "20260329". */
const readDate = (text: Digits) => dayAt(DATE.exec(String(text)) ?? [], 1)

/** Reads "09:30:00", "93000", "0930" and the like. */
const readTime = (text: Digits) => timeAt(TIME.exec(String(text)) ?? [], 1)

/** A time that a service keeps as a number has no hour before one o'clock: 30 is 00:30. */
const withHour = (time: Digits) => (/^\d\d?$/.test(String(time)) ? String(time).padStart(4, '0') : time)

function readOffset(text: string) {
  const [, sign, hours, minutes] = /^([+-])(\d\d):?(\d\d)$/.exec(text) ?? []
  return sign ? Number(`${sign}1`) * (Number(hours) * 60 + Number(minutes)) * MINUTE : 0
}

/** "3h"; most other languages set the unit apart. */
const unitText = (count: number, unit: string) => (count > 0 ? [count, unit].join(translator.speaksEnglish() ? '' : '\u00a0') : '')

function countdownText(milliseconds: number) {
  const minutes = Math.floor(milliseconds / MINUTE)
  const [day, hour, minute] = dateNames('dates.countdownUnits')
  const units = [unitText(Math.floor(minutes / 1440), day), unitText(Math.floor(minutes / 60) % 24, hour), unitText(minutes % 60, minute)]
  return units.filter(Boolean).join(' ')
}

/** Before a site is known. */
const FIRST_ZONE = 'America/Chicago'

interface Surroundings {
  now: () => number
  deviceZone: () => string
}

export function createDateTimeUtils({ now, deviceZone }: Surroundings) {
  let userZone: string | undefined = FIRST_ZONE
  let siteZone = FIRST_ZONE
  let localeText = 'en'
  let patterns = AMERICAN_DATES

  const countsTo24 = () =>
    patterns.time.startsWith('HH') || COUNTING_TO_24.includes(languageRegistry.getLanguage(translator.currentLanguage()))

  const timePattern = () => (countsTo24() ? 'HH:mm z' : patterns.time)

  /** The zone whose day is "today" in searches. */
  const ownZone = () => userZone ?? deviceZone()

  /** The zone of times for which nothing names another. */
  const commonZone = () => userZone ?? siteZone

  /** Name of a sale's zone; none for a code that nobody knows. */
  function zoneOfCode(code: string | null | undefined) {
    if (!code) return commonZone()
    const name = SERVICE_ZONES.get(code) ?? ZONES_BY_CODE.get(code.toUpperCase()) ?? code
    return isZone(name) ? name : undefined
  }

  const displayZone = (code: string | null | undefined) => userZone ?? zoneOfCode(code)

  const at = (instant: number, zone: string | undefined) => new ZonedTime(instant, zone, patterns)

  /** A calendar date, which is the same in every zone. */
  const calendarDate = (date: number) => at(date, undefined)

  /** Reads a time stamp; one without an offset is a local time of the zone. */
  function read(value: TimeInput, zone: string | undefined): ZonedTime {
    if (value instanceof ZonedTime || value instanceof Date || typeof value === 'number') return at(Number(value), zone)
    const text = value?.trim() ?? ''
    // The services' usual form, which the engine itself reads in half the time.
    const instant = text[10] === 'T' && text.endsWith('Z') ? Date.parse(text) : NaN
    if (instant) return at(instant, zone)
    const parts: Parts = TIMESTAMP.exec(text) ?? []
    const offset = parts[7]
    const wallClock = dayAt(parts, 1) + (parts[4] ? timeAt(parts, 4) : 0)
    return offset ? at(wallClock - readOffset(offset), zone) : ZonedTime.fromWallClock(wallClock, zone, patterns)
  }

  const readUtc = (value: TimeInput) => read(value, 'UTC')

  const readSaleTime = (code: string | null | undefined, date: Digits, time: Digits) =>
    ZonedTime.fromWallClock(readDate(date) + readTime(withHour(time)), zoneOfCode(code?.trim()), patterns)

  const today = () => at(now(), ownZone())

  const startOfToday = () => {
    const { wallClock } = today()
    return ZonedTime.fromWallClock(wallClock - (wallClock % DAY), ownZone())
  }

  const utcDayRange = (time: ZonedTime) => {
    const day = at(time.instant, 'UTC').format('YYYY-MM-DD')
    return day && `[${day}T00:00:00Z TO ${day}T23:59:59Z]`
  }

  function officeTime(time: Digits, code: string | null | undefined, pattern: string) {
    const clock = calendarDate(readTime(String(time ?? '').padStart(4, '0'))).format(pattern)
    return clock && `${clock} ${at(now(), zoneOfCode(code)).abbreviation}`.trimEnd()
  }

  const getLocalDateTime = (code?: string | null, time: TimeInput = now()) => read(time, displayZone(code))

  const getLocalDateByFormat = (code: string | null | undefined, time: TimeInput) =>
    time ? getLocalDateTime(code, time).format(localeText === 'en-IN' ? 'DD-MM-YYYY' : 'L') : ''

  const getSOLRDateForQuery = (utcTime: TimeInput) => utcDayRange(readUtc(utcTime))

  function fullDate(time: ZonedTime): string {
    if (!time.isValid()) return ''
    if (patterns.fullDate && translator.speaksEnglish()) return time.format(patterns.fullDate)
    return fillText('dates.fullDate', { weekday: time.format('dddd'), date: time.format('LL') })
  }

  /** A date such as "20260329", or a time in the zone in which it is shown. */
  const readFullDate = (code: string | null | undefined, date: TimeInput) =>
    typeof date === 'string' && DATE.test(date) ? calendarDate(readDate(date)) : getLocalDateTime(code, date)

  return {
    /** Without a zone, times are shown in each sale's own, and in the site's where a sale names none. */
    setUserTimeZoneAndLocale(zone: string | null | undefined, siteLocale?: string, zoneOfSite: string = FIRST_ZONE) {
      userZone = isZone(zone) ? zone : undefined
      siteZone = zoneOfSite
      if (!siteLocale) return
      localeText = siteLocale
      patterns = DATE_PATTERNS[siteLocale] ?? patterns
    },

    /** The time of a sale in its own zone. */
    getTzDateTime: readSaleTime,

    /** The time of a sale as the member's clock shows it. */
    convertTimepart(code: string | null | undefined, date: Digits, time: Digits, format = timePattern()) {
      const sale = readSaleTime(code, date, time)
      return at(sale.instant, sale.zone && (userZone ?? sale.zone)).format(format)
    },

    isDateTimeLeft: (code: string | null | undefined, date: Digits, time: Digits) =>
      readSaleTime(code, date, time).instant > now(),

    getUtcDateTime: (code: string | null | undefined, date: Digits, time: Digits) =>
      at(readSaleTime(code, date, time).instant, 'UTC'),

    getSolrSaleTime: (code: string | null | undefined, date: Digits, time: Digits) =>
      utcDayRange(readSaleTime(code, date, time)),

    minutesText: (minutes: number) => unitText(minutes, dateNames('dates.countdownUnits')[2]),

    /** "1h 20m". */
    hoursText: (minutes: number) => countdownText(minutes * MINUTE),

    getCurrentDayTimer(code: string | null | undefined, date: Digits, time: Digits) {
      const left = readSaleTime(code, date, time).instant - now()
      return left > 0 ? countdownText(left) : ''
    },

    getLocalDateTime,
    getLocalDateByFormat,

    getLocalDateTimeByFormat(code: string | null | undefined, time: TimeInput, format = timePattern()) {
      return `${getLocalDateByFormat(code, time)} ${time ? getLocalDateTime(code, time).format(format) : ''}`.trim()
    },

    getLocalYearByFormat: (code: string | null | undefined, time: TimeInput) =>
      time ? getLocalDateTime(code, time).format('YYYY') : '',

    getLocalFullDate: (code: string | null | undefined, date: TimeInput) =>
      date ? fullDate(readFullDate(code, date)) : '',

    getLocalFullDateUK: (code: string | null | undefined, date: TimeInput) =>
      date ? readFullDate(code, date).format('DD/MM/YYYY') : '',

    convertTimepartFromUTC: (utcTime: TimeInput, format = timePattern(), code?: string) =>
      at(readUtc(utcTime).instant, displayZone(code)).format(format),

    getLocalFullDateFromUTC: (utcTime: TimeInput, format = 'DD/MM/YYYY') =>
      at(readUtc(utcTime).instant, commonZone()).format(format),

    /** A time of day with the abbreviation that the yard's zone has now. */
    get12HourTime: (time: Digits, code: string | null | undefined) => officeTime(time, code, countsTo24() ? 'HH:mm' : 'hh:mm A'),
    get24HourTime: (time: Digits, code: string | null | undefined) => officeTime(time, code, 'HH:mm'),

    /** Office hours such as "800 to 1700". */
    getFormattedTime(hours: string, siteCode: string | undefined) {
      const sides = hours.split('to').map(side => calendarDate(readTime(side.trim())).format('HH:mm') || side.trim())
      return sides.join(siteRegistry.getSiteBySiteCode(siteCode).writesSpansWithDash ? ' - ' : ' to ')
    },

    getTimerFromUTCDate(_code: string | null | undefined, utcTime: TimeInput) {
      const left = readUtc(utcTime).instant - now()
      return left > MINUTE ? countdownText(left) : ''
    },

    getAuctionTimer: (_code: string | null | undefined, utcTime: TimeInput) => readUtc(utcTime).instant - now(),

    getSolrUserCurrentDayinUTC: () => at(startOfToday().instant, 'UTC').format('YYYY-MM-DDTHH:mm:ss[Z]'),
    getSolrUserCurrentDayinEPOCH: () => String(startOfToday().instant),

    getSOLRDateForQuery,
    getSOLRAuctionDateForUtc: getSOLRDateForQuery,
    /** The day that `getSOLRDateForQuery` searches for: the index has its own, wherever the member lives. */
    getSOLRDayByFormat: (utcTime: TimeInput, format: string) => at(readUtc(utcTime).instant, 'UTC').format(format),

    getDateFromSOLRByFormat: (text: string, format: string) => read(text, commonZone()).format(format) || text,

    isAfterTodayUTC: (utcTime: TimeInput) =>
      Math.floor(readUtc(utcTime).instant / DAY) > Math.floor(now() / DAY),

    /** A sale is to come until its day has begun both in California, by whose midnight the service goes, and at the yard. */
    isAfterToday(code: string | null | undefined, date: TimeInput, nowUtc: TimeInput = now()) {
      const current = typeof nowUtc === 'string' ? readUtc(nowUtc) : nowUtc
      const dayIn = (zone: string | undefined, time: TimeInput) => Math.floor(read(time, zone).wallClock / DAY)
      return ['America/Los_Angeles', zoneOfCode(code)].some((zone) => dayIn(zone, date) > dayIn(zone, current))
    },

    convertUTCStrToEPOCH: (utcTime: TimeInput) => readUtc(utcTime).instant,

    /** How a day is written where the site is, for example "DD.MM.YYYY". */
    dayFormat: () => patterns.shortDate,

    firstWeekday: () => patterns.firstWeekday,

    /** Whether site or language write 14:00 and not 2:00 pm. */
    countsTo24,

    getDateByFormat: (date: Digits, format: string) => calendarDate(readDate(date)).format(format),

    /** Only moves the digits where it can: a long list of payments is full of such dates. */
    getDateForCASDate(date: Digits, dayFirst: boolean) {
      if (!dayFirst && !translator.speaksEnglish()) return calendarDate(readDate(date)).format(AMERICAN_DATES.shortDate)
      const [, year, month, day] = DATE.exec(String(date)) ?? []
      if (!year) return ''
      return dayFirst ? `${day}/${month}/${year}` : `${month}/${day}/${year}`
    },

    getPastDaysByFormat: (days: number, format: string) =>
      ZonedTime.fromWallClock(today().wallClock - days * DAY, ownZone(), patterns).format(format),

    getCurrentDateByFormat: (format: string) => today().format(format),

    getCurrentDate: () => today().format('YYYY-MM-DDTHH:mm:ssZ'),

    /** Date of birth "DDMMYYYY" of a Finnish personal code. */
    getActualDOBFromSSN(code: string) {
      const year = Number(today().format('YYYY'))
      const century = Math.floor(year / 100) - (Number(code.slice(4, 6)) > year % 100 ? 1 : 0)
      return `${code.slice(0, 4)}${century}${code.slice(4, 6)}`
    },

    /** Whether a date lies more than `low` and less than `high` whole days ahead. */
    isDateDiffBtw(date: string, low: number, high: number) {
      const days = Math.floor((readUtc(date).instant - now()) / DAY)
      return days > low && days < high
    },
  }
}

export const dateTimeUtils = createDateTimeUtils({ now: () => Date.now(), deviceZone })
