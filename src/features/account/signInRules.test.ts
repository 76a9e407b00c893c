/*
 * Runs `isSignInComplete` over a table of members, from nobody to a guest, with registration
 * switched on or off.
 */
import { expect, test } from 'vitest'
import { isSignInComplete } from './signInRules'

const member = (termsAccepted: boolean, isRoleGuest = false) => ({ isAuthenticated: true, isRoleGuest, details: { termsAccepted } })

// Columns: name, member, `enableNewRegistration`, expected answer. The two guests differ only in
// the third.
test.each([
  ['nobody', null, true, false],
  ['an empty record', {}, true, false],
  ['a member', member(true), false, true],
  ['a member who has not accepted the terms', member(false), true, false],
  ['a guest where registration goes on', member(false, true), true, true],
  ['a guest elsewhere', member(false, true), false, false],
])('%s', (_, user, enableNewRegistration, isComplete) => {
  expect(isSignInComplete(user, { enableNewRegistration })).toBe(isComplete)
})
