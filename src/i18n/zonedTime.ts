// Ten years of changes are a twentieth of the whole database, and no sale is older.
import moment from 'moment-timezone/builds/moment-timezone-with-data-10-year-range'
import { DATE_LOCALES, type DateLocale } from './dateLocales'

// The database names these two by their offset alone; members expect letters.
moment.tz.add(['Asia/Dubai|GST|-40|0|', 'Asia/Riyadh|AST|-30|0|'])

const MINUTE = 60_000
const TOKENS = /\[([^\]]*)\]|YYYY|YY|M{1,4}|d{3,4}|DD?|HH?|hh?|mm|ss|SSS|[AaZzL]/g

const zones = new Map<string, ReturnType<typeof moment.tz.zone>>()

function findZone(name: string) {
  let zone = zones.get(name)
  if (zone === undefined) {
    zone = moment.tz.zone(name)
    zones.set(name, zone)
  }
  return zone
}

export const isZone = (name: string | null | undefined): name is string => !!name && !!findZone(name)

/** The device's zone, by its name in the zone database. */
export const deviceZone = () => moment.tz.guess() || 'UTC'

const two = (value: number) => String(value).padStart(2, '0')

function offsetText(minutes: number) {
  const size = Math.abs(minutes)
  return `${minutes < 0 ? '-' : '+'}${two(Math.floor(size / 60))}:${two(size % 60)}`
}

/**
 * An instant as the clocks of a zone show it. It reads the zone database itself: lists of thousands of rows show a time
 * in each, for which the date library's own objects are far too slow. Without a zone it shows UTC and no abbreviation.
 */
export class ZonedTime {
  constructor(
    /** Milliseconds since the epoch; NaN for a time that could not be read, which is shown as an empty text. */
    readonly instant: number,
    readonly zone: string | undefined,
    private readonly locale: DateLocale = DATE_LOCALES.en,
  ) {}

  /** What a zone's clocks show, written as if it were UTC, in the hour that a change of the clocks repeats the first. */
  static fromWallClock(wallClock: number, zone: string | undefined, locale?: DateLocale) {
    const minutesBehindUtc = (zone && findZone(zone)?.parse(wallClock)) || 0
    return new ZonedTime(wallClock + minutesBehindUtc * MINUTE, zone, locale)
  }

  isValid() {
    return !Number.isNaN(this.instant)
  }

  valueOf() {
    return this.instant
  }

  /** Minutes that the zone is ahead of UTC at this instant. */
  get utcOffset() {
    return this.zone && this.isValid() ? -(findZone(this.zone)?.utcOffset(this.instant) ?? 0) : 0
  }

  get abbreviation() {
    return this.zone && this.isValid() ? (findZone(this.zone)?.abbr(this.instant) ?? '') : ''
  }

  /** The inverse of `fromWallClock`. */
  get wallClock() {
    return this.instant + this.utcOffset * MINUTE
  }

  /** Writes the time in a pattern such as "DD.MM.YYYY HH:mm z"; text in square brackets stays as it is. */
  format(pattern: string): string {
    if (!this.isValid()) return ''
    const clock = new Date(this.wallClock)
    const hours = clock.getUTCHours()
    const write = (token: string, literal?: string): string => {
      switch (token) {
        case 'YYYY': return String(clock.getUTCFullYear()).padStart(4, '0')
        case 'YY': return two(clock.getUTCFullYear() % 100)
        case 'MMMM': return this.locale.months[clock.getUTCMonth()]
        case 'MMM': return this.locale.shortMonths[clock.getUTCMonth()]
        case 'MM': return two(clock.getUTCMonth() + 1)
        case 'M': return String(clock.getUTCMonth() + 1)
        case 'dddd': return this.locale.weekdays[clock.getUTCDay()]
        case 'ddd': return this.locale.weekdays[clock.getUTCDay()].slice(0, 3)
        case 'DD': return two(clock.getUTCDate())
        case 'D': return String(clock.getUTCDate())
        case 'HH': return two(hours)
        case 'H': return String(hours)
        case 'hh': return two(hours % 12 || 12)
        case 'h': return String(hours % 12 || 12)
        case 'mm': return two(clock.getUTCMinutes())
        case 'ss': return two(clock.getUTCSeconds())
        case 'SSS': return String(clock.getUTCMilliseconds()).padStart(3, '0')
        case 'A': return hours < 12 ? 'AM' : 'PM'
        case 'a': return hours < 12 ? 'am' : 'pm'
        case 'Z': return offsetText(this.utcOffset)
        case 'z': return this.abbreviation
        case 'L': return this.format(this.locale.shortDate)
        default: return literal ?? token
      }
    }
    return pattern.replace(TOKENS, write).trimEnd()
  }
}
