/*
 * Checks how answers of the back ends turn into member records: names and phone numbers, roles and
 * privileges, expiry dates, and what a later answer may cover in an earlier record. Most cases
 * hand a small literal answer to one converter; those about a null flag pass through readAnswer
 * first, as the flags depend on how the text was read. The merge cases spread a converted record
 * over a known one, because the converters themselves know nothing of earlier answers. The clock
 * is faked for each test, so the results don't depend on the hour of the run.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { memberConverter } from './memberConverter'
import { readAnswer } from './readAnswer'

const HOUR = 60 * 60 * 1000

// With a frozen clock, the test and the converter read the same Date.now(). The void keeps the
// hook from returning anything, as vitest takes a returned function for a cleanup.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('a classic row becomes a member', () => {
  // Blanks and numbers stand here on purpose: a first name of one blank has to become "NA", and an
  // area code that is a number has to join with its number as text.
  const buyer = { USER_ID: ' 123 ', FIRSTNAME: ' ', LASTNAME: ' Doe ', MAILINGZIP: '12345', MAILINGZIP4: '0123', PHONEAREACODE: 214, PHONENUMBER: 5550100 }
  const member = memberConverter.convert({ resultList: [buyer], trafficCopStatus: { termsnConditions: false } })
  expect(member).toMatchObject({
    isAuthenticated: true,
    memberId: 123,
    details: { firstName: 'NA', lastName: 'Doe', mailAddrZip: '12345-0123', phone: '214-5550100', termsAccepted: true },
  })
  // Number 1 belongs to a visitor, so the record gets no memberId.
  expect(memberConverter.convert({ resultList: [{ USER_ID: '1' }] }).memberId).toBeUndefined()
})

/**
 * There is no digitalMembershipOnFile here, so isDigitalMembership alone must not count; the cases
 * that need it add it.
 */
const guest = { isRoleGuest: true, roles: ['ROLE_GUEST'], memberSites: { siteGroupCode: 'RUDAVA' }, isDigitalMembership: true }

// The last column is the number of privileges. The digital member has none because the answer
// carries none, while 13 and 14 are the lengths of the two fixed guest lists and change along with
// them.
test.each([
  ['a digital member on iOS', { ...guest, digitalMembershipOnFile: true }, 'ios', { isRoleGuest: false, isRoleDigital: true }, ['ROLE_DIGITAL'], undefined],
  ['a guest of the application store without a purchase', guest, 'ios', { isRoleGuest: true }, ['ROLE_GUEST'], 13],
  ['a guest on Android', { ...guest, digitalMembershipOnFile: true }, 'android', { isRoleGuest: true }, ['ROLE_GUEST'], 14],
])('%s', (_, answer, platform, flags, roles, privileges) => {
  const member = memberConverter.convertMdsLogin(answer, platform)
  expect(member).toMatchObject({ ...flags, details: { roles } })
  expect(member.details?.privileges?.length).toBe(privileges)
})

// The limit is 24 hours ahead: a password with 12 hours left already counts as expired, one with
// 36 does not.
test.each([[12, true], [36, false]])('a password that expires in %i hours', (hours, isExpired) => {
  const passwordExpiryDate = new Date(Date.now() + hours * HOUR).toISOString()
  expect(memberConverter.convertMdsLogin({ passwordExpiryDate }).details?.isPasswordExpired).toBe(isExpired)
})

// The cases stand at the edges of the range: -1 is expired, 0 and 30 are still expiring, 31 is
// neither.
test.each([
  ['a day ago', '2026-06-30T12:00:00Z', { expiredMember: true, expiringMember: false, daysToMembershipExpiry: -1 }],
  ['today, from whose midnight it is told', '2026-07-01T00:00:00Z', { expiredMember: false, expiringMember: true, daysToMembershipExpiry: 0 }],
  ['in 12 days, at an hour that is earlier than now', '2026-07-13T12:00:00Z', { expiringMember: true, daysToMembershipExpiry: 12 }],
  ['in 30 days', '2026-07-31T12:00:00Z', { expiredMember: false, expiringMember: true }],
  ['in 31 days', '2026-08-01T12:00:00Z', { expiredMember: false, expiringMember: false }],
])('a membership that ends %s', (_, dueDate, standing) => {
  // At 18:00 the hour is later than the noon of most due dates. Counting hours would give 11.75
  // days for the third case instead of 12.
  vi.setSystemTime('2026-07-01T18:00:00Z')
  expect(memberConverter.endOfMembership(dueDate)).toMatchObject(standing)
})

test('the last address of a kind counts, and long phone numbers stay whole', () => {
  const contact = memberConverter.mapContactPreferences({
    addresses: [{ addressType: 'physical', city: 'Old' }, { addressType: 'PHYSICAL', city: 'New' }],
    primaryPhone: { phoneNumber: '02071234567' },
  })
  expect(contact).toMatchObject({ physicalCity: 'New', phoneAreaCode: '020', phoneNumber: '71234567', phone: '02071234567' })
  // The key must be missing, not just undefined, or a merge would wipe the mailing address that is
  // known.
  expect(contact).not.toHaveProperty('mailAddrCity')
})

test('a global-stack answer names a member or none', () => {
  expect(memberConverter.gsconvert({ userID: '42' })?.memberId).toBe(42)
  expect(memberConverter.gsconvert({ userID: 0 })).toBeUndefined()
  const addresses = [{ addressType: 'PA', city: 'Berlin' }]
  // A type without an address gives an empty object, and the list itself stays in the record.
  expect(memberConverter.gsConvertBuyerInfo({ addresses })).toEqual({ addresses, physicalAddress: addresses[0], mailingAddress: {} })
})

test('without an answer there is an empty record', () => {
  // Taken off the object, the converters still work, since they call each other through
  // memberConverter and not through this.
  const { convert, convertBuyerInfo, convertAccountInfo, convertMdsLogin, gsConvertBuyerInfo, convertMdsRefreshLogin } = memberConverter
  for (const empty of [convert, convertBuyerInfo, convertAccountInfo, convertMdsLogin, gsConvertBuyerInfo]) expect(empty(null)).toEqual({})
  expect(convertMdsRefreshLogin(null)).toEqual({ details: {} })
  expect(() => memberConverter.gsSecurityQuestions({})).toThrow()
})

test('what an answer does not carry stays known, but an address is replaced whole', () => {
  const known = { memberId: 1001, isRoleGuest: false, details: { membershipType: 'BASIC', phyAddr1: '1 Old Road', phyAddr2: 'Flat 2' } }
  const addresses = [{ addressType: 'PHYSICAL', addressLine1: '9 New Road' }]
  const account = memberConverter.convertAccountInfo({ emailId: 'anna@example.test', contactPreferences: { addresses } })
  // This is the merge that the records are made for: details are spread on their own, since a
  // plain spread would replace them whole. Line two of the old address has to go, or "Flat 2"
  // would stand under "9 New Road".
  expect({ ...known, ...account, details: { ...known.details, ...account.details } }).toMatchObject({
    memberId: 1001, isRoleGuest: false, details: { emailAddress: 'anna@example.test', membershipType: 'BASIC', phyAddr1: '9 New Road', phyAddr2: undefined },
  })
  expect({ ...known, ...memberConverter.convertMdsRefreshLogin({ membershipStatus: 'A' }) }).toMatchObject({ memberId: 1001, isRoleGuest: false })
  expect(memberConverter.convertMdsRefreshLogin({ roles: ['ROLE_GUEST'] }).isRoleGuest).toBe(true)
  // A flag that is sent as null means false, whereas a flag that is left out says nothing. The
  // next lines show both: the null covers a known true, the missing one leaves it.
  const unfinished = readAnswer('{"accountAlert":{"memberRegistration":{"isRegistrationComplete":null}}}')
  expect(memberConverter.convertAccountAlert(unfinished)?.accountAlert?.memberRegistration?.isRegistrationComplete).toBe(false)
  const ended = memberConverter.convertAccountInfo(readAnswer('{"wireTransferPaymentInitiated":null}'))
  expect({ wireTransferPaymentInitiated: true, digitalMembershipOnFile: true, ...ended }).toMatchObject({ wireTransferPaymentInitiated: false, digitalMembershipOnFile: true })
})
