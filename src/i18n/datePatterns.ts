/** How a site writes dates and times; the names in them are those of the reader's language. */
export interface DatePatterns {
  shortDate: string
  /** Time of day with the zone. */
  time: string
  /** Month, day and year in English words, where English puts the month first. */
  monthFirst?: string
  /** The same with the weekday. */
  fullDate?: string
  /** With which weekday a calendar's rows begin; Sunday is 0. */
  firstWeekday: number
}

export const AMERICAN_DATES: DatePatterns = {
  shortDate: 'MM/DD/YYYY',
  time: 'hh:mm a z',
  monthFirst: 'MMMM D, YYYY',
  fullDate: 'dddd, MMMM DD, YYYY',
  firstWeekday: 0,
}

/** Languages that know no halves of the day: whoever reads them takes 06:30 for the morning. */
export const COUNTING_TO_24 = ['de', 'fi', 'fr', 'pl', 'ro', 'ru']

const DAY_FIRST = { time: 'HH:mm z', firstWeekday: 1 }

/** By the site's locale; one that is missing here leaves dates as they were. */
export const DATE_PATTERNS: Record<string, DatePatterns | undefined> = {
  en: AMERICAN_DATES,
  'en-GB': { ...AMERICAN_DATES, shortDate: 'DD/MM/YYYY', firstWeekday: 1 },
  de: { ...DAY_FIRST, shortDate: 'DD.MM.YYYY' },
  'es-ES': { ...DAY_FIRST, shortDate: 'DD/MM/YYYY' },
  fi: { ...DAY_FIRST, shortDate: 'DD.MM.YYYY' },
}
