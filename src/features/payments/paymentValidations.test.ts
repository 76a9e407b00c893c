/*
 * Runs `validateCyberSourceType` over a complete card and over entries with one fault each; `4111`
 * passes because a number only has to be present.
 */
import { expect, test } from 'vitest'
import { paymentValidations } from './paymentValidations'

const card = { cardNumber: '4111', cardExpirationMonth: '01', cardExpirationYear: '2030', cardCVV: '123', nameOnCard: 'Zoë Łuk' }

// An empty message stands for a valid card. With `undefined` several rules fail at once, and the
// expected text shows that the first in order gives the message.
test.each([
  ['complete', card, ''],
  ['none', undefined, 'Card validation failed'],
  ['without a number', { ...card, cardNumber: '' }, 'Card number is not valid'],
  ['without a year', { ...card, cardExpirationYear: undefined }, 'Expiration Date is not valid'],
  ['without a code', { ...card, cardCVV: '' }, 'CVV is not valid'],
  ['without a name', { ...card, nameOnCard: '' }, 'Please enter your name on card.'],
  ['É in the name', { ...card, nameOnCard: 'Émile' }, 'Name on Card is not valid.'],
  ['an apostrophe in the name', { ...card, nameOnCard: "O'Hara" }, 'Name on Card is not valid.'],
])('card: %s', (_name, entry, message) => {
  expect(paymentValidations.validateCyberSourceType(entry)).toEqual({ isValid: message === '', message })
})
