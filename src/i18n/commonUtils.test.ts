/*
 * Pins down the shared helpers for query texts, shortening, masking, lenient JSON, distances,
 * sorting and yards, mostly at their edge cases.
 */
import { expect, test } from 'vitest'
import { commonUtils } from './commonUtils'

// Only what follows "?" is read, and a value keeps any further "=". Pieces without a name or
// without "=" are dropped. "constructor" shows that a property inherited by every object is not
// taken for an earlier value.
test.each([
  ['?q=ford&filter=MAKE&filter=MODEL&sort=&sort=year desc', { q: 'ford', filter: ['MAKE', 'MODEL'], sort: ['year desc'] }],
  ['sort=', { sort: [] }],
  ['/search?model=TOWN AMP C&x=a=b&=lost&flag', { model: 'TOWN & C', x: 'a=b' }],
  ['x=&x=1', { x: ['', '1'] }],
  ['constructor=1', { constructor: '1' }],
  [undefined, {}],
])('the query %s', (text, parameters) => {
  expect(commonUtils.queryStringToJSON(text)).toEqual(parameters)
})

test('shortened and masked texts', () => {
  // The limit of 5 keeps four characters and adds three dots, so the result is longer than the
  // limit.
  expect(commonUtils.truncateText('Chevrolet', 5)).toBe('Chev...')
  expect(commonUtils.truncateText('Chevrolet', 9)).toBe('Chevrolet')
  // Of 17 characters the first 11 stay and the other 6 become stars; with the last argument true
  // it is the start that is hidden.
  expect(commonUtils.maskValue('1FTFW1ET5DFC10312', 11)).toBe('1FTFW1ET5DF******')
  expect(commonUtils.maskValue('12345', 4, true)).toBe('****5')
  expect(commonUtils.maskValue('1234', 4)).toBe('1234')
})

// Numbers and null are valid JSON, yet give false, because only objects and lists count.
test.each([
  ['[1,2]', [1, 2]],
  ['{"a":1}', { a: 1 }],
  ['5', false],
  ['null', false],
  ['not json', false],
  [undefined, false],
])('lenient reading of %s', (text, value) => {
  expect(commonUtils.tryParseJson(text)).toEqual(value)
})

test('distances on the globe', () => {
  const degree = (unit?: string) => commonUtils.getDistance(0, 0, 0, 1, unit).toFixed(2)
  // One degree along the equator: 60 × 1.1515 = 69.09 miles, times 1.609344 for kilometres or
  // 0.8684 for nautical miles.
  expect([degree(), degree('K'), degree('N')]).toEqual(['69.09', '111.19', '60.00'])
  // Compared loosely, as rounding in the cosine can leave a tiny distance between equal points.
  expect(commonUtils.getDistance(32.9343, -96.9756, 32.9343, -96.9756)).toBeCloseTo(0, 3)
})

test('sorting ignores case', () => {
  // A missing description sorts as an empty text, hence first.
  expect(commonUtils.sortArray([{ description: 'b' }, {}, { description: 'A' }]).map(entry => entry.description))
    .toEqual([undefined, 'A', 'b'])
})

test('yards belong to countries', () => {
  expect(commonUtils.isUKYard('QXVLUK')).toBe(true)
  expect(commonUtils.isMEAYard(['QXVLUK', 'QXVLMEA'])).toBe(true)
  expect(commonUtils.isYardLocatedInIRE(440)).toBe(true)
})
