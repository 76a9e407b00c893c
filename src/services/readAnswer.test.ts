/*
 * Checks the conversion in both directions: what a service's text becomes once it is read, and
 * that a record gets back its nulls and number texts when it is returned.
 */
import { observable } from 'mobx'
import { expect, test } from 'vitest'
import { asItCame, readAnswer } from './readAnswer'

test.each([
  ['fields without a value are left out at every depth', '{"myBid":null,"lots":[{"lotNumber":1,"vin":null}]}', { lots: [{ lotNumber: 1 }] }],
  ['amounts and member numbers are numbers', '{"buyerNumber":"1001","price":"2411.750","zip1":"01067"}', { buyerNumber: 1001, price: 2411.75, zip1: '01067' }],
  ['an amount that is no number stays', '{"price":"","amount":"1,200 USD"}', { price: '', amount: '1,200 USD' }],
  ['an answer without a text is none', '', undefined],
  ['and so is one without a value', 'null', undefined],
  ['a flag alone stays', 'false', false],
  ['a plain text stays', 'ws://one', 'ws://one'],
])('%s', (_, text, expected) => {
  // structuredClone drops symbol keys, so the comparison sees the visible fields and not the
  // originals kept under a symbol.
  expect(structuredClone(readAnswer(text))).toEqual(expected)
})

test('what goes back has the fields that it came with, in copies and stores too', () => {
  const text = '{"invoices":[{"lotNumber":7,"balanceDue":"2411.750","vin":null,"title":null}]}'
  const { invoices } = observable(readAnswer(text) as { invoices: { balanceDue: number }[] })
  expect(asItCame({ invoices: invoices.map((invoice) => ({ ...invoice })) })).toEqual(JSON.parse(text))
  // The text 2411.750 would return only while the field still equals 2411.75; here 5 and CLEAR
  // win, while the untouched vin is null again.
  expect(asItCame({ ...invoices[0], balanceDue: 5, title: 'CLEAR' })).toEqual({ lotNumber: 7, balanceDue: 5, vin: null, title: 'CLEAR' })
})
