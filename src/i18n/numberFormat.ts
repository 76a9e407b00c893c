import { languageRegistry } from './languageRegistry'
import { currentSite, translator } from './translator'

export type Amount = number | string | null | undefined

const ENGLISH_MARKS = { thousands: ',', decimal: '.' }
const CONTINENTAL_MARKS = { thousands: '.', decimal: ',' }

/** Languages that part thousands by a blank: their readers take "1,000 miles" for a single one. */
const PARTING_BY_BLANK = ['fi', 'fr', 'pl', 'ru']

let marks = ENGLISH_MARKS

/** Undefined for a text that is not wholly a number: of "1,234.50" or "12 km" nobody wants to read the beginning alone. */
function readNumber(value: Amount) {
  const number = typeof value === 'string' && !value.trim() ? NaN : Number(value ?? NaN)
  return Number.isFinite(number) ? number : undefined
}

/** No line breaks at this blank. */
export const withSiteGrouping = (text: string) => (currentSite().partsThousandsByBlank ? text.replaceAll(',', '\u00a0') : text)

function formatNumber(value: number, pattern?: '0,0.00'): string {
  const [whole, fraction] = (pattern ? value.toFixed(2) : String(Math.round(value * 100) / 100)).split('.')
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, marks.thousands)
  return fraction ? grouped + marks.decimal + fraction : grouped
}

/** What is no number stays as it came. */
export function formatAmount(amount: Amount, change: (amount: number) => string) {
  const number = readNumber(amount)
  if (number !== undefined) return change(number)
  return typeof amount === 'string' ? amount : ''
}

export const numberFormat = {
  /** Digits are grouped as on the site, whatever the language. */
  setLocale(siteLocale: string | undefined) {
    if (siteLocale) marks = siteLocale === 'de' || siteLocale === 'es-ES' ? CONTINENTAL_MARKS : ENGLISH_MARKS
  },

  formatNumber,

  /** Groups a value's digits; what is no number stays as it came. */
  format(value: Amount, kind?: 'currency', prefix = ''): string {
    const text = withSiteGrouping(formatAmount(value, formatNumber))
    return kind === 'currency' ? prefix + text : text
  },

  /** How many there are, or how many miles, kilos or horses. Amounts keep the site's marks, a count parts its thousands as the reader's language does. */
  formatCount(count: Amount): string {
    const text = numberFormat.format(count)
    return PARTING_BY_BLANK.includes(languageRegistry.getLanguage(translator.currentLanguage())) ? text.replace(/[.,](?=\d{3})/g, '\u00a0') : text
  },
}
