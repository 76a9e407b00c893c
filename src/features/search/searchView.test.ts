/*
 * Checks that a view made by createSearchView follows the shared results only while they answer
 * its own query.
 */
import { expect, test } from 'vitest'
import { ACTION_TYPES as T } from '../../state/actionTypes'
import { rootReducer as reduce } from '../../state/rootReducer'
import { createSearchView } from './searchView'

const page = (lotNumber: number) => ({ type: T.SOLR_CALL_SUCCESS, response: { results: [{ lotNumber }], resultCount: 1 } })

test('each search screen sees the list of its own query alone', () => {
  const [ford, opel] = [{ q: 'ford' }, { q: 'opel' }]
  const [below, above] = [createSearchView(), createSearchView()]
  const start = reduce(undefined, { type: 'start' })
  expect(below(start, ford).results).toMatchObject({ data: [], isLoading: true })

  // The start action records the query object itself as the request, which the view compares by
  // identity.
  const found = reduce(reduce(start, { type: T.SOLR_CALL_START, response: ford }), page(1))
  const kept = below(found, ford)
  expect(kept.results.data).toEqual([{ lotNumber: 1 }])

  const covered = reduce(reduce(found, { type: T.SOLR_CALL_START, response: opel }), page(2))
  // The very same object comes back, not an equal copy, although the store now holds the other
  // list.
  expect(below(covered, ford)).toBe(kept)
  expect(above(covered, opel).results.data).toEqual([{ lotNumber: 2 }])
})
