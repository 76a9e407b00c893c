import { expect, test, vi } from 'vitest'
import { alertQueue } from '../../../platform/alert'
import { secureMds } from '../../../services/secureMds'
import { ACTION_TYPES } from '../../../state/actionTypes'
import { appStateStore } from '../../../state/appStateStore'
import { AuthActions } from '../../../state/member/authActions'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { sentNotes } from '../../../state/requests/sentNotes'
import { MembershipPaymentStore } from './MembershipPaymentStore'

const { dispatch } = appStateStore
const answer = (data: any): any => ({ status: 200, headers: {}, data })
const product = { productCode: 'BASIC365D', totalPrice: 99, charges: [] }
const earlier = {
  kind: 'membership', subjects: ['membership:R1'] as const, sentAt: 0, run: 'earlier',
  facts: { purpose: 'upgrade', currency: 'USD', sold: {}, total: 9900, before: { type: 'Basic' } },
}

const signIn = (memberId: number, membershipType: string) =>
  dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId, details: { membershipType } } })

test.each([
  ['a payment that is through', []],
  ['an earlier payment that is looked up', [earlier]],
])('the next member hears nothing of %s', async (_, notes) => {
  vi.spyOn(sentNotes, 'read').mockResolvedValue(notes)
  const forget = vi.spyOn(sentNotes, 'remove')
  vi.spyOn(secureMds, 'postPaymentEvent').mockResolvedValue(answer({ ...product, referenceId: 'R2' }))
  vi.spyOn(secureMds, 'submitPayment').mockResolvedValue(answer({ buyerNumber: 5 }))
  vi.spyOn(secureMds, 'getAccountAlert').mockResolvedValue(answer({}))
  let answerAccount = () => {}
  const account = vi.spyOn(secureMds, 'getAccountInfo').mockReset().mockResolvedValue(answer({}))
  account.mockImplementationOnce(() => new Promise((resolve) => (answerAccount = () => resolve(answer({})))))

  signIn(5, 'Basic')
  const store = new MembershipPaymentStore({ purpose: 'upgrade', product })
  const ended = store.open([]).then(() => store.pay({ memberPaymentMethodId: 1 }))
  await vi.waitFor(() => expect(account).toHaveBeenCalled())
  store.show('gone')
  void dispatch(AuthActions.logout())
  signIn(6, 'Premier')
  answerAccount()
  await ended
  expect([snackbarStore.getToast(), alertQueue.read()]).toEqual([undefined, []])
  expect(forget).not.toHaveBeenCalled()
})
