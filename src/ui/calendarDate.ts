/** What a reader types and sees, whatever the language. */
export const DATE_FORMAT = 'MM/DD/YYYY'

const twoDigits = (number: number) => String(number).padStart(2, '0')

export const writeDate = (date: Date | undefined): string =>
  date ? `${twoDigits(date.getMonth() + 1)}/${twoDigits(date.getDate())}/${date.getFullYear()}` : ''

/** Puts the slashes in while the digits are typed. */
export function maskDate(typed: string): string {
  const digits = typed.replace(/\D/g, '')
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4, 8)].filter(Boolean).join('/')
}

/** The day at local midnight; undefined for a text that is no day. */
export function readDate(text: string): Date | undefined {
  const [month, day, year] = text.split('/').map(Number)
  if (!(year >= 1000)) return undefined
  const date = new Date(year, month - 1, day)
  return date.getMonth() === month - 1 && date.getDate() === day ? date : undefined
}

/** The days of a month in weeks, with gaps before the first and after the last. */
export function monthWeeks(year: number, month: number, firstWeekday: number): (Date | undefined)[][] {
  const gap = (new Date(year, month, 1).getDay() - firstWeekday + 7) % 7
  const days = new Date(year, month + 1, 0).getDate()
  return Array.from({ length: Math.ceil((gap + days) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_day, weekday) => {
      const day = week * 7 + weekday - gap + 1
      return day >= 1 && day <= days ? new Date(year, month, day) : undefined
    }),
  )
}
