/*
 * Drives the store through choosing an address, ordering and saving a new address, with the
 * billing and address services replaced by spies. Before each test a member is signed in and a new
 * store is loaded, so a test starts with the first address chosen and priced. Tests then override
 * single answers to bring about late replies, a change of member, lost connections and a rewritten
 * address.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { billingService } from '../../../services/billingService'
import { secureMds } from '../../../services/secureMds'
import { ACTION_TYPES } from '../../../state/actionTypes'
import { appStateStore } from '../../../state/appStateStore'
import { forgetMember } from '../../../state/member/memberSession'
import { DomesticDeliveryStore } from './DomesticDeliveryStore'

const lot = { invoiceDescription: '2017 HONDA ACCORD', lotNumber: 41, lotYardNumber: 7 }
/**
 * The numbers matter: the estimate below is the communicationId times 100, so the workshop costs
 * 100 and the office 200.
 */
const [workshop, office] = [{ communicationId: 1, zip1: '75226' }, { communicationId: 2, zip1: '30294' }]
const answer = <T>(data: T) => ({ status: 200, headers: {}, data }) as any

const estimateFor = vi.spyOn(billingService, 'estimateDeliveryCost')
const order = vi.spyOn(billingService, 'orderDelivery')
const details = vi.spyOn(billingService, 'orderDeliveryDetails')
const post = vi.spyOn(secureMds, 'postDeliveryAddress')
// Not reset before each test, unlike the four spies above.
vi.spyOn(secureMds, 'getDeliveryAddress').mockResolvedValue(answer([workshop, office]))

let store: DomesticDeliveryStore

beforeEach(async () => {
  appStateStore.dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId: 42 } })
  estimateFor.mockReset().mockImplementation(async ({ deliveryAddress }) => answer({ successful: true, deliveryPrice: Number(deliveryAddress.communicationId) * 100, quoteId: 'Q' }))
  order.mockReset().mockResolvedValue(answer({ successful: true }))
  details.mockReset().mockResolvedValue(answer({}))
  post.mockReset()
  // Loading selects the workshop, so the store already holds an estimate of 100 when a test
  // begins.
  store = new DomesticDeliveryStore(lot)
  await store.load()
})

test('the price is that of the address chosen last, whatever comes later', async () => {
  // Replaced as soon as `select(office)` asks for its price, which happens before its first await.
  // The test can then hold back that answer until the workshop has its own.
  let tellOffice = (_answer: any) => {}
  // Holds for one call only; the price of the workshop comes from the usual implementation.
  estimateFor.mockImplementationOnce(() => new Promise((resolve) => (tellOffice = resolve)))
  const late = store.select(office)
  await store.select(workshop)
  tellOffice(answer({ successful: true, deliveryPrice: 200 }))
  await late
  expect([store.selected, store.estimate?.deliveryPrice]).toEqual([workshop, 100])
})

test('directions for the driver are saved before the order, which carries price and address', async () => {
  const saved = { ...workshop, additionalDetails: { deliveryInstructions: 'Ring' } }
  const saveInstruction = vi.spyOn(secureMds, 'postDeliveryAddressInstructions').mockResolvedValue(answer({ updatedDeliveryAddress: saved }))
  store.type('Ring')
  await store.order()
  expect(saveInstruction).toHaveBeenCalledExactlyOnceWith(1, 'Ring')
  expect(order).toHaveBeenCalledExactlyOnceWith({ successful: true, deliveryPrice: 100, quoteId: 'Q', ...lot, deliveryAddress: saved })
  expect(store.step).toBe('done')
})

test('whoever leaves while his directions are saved orders nothing for the next member', async () => {
  // The member changes while the directions are still on their way, so the answer arrives in the
  // session of member 43.
  vi.spyOn(secureMds, 'postDeliveryAddressInstructions').mockImplementationOnce(async () => {
    await Promise.resolve()
    void appStateStore.dispatch(forgetMember())
    appStateStore.dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId: 43 } })
    return answer({})
  })
  store.type('Ring')
  await store.order()
  expect(order).not.toHaveBeenCalled()
})

// Empty details carry no deliveryStatus, which counts as not ordered.
test.each([
  ['was ordered all the same', { deliveryStatus: 'ORDERED' }, 'done', ''],
  ['may not be ordered', {}, 'order', 'The connection was lost'],
])('without an answer the delivery %s', async (_, found, step, fault) => {
  order.mockRejectedValue({})
  details.mockResolvedValue(answer(found))
  await store.order()
  expect(store.step).toBe(step)
  expect(store.fault).toContain(fault)
})

test('an address that the service would write otherwise is saved as the member chooses', async () => {
  const [originalAddress, suggestedAddress] = [{ addressLine1: '1 Elm Street' }, { addressLine1: '1 ELM ST' }]
  post.mockResolvedValueOnce(answer({ addressMatched: false, originalAddress, suggestedAddress }))
  // The service repeats the lines alone.
  const typed = { saveDeliveryAddressOnFile: true, primaryPhone: { phoneNumber: '2145550100' } }
  await store.post({ ...originalAddress, ...typed })
  expect(store.step).toBe('choice')
  // The second post is accepted under communicationId 3, which is then selected and priced at 3 ×
  // 100 = 300.
  post.mockResolvedValueOnce(answer({ addressMatched: true, updatedDeliveryAddress: { ...originalAddress, communicationId: 3 } }))
  await store.postChosen(true)
  expect(post).toHaveBeenLastCalledWith(expect.objectContaining({ addressLine1: '1 Elm Street', ignoreValidation: true, ...typed }))
  expect([store.step, store.selected?.communicationId, store.estimate?.deliveryPrice]).toEqual(['order', 3, 300])
})
