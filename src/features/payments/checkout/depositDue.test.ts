/*
 * Checks what a wished buying power costs as a deposit and which typed values are refused. Wishes
 * and balances are in whole units, expected prices in cents.
 */
import { expect, test } from 'vitest'
import { buyingPowerFault, depositDue } from './depositDue'

const account = (depositOnFile: number, highBidLimitAmount: number, highBidLimitCurrentAmount?: number) => ({ depositOnFile, highBidLimitAmount, highBidLimitCurrentAmount })

// With bids out, 8000 costs 80000 less the 50000 on file: 30000, the same as a tenth of the
// missing 300000. A wish below what is held goes negative: 40000 - 50000 = -10000.
test.each([
  ['no deposit yet', 5000, account(0, 1200), 500000, 50000],
  ['more than the deposit buys', 8000, account(500, 5000, 0), 300000, 30000],
  ['with bids out', 8000, account(500, 5000, 1200), 800000, 30000],
  ['buying power from elsewhere', 9000, account(500, 6000, 0), 900000, 40000],
  ['a deposit with cents', 2000, account(100.5, 1005, 0), 99500, 9950],
  ['with bids out beside it', 2000, account(100.5, 1005, 500), 200000, 9950],
  ['less than the deposit buys already', 4000, account(500, 6000, 0), 400000, -10000],
  ['whoever needs no deposit', 5000, account(0, 2500), 0, 0],
])('%s', (_, wanted, balance, subtotal, due) => {
  expect(depositDue(wanted, balance)).toMatchObject({ subtotal, due })
})

// Both limits are tested at the edge: 1200 is not more than 1200, and 999_999_999 still passes.
test.each([[0, 'missing'], [1200, 'notMore'], [1201, undefined], [999_999_999, undefined], [1_000_000_000, 'tooMuch']])('%i with 1,200', (wanted, fault) => {
  expect(buyingPowerFault(wanted, account(0, 1200))).toBe(fault)
})
