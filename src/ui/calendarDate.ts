/** What the services read; members see the order and the marks of their site. */
const SERVICE_FORMAT = 'MM/DD/YYYY'

const twoDigits = (number: number) => String(number).padStart(2, '0')

export function writeDate(date: Date | undefined, format = SERVICE_FORMAT): string {
  if (!date) return ''
  return format
    .replace('YYYY', String(date.getFullYear()))
    .replace('MM', twoDigits(date.getMonth() + 1))
    .replace('DD', twoDigits(date.getDate()))
}

/** Puts the marks in while the digits are typed. */
export function maskDate(typed: string, format = SERVICE_FORMAT): string {
  const digits = typed.replace(/\D/g, '')
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4, 8)].filter(Boolean).join(format[2])
}

/** The day at local midnight; undefined for a text that is no day. */
export function readDate(text: string, format = SERVICE_FORMAT): Date | undefined {
  const [day, month, year] = ['DD', 'MM', 'YYYY'].map((letters) => {
    const start = format.indexOf(letters)
    return Number(text.slice(start, start + letters.length))
  })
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
