// Ten years of changes are a twentieth of the whole database, and no sale is older.
import moment from 'moment-timezone/builds/moment-timezone-with-data-10-year-range'
import { dateNames } from './dateNames'
import { AMERICAN_DATES, type DatePatterns } from './datePatterns'
import { fillText } from './fillText'
import { translator } from './translator'

// The database names these by their offset alone; members expect letters.
moment.tz.add(['Asia/Dubai|GST|-40|0|', 'Asia/Riyadh|AST|-30|0|', 'Asia/Aden|AST|-30|0|'])

const MINUTE = 60_000
const TOKENS = /\[[^\]]*\]|YYYY|YY|MMMM|MM?|dddd|DD?|HH?|hh?|mm|ss|SSS|LL?|./g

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

const two = (value: number) => (value < 10 ? `0${value}` : String(value))

function offsetText(minutes: number) {
  const size = Math.abs(minutes)
  return `${minutes < 0 ? '-' : '+'}${two(Math.floor(size / 60))}:${two(size % 60)}`
}

type Writer = (clock: Date, time: ZonedTime) => string

const monthInDate = (clock: Date) => dateNames('dates.monthsInDate')[clock.getUTCMonth()]

const dayFirst = (clock: Date, pattern: 'dates.dayMonthYear' | 'dates.shortDayMonthYear' = 'dates.dayMonthYear') => {
  const day = clock.getUTCDate()
  return fillText(pattern, {
    // "1er janvier" is the only day of its kind.
    day: day === 1 ? translator.translate('dates.firstDay') : day,
    month: pattern === 'dates.dayMonthYear' ? monthInDate(clock) : dateNames('dates.shortMonths')[clock.getUTCMonth()],
    year: clock.getUTCFullYear(),
  })
}

const halfOfDay = (clock: Date) => dateNames('dates.dayHalves')[clock.getUTCHours() < 12 ? 0 : 1]

const WRITERS: Record<string, Writer | undefined> = {
  YYYY: (clock) => String(clock.getUTCFullYear()).padStart(4, '0'),
  YY: (clock) => two(clock.getUTCFullYear() % 100),
  MMMM: (clock) => dateNames('dates.months')[clock.getUTCMonth()],
  MM: (clock) => two(clock.getUTCMonth() + 1),
  M: (clock) => String(clock.getUTCMonth() + 1),
  dddd: (clock) => dateNames('dates.weekdays')[clock.getUTCDay()],
  DD: (clock) => two(clock.getUTCDate()),
  D: (clock) => String(clock.getUTCDate()),
  HH: (clock) => two(clock.getUTCHours()),
  H: (clock) => String(clock.getUTCHours()),
  hh: (clock) => two(clock.getUTCHours() % 12 || 12),
  h: (clock) => String(clock.getUTCHours() % 12 || 12),
  mm: (clock) => two(clock.getUTCMinutes()),
  ss: (clock) => two(clock.getUTCSeconds()),
  SSS: (clock) => String(clock.getUTCMilliseconds()).padStart(3, '0'),
  A: (clock) => (translator.speaksEnglish() ? halfOfDay(clock).toUpperCase() : halfOfDay(clock)),
  a: halfOfDay,
  Z: (_clock, time) => offsetText(time.utcOffset),
  z: (_clock, time) => time.abbreviation,
  L: (_clock, time) => time.format(time.patterns.shortDate),
  // "January 5" is English alone: in other languages the day comes first on every site.
  LL: (clock, time) => (time.patterns.monthFirst && translator.speaksEnglish() ? time.format(time.patterns.monthFirst) : dayFirst(clock)),
}

const readPatterns = new Map<string, (Writer | string)[]>()

/** A list shows thousands of times in the same pattern, so each is taken apart once. */
function piecesOf(pattern: string) {
  let pieces = readPatterns.get(pattern)
  if (!pieces) {
    const writers = pattern.includes('D') ? { ...WRITERS, MMMM: monthInDate } : WRITERS
    pieces = (pattern.match(TOKENS) ?? []).map((token) => writers[token] ?? token.replace(/^\[(.*)\]$/, '$1'))
    readPatterns.set(pattern, pieces)
  }
  return pieces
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
    readonly patterns: DatePatterns = AMERICAN_DATES,
  ) {}

  /** Takes what a zone's clocks show, written as if in UTC. Of an hour that comes twice it is the first. */
  static fromWallClock(wallClock: number, zone: string | undefined, patterns?: DatePatterns) {
    const minutesBehindUtc = (zone && findZone(zone)?.parse(wallClock)) || 0
    return new ZonedTime(wallClock + minutesBehindUtc * MINUTE, zone, patterns)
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
    // In digits, other languages read the day first, and miss the sale.
    if (pattern === AMERICAN_DATES.shortDate && !translator.speaksEnglish()) return dayFirst(clock, 'dates.shortDayMonthYear')
    let text = ''
    for (const piece of piecesOf(pattern)) text += typeof piece === 'string' ? piece : piece(clock, this)
    return text.trimEnd()
  }
}
