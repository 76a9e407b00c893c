/*
 * Turns a range key into the text of its first and last day, counted back from today in local
 * time.
 */
import { laterDay } from '../../i18n/laterDay'

/** Days before today on which a range begins and ends. */
const RANGES = { M: [30, 0], '2M': [60, 0], '3M': [90, 0], '6M': [180, 90], '12M': [360, 180] } as const

export type DateRangeKey = keyof typeof RANGES

/** "2024-05-01T00:00:00ZTO2024-05-31T23:59:59Z" */
export function dateRange(key: DateRangeKey | undefined, today = new Date()): string {
  if (!key) return ''
  const [first, last] = RANGES[key].map((days) => {
    // Date carries a day below 1 into earlier months: May 31 less 90 is day -59 of May, which is
    // March 2.
    const date = new Date(today.getFullYear(), today.getMonth(), today.getDate() - days)
    const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, '0')).join('-')
    return days ? day : laterDay(day, today.getTime())
  })
  return `${first}T00:00:00ZTO${last}T23:59:59Z`
}
