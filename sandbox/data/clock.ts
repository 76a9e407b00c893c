export const DAY = 24 * 60 * 60 * 1000

/** Until its end the papers and cards are good that somebody types here. */
export const NEXT_YEAR = String(new Date().getFullYear() + 1)

const formats = new Map<string, Intl.DateTimeFormat>()

/** Milliseconds that clocks in the zone are ahead of UTC at the instant. */
function zoneOffset(zone: string, instant: number): number {
  let format = formats.get(zone)
  if (!format) {
    format = new Intl.DateTimeFormat('en-GB', {
      timeZone: zone, hourCycle: 'h23', year: 'numeric', month: 'numeric', day: 'numeric', hour: 'numeric', minute: 'numeric',
    })
    formats.set(zone, format)
  }
  const parts = Object.fromEntries(format.formatToParts(instant).map(({ type, value }) => [type, Number(value)]))
  return Date.UTC(parts.year!, parts.month! - 1, parts.day!, parts.hour!, parts.minute!) - Math.floor(instant / 60000) * 60000
}

/** The instant at which clocks in the zone show this time (1030 is half past ten), some days from today. */
export function timeInZone(zone: string, now: number, days: number, time: number): Date {
  const local = new Date(now + zoneOffset(zone, now))
  const wall = Date.UTC(
    local.getUTCFullYear(), local.getUTCMonth(), local.getUTCDate() + days, Math.floor(time / 100), time % 100,
  )
  return new Date(wall - zoneOffset(zone, wall - zoneOffset(zone, wall)))
}

export function weekdayInZone(zone: string, now: number): number {
  return new Date(now + zoneOffset(zone, now)).getUTCDay()
}

/** "2024-05-01T15:00:00Z", as the search index writes instants. */
export const isoSeconds = (date: Date) => `${date.toISOString().slice(0, 19)}Z`

/** 20240501, as the procedures write dates; the day is that of the zone. */
export function compactDate(date: Date, zone = 'UTC'): number {
  const local = new Date(date.getTime() + zoneOffset(zone, date.getTime()))
  return local.getUTCFullYear() * 10000 + (local.getUTCMonth() + 1) * 100 + local.getUTCDate()
}

/** 1430, as the procedures write times. */
export function compactTime(date: Date, zone = 'UTC'): number {
  const local = new Date(date.getTime() + zoneOffset(zone, date.getTime()))
  return local.getUTCHours() * 100 + local.getUTCMinutes()
}
