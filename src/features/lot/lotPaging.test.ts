/*
 * Checks the paging helpers against one list of 20 loaded lots, 101 to 120, out of 120: title and
 * buttons, neighbouring lots, and when to load more.
 */
import { expect, it } from 'vitest'
import { describePosition, findNeighbour, isNearEnd } from './lotPaging'

const lotIds = Array.from({ length: 20 }, (_, index) => 101 + index)
const list = { lotIds, count: 120 }

// Lot 120 stands at index 19, so with a count of 120 "next" stays enabled though no later lot is
// loaded; with a count of 20 it is the end.
it.each([
  ['first lot', list, 101, '1 of 120', ['prev (disabled)', 'next']],
  ['in the middle', list, 103, '3 of 120', ['prev', 'next']],
  ['last loaded lot', list, 120, '20 of 120', ['prev', 'next']],
  ['last lot of all', { lotIds, count: 20 }, 120, '20 of 20', ['prev', 'next (disabled)']],
  ['a lot of a quick pick', { lotIds, count: 20, name: 'Trucks' }, 103, '3 of 20-Trucks', ['prev', 'next']],
  ['a lot opened by a link', list, 7, 'Lot Details', []],
  ['a list of one', { lotIds: [101], count: 1 }, 101, 'Lot Details', []],
])('tells the position of the %s', (_, lots, lotNumber, title, buttons) => {
  const position = describePosition(lots, lotNumber)
  const shown = position.rightButtons.map(({ id, disabled }) => (disabled ? `${id} (disabled)` : id))
  expect([position.title, shown]).toEqual([title, buttons])
})

// Lot 7 is not in the list, so its index is -1: "next" gives index 0, which is lot 101, and "prev"
// gives -2, which is nothing.
it.each([
  ['next', 101, 102],
  ['next', 120, undefined],
  ['prev', 101, undefined],
  ['prev', 120, 119],
  ['next', 7, 101],
  ['prev', 7, undefined],
] as const)('steps to the %s lot from %i', (step, lotNumber, neighbour) => {
  expect(findNeighbour(lotIds, lotNumber, step)).toBe(neighbour)
})

// With 20 lots loaded, nearness begins at index 17, lot 118. Nothing is asked for once all 20 of
// 20 are there.
it.each([
  [117, 120, false],
  [118, 120, true],
  [120, 120, true],
  [120, 20, false],
  [7, 120, false],
])('asks for more lots near the end: lot %i of %i', (lotNumber, count, isNear) => {
  expect(isNearEnd({ lotIds, count }, lotNumber)).toBe(isNear)
})
