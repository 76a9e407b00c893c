/*
 * Checks that textCipher opens a stored sample, reads back its own output and gives null when the
 * passphrase is wrong.
 */
import { expect, test } from 'vitest'
import { decryptText, encryptText } from './textCipher'

const PASSPHRASE = 'a-token-for-tests-only!'

test('opens what OpenSSL wrote', () => {
  expect(decryptText('U2FsdGVkX19wBiFWhOxMnXw3KH9DOM5hMcxj19tiZNdgkLxlXsjaDf7Pf0K+yKYW', PASSPHRASE)).toBe('WBA3A5C55DF123456')
})

test('a text survives the round trip, each time in another form', () => {
  const [first, second] = [encryptText('Zürich €', PASSPHRASE), encryptText('Zürich €', PASSPHRASE)]
  // encryptText draws a new salt on each call, which changes key and vector.
  expect(first).not.toBe(second)
  expect([first, second].map((text) => decryptText(text, PASSPHRASE))).toEqual(['Zürich €', 'Zürich €'])
})

// decryptText must return null here, not throw.
test.each(['', 'WBA3A5C55DF******', 'U2FsdGVkX18=', 'U2FsdGVkX19wBiFWhOxMnXw3KH9DOM5hMcxj19tiZNdgkLxlXsjaDf7Pf0K+yKYW'])('%j does not open with the wrong passphrase', (text) => {
  expect(decryptText(text, 'another')).toBeNull()
})
