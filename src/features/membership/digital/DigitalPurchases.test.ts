/*
 * Runs the real `digitalPurchases` against a store faked in memory and services replaced by spies,
 * and checks which ends the attending page hears. The one instance and the `unfinished` list live
 * on from test to test, so each test signs in members of its own. The order counts: the last test
 * sets no answers for the receipt and the payment, and lives on those of the second.
 */
import { expect, test, vi } from 'vitest'
import { appStore } from '../../../platform/appStore'
import { memberApi } from '../../../services/memberApi'
import { secureMds } from '../../../services/secureMds'
import { ACTION_TYPES } from '../../../state/actionTypes'
import { appStateStore } from '../../../state/appStateStore'
import { forgetMember } from '../../../state/member/memberSession'
import { digitalPurchases } from './DigitalPurchases'

/**
 * `vi.mock` is lifted above the imports, so the list that its factory uses has to be lifted as
 * well.
 */
const unfinished = vi.hoisted((): object[] => [])

vi.mock('../../../platform/appStore', () => ({
  appStore: {
    listen: () => {},
    // Gives the same array each time, and the faked `finish` takes nothing out of it: what was
    // bought is delivered again.
    unfinished: async () => unfinished,
    receipt: vi.fn(async () => 'proof'),
    finish: vi.fn(async () => {}),
    buy: vi.fn(async (productId: string, appAccountToken: string) => {
      // The transaction is '2' for whoever buys. Records are kept by member and transaction, so '5
      // 2' and '7 2' do not meet.
      const purchase = { productId, transactionId: '2', appAccountToken }
      unfinished.push(purchase)
      return purchase
    }),
  },
}))

const { dispatch } = appStateStore
const isPaid = async (isStep2Completed: boolean): Promise<any> => ({ status: 200, headers: {}, data: { accountAlert: { memberRegistration: { isStep2Completed } } } })
const signIn = (mdsMemberId: number) =>
  dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId: mdsMemberId, mdsMemberId } })

test('what a member has bought is told to whichever page is open, and neither told to the next member nor recorded for him', async () => {
  let prove = (_answer: any) => {}
  // Stays open until `prove` is called, which holds the purchase between delivery and record while
  // page and member change.
  const validate = vi.spyOn(memberApi, 'validateInAppPurchaseReceipt').mockReturnValue(new Promise((resolve) => (prove = resolve)))
  const record = vi.spyOn(secureMds, 'postDigitalMembershipPayment')
  vi.spyOn(secureMds, 'getAccountAlert').mockReturnValue(isPaid(false))
  digitalPurchases.start()
  signIn(5)
  const pages = [vi.fn(), vi.fn()]
  const leave = digitalPurchases.attend(undefined, pages[0]!)
  const end = digitalPurchases.buy('year')
  await vi.waitFor(() => expect(validate).toHaveBeenCalled())
  leave()
  digitalPurchases.attend(undefined, pages[1]!)
  // The record is still a promise and the sale under way belongs to the first page, so the second
  // is told.
  await vi.waitFor(() => expect(pages[1]).toHaveBeenCalledWith('notRecorded'))
  void dispatch(forgetMember())
  signIn(6)
  prove({ status: 200, headers: {}, data: { receipt: {} } })
  await end
  // The first page left before any end; the second heard nothing more once the member had changed.
  expect(pages.map(({ mock }) => mock.calls.length)).toEqual([0, 1])
  expect(record).not.toHaveBeenCalled()
  expect(appStore!.finish).not.toHaveBeenCalled()
})

test('a purchase whose money is back keeps nobody from buying; one that a card has paid for elsewhere does', async () => {
  signIn(7)
  vi.spyOn(memberApi, 'validateInAppPurchaseReceipt').mockResolvedValue({ status: 200, headers: {}, data: { receipt: {} } } as any)
  vi.spyOn(secureMds, 'getAccountInfo').mockResolvedValue({ status: 200, headers: {}, data: {} } as any)
  vi.spyOn(secureMds, 'postDigitalMembershipPayment').mockImplementation(async ({ receipt }: any) =>
    ({ status: 200, headers: {}, data: { purchaseStatus: receipt.transactionId === '1' ? 'REFUNDED' : 'PAID' } }))
  // Emptied in place, because the fake store holds this very array. Without an `appAccountToken`
  // the purchase counts for whoever is signed in.
  unfinished.splice(0, unfinished.length, { productId: 'year', transactionId: '1' })
  const onEnd = vi.fn()
  digitalPurchases.attend(undefined, onEnd)
  await vi.waitFor(() => expect(onEnd).toHaveBeenCalledWith('refunded'))
  // Nobody waits for it: the store must not ask for a password.
  expect(appStore!.receipt).toHaveBeenLastCalledWith(false)
  const alerts = vi.spyOn(secureMds, 'getAccountAlert')
  // Where nobody can tell, nothing is asked for.
  for (const [answer, end] of [[Promise.reject(new Error('503')), 'unread'], [isPaid(true), 'paidElsewhere'], [isPaid(false), 'bought']] as const) {
    alerts.mockReturnValueOnce(answer)
    await digitalPurchases.buy('year')
    expect(onEnd).toHaveBeenLastCalledWith(end)
  }
})

test('who leaves the page before the store is asked pays nothing; where the store never answers, the page can try again when it is opened anew', async () => {
  signIn(8)
  // Forgets the calls of the earlier tests but keeps the faked answer.
  const ask = vi.mocked(appStore!.buy).mockClear()
  vi.spyOn(secureMds, 'getAccountAlert').mockReturnValue(isPaid(false))
  const leaveEarly = digitalPurchases.attend(undefined, vi.fn())
  const purchase = digitalPurchases.buy('month')
  leaveEarly()
  await purchase
  expect(ask).not.toHaveBeenCalled()

  // Only this one call hangs; the next gets the usual purchase. The hanging sale belongs to the
  // page that was left, so it does not block the new one.
  ask.mockReturnValueOnce(new Promise(() => {}))
  const leave = digitalPurchases.attend(undefined, vi.fn())
  void digitalPurchases.buy('month')
  await vi.waitFor(() => expect(ask).toHaveBeenCalled())
  leave()
  const onEnd = vi.fn()
  digitalPurchases.attend(undefined, onEnd)
  await digitalPurchases.buy('month')
  expect(onEnd).toHaveBeenLastCalledWith('bought')
})
