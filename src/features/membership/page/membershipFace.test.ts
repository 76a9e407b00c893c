import { expect, test } from 'vitest'
import type { Member } from '../../../state/appState'
import { membershipFace } from './membershipFace'

const unfinished = { accountAlert: { memberRegistration: { isRegistrationComplete: false } } }

test.each<[string, Member, object]>([
  ['a digital member, whatever is left to do', { isRoleDigital: true, details: unfinished }, { is: 'digital', isEnded: false }],
  ['a registration that waits for a transfer', { isRoleGuest: true, wireTransferPaymentInitiated: true, details: unfinished }, { is: 'unfinished', hasTransfer: true }],
  ['a guest', { isRoleGuest: true, details: { roles: ['ROLE_GUEST'] } }, { is: 'guest' }],
  ['a broker', { details: { roles: ['ROLE_BROKER'] } }, { is: 'member', nameKey: 'membership.premier' }],
  ['a basic member', { details: { roles: ['ROLE_BASIC'] } }, { is: 'member', nameKey: 'membership.basic' }],
])('%s', (_, member, face) => expect(membershipFace(member)).toEqual(face))
