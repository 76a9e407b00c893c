/*
 * Holds sample texts against the four character sets and expects the exact list of sets that
 * accept each one, so a set that lets too much in fails just like one that refuses a real name.
 */
import { expect, test } from 'vitest'
import { characterSets } from './characterSets'

const { name, company, addressLine, city } = characterSets

test.each([
  ["O'Neill", [name, company, addressLine, city]],
  ['O\u2019Neill', [name, company, addressLine, city]],
  ['Jean-Pierre', [name, company, addressLine, city]],
  ['François', [name, company, addressLine, city]],
  ['CÔTÉ', [name, company, addressLine, city]],
  ['Cote\u0301', [name, company, addressLine, city]],
  ['Łukasz Żółć', [name, company, addressLine, city]],
  ['Ştefan Țurcanu', [name, company, addressLine, city]],
  ['Nguyễn', [name, company, addressLine, city]],
  ['St. Albans', [name, company, addressLine, city]],
  ['Smith & Sons', [company, addressLine, city]],
  ['Bolton (Greater Manchester)', [company, addressLine, city]],
  ['12 Main St. #4', [company, addressLine]],
  ['Flat `B`', [addressLine, city]],
  ['J0hn', [company, addressLine]],
  ['A+B', []],
  ['a@b', []],
  ['<b>', []],
  ['2 × 3', []],
])('%s is a name, a company, an address or a town', (text, sets) => {
  // The filter keeps the order of this array, so each row must list its sets in the same order.
  // The digit in "J0hn" leaves company and addressLine.
  expect([name, company, addressLine, city].filter((set) => set.test(text))).toEqual(sets)
})
