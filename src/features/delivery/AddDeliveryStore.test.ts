/*
 * Drives the store through visits in which answers come late or the delivery has changed
 * meanwhile, and checks which price, step and address remain. The service calls are spied on, and
 * answers queued for one call are used up in the order of the calls. A test therefore has to queue
 * them in the order in which its store asks.
 */
import { expect, test, vi } from 'vitest'
import { memberApi } from '../../services/memberApi'
import { siteRegistry } from '../../site/siteRegistry'
import { AddDeliveryStore } from './AddDeliveryStore'

const quote = vi.spyOn(memberApi, 'getDeliveryQuoteUK')
const saved = vi.spyOn(memberApi, 'getDeliveryLocations')
const answer = (markupPrice: number) => ({ status: 200, headers: {}, data: { estimates: { markupPrice } } })

const place = (locationKey: number, postcode: string) => ({ locationKey, name: 'Workshop', address: '', postcode })

/**
 * The member lives in LS1 4DY, which is priced as LS1. Without a second argument isOrdered gives
 * undefined, as when the list could not be read.
 */
const openStore = (lot = {}, isOrdered?: boolean) =>
  new AddDeliveryStore({
    lot: { lotNumber: 41, yardNumber: 7, ...lot },
    site: siteRegistry.getSiteBySiteCode('QXVLUK'),
    member: { memberId: 5, details: { physicalZip1: 'LS1 4DY' } },
    isOrdered: async () => isOrdered,
  })

test('a price goes with its postcode: what comes late for another one does not count', async () => {
  const store = openStore()
  let answerOwn = (_answer: any) => {}
  // Keeps the resolve function, so that the test decides when the first price arrives.
  quote.mockImplementationOnce(() => new Promise((resolve) => (answerOwn = resolve)))
  const own = store.open()
  expect(quote).toHaveBeenLastCalledWith('LS1', 41, 7, false)
  // Typing makes the pending request outdated; the 125 that follows belongs to LS1 and must not
  // appear beside YO31.
  store.changePostcode('yo31 7ul')
  answerOwn(answer(125))
  await own
  expect([store.quote, store.price]).toEqual([undefined, 0])

  quote.mockResolvedValueOnce(answer(245))
  await store.askForQuote()
  expect(quote).toHaveBeenLastCalledWith('YO31', 41, 7, false)
  // One letter less is another postcode, so the 245 goes at once, before anything is asked.
  store.changePostcode('yo31 7u')
  expect(store.price).toBe(0)
})

test('an ordered delivery keeps its own price, which is not that of another address', async () => {
  const store = openStore({ deliveryOrdered: true })
  quote.mockResolvedValueOnce(answer(99))
  await store.open()
  expect(quote).toHaveBeenLastCalledWith('LS1', 41, 7, false)
  saved.mockResolvedValueOnce({ status: 200, headers: {}, data: [place(3, 'LS1 4DY')] })
  // The saved address lies in the same area, yet a price is asked for again: opening the addresses
  // drops the 99 of the ordered delivery.
  quote.mockResolvedValueOnce(answer(125))
  await store.openLocations()
  // The price is not awaited by openLocations, so the test has to wait for it.
  await vi.waitFor(() => expect(store.price).toBe(125))
  expect(quote).toHaveBeenLastCalledWith('LS1', 41, 7, true)
  store.back()
  expect(store.price).toBe(99)
})

test('a delivery that another window has ordered meanwhile is shown in place of a second order', async () => {
  const order = vi.spyOn(memberApi, 'orderDelivery')
  const store = openStore({}, true)
  saved.mockResolvedValueOnce({ status: 200, headers: {}, data: [place(3, 'LS1 4DY')] })
  // The first price is for the chosen address, the second for the delivery that turns out to be
  // ordered already.
  quote.mockResolvedValueOnce(answer(125)).mockResolvedValueOnce(answer(245))
  await store.openLocations()
  await vi.waitFor(() => expect(store.price).toBe(125))
  await store.order()
  expect(order).not.toHaveBeenCalled()
  expect([store.step, store.earlier?.estimate?.markupPrice, store.fault]).toEqual([
    'quote', 245, 'The address was not changed. Your vehicle will be delivered as ordered before.',
  ])
})

test('addresses that come after the member went back change nothing', async () => {
  // The price tells which address was chosen last: 99 stands for LS1 and 245 for the other area.
  quote.mockImplementation(async (area) => answer(area === 'LS1' ? 99 : 245))
  const list = (...data: ReturnType<typeof place>[]) => ({ status: 200, headers: {}, data })
  const tell: ((_answer: any) => void)[] = []
  const late = () => new Promise<any>((resolve) => tell.push(resolve))
  const shown = () => [store.step, store.chosen?.locationKey, store.price]
  // The first and the third list wait until the test releases them; the second comes at once.
  saved.mockImplementationOnce(late).mockResolvedValueOnce(list(place(1, 'YO31 7UL'), place(2, 'LS1 9ZZ'))).mockImplementationOnce(late)
  const store = openStore({ deliveryOrdered: true })
  await store.open()
  const first = store.openLocations()
  store.back()
  await store.openLocations()
  store.choose((store.locations as any)[1])
  await vi.waitFor(() => expect(store.price).toBe(99))
  // Were this outdated list accepted, it would choose address 1 and bring the price 245.
  tell[0](list(place(1, 'YO31 7UL')))
  await first
  expect(shown()).toEqual(['location', 2, 99])

  const last = store.openLocations()
  store.back()
  // An empty list normally opens the step for a new address; after going back it must not.
  tell[1](list())
  await last
  expect(shown()).toEqual(['quote', undefined, 99])
})
