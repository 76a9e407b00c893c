/*
 * Walks one order through store purchases that are not recorded or are refunded, with the question
 * to the buyer mocked so that each answer can be set.
 */
import { expect, test, vi } from 'vitest'
import { MEMBERSHIP_TYPES } from '../../../site/appConstants'
import { askAboutPurchase } from '../../payments/checkout/askWhetherToPay'
import { MembershipOrder } from './MembershipOrder'

vi.mock('../../payments/checkout/askWhetherToPay', () => ({ askAboutPurchase: vi.fn() }))

const { PREMIUM, BASIC, DIGITAL } = MEMBERSHIP_TYPES

test('what the App Store has charged takes the place of another membership until the money is back, or the buyer pays for both', async () => {
  const order = new MembershipOrder()
  await order.choose(PREMIUM)
  order.notePurchase('notRecorded')
  expect(order.productCode).toBe(DIGITAL)
  order.notePurchase('refunded')
  expect(order.productCode).toBe(PREMIUM)
  expect(askAboutPurchase).not.toHaveBeenCalled()

  order.notePurchase('notRecorded')
  // A no leaves DIGITAL in place; a yes takes BASIC and marks that the buyer pays for both. The
  // last loop relies on that mark: another 'notRecorded' no longer displaces BASIC.
  for (const [answer, chosen] of [[false, DIGITAL], [true, BASIC]] as const) {
    vi.mocked(askAboutPurchase).mockResolvedValueOnce(answer)
    await order.choose(BASIC)
    expect(order.productCode).toBe(chosen)
  }
  for (const end of ['notRecorded', 'refunded'] as const) {
    order.notePurchase(end)
    expect(order.productCode).toBe(BASIC)
  }
})
