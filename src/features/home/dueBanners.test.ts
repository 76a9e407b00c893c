/*
 * Checks which banners a member gets on the home screen, and when that screen waits for the
 * member's documents. The helpers build the slice of app state that dueBanners reads, with the
 * real definition of the site, and shorten the banners to "name: text". Expected lists are
 * compared whole, so an additional banner or a changed order fails a case too.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../../site/siteRegistry'
import type { Member } from '../../state/appState'
import { awaitsDocuments, dueBanners } from './dueBanners'

/**
 * The additional hour keeps the distance at or above the given number of days while the test runs:
 * 30 becomes 721 hours, so a few milliseconds later it is still more than 30 days. The replacement
 * drops the milliseconds and writes " UTC" in place of the Z.
 */
const inDays = (days: number) => new Date(Date.now() + (days * 24 + 1) * 3_600_000).toISOString().replace(/\.\d+Z/, ' UTC')

/**
 * Details default to an empty object because dueBanners returns nothing for a member without them.
 * Documents left out stay undefined, which means not known yet, as opposed to an empty list.
 */
const stateOf = (code: string, { details = {}, ...member }: Member = {}, documents?: readonly { documentStatus: string }[]) => ({
  siteConfig: siteRegistry.getSiteBySiteCode(code),
  auth: { user: { isAuthenticated: true, ...member, details } },
  documents,
})
const bannersOf = (...facts: Parameters<typeof stateOf>) => dueBanners(stateOf(...facts)).map(({ name, text }) => `${name}: ${text}`)

/**
 * A registration that is not complete, with steps 2 and 3 set per case. step(false) leaves both
 * open, and step(true, true) has both done while the registration itself is still unfinished.
 */
const step = (isStep2Completed: boolean, isStep3Completed = false) => ({
  accountAlert: { memberRegistration: { isRegistrationComplete: false, isStep2Completed, isStep3Completed } },
})

// No case passes documents, so the documents banner stays out of these lists. Where an alert and
// the remaining days come together, one banner is expected, not two: the text about the 12 days
// replaces the general renewal text.
test.each<[string, string, Member, string[]]>([
  ['nothing is up', 'QXVLUS', {}, []],
  ['suspended', 'QXVLUS', { details: { suspended: true } }, ['suspended: home.suspended.text']],
  ['pending', 'QXVLUS', { isPendingMemberStatus: true }, ['pending: global.registrationPendingMessage']],

  ['membership to choose', 'QXVLUS', { details: step(false) }, ['registration: home.registration.banner.step3Alert']],
  ['digital member', 'QXVLUS', { isRoleDigital: true, details: step(false) }, ['registration: home.registration.banner.step4Alert']],
  ['documents to upload', 'QXVLUS', { details: step(true) }, ['registration: home.registration.banner.step2Alert']],
  ['the same in Ireland', 'QXVLIE', { details: step(true) }, ['registration: home.registration.banner.step2Alert.UK']],
  ['all steps done', 'QXVLUS', { details: step(true, true) }, ['registration: home.registration.banner.header']],
  ['registration on the web site', 'WRKHUS', { details: step(false) }, []],

  ['expires today', 'QXVLUS', { details: { expiringMember: true, daysToMembershipExpiry: 0 } }, ['expiry: loginResponse.expiryMembershipMessageToday']],
  [
    'alert and days together', 'QXVLUS',
    { details: { expiringMember: true, daysToMembershipExpiry: 12, accountAlert: { membershipExpiry: { alerts: ['MEMBERSHIP_EXPIRING'] } } } },
    ['expiry: loginResponse.expiryMembershipMessageDays'],
  ],
  ['expired', 'QXVLUS', { details: { expiredMember: true } }, ['renewal: loginResponse.ERROR_MEMBERSHIP_EXPIRED']],
  [
    'discount for an early renewal', 'QXVLUS',
    { details: { accountAlert: { membershipRenewal: { userActivity: { accountAlerts: [{}] }, isMembershipRenewalEarlyBirdDiscount: true } } } },
    ['renewal: accountAlert.membershipRenewal.earlyBirdDiscount'],
  ],
  ['renewal invoice unpaid', 'QXVLMEA', { details: { requiresRenewal: true, renewalMessage: 'Please renew.' } }, ['expiry: Please renew.']],
  ['fee unpaid', 'QXVLDE', { details: { membershipStatus: { code: 'P' } } }, ['renewal: home.renewal.banner']],
  ['ends in 29 days', 'QXVLDE', { details: { membershipStatus: { code: 'A' }, membershipEndDate: inDays(29) } }, ['expiry: home.expiry.banner']],
  ['ends in 30 days', 'QXVLDE', { details: { membershipEndDate: inDays(30) } }, []],
])('%s on %s', (_, code, member, banners) => {
  expect(bannersOf(code, member)).toEqual(banners)
})

const basic: Member = { details: { roles: ['ROLE_BASIC'] } }
// An empty list asks for documents while undefined does not, since nothing is known then. One
// expired document also counts as something on file. The downgraded guest is asked without having
// any role, because guests are judged by the downgrade alone.
test.each<[string, string, Member, readonly { documentStatus: string }[] | undefined, boolean]>([
  ['none on file', 'QXVLUS', basic, [], true],
  ['some on file', 'QXVLUS', basic, [{ documentStatus: 'EXPIRED' }], false],
  ['not known yet', 'QXVLUS', basic, undefined, false],
  ['site without the check', 'QXVLMEA', basic, [], false],
  ['bidder of a broker', 'QXVLUS', { details: { roles: ['ROLE_BROKER_BIDDER'] } }, [], false],
  ['no roles', 'QXVLUS', {}, [], false],
  ['guest', 'QXVLUS', { ...basic, isRoleGuest: true }, [], false],
  ['downgraded to a guest', 'QXVLUS', { isRoleGuest: true, isRoleDowngraded: true }, [], true],
])('asks for documents: %s', (_, code, member, documents, asks) => {
  // Where no documents are asked for, the whole list must be empty, so these members may not
  // trigger another banner either.
  expect(bannersOf(code, member, documents)).toEqual(asks ? ['documents: registration.uploadLicenseMessage'] : [])
})

// The pending status silences the documents rule, and the document with status PENDING turns the
// pending banner from a warning into the notice that the upload has arrived.
test('who waits for the documents to be looked at is not asked for them again', () => {
  expect(bannersOf('QXVLUS', { isPendingMemberStatus: true }, [{ documentStatus: 'PENDING' }])).toEqual(['pending: payment.uploadedDocuments'])
})

// The first case meets all four conditions; each of the others lacks one of them, so every
// condition is shown to matter.
test.each<[string, string, Member, boolean]>([
  ['pending and suspended', 'QXVLUS', { isPendingMemberStatus: true, details: { suspended: true, termsAccepted: true } }, true],
  ['suspended alone', 'QXVLUS', { details: { suspended: true, termsAccepted: true } }, false],
  ['terms still open', 'QXVLUS', { isPendingMemberStatus: true, details: { suspended: true } }, false],
  ['site without the member-data service', 'QXVLMEA', { isPendingMemberStatus: true, details: { suspended: true, termsAccepted: true } }, false],
])('the home screen waits for documents: %s', (_, code, member, waits) => {
  expect(awaitsDocuments(stateOf(code, member))).toBe(waits)
})
