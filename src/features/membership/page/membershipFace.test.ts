/*
 * Runs `membershipFace` on a table of members and compares the whole face it returns.
 */
import { expect, test } from 'vitest'
import type { Member } from '../../../state/appState'
import { membershipFace } from './membershipFace'

const unfinished = { accountAlert: { memberRegistration: { isRegistrationComplete: false } } }
const finished = { accountAlert: { memberRegistration: { isRegistrationComplete: true, isStep2Completed: true } } }
/**
 * Spread together with `unfinished`, these flags still give the digital face, as that case is
 * decided before the registration is looked at.
 */
const digital = { isAuthenticated: true, isRoleDigital: true }

// A row holds the title, the member and the expected face. The transfer row is a guest too, which
// shows that an unfinished registration goes before the guest case.
test.each<[string, Member, object]>([
  ['a digital member whose registration waits for a payment', { ...digital, details: unfinished }, { is: 'digital', isRegistering: true }],
  ['a digital member with nothing left to do', { ...digital, details: finished }, { is: 'digital', isRegistering: false }],
  ['a registration that waits for a transfer', { isRoleGuest: true, wireTransferPaymentInitiated: true, details: unfinished }, { is: 'unfinished', hasTransfer: true }],
  ['a guest', { isRoleGuest: true, details: { roles: ['ROLE_GUEST'] } }, { is: 'guest' }],
  ['a broker', { details: { roles: ['ROLE_BROKER'] } }, { is: 'member', nameKey: 'membership.premier' }],
  ['a basic member', { details: { roles: ['ROLE_BASIC'] } }, { is: 'member', nameKey: 'membership.basic' }],
])('%s', (_, member, face) => expect(membershipFace(member)).toEqual(face))
