/*
 * Runs the search actions on the application's store while a stub of getSolrResults queues its
 * requests, so a test decides when and in which order answers arrive. A test dispatches an action,
 * settles an entry of the queue by its index, awaits the action's promise and then reads the
 * store. Queue and store are shared by the tests and start afresh before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { searchApi } from '../../services/searchApi'
import { siteRegistry } from '../../site/siteRegistry'
import { ACTION_TYPES } from '../../state/actionTypes'
import { appStateStore } from '../../state/appStateStore'
import { searchActions } from './searchActions'

const { dispatch, getState } = appStateStore
const results = () => getState().searchResults
const lotNumbers = () => results().data.map(({ lotNumber }) => lotNumber)

/**
 * The lot numbers serve as lot ids too, and resultCount is free of how many lots the page holds:
 * with 30 results and pages of 20, a second page exists.
 */
const page = (resultCount: number, ...numbers: number[]) => ({
  status: 200,
  headers: {},
  data: { results: numbers.map((lotNumber) => ({ lotNumber })), resultCount, searchContext: { lotIds: numbers } },
})

/** Requests wait until the test answers them. */
const requests: { body: any; answer: (answer: any) => void; fail: (failure: object) => void }[] = []

beforeEach(() => {
  requests.length = 0
  vi.spyOn(searchApi, 'getSolrResults').mockImplementation(
    (body) => new Promise((answer, fail) => requests.push({ body, answer, fail })),
  )
  dispatch({ type: ACTION_TYPES.RESET_STATE, response: siteRegistry.siteCodes.US })
})

test('pages follow each other; one that failed is asked for again', async () => {
  // One object serves all three calls, because searchNextPage compares the query with the request
  // in the store by identity and would do nothing for an equal copy.
  const ford = { q: 'ford' }
  const first = dispatch(searchActions.search(ford))
  expect(results()).toMatchObject({ isLoading: true, data: [] })
  requests[0].answer(page(30, 1))
  await first

  const failing = dispatch(searchActions.searchNextPage(ford))
  requests[1].fail({ status: 500 })
  await failing
  expect(results()).toMatchObject({ isLoading: false, pageNumber: 1, failure: 'An error occurred while processing your request.' })

  const again = dispatch(searchActions.searchNextPage(ford))
  expect(results().failure).toBeUndefined()
  requests[2].answer(page(30, 2, 3))
  await again
  // The first page is asked for without a number. The page number grows only after a page has
  // arrived, so the second attempt asks for page 2 again.
  expect(requests.map(({ body }) => body.pageNumber)).toEqual([undefined, 2, 2])
  expect(lotNumbers()).toEqual([1, 2, 3])
})

test('a failed search keeps nobody waiting, neither for its lots nor for its filters', async () => {
  const failing = dispatch(searchActions.search({ q: 'ford' }))
  requests[0].fail({})
  await failing
  const ended = { isLoading: false, failure: 'No network connection.' }
  expect(getState()).toMatchObject({ searchResults: ended, searchFilters: ended })
})

test('answers of an earlier search are dropped, good or bad', async () => {
  // Each search takes a newer ticket, so only the third may still show its answer or its failure.
  const loads = ['ford', 'opel', 'audi'].map((q) => dispatch(searchActions.search({ q })))
  requests[2].answer(page(1, 33))
  requests[0].answer(page(1, 11))
  requests[1].fail({})
  await Promise.all(loads)
  expect(results()).toMatchObject({ isLoading: false, failure: undefined, resultCount: 1 })
  expect(lotNumbers()).toEqual([33])
})

test('a covered list comes back whole', async () => {
  const load = dispatch(searchActions.search({ q: 'ford' }))
  requests[0].answer(page(2, 1, 2))
  await load
  const kept = { results: results(), filters: getState().searchFilters }
  const other = dispatch(searchActions.search({ q: 'opel' }))
  dispatch(searchActions.restoreSearch(kept))
  requests[1].answer(page(1, 9))
  await other
  expect(lotNumbers()).toEqual([1, 2])
})

test('a place that nobody knows has no lots around it', () => {
  dispatch(searchActions.constructAndSetSearchQuery({ zipLatLng: 0, nearBySearch: true }))
  expect(results()).toMatchObject({ resultCount: 0, request: undefined })
  // With nearBySearch false the unknown place is ignored and the search begins.
  dispatch(searchActions.constructAndSetSearchQuery({ zipLatLng: 0, nearBySearch: false, forYear: 2020 }, 'Year'))
  // The usual sort is added only to the request; the last search keeps the text built from the
  // selection, without a sort.
  expect(results()).toMatchObject({
    request: { MISC: ['lot_year:2020'], sort: ['auction_date_type desc', 'auction_date_utc asc'] },
    lastSearch: { searchText: 'Year', queryParams: 'MISC=lot_year:2020' },
  })
})
