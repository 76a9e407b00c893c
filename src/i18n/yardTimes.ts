import { dateNames } from './dateNames'
import { dateTimeUtils } from './dateTimeUtils'
import { inOwnOrder } from './inOwnOrder'

/** A time of a yard's services, such as "02:00 PM PST", "09:30" or "930", as the site writes its other times. */
export function yardTime(time: string): string {
  const [, hours, minutes, half, rest] = /^(\d{1,2}):?(\d\d)(?: ([AP]M))?(.*)$/.exec(time.trim()) ?? []
  if (!hours) return time
  const hour = half ? (Number(hours) % 12) + (half === 'PM' ? 12 : 0) : Number(hours)
  const twoDigits = (value: number) => String(value).padStart(2, '0')
  if (dateTimeUtils.countsTo24()) return `${twoDigits(hour)}:${minutes}${rest}`
  return `${hour % 12 || 12}:${minutes}\u00a0${dateNames('dates.dayHalves')[hour < 12 ? 0 : 1]}${rest}`
}

export const yardSpan = (...times: string[]): string => inOwnOrder(times.map(yardTime).join(' - '))

/** "800 to 1700"; empty where nothing is known. */
export const yardHours = (hours = ''): string => hours && yardSpan(...hours.split(/ to | - /))
