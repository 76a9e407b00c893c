/*
 * Puts amounts, names and postcodes through `i18n` and compares the exact text, non-breaking
 * blanks included. Separators and currency signs depend on the site last visited, which is state
 * that outlives a test. The tests about amounts and numbers therefore call `visit` first; the one
 * about names and postcodes works on the text alone and does without.
 */
import { expect, test } from 'vitest'
import { siteRegistry, type SiteName } from '../site/siteRegistry'
import { i18n } from './i18n'
import { amountOf, amountText } from './money'

/**
 * Makes a site current with its own locale and returns its currency. The locale decides between
 * "1,234.50" and "1.234,50", and the site whether thousands are parted by a blank, so a case needs
 * both.
 */
function visit(name: SiteName) {
  const site = siteRegistry.siteCodes[name]
  i18n.init(site)
  i18n.setLocale(site.defaultLocale)
  return site.defaultCurrencyCode
}

// Finland starts from English marks: "1,234.50" has its comma turned into a blank, and then its
// point into a comma, because EUR is not among the currencies that keep English cents.
test.each<[SiteName, string, string]>([
  ['US', '$1,234', '$1,234.50'],
  ['CAN', 'CAD\u00a01,234', 'CAD\u00a01,234.50'],
  ['IE', '€1,234', '€1,234.50'],
  ['MEA', 'AED\u00a01,234', 'AED\u00a01,234.50'],
  ['INDIA', '₹1,234', '₹1,234.50'],
  ['GERMANY', '€1.234', '€1.234,50'],
  ['SPAIN', '€1.234', '€1.234,50'],
  ['FINLAND', '€1\u00a0234', '€1\u00a0234,50'],
])('an amount on the site %s', (name, whole, exact) => {
  const currency = visit(name)
  // Whole amounts are cut, not rounded: 1234.5 loses its half.
  expect(i18n.formatCurrency(1234.5, currency)).toBe(whole)
  expect(i18n.formatCurrencyForLotWonLost('1234.5', currency)).toBe(exact)
})

test('what is no number stays as it came', () => {
  visit('US')
  expect(i18n.format('N/A')).toBe('N/A')
  expect(i18n.format(undefined)).toBe('')
  expect(i18n.format(NaN)).toBe('')
  expect(i18n.formatCurrency('abc', 'USD')).toBe('$abc')
  // `Number` cannot read the comma, so the text passes through ungrouped and only the prefix is
  // added.
  expect(i18n.formatCurrencyForLotWonLost('1,234.50', 'AED')).toBe('AED\u00a01,234.50')
  expect(i18n.format('12 abc')).toBe('12 abc')
  // Without a currency there is no text at all, even for a real amount.
  expect(i18n.formatCurrency(5, '')).toBe('')
})

test('numbers are grouped in whole thousands', () => {
  visit('US')
  // Three digits get no leading separator, since a separator may only stand between two digits.
  expect(i18n.format(999)).toBe('999')
  expect(i18n.format('1234567.8')).toBe('1,234,567.8')
  expect(i18n.format(-1234, 'currency', '£')).toBe('£-1,234')
  // The code is trimmed and put in capitals before its sign is looked up.
  expect(i18n.formatCurrency(999.99, 'usd ')).toBe('$999')
})

test('an amount that stands alone names its currency once, and its cents where there are any', () => {
  visit('US')
  // Without `hasCents` the amount itself decides: 1234 shows none, 1234.5 shows two decimals.
  const written = (amount: number, hasCents?: boolean) => ['USD', 'GBP', 'CAD', 'AED'].map((currency) => amountText(amount, currency, hasCents))
  expect(written(1234)).toEqual(['$1,234\u00a0USD', '£1,234\u00a0GBP', 'CAD\u00a01,234', 'AED\u00a01,234'])
  expect(written(1234.5)).toEqual(['$1,234.50\u00a0USD', '£1,234.50\u00a0GBP', 'CAD\u00a01,234.50', 'AED\u00a01,234.50'])
  expect(amountText(1234, 'USD', true)).toBe('$1,234.00\u00a0USD')
  expect(amountText(undefined, 'USD')).toBe('')
  // A missing amount counts as zero in `amountOf`, while `amountText` turns it into an empty text.
  expect(amountOf(undefined, 'USD').text).toBe('$0')
})

test('short forms of names, numbers and postcodes', () => {
  expect(i18n.toTitleCase('NY - LONG ISLAND')).toBe('NY - Long Island')
  expect(i18n.toTitleCase('SAN DIEGO')).toBe('San Diego')
  expect(i18n.formatPhoneNumber('+1 2145550100')).toBe('+1 214-555-0100')
  expect(i18n.formatZipCodeUK('SW1A 1AA')).toBe('SW1A')
  expect(i18n.getLocationZips('sw1a 1aa')).toEqual(['SW1A', '1AA'])
  // "M11AE" is parted before its last three characters, as the inward part has to be a digit and
  // two letters. "SW1A1A" has no such ending and stays as typed.
  expect(['SW1A1AA', 'M11AE', 'SW1A1A', 'SW1A 1AA'].map(i18n.writePostcodeUK)).toEqual(['SW1A 1AA', 'M1 1AE', 'SW1A1A', 'SW1A 1AA'])
  expect(i18n.truncateLeadingZero('0712')).toBe('712')
})
