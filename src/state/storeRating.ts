import { storage } from '../platform/storage'

const LAST_REQUEST = 'countForFourMonths'
const EVENT_COUNT = 'bidCountOfTheUser'

const DAY = 86_400_000
const QUIET_DAYS = 120
const EVENTS_BEFORE_REQUEST = 5

/** What deserves a rating: a bid placed or a purchase, or a lot watched. */
export type RatingEvent = 'success' | 'watch'

/** "MM/DD/YYYY" as a day of the device's own calendar. */
function readDay(text: string): Date | undefined {
  const [, month, day, year] = /^(\d\d)\/(\d\d)\/(\d{4})$/.exec(text) ?? []
  return year ? new Date(Number(year), Number(month) - 1, Number(day)) : undefined
}

const writeDay = (date: Date) =>
  [date.getMonth() + 1, date.getDate(), date.getFullYear()].map((part) => String(part).padStart(2, '0')).join('/')

/** Nobody is asked twice in four months; then a watched lot is reason enough, or the sixth success. */
export function decideRating(
  event: RatingEvent,
  lastRequest: string | null,
  count: string | null,
  now: Date,
): { asks: boolean; count?: number } {
  if (!lastRequest) return { asks: true }
  const day = readDay(lastRequest)
  const today = new Date(now.getFullYear(), now.getMonth(), now.getDate())
  if (!day || Math.round((today.getTime() - day.getTime()) / DAY) <= QUIET_DAYS) return { asks: false }
  const events = (Number(count) || (count ? 0 : 1)) + 1
  return { asks: event === 'watch' || events > EVENTS_BEFORE_REQUEST, count: events }
}

export const storeRating = {
  /** Tells whether this is the moment to ask for a rating, and counts it. */
  async isDue(event: RatingEvent): Promise<boolean> {
    try {
      const [lastRequest, count] = await Promise.all([storage.getItem(LAST_REQUEST), storage.getItem(EVENT_COUNT)])
      const decision = decideRating(event, lastRequest, count, new Date())
      if (decision.count) await storage.setItem(EVENT_COUNT, String(decision.count))
      return decision.asks
    } catch {
      return false
    }
  },

  /** Begins the next four months. */
  async rememberRequest(): Promise<void> {
    await Promise.all([storage.setItem(LAST_REQUEST, writeDay(new Date())), storage.setItem(EVENT_COUNT, '0')]).catch(() => {})
  },
}
