/*
 * Checks both directions of a saved search: parseQuery turns a query into the JSON that is stored,
 * and convert turns stored searches into a list with ready query texts. The helper takes one
 * stored text through convert, so a test can compare it with what searchQuery.write gives for the
 * same query. The last test passes several searches at once and looks at order and failures.
 */
import { expect, test } from 'vitest'
import { savedSearchConverter } from './savedSearchConverter'
import { searchQuery, type SearchQuery } from './searchQuery'

const { parseQuery, convert } = savedSearchConverter

/** The text of a search that the service has stored. */
const restored = (searchString: unknown) => convert([{ searchKey: 1, searchName: 'x', searchString }])[0].searchQuery

// BODY stays one entry since its inner brackets hold the OR together, while the two makes become
// two entries.
test.each<[SearchQuery, object]>([
  [{}, { query: ['*:*'], filter: {}, sort: [] }],
  [{ q: 'R&D', sort: ['lot_year desc'] }, { query: ['R&D'], filter: {}, sort: ['lot_year desc'] }],
  [{ MISC: ['lot_year:2020'] }, { query: ['*:*'], filter: { MISC: ['lot_year:2020'] }, sort: [] }],
  [
    { filter: ['MAKE.mk (make:ABC OR make:"LAND ROVER")', 'FETI. (a:1 AND b:2)', 'BODY. ((body:VAN OR body:BUS))'] },
    { query: ['*:*'], filter: { MAKE: ['make:ABC', 'make:"LAND ROVER"'], FETI: ['a:1', 'b:2'], BODY: ['body:VAN OR body:BUS'] }, sort: [] },
  ],
])('%j is stored', (query, stored) => {
  expect(JSON.parse(parseQuery(query))).toEqual(stored)
})

test('a stored search comes back as it was, without the tags of its filters', () => {
  // The keys stand in the order in which readStoredQuery returns them; write follows key order, so
  // another order here would give another text.
  const query: SearchQuery = {
    q: 'a?b=c',
    MISC: ['lot_year:[2015 TO 2020]'],
    filter: ['MAKE. (make:ABC OR make:"LAND ROVER")', 'BODY. ((body:VAN OR body:BUS))', 'LOCN. (yard:SAN DIEGO (NORTH))'],
    sort: ['lot_make_desc desc', 'lot_model_desc asc'],
  }
  expect(restored(parseQuery(query))).toBe(searchQuery.write(query))
})

const AROUND_DALLAS = '{!geofilt pt=32.7,-96.7 sfield=yard_location d=100}'

test.each([
  ['takes its point from the filter', { filter: { MISC: [AROUND_DALLAS] }, sort: ['geodist() asc'] }, `MISC=${AROUND_DALLAS}&sort=geodist() asc&latlng=32.7,-96.7`],
  ['is dropped without a point', { query: ['*:*'], filter: {}, sort: ['geodist() asc'] }, 'q=*:*'],
])('a sort by distance %s', (_, stored, text) => {
  expect(restored(JSON.stringify(stored))).toBe(text)
})

test('one search that cannot be read hides no other', () => {
  // The array index becomes the key: 0, 1 and 2.
  const searches = ['beta', 'Alpha', 'gamma'].map((searchName, searchKey) => ({ searchKey, searchName, searchString: '{"query":["x"]}' }))
  const results = convert([{ searchKey: 9, searchName: 'Broken', searchString: '{"query' }, ...searches,
    { searchKey: 10, searchName: 'odd', searchString: '{"filter":{"MAKE":5}}' }])
  // The number 5 has no map method, so reading "odd" throws and its text becomes empty.
  expect(results.map(({ searchName, searchQuery: text }) => [searchName, text])).toEqual([
    ['Alpha', 'q=x'], ['beta', 'q=x'], ['Broken', ''], ['gamma', 'q=x'], ['odd', ''],
  ])
})
