/*
 * Checks single steps up and down the built-in bands, and what happens where no band fits.
 */
import { describe, expect, test } from 'vitest'
import { getBidIncrement, getClosestValidBid, stepBid } from './bidIncrementUtils'

// 1000 lies on a boundary: up adds 50, down takes 25. From 1030 down, 980 is no multiple of 25, so
// the result is 25 * 41 = 1025.
test.each([
  ['US', 1000, 1050, 975],
  ['US', 990, 1000, 975],
  ['US', 1010, 1050, 1000],
  ['US', 1030, 1050, 1025],
  ['US', 100, 125, 90],
  ['US', 4, 5, 3],
  ['UK', 10, 15, 9],
  ['IN', 30000, 32000, 29000],
  ['US', 0, 1, 0],
])('on %s a bid of %i steps up to %i and down to %i', (country, amount, up, down) => {
  const ladder = { countryCode: country }
  expect([stepBid(amount, 'up', ladder), stepBid(amount, 'down', ladder)]).toEqual([up, down])
})

describe('beyond the built-in bands', () => {
  test.each([
    ['an amount above the last band', 'US', 10_000_000, undefined, 75],
    ['a country without bands', 'BR', 500, undefined, 75],
    ["an amount that the lot's own bands leave out", 'US', 500, [[0, 100, 10]] as const, 75],
  ])('%s rises by the fallback', (_, country, amount, bands, increment) => {
    expect(getBidIncrement(country, amount, true, 75, bands)).toBe(increment)
  })

  test('a step of nothing keeps the amount', () => {
    // An increment of 0 must return early, since a remainder by 0 is NaN.
    expect(getClosestValidBid(10_000_000, 0, 'US')).toBe(10_000_000)
  })
})
