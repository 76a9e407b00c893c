/*
 * Checks how ticked filters are written into a search query, read back, named and removed again.
 * The fixtures hold one group whose filters go into the filter strings and one with a local
 * filter, which is kept apart in localFilters.
 */
import { expect, test } from 'vitest'
import type { FacetGroup } from '../../services/facetGroupConverter'
import { chosenFilters, tickedItems, toggleFilter, withoutFilters } from './chosenFilters'
import type { SearchQuery } from './searchQuery'

/**
 * The sortIncludeTag is expected after the dot of the written filter, as in 'MAKE.mk'.
 */
const makes: FacetGroup = {
  name: 'Make',
  groupCode: 'MAKE',
  sortIncludeTag: 'mk',
  facetItems: [
    { filter_name: 'FORD', filter_code: 'lot_make_desc:FORD', filter_count: 3 },
    { filter_name: 'LAND ROVER', filter_code: 'lot_make_desc:LAND ROVER', filter_count: 2 },
  ],
}
const upcoming = { filter_name: 'Exclude Upcoming Lots', filter_code: 'excludeUnAssignedLots', filter_count: 0, localFilter: true }
const itemTypes: FacetGroup = { name: 'Item Types', groupCode: 'ITEMTYPES', facetItems: [upcoming] }
const [ford, landRover] = makes.facetItems

test('ticking, and taking the tick away', () => {
  // Reads from the inside out: Ford, Land Rover, then the local filter. Two items of a group share
  // one string, joined by OR, and a value with a space gets quotes.
  const ticked = toggleFilter(toggleFilter(toggleFilter({ q: 'x' }, makes, ford), makes, landRover), itemTypes, upcoming)
  expect(ticked).toEqual({
    q: 'x',
    filter: ['MAKE.mk (lot_make_desc:FORD OR lot_make_desc:"LAND ROVER")'],
    localFilters: [{ value: 'excludeUnAssignedLots', localFilter: true }],
  })
  expect([...tickedItems(ticked, makes)]).toEqual([ford.filter_code, landRover.filter_code])
  // Unticking the last local filter leaves an empty list, whereas withoutFilters below leaves
  // neither kind of filter.
  expect(toggleFilter(toggleFilter(ticked, makes, landRover), itemTypes, upcoming)).toEqual({
    q: 'x', filter: ['MAKE.mk (lot_make_desc:FORD)'], localFilters: [],
  })
  expect(withoutFilters(ticked)).toEqual({ q: 'x' })
})

test('a filter of a saved search can be unticked, though it is written differently', () => {
  // Has no tag after the dot and no quotes around the value with a space, unlike what toggleFilter
  // writes.
  const saved: SearchQuery = { filter: ['MAKE. (lot_make_desc:LAND ROVER)', 'YEAR. (lot_year:2020)'] }
  expect(tickedItems(saved, makes).size).toBe(1)
  expect(toggleFilter(saved, makes, landRover)).toEqual({ filter: ['YEAR. (lot_year:2020)'] })
})

test('what is chosen has names, and each can go', () => {
  const query: SearchQuery = {
    filter: ['MAKE.mk (lot_make_desc:FORD)', 'MODL. (lot_model_desc:"RANGE ROVER")'],
    localFilters: [{ value: 'excludeUnAssignedLots', localFilter: true }],
  }
  // The model filter has no group among those passed, so it gets a name but no groupName. Local
  // filters come after the others.
  const chosen = chosenFilters(query, [itemTypes, makes])
  expect(chosen.map(({ name, groupName }) => [name, groupName])).toEqual([
    ['Ford', 'Make'], ['Range Rover', undefined], ['Exclude Upcoming Lots', 'Item Types'],
  ])
  // Each without is the whole query less that one filter, ready to be searched with.
  expect(chosen[0].without).toEqual({ ...query, filter: ['MODL. (lot_model_desc:"RANGE ROVER")'] })
  expect(chosen[2].without).toEqual({ ...query, localFilters: [] })
})

// A closed range becomes two years with a dash, and an open end, written as *, becomes a plus.
test.each([['[2012 TO 2021]', '2012–2021'], ['[2022 TO *]', '2022+']])('the range %s reads %s', (range, name) => {
  expect(chosenFilters({ filter: [`YEAR. (lot_year:${range})`] })[0].name).toBe(name)
})
