/*
 * Checks both directions of the information step: what knownInformation fills in from the payment,
 * the account or the site, and what informationRecord makes of the answers.
 */
import { expect, test, vi } from 'vitest'
import { informationRecord, knownInformation } from './informationAnswers'

// Vitest lifts this call above the imports, so the tested module meets these two countries from
// the start.
vi.mock('../../../state/site/countryStore', () => ({
  countryStore: { getCountriesList: () => [{ code: 'USA', twoCharCountryCode: 'US', description: 'UNITED STATES' }, { code: 'IRL', twoCharCountryCode: 'IE', description: 'REPUBLIC OF IRELAND' }] },
}))

/**
 * The ids differ between account (7 and 8) and payment (71), so a result shows which source it
 * came from.
 */
const details = { phyAddr1: '1 Old Road', physicalCountry: 'USA', phyAddrCommunicationId: 7, mailAddrCommunicationId: 8 }
const home = { addressType: 'Physical', communicationId: 71, addressLine1: '4 Elm Street', country: 'US', zip1: '75226' }

test('the address of the payment goes before that of the account, and this before the country of the site', () => {
  // The mailing address stands first and is passed over; 'US' comes out as the three-letter 'USA'.
  expect(knownInformation({ addresses: [{ addressType: 'Mailing' }, home], details })).toMatchObject({ addressLine1: '4 Elm Street', country: 'USA', zipCode: '75226' })
  expect(knownInformation({ addresses: [], details })).toMatchObject({ addressLine1: '1 Old Road', zipCode: '' })
  expect(knownInformation({ countryName: 'IRELAND' })).toMatchObject({ addressLine1: '', country: 'IRL' })
})

test('a birthday stays the same day wherever it is typed, and an address finds its record', () => {
  // Months count from zero, so 3 is April.
  const answers = { ...knownInformation({ details }), dateOfBirth: new Date(1988, 3, 7) }
  expect(informationRecord(answers, { addresses: [home], details })).toMatchObject({
    dateOfBirth: '1988-04-07T12:00:00.000Z', phyAddrCommunicationId: 71, mailAddrCommunicationId: 0,
  })
  // Without addresses the account's own ids stand.
  const record = informationRecord({ ...answers, dateOfBirth: undefined }, { details })
  expect(record).toMatchObject({ phyAddrCommunicationId: 7, mailAddrCommunicationId: 8 })
  expect(record).not.toHaveProperty('dateOfBirth')
  expect(record).not.toHaveProperty('primaryPhone')
})
