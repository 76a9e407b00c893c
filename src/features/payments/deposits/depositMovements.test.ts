/*
 * Feeds one mixed list of records through depositMovements and compares titles, signed cents and
 * order in a single expectation.
 */
import { expect, test } from 'vitest'
import type { Deposits } from '../../../services/billingRecords'
import { depositMovements } from './depositMovements'

const paidIn = (transactionDate: string, transactionAmount: number) => ({ description: 'Deposit', transactionDate, transactionAmount, transactionType: 'CREDIT' })

test('refunds stand among the deposits by their own day, and the list adds up', () => {
  const deposits: Deposits[] = [
    paidIn('12/28/2026', 1000),
    {
      ...paidIn('2026-10-21T09:00:00', 900),
      refunded: true,
      depositPaymentDetailsDTOList: [{ paymentAmount: 900, paymentDate: '2026-10-21' }, { paymentAmount: -400.5, paymentDate: '2026-12-14' }],
    },
    { description: 'Applied to invoice', transactionDate: '2026-10-12', transactionAmount: 400, transactionType: 'DEBIT' },
    // Without its mark a list of payments is none of refunds.
    { ...paidIn('2026-10-02', 400), depositPaymentDetailsDTOList: [{ paymentAmount: -1, paymentDate: '2026-10-03' }] },
  ]
  // Each movement is traced to its record with indexOf, which finds it only if depositMovements
  // passes on the very same object and not a copy. The refund and its deposit both give 1, yet
  // they stand apart: the days run 12-28, 12-14, 10-21, 10-12, 10-02, and -400.5 becomes -40050.
  expect(depositMovements(deposits).map(({ title, cents, deposit }) => [title, cents, deposits.indexOf(deposit)])).toEqual([
    ['Deposit', 100000, 0],
    ['Deposit Refunded', -40050, 1],
    ['Deposit', 90000, 1],
    ['Applied to invoice', -40000, 2],
    ['Deposit', 40000, 3],
  ])
})
