/*
 * Checks that searchQuery.write and searchQuery.parse undo each other, and that parse copes with
 * texts write would not produce.
 */
import { expect, test } from 'vitest'
import { searchQuery, type SearchQuery } from './searchQuery'

// In "%2526" the single pass turns "%25" into "%" and goes on after it, so the result stays "%26"
// and is not decoded again to "&".
test.each<[string, SearchQuery]>([
  ['', {}],
  ['q=R%26D&sort=', { q: 'R&D', sort: [] }],
  ['q=a%3Fb=c', { q: 'a?b=c' }],
  ['q=100%25', { q: '100%' }],
  ['q=%2526', { q: '%26' }],
  ['q=شاحنة بيضاء', { q: 'شاحنة بيضاء' }],
  [
    'MISC=lot_make_code:FORD&MISC={!geofilt pt=32.7,-96.7 sfield=yard_location d=100}&latlng=32.7,-96.7&sort=geodist() asc',
    {
      MISC: ['lot_make_code:FORD', '{!geofilt pt=32.7,-96.7 sfield=yard_location d=100}'],
      latlng: '32.7,-96.7',
      sort: ['geodist() asc'],
    },
  ],
])('%s is written and read', (text, query) => {
  expect(searchQuery.write(query)).toBe(text)
  expect(searchQuery.parse(text)).toEqual(query)
})

// A percent sign that begins none of the three known codes stays as it is, and unknown keys such
// as "constructor" are skipped.
test.each<[string, SearchQuery]>([
  ['q=50% off?&sort=', { q: '50% off?', sort: [] }],
  ['MISC=lot_model_group:"TOWN AMP C" OR lot_model_desc:"TOWN AMP C"', { MISC: ['lot_model_group:"TOWN & C" OR lot_model_desc:"TOWN & C"'] }],
  ['filter=MAKE.((lot_make_desc:FORD))&&sort=&page=3&constructor=1', { filter: ['MAKE.((lot_make_desc:FORD))'], sort: [] }],
  ['sort=lot_year desc&sort=yard_name asc', { sort: ['lot_year desc', 'yard_name asc'] }],
])('an older text still reads: %s', (text, query) => {
  expect(searchQuery.parse(text)).toEqual(query)
})

test('the text leaves out what only the request knows', () => {
  expect(searchQuery.write({ q: 'ford', localFilters: [{ value: 'excludeUnAssignedLots', localFilter: true }] })).toBe('q=ford')
})

// The typed "&" is written as "%26", so splitting at "&" yields one part, and only its first "="
// separates key from value.
test('typed text adds no conditions', () => {
  const typed: SearchQuery = { q: 'ford&MISC=lot_year:2020&filter=MAKE. (x)' }
  expect(searchQuery.parse(searchQuery.write(typed))).toEqual(typed)
})
