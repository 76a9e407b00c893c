/*
 * Checks the groups and the brand read from a card number, for whole, unfinished, overlong and
 * empty input.
 */
import { expect, test } from 'vitest'
import { readCardNumber } from './cardNumber'

test.each([
  ['4111-1111 1111 1111', '4111 1111 1111 1111', 'Visa'],
  ['378282246310005', '3782 822463 10005', 'AMEX'],
  ['37828', '3782 8', 'AMEX'],
  ['2720990000000007', '2720 9900 0000 0007', 'MasterCard'],
  ['6011111111111117', '6011 1111 1111 1117', 'DISCOVER'],
  ['3530111333300000', '3530 1113 3330 0000', 'JCB'],
  ['30569309025904', '3056 9309 0259 04', 'Diners Club'],
  ['6759649826438453999999', '6759 6498 2643 8453 999', 'Maestro'],
  ['9', '9', undefined],
  ['', '', undefined],
])('%s', (typed, text, brandName) => {
  // toMatchObject compares just these two properties; digits and cardType are not looked at here.
  expect(readCardNumber(typed)).toMatchObject({ text, brandName })
})
