/*
 * Pins how a promotion string becomes search choices: unknown keys such as COLOUR vanish, and a
 * repeated key keeps its last value.
 */
import { expect, test } from 'vitest'
import { readPromotion } from './readNodes'

test.each([
  ['MAKE:ABC&YEAR:2015,2018', { makeCodeSelected: 'ABC', yearFromSelected: '2015', yearToSelected: '2018' }],
  ['YEAR:2015&MODEL:CIVIC&COLOUR:RED', { forYear: '2015', modelCodeSelected: 'CIVIC' }],
  ['AUCTIONDATE:2024-05-01T10:00', { auctionDateTime: '2024-05-01T10' }],
  ['MAKE:ABC&MAKE:DEF', { makeCodeSelected: 'DEF' }],
])('the promotion %s', (promotion, selection) => {
  expect(readPromotion(promotion)).toEqual(selection)
})
