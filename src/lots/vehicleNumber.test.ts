/*
 * Checks who reads a vehicle number whole and who gets its last six characters starred. The same
 * answer must come out whichever way a service delivers the number, since plain and encrypted
 * forms are merged before the reader's rights decide.
 */
import { expect, test } from 'vitest'
import { encryptText } from '../services/textCipher'
import { siteRegistry, type SiteName } from '../site/siteRegistry'
import { vehicleNumber } from './vehicleNumber'

const WHOLE = 'WBA3A5C55DF123456'
const MASKED = 'WBA3A5C55DF******'
const encrypted = encryptText(WHOLE, 'a-token-for-tests-only!')

const member = { isAuthenticated: true, details: { roles: ['ROLE_BASIC'] } }
const guest = { isAuthenticated: true, details: { roles: ['ROLE_GUEST'] } }
const nobody = {}

// FINLAND shows the whole number to a guest and for a lot not for sale: there only the sign-in and
// the site's own setting count, not the role.
test.each<[sites: SiteName[], reader: object, isForSale: boolean, shown: string]>([
  [['US', 'CAN', 'UK', 'IE', 'MEA', 'VYRDAUS'], member, true, WHOLE],
  [['US', 'CAN', 'UK', 'IE', 'MEA', 'VYRDAUS'], member, false, MASKED],
  [['US', 'CAN', 'UK', 'IE', 'MEA', 'VYRDAUS'], guest, true, MASKED],
  [['US', 'CAN', 'UK', 'IE', 'MEA', 'VYRDAUS'], nobody, true, MASKED],
  [['FINLAND'], member, false, WHOLE],
  [['FINLAND'], guest, true, WHOLE],
  [['FINLAND'], nobody, true, MASKED],
  [['GERMANY', 'SPAIN', 'INDIA'], member, true, MASKED],
])('on %j a reader like %j (for sale: %s) reads %s', (names, reader, isForSale, shown) => {
  for (const name of names) {
    const site = siteRegistry.siteCodes[name]
    // Some services hide the end themselves, some send all of it, some nothing but the encrypted number.
    for (const plain of [MASKED, WHOLE, undefined]) expect(vehicleNumber(plain, encrypted, { site, member: reader }, isForSale)).toBe(shown)
  }
})

test('a number that this build cannot open stays as it was sent', () => {
  // Without isForSale the lot counts as for sale, so this member may read everything; the failed
  // decryption falls back to the plain value.
  expect(vehicleNumber(MASKED, encryptText(WHOLE, 'another'), { site: siteRegistry.siteCodes.US, member })).toBe(MASKED)
})
