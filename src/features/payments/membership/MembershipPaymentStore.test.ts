/*
 * Drives MembershipPaymentStore with stubbed services through three awkward moments: the member
 * changes while an answer is awaited, an earlier payment turns out to be submitted already, and a
 * payment is refused while the price may have changed. The store is opened before anything is
 * paid. Signed-in member, messages and alerts live in shared stores, so each test sets the member
 * it needs.
 */
import { expect, test, vi } from 'vitest'
import { alertQueue } from '../../../platform/alert'
import { secureMds } from '../../../services/secureMds'
import { ACTION_TYPES } from '../../../state/actionTypes'
import { appStateStore } from '../../../state/appStateStore'
import { AuthActions } from '../../../state/member/authActions'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { sentNotes } from '../../../state/requests/sentNotes'
import { amounts } from '../amounts'
import { MembershipPaymentStore } from './MembershipPaymentStore'

const { dispatch } = appStateStore
const answer = (data: any): any => ({ status: 200, headers: {}, data })
const product = { productCode: 'BASIC365D', totalPrice: 99, charges: [] }
/**
 * The note of a payment sent in an earlier run, when the member was still Basic. Its total is in
 * cents.
 */
const earlier = {
  kind: 'membership', subjects: ['membership:R1'] as const, sentAt: 0, run: 'earlier',
  facts: { purpose: 'upgrade', currency: 'USD', sold: {}, total: 9900, before: { type: 'Basic' } },
}

const signIn = (memberId: number, membershipType: string) =>
  dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId, details: { membershipType } } })

// The last column is the number of account readings answered at once before the one that hangs:
// one for a new payment, none when an earlier one is looked up.
test.each([
  ['a payment that is through', [], 1],
  ['an earlier payment that is looked up', [earlier], 0],
])('the next member hears nothing of %s', async (_, notes, readings) => {
  vi.spyOn(sentNotes, 'read').mockResolvedValue(notes)
  const forget = vi.spyOn(sentNotes, 'remove')
  vi.spyOn(secureMds, 'postPaymentEvent').mockResolvedValue(answer({ ...product, referenceId: 'R2' }))
  vi.spyOn(secureMds, 'submitPayment').mockResolvedValue(answer({ buyerNumber: 5 }))
  vi.spyOn(secureMds, 'getAccountAlert').mockResolvedValue(answer({}))
  // Replaced as soon as the hanging reading begins; calling it then lets that reading end.
  let answerAccount = () => {}
  const account = vi.spyOn(secureMds, 'getAccountInfo').mockReset().mockResolvedValue(answer({}))
  // Answers for one call are used up in order: first the Basic ones, then the hanging one below,
  // then the empty account for whatever follows.
  for (let reading = 0; reading < readings; reading++) account.mockResolvedValueOnce(answer({ membershipType: 'Basic' }))
  account.mockImplementationOnce(() => new Promise((resolve) => (answerAccount = () => resolve(answer({})))))

  signIn(5, 'Basic')
  const store = new MembershipPaymentStore({ purpose: 'upgrade', product }, {})
  const ended = store.open([]).then(() => store.pay({ memberPaymentMethodId: 1 }))
  // Waits until the hanging reading has been asked for. If the member changed earlier, the test
  // would miss the moment it is about.
  await vi.waitFor(() => expect(account).toHaveBeenCalledTimes(readings + 1))
  store.show('gone')
  void dispatch(AuthActions.logout())
  signIn(6, 'Premier')
  // Released only after member 6 has signed in, so the answer for member 5 arrives in another
  // member's session.
  answerAccount()
  await ended
  expect([snackbarStore.getToast(), alertQueue.read()]).toEqual([undefined, []])
  // Nobody has been told how the payment ended, so its note must not be removed.
  expect(forget).not.toHaveBeenCalled()
})

test.each(['at once', 'after "Pay Anyway"'])('a newcomer who has chosen another membership since then has the one that was paid for, found %s', async (when) => {
  // The newcomer has no session, but the test before leaves a member signed in.
  void dispatch(AuthActions.logout())
  const submitted = { status: 400, headers: {}, data: [{ code: 'PAYMENT_ALREADY_SUBMITTED' }] }
  const price = vi.spyOn(secureMds, 'postPaymentEvent').mockReset().mockRejectedValue(submitted)
  // The first request for the price fails and brings up the alert; the next one gets the answer
  // that the payment was submitted.
  if (when !== 'at once') price.mockRejectedValueOnce({ status: 503 })
  const sold = { productCode: 'BASIC365D', method: 'CRDCARD', renews: true, isKept: false }
  // Differs from the BASIC365D in the note, so the test can tell the membership that was paid for
  // from the one chosen now.
  const sale = { purpose: 'buy' as const, product: { ...product, productCode: 'PREM365D' }, referenceId: 'R3' }
  const store = new MembershipPaymentStore(sale, { sent: { purpose: 'buy', currency: 'USD', sold, total: 9900, before: {} } })
  // Not awaited yet, because opening may need the alert below to be answered first.
  const isOpen = store.open([])
  if (when !== 'at once') {
    await vi.waitFor(() => expect(alertQueue.read()).toHaveLength(1))
    // The last button is the one that pays anyway.
    alertQueue.read()[0]!.buttons.at(-1)!.onPress!()
  }
  await isOpen
  // Product and total come from the note, not from the sale the store was given.
  expect(store.step).toMatchObject({ at: 'paid', paid: sold, total: 9900 })
})

test.each([
  ['costs something else by now', { ...product, totalPrice: 120 }, 'The price has changed'],
  ['costs the same', product, 'Expired card'],
  ['has a price that cannot be read', undefined, 'Expired card'],
])('a payment that was refused says why, unless the price has changed: the membership %s', async (_, price, fault) => {
  signIn(7, 'Basic')
  vi.spyOn(sentNotes, 'read').mockResolvedValue([])
  vi.spyOn(secureMds, 'getAccountInfo').mockReset().mockResolvedValue(answer({ membershipType: 'Basic' }))
  vi.spyOn(secureMds, 'submitPayment').mockReset().mockRejectedValue({ status: 400, data: [{ code: 'EXPIRED_CARD' }] })
  // The reset removes answers left by earlier cases. The price is 99 while the store opens and is
  // replaced only afterwards, so another price can be met only once paying has begun.
  const prices = vi.spyOn(secureMds, 'postPaymentEvent').mockReset().mockResolvedValue(answer(product))
  const store = new MembershipPaymentStore({ purpose: 'upgrade', product }, {})
  await store.open([])
  if (price) prices.mockResolvedValue(answer(price))
  else prices.mockRejectedValue({ status: 503 })
  await store.pay({ memberPaymentMethodId: 1 })
  // The store is back at choosing with the reason, and a changed price takes precedence over the
  // expired card.
  expect(store.step).toMatchObject({ at: 'choosing', fault: expect.stringContaining(fault) })
  // A new price of 120 is taken over as 12000 cents; one that cannot be read leaves the 9900 from
  // before.
  expect(store.total).toBe(amounts.cents(price?.totalPrice ?? 99))
})
