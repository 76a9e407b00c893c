/*
 * Checks which actions a saved method offers and how bank accounts are titled. Renewal is judged
 * over the whole list in the second argument, the default mark on the method itself, so the rows
 * vary the two separately.
 */
import { expect, test } from 'vitest'
import type { MemberPaymentMethod } from '../../../services/memberPaymentMethod'
import { methodStanding, methodTexts } from './savedMethodRecord'

const card = { memberPaymentMethodId: 1, paymentAccountType: 'CRDCARD', cardType: 'Visa', cardLast4Digits: '4242' }
const marked = { ...card, memberPaymentMethodId: 2, defaultPaymentMethod: true, membershipAutoPaySubscription: true }
/**
 * The routing number, not the account type, is what withholds `remove`.
 */
const account = { memberPaymentMethodId: 3, paymentAccountType: 'EPAY', accountName: 'First Bank', accountNumber: '*****6789', routingNumber: '021000021' }

// In the third row neither the method nor the list has a renewing default, so `renew` is offered
// instead of `makeDefault`.
test.each<[string, MemberPaymentMethod, MemberPaymentMethod[], ReturnType<typeof methodStanding>]>([
  ['the marked one, which renews', marked, [card, marked], { isDefault: true, renews: true, actions: ['remove'] }],
  ['another beside it', card, [card, marked], { isDefault: false, renews: false, actions: ['makeDefault', 'remove'] }],
  ['the marked one without renewal', { ...marked, membershipAutoPaySubscription: false }, [card], { isDefault: true, renews: false, actions: ['renew', 'remove'] }],
  ['a bank account', account, [marked, account], { isDefault: false, renews: false, actions: ['makeDefault'] }],
])('%s', (_, method, all, standing) => {
  expect(methodStanding(method, all)).toEqual(standing)
})

// Masked or in full, an account number shows its last four digits, after a no-break space.
test('two bank accounts of one name are told apart, by four digits alone', () => {
  const titles = [account, { ...account, accountNumber: '123451234' }].map((method) => methodTexts(method).title)
  expect(titles).toEqual(['First Bank ••••\u00a06789', 'First Bank ••••\u00a01234'])
})
