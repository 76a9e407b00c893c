/*
 * Reads the finished link back through URL parsing and checks that the user name and the decrypted
 * password come out as they went in.
 */
import { expect, it } from 'vitest'
import { decryptText } from '../../services/textCipher'
import { newPasswordLink } from './newPasswordLink'

const TEMPLATE = 'https://web.example/setNewPassword.html?current={password}&eid={username}'
/**
 * Plus, ampersand and space have a meaning of their own in a query, so unescaped values would come
 * back changed or cut.
 */
const credential = { username: 'anna+cars&x@example.com', password: 'pa ss&word' }

const valuesOf = (link: string) => Object.fromEntries(new URL(link).searchParams)

it('carries the password in its encrypted form alone, and both values unharmed', () => {
  const link = newPasswordLink(TEMPLATE, credential, 'shared passphrase')
  const { current, eid } = valuesOf(link)
  expect(eid).toBe(credential.username)
  expect(decryptText(current, 'shared passphrase')).toBe(credential.password)
})

it('leaves the password out without a passphrase, and both without a credential', () => {
  // The parameter itself stays, with an empty value.
  expect(valuesOf(newPasswordLink(TEMPLATE, credential, undefined))).toEqual({ current: '', eid: credential.username })
  expect(valuesOf(newPasswordLink(TEMPLATE, undefined, 'shared passphrase'))).toEqual({ current: '', eid: '' })
})
