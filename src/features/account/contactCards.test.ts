/*
 * Builds the cards for sample members on several sites and flattens them into one object of titles
 * and texts, which the tests compare with what a reader would see. The site code selects the real
 * site definition, so the expectations also rest on its settings. The last table checks the phone
 * formatting that the cards use.
 */
import { expect, test } from 'vitest'
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { siteRegistry } from '../../site/siteRegistry'
import type { Member } from '../../state/appState'
import { contactCards } from './contactCards'
import { phoneText } from './phoneText'

/**
 * Returns codes in place of names; "HE of DEU" shows that the region was asked for with its
 * country.
 */
const places = { country: (code = '') => code, region: (code = '', country = '') => (code ? `${code} of ${country}` : '') }

/** Everything that is shown: facts by their names, addresses by theirs. */
function shown(code: string, member: Member) {
  const cards = contactCards(member, siteRegistry.getSiteBySiteCode(code), places)
  // Facts without a value are left out here, since a card keeps them with an undefined value. Two
  // entries of one name would overwrite each other.
  return Object.fromEntries(
    cards.flatMap((card) =>
      'facts' in card ? card.facts.flatMap(({ name, value }) => (value ? [[name, value]] : [])) : [[card.title, card.lines.join('|')]],
    ),
  )
}

/**
 * The "NA" in the second line must vanish from the address.
 */
const home = { phyAddr1: '1 Elm St', phyAddr2: 'NA', physicalCity: 'Dallas', physicalState: 'TX', physicalZip1: '75226', physicalCountry: 'USA' }
const anna = { firstName: 'Anna', lastName: 'Becker', membershipDesc: 'Premier', ...home }

test('what is sent has a row, and nothing else', () => {
  expect(shown('QXVLUS', { memberId: 7, details: anna })).toEqual({
    'Qarvel Account': 'Premier', 'Member Number': '7', 'Vehicle Titles Issued to': 'Anna Becker',
    'Physical Address': '1 Elm St|Dallas, TX 75226|USA',
  })
  // Member number 1 gives no row, and this site's addresses leave out the state, so "TX" is
  // missing before the postal code.
  expect(shown('QXVLUK', { memberId: 1, details: { ...anna, buyerVat: 'GB1' } })).toEqual({
    'Vehicle Titles Issued to': 'Anna Becker', 'Physical Address': '1 Elm St|Dallas, 75226|USA', 'EU VAT Number': 'GB1',
  })
})

test('an address for both purposes stands once', () => {
  // There is no second line here while `home` has "NA"; both drop out before the addresses are
  // compared, so they count as equal.
  const mail = { mailAddr1: '1 Elm St', mailAddrCity: 'Dallas', mailAddrState: 'TX', mailAddrZip1: '75226', mailAddrCountry: 'USA' }
  expect(shown('QXVLUS', { details: { ...home, ...mail } })).toEqual({ 'Physical Address · Mailing Address': '1 Elm St|Dallas, TX 75226|USA' })
  expect(shown('QXVLUS', { details: { ...home, ...mail, mailAddr1: 'PO Box 2' } })).toMatchObject({ 'Mailing Address': 'PO Box 2|Dallas, TX 75226|USA' })
})

test('the first role decides how much is shown', () => {
  const withRoles = (...roles: string[]) => Object.keys(shown('QXVLUS', { memberId: 7, details: { ...anna, emailAddress: 'a@b.c', roles } }))
  // ROLE_BIDDER stands first and brings the short view, although another role follows.
  expect(withRoles('ROLE_BIDDER', 'ROLE_PREMIUM')).toEqual(['Member Number', 'Vehicle Titles Issued to', 'Country', 'Town/City', 'Current Email Address'])
  // This role gets the full view, only without the membership level.
  expect(withRoles('ROLE_MASTER_BIDDER')).not.toContain('Qarvel Account')
})

test('the global stack has a record of its own', () => {
  const address = { line1: 'Hauptstr. 1', city: 'Hanau', zip1: '63450', stateType: { code: 'HE' }, countryType: { code: 'DEU' } }
  // Of the two products the last one supplies the start date, 01.02.2026.
  const details = {
    companyFlag: 'Y', companyName: 'Becker GmbH', dateOfBirth: '19880417', physicalAddress: address,
    contactPreference: { primaryPhone: '0618155', primaryPhoneExtn: '12' }, emailLanguagePreference: { preferenceValue: 'DE' },
    products: [{ startDate: '20250101' }, { startDate: '20260201', endDate: '20270131' }],
  }
  // Must come before the cards are built, because their dates are formatted at that moment in the
  // locale set here.
  dateTimeUtils.setUserTimeZoneAndLocale('UTC', 'de')
  expect(shown('QXVLDE', { details })).toMatchObject({
    'Vehicle Titles Issued to': 'Becker GmbH', 'Date of Birth': '17.04.1988', 'Physical Address': 'Hauptstr. 1|63450 Hanau, HE of DEU|DEU',
    'Primary Phone': '0618155, Ext: 12', 'Email Language': 'Deutsch', 'Membership Start Date': '01.02.2026',
  })
  // The same birth date is cut to its year on this site.
  expect(shown('QXVLFI', { details })).toMatchObject({ 'Date of Birth': '1988' })
})

const { UK, US } = siteRegistry.siteCodes

// A dial code may be a number or a string. With "NA" the number stands alone, without area code or
// type; without a number the text is empty.
test.each([
  [{ dialCode: 1, areaCode: '916', number: '5550142' }, US, '+1 916-555-0142'],
  [{ dialCode: '44', areaCode: '020', number: '71234567' }, UK, '+44 020 712 34567'],
  [{ dialCode: '1', areaCode: '916', number: '5550142', type: 'C' }, US, '+1 916-555-0142 Cell'],
  [{ dialCode: 'NA', areaCode: '916', number: '9165550142', type: 'C' }, US, '9165550142'],
  [{ dialCode: '1', areaCode: '916' }, US, ''],
])('%j', (parts, site, text) => expect(phoneText(parts, site)).toBe(text))
