/*
 * Checks which fields `cardFaults` complains about, by changing one good card a little at a time,
 * and how `writeExpiry` formats partial input.
 */
import { expect, test } from 'vitest'
import { cardFaults, writeExpiry, type CardEntry } from './cardFaults'

const good: CardEntry = { number: '4242 4242 4242 4242', expiry: '07/28', code: '123' }

test.each<[string, Partial<CardEntry>, string[]]>([
  ['a good card', {}, []],
  ['with a code of four digits on the front', { number: '378282246310005', code: '1234' }, []],
  ['half a number', { number: '4242 4242' }, ['number']],
  ['a digit that is wrong', { number: '4242 4242 4242 4241' }, ['number']],
  ['a month that does not exist', { expiry: '13/28' }, ['expiry']],
  ['its last month', { expiry: '05/28' }, []],
  ['the month after', { expiry: '04/28' }, ['expiry']],
  ['a short code', { code: '12' }, ['code']],
  ['nothing', { number: '', expiry: '', code: '' }, ['number', 'expiry', 'code']],
])('%s', (_, change, faults) => {
  // The clock is fixed at midday on 31 May 2028, as months count from 0. 05/28 ends on 1 June and
  // still passes; 04/28 ended on 1 May.
  expect(Object.keys(cardFaults({ ...good, ...change }, new Date(2028, 4, 31, 12)))).toEqual(faults)
})

// A first digit from 2 to 9 can only be a whole month, so 7 becomes 07.
test.each([['7', '07'], ['072', '07/2'], ['07/28', '07/28'], ['12', '12'], ['122', '12/2']])('%s is written %s', (typed, expiry) => {
  expect(writeExpiry(typed)).toBe(expiry)
})
