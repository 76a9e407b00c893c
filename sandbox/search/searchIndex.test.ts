/*
 * Compares searches over one site with plain predicates on the same lot objects, so that query
 * parsing, record fields and facet counts are tested together. World, site and index are built
 * once and shared by the tests. Lots without an outcome are split into live and open: an ordinary
 * search must find open ones alone, while live ones come up through their sale. The later tests
 * cover order, paging and counts.
 */
import { expect, test } from 'vitest'
import { isoSeconds } from '../data/clock'
import type { Lot } from '../data/lots'
import { siteOf } from '../data/sites'
import { World } from '../data/world'
import { milesBetween } from './queryLanguage'
import { SearchIndex, type SearchRequest } from './searchIndex'

const world = new World()
const site = siteOf('QXVLUS')!
const index = new SearchIndex(world)
const live = world.lotsOf(site).filter((lot) => world.stateOf(lot) === 'live')
/**
 * The index holds live lots too, as they have no outcome yet, but a plain search hides them;
 * expected results are therefore drawn from this list.
 */
const open = world.lotsOf(site).filter((lot) => !lot.outcome && !live.includes(lot))
const sample = open[5]!

const DALLAS = [32.77, -96.79] as const
const near = (lot: Lot) => milesBetween(...DALLAS, lot.yard.latitude, lot.yard.longitude) <= 100

// Each row has a name, a request and the predicate that picks the expected lots out of open. A row
// with () => false expects an empty result, not an error.
test.each<[string, SearchRequest, (lot: Lot) => boolean]>([
  ['everything', { q: '*:*' }, () => true],
  ['a word of the name', { q: 'toyota' }, (lot) => lot.model.make === 'TOYOTA'],
  ['the beginning of a word', { q: 'toyo' }, (lot) => lot.model.make === 'TOYOTA'],
  ['a hyphen too many', { q: 'F-150' }, (lot) => lot.model.model === 'F150'],
  ['a hyphen too few', { q: 'mercedes benz' }, (lot) => lot.model.make === 'MERCEDES-BENZ'],
  ['several words', { q: 'red ford' }, (lot) => lot.model.make === 'FORD' && lot.colour.name === 'RED'],
  ['what people call a body', { q: 'pickup truck' }, (lot) => lot.model.body === 'pickup'],
  ['a lot number', { MISC: `ps_lot_number:${sample.number}` }, (lot) => lot === sample],
  ['signs that mean nothing', { q: 'a?b=c' }, () => false],
  ['an ampersand', { q: 'R&D' }, () => false],
  ['brackets that never close', { q: 'toyota (' }, (lot) => lot.model.make === 'TOYOTA'],
  ['another script', { q: 'سيارة' }, () => false],
  ['a range', { MISC: 'lot_year:[2015 TO 2018]' }, (lot) => lot.year >= 2015 && lot.year <= 2018],
  ['an open range', { MISC: 'lot_year:[2020 TO *]' }, (lot) => lot.year >= 2020],
  ['either of two fields', { MISC: 'lot_model_group:"LAND CRUISER" OR lot_model_desc:"LAND CRUISER"' }, (lot) => lot.model.model === 'LAND CRUISER'],
  ['a value of two words without quotes', { MISC: 'damage_desc:FRONT END' }, (lot) => lot.damage.kind === 'front'],
  ['a value with an ampersand', { MISC: 'lot_model_desc:"TOWN & C"' }, (lot) => lot.model.model === 'TOWN & C'],
  ['one of a list of values', { MISC: 'lot_icon_codes:HYB' }, (lot) => lot.fuel === 'ELECTRIC'],
  ['a tagged filter', { filter: 'MAKE.mk (lot_make_desc:FORD OR lot_make_desc:"LAND ROVER")' }, (lot) => ['FORD', 'LAND ROVER'].includes(lot.model.make)],
  ['a filter from a saved search', { filter: 'MAKE.((lot_make_desc:FORD))' }, (lot) => lot.model.make === 'FORD'],
  ['two groups', { filter: ['MAKE. (lot_make_desc:FORD)', 'ODM. (odometer_reading_received:[0 TO 50000])'] }, (lot) => lot.model.make === 'FORD' && lot.odometer <= 50000],
  ['a distance', { MISC: `{!geofilt pt=${DALLAS} sfield=yard_location d=100}` }, near],
  ['lots with a sale', { localFilters: [{ value: 'excludeUnAssignedLots' }] }, (lot) => lot.sale !== null],
])('finds by %s', (_, request, fits) => {
  const expected = open.filter(fits).map(({ number }) => number)
  // A page as long as the whole list keeps paging out of the comparison.
  const { lots, found } = index.search(site, request, open.length)
  expect(found).toBe(expected.length)
  // Without a comparator sort() orders numbers as text, which is enough here because both sides
  // are ordered alike.
  expect(lots.map(({ number }) => number).sort()).toEqual(expected.sort())
})

test('lots of a sale under way are found through the sale alone', () => {
  // auction_id in MISC lifts the rule that hides lots whose sale has begun.
  const sold = index.search(site, { MISC: `auction_id:${live[0]!.sale!.id}` }, 100).lots
  expect(new Set(sold)).toEqual(new Set(live))
  const day = isoSeconds(live[0]!.sale!.start).slice(0, 10)
  // Only MISC is looked at for sale fields, so a day in filter leaves lots under way hidden
  // although their date lies in the range.
  const ofTheDay = index.search(site, { filter: `SDAT. (auction_date_utc:[${day}T00:00:00Z TO ${day}T23:59:59Z])` }, open.length).lots
  expect(ofTheDay.filter((lot) => live.includes(lot))).toEqual([])
})

test('sorts and pages without losing or repeating a lot', () => {
  // Three pages of the default 20 make the 60 lots compared below.
  const pages = [1, 2, 3].flatMap((pageNumber) => index.search(site, { sort: ['lot_year desc,lot_number asc'], pageNumber }).lots)
  const sorted = [...open].sort((one, other) => other.year - one.year || one.number - other.number).slice(0, 60)
  expect(pages).toEqual(sorted)
  const nearest = index.search(site, { sort: 'geodist() asc', latlng: DALLAS.join() }).lots
  expect(nearest.every((lot) => lot.yard.number === 12)).toBe(true)
})

test('choosing a make lowers the counts of the other groups, not those of the makes', () => {
  const all = index.search(site, {}).facetFields
  const fords = index.search(site, { filter: 'MAKE. (lot_make_desc:FORD)' }).facetFields
  // A lot of another make fails the MAKE group alone, so it still counts there and both lists stay
  // equal.
  expect(fords.lot_make_desc).toEqual(all.lot_make_desc)
  expect(fords.body_style).not.toEqual(all.body_style)
})

test('every filter finds as many lots as it has counted', () => {
  const { facetFields } = index.search(site, {})
  // The lists alternate value and count, highest count first, so this takes the most frequent
  // value of a field.
  for (const [field, [value, count]] of Object.entries(facetFields)) {
    expect(index.search(site, { filter: `ANY. (${field}:"${value}")` }).found, field).toBe(count)
  }
})
