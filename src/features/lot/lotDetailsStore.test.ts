/*
 * Runs the one shared `lotDetailsStore` against a mocked `apiHandler.post`, so that the order in
 * which answers arrive is up to the test. The tests cover a late answer for a closed lot, the
 * flags that tell the outcomes of a load apart, and fields merged into the open lot.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { apiHandler } from '../../services/apiHandler'
import { lotDetailsStore as store } from './lotDetailsStore'

// Vitest lifts this above the imports, so the store already gets the mocked handler when it loads.
vi.mock('../../services/apiHandler')

const post = vi.mocked(apiHandler.post)
/**
 * The lot number must equal the one asked for; the store takes any other answer for a missing lot.
 */
const answerFor = (lotNumber: number, fields = {}, more = {}) =>
  ({ status: 200, headers: {}, data: { lotDetails: { lotNumber, ...fields }, ...more } }) as any

beforeEach(() => {
  // The store outlives a test, so the open lot and its flags have to be cleared; `mockReset` also
  // drops queued answers that were not used.
  store.resetLotDetailsStore()
  post.mockReset()
})

test('an answer for a lot that is no longer open is dropped, and nothing of it stays', async () => {
  let answerFirst = (_answer: any) => {}
  post.mockReturnValueOnce(new Promise((resolve) => (answerFirst = resolve)))
  store.setCurrentLotNumber(1)
  // Not awaited: the request goes out at once and takes the first queued answer, which stays open
  // until `answerFirst` is called.
  const first = store.getLotDetailsFromApi()

  post.mockResolvedValueOnce(answerFor(2, { yardName: 'Yard 2' }))
  store.resetLotDetailsStore()
  store.setCurrentLotNumber(2)
  await store.getLotDetailsFromApi()
  // Lot 1 answers after lot 2 is shown. Waiting for `first` lets the store finish with the late
  // answer before anything is checked.
  answerFirst(answerFor(1, { buyTodayBid: 900 }, { lotPanoramicImages: { interiorImage: 'first.jpg' } }))
  await first

  expect(store.getLotDetails()).toMatchObject({ lotNumber: 2, yardName: 'Yard 2' })
  // `toMatchObject` lets additional fields pass, so a leftover of lot 1 needs a check of its own.
  expect(store.getLotDetails()).not.toHaveProperty('buyTodayBid')
  expect([store.getBidValue('buyItNowBid'), store.getInteriorPanoramicImage()]).toEqual([0, undefined])
})

test('a missing lot and a failed request are told apart, and the next load clears both', async () => {
  const flags = () => [store.getIsLotDetailsLoading(), store.getLotNotFoundFlag(), store.getLotFailedFlag()]
  store.setCurrentLotNumber(1)

  post.mockResolvedValueOnce({ status: 200, headers: {}, data: {} })
  await store.getLotDetailsFromApi()
  expect(flags()).toEqual([false, true, false])

  post.mockRejectedValueOnce({})
  await store.getLotDetailsFromApi()
  expect(flags()).toEqual([false, false, true])

  post.mockResolvedValueOnce(answerFor(1))
  // The flags are read before the load is awaited, because `loading` is set ahead of the first
  // wait inside the store.
  const load = store.getLotDetailsFromApi()
  expect(flags()).toEqual([true, false, false])
  await load
  expect(flags()).toEqual([false, false, false])
})

test('fields that were asked for apart join the open lot only', async () => {
  post.mockResolvedValueOnce(answerFor(1))
  store.setCurrentLotNumber(1)
  await store.getLotDetailsFromApi()

  // A foreign lot number makes the store drop the fields; without a number, as below, they count
  // as the open lot's.
  store.setLotDetails({ lotNumber: 2, isOfferPlaced: true })
  expect(store.getLotDetails()?.isOfferPlaced).toBeUndefined()
  store.setLotDetails({ offerAmt: 900 })
  expect(store.getLotDetails()).toMatchObject({ lotNumber: 1, offerAmt: 900 })
})
