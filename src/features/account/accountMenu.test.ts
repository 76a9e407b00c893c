/*
 * Checks which rows the account menu yields, first by site and then by the state of the member.
 * Both tables go through `rowsOf`, which flattens the groups to a plain list of keys, so the
 * grouping itself is not tested.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../../site/siteRegistry'
import type { Member } from '../../state/appState'
import { accountMenu } from './accountMenu'

const rowsOf = (code: string, member: Member = {}) =>
  accountMenu(siteRegistry.getSiteBySiteCode(code), member).flatMap((group) => group.map(({ key }) => key))

const alerts = (accountAlert: object): Member => ({ details: { accountAlert } })
const terms = (actionStatus: string) => alerts({ ePayTnc: { accountAlerts: [{ userActionCode: 'EPAY_TNC', actionStatus }] } })
/**
 * The transfer rows appear only for a member who has begun one; without this flag neither
 * 'wireTransfer' nor 'bankTransfer' could show in the table of sites.
 */
const transfer: Member = { wireTransferPaymentInitiated: true }

// `toEqual` compares the whole list, so a new, missing or moved row fails here. QXVLDE keeps one
// row, as its other groups come out empty.
test.each([
  ['QXVLUS', ['accountInfo', 'Membership', 'paymentMethods', 'wireTransfer', 'ePaySettings', 'messagesettings']],
  ['QXVLCA', ['accountInfo', 'Membership', 'paymentMethods', 'wireTransfer', 'messagesettings']],
  ['WRKHUS', ['accountInfo', 'ePaySettings', 'messagesettings']],
  ['QXVLUK', ['accountInfo', 'Membership', 'paymentMethods', 'bankTransfer', 'automaticDeliveryUK', 'messagesettingsuk']],
  ['QXVLIE', ['accountInfo', 'Membership', 'paymentMethods', 'bankTransfer', 'messagesettingsuk']],
  ['QXVLDE', ['accountInfo']],
])('%s', (code, rows) => expect(rowsOf(code, transfer)).toEqual(rows))

// Each case looks at one key on QXVLUS, a site that has all four rows named here, so a `false`
// comes from the member and not from the site.
test.each<[string, Member, string, boolean]>([
  ['who has begun no transfer', {}, 'wireTransfer', false],
  ['who bids for others', { details: { roles: ['ROLE_BIDDER'] } }, 'Membership', false],
  ['who is a guest', { details: { roles: ['ROLE_GUEST'] } }, 'ePaySettings', false],
  ['who has not finished the registration', alerts({ memberRegistration: { isRegistrationComplete: false } }), 'paymentMethods', false],
  ['who has', alerts({ memberRegistration: { isRegistrationComplete: true } }), 'paymentMethods', true],
  ['who has not accepted the terms of bank payment', terms('INITIATED'), 'ePaySettings', false],
  ['who has accepted them', terms('COMPLETED'), 'ePaySettings', true],
])('a member %s', (_, member, key, isShown) => expect(rowsOf('QXVLUS', member).includes(key)).toBe(isShown))
