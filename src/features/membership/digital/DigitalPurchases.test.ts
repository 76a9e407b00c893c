import { expect, test, vi } from 'vitest'
import { appStore } from '../../../platform/appStore'
import { memberApi } from '../../../services/memberApi'
import { secureMds } from '../../../services/secureMds'
import { ACTION_TYPES } from '../../../state/actionTypes'
import { appStateStore } from '../../../state/appStateStore'
import { forgetMember } from '../../../state/member/memberSession'
import { digitalPurchases } from './DigitalPurchases'

vi.mock('../../../platform/appStore', () => ({
  appStore: {
    listen: () => {},
    unfinished: async () => [{ productId: 'year', transactionId: '1' }],
    receipt: async () => 'proof',
    finish: vi.fn(async () => {}),
    buy: async () => ({ productId: 'year', transactionId: '2' }),
  },
}))

const { dispatch } = appStateStore
const isPaid = async (isStep2Completed: boolean): Promise<any> => ({ status: 200, headers: {}, data: { accountAlert: { memberRegistration: { isStep2Completed } } } })
const signIn = (mdsMemberId: number) =>
  dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId: mdsMemberId, mdsMemberId } })

test('what a member has bought is not recorded for the next one, and stays unfinished until its buyer is back', async () => {
  let prove = (_answer: any) => {}
  const validate = vi.spyOn(memberApi, 'validateInAppPurchaseReceipt').mockReturnValue(new Promise((resolve) => (prove = resolve)))
  const record = vi.spyOn(secureMds, 'postDigitalMembershipPayment')
  signIn(5)
  digitalPurchases.start()
  await vi.waitFor(() => expect(validate).toHaveBeenCalled())
  const end = digitalPurchases.buy('year')
  void dispatch(forgetMember())
  signIn(6)
  prove({ status: 200, headers: {}, data: { receipt: {} } })
  await new Promise((resolve) => setTimeout(resolve))
  // Nor is its end told on what the next one sees.
  expect(await end).toBeUndefined()
  expect(record).not.toHaveBeenCalled()
  expect(appStore!.finish).not.toHaveBeenCalled()
})

test('a purchase whose money is back keeps nobody from buying; one that a card has paid for elsewhere does', async () => {
  signIn(7)
  vi.spyOn(memberApi, 'validateInAppPurchaseReceipt').mockResolvedValue({ status: 200, headers: {}, data: { receipt: {} } } as any)
  vi.spyOn(secureMds, 'getAccountInfo').mockResolvedValue({ status: 200, headers: {}, data: {} } as any)
  vi.spyOn(secureMds, 'postDigitalMembershipPayment').mockImplementation(async ({ receipt }: any) =>
    ({ status: 200, headers: {}, data: { purchaseStatus: receipt.transactionId === '1' ? 'REFUNDED' : 'PAID' } }))
  const onEnd = vi.fn()
  const leave = digitalPurchases.attend(undefined, onEnd)
  await vi.waitFor(() => expect(onEnd).toHaveBeenCalledWith('refunded'))
  const alerts = vi.spyOn(secureMds, 'getAccountAlert')
  // Where nobody can tell, nothing is asked for.
  for (const [answer, end] of [[Promise.reject(new Error('503')), 'unread'], [isPaid(true), 'paidElsewhere'], [isPaid(false), 'bought']] as const) {
    alerts.mockReturnValueOnce(answer)
    expect(await digitalPurchases.buy('year')).toBe(end)
  }
  leave()
})
