/*
 * Checks which lines a yard's page has on different sites, in what order, and where a press on
 * each leads. One fixture serves all cases, with single facts replaced, so the differences come
 * from the site definitions and those facts.
 */
import { expect, it } from 'vitest'
import type { FacilityDetails } from '../../services/locationsConverter'
import { siteRegistry } from '../../site/siteRegistry'
import { yardLines } from './yardLines'

const { US, IE, MEA, FINLAND } = siteRegistry.siteCodes

/**
 * The facts come last and so override the fixture; an empty string stands for something the yard
 * does not tell. The regional manager has a name but no mail address, hence a line without a
 * press.
 */
const yard = (facts: FacilityDetails): FacilityDetails => ({
  yard_name: 'SITRA 2',
  address: { line1: '1 Mill Lane', line2: '', city: 'Sitra', state: 'Bahrain', zip: '605' },
  mailing_address: { line1: 'PO Box 7', city: 'Sitra', zip: '606' },
  phone_number: '17 555', fax_number: '17 556',
  gm_fullName: 'Jo Blake', gm_email: 'jo@example.com', rm_fullName: 'Sam Rivera',
  ...facts,
})
const links = { webURL: 'https://example.com', mailboxes: { yards: '{yard}@example.com', middleEast: 'cars@example.com' } }
const directions = '1 Mill Lane, Sitra, Bahrain, 605'

// Each expected pair is the last part of a line's name key and the target of its press, undefined
// where a press does nothing. The mailbox for Ireland comes from the yard's name, 'SITRA 2' giving
// 'sitra'; the Middle East uses its shared one.
it.each([
  ['the United States', US, yard({ site_code: 'QXVLUS', storageFeesUrl: 'fees/12' }), [
    ['physicalAddress', directions], ['phone', '17 555'], ['mailingAddress', undefined], ['fax', undefined],
    ['storageFees', 'https://example.com/fees/12'], ['generalManager', 'jo@example.com'], ['regionalManager', undefined],
  ]],
  ['Ireland, with the one code that it has', IE, yard({ site_code: ['QXVLIE', 'QXVLUK'] }), [
    ['physicalAddress', '1 Mill Lane, Sitra, Bahrain, D02 X285'], ['phone', '17 555'], ['generalManager', 'jo@example.com'],
    ['needVehicleInfo', 'sitra@example.com'],
  ]],
  ['the Middle East', MEA, yard({ site_code: 'QXVLMEA' }), [
    ['physicalAddress', directions], ['phone', '17 555'], ['mailingAddress', undefined], ['operationalManager', 'jo@example.com'],
    ['needVehicleInfo', 'cars@example.com'],
  ]],
  ['Finland, without what the yard does not tell', FINLAND, yard({ company_code: 'FIN', fax_number: '', gm_fullName: '' }), [
    ['physicalAddress', directions], ['phone', '17 555'], ['mailingAddress', undefined],
  ]],
])('tells of a yard on the site of %s', (_, site, facts, lines) => {
  expect(yardLines(facts, site, links).map(({ name, press }) => [name.split('.').at(-1), press?.to])).toEqual(lines)
})

// With equal addresses the mailing line drops out, and fax moves up to third place.
it('tells an address once that is also the one for letters', () => {
  const { address } = yard({})
  const names = yardLines(yard({ site_code: 'QXVLUS', mailing_address: address }), US, links).map(({ name }) => name.split('.').at(-1))
  expect(names.slice(0, 3)).toEqual(['physicalAddress', 'phone', 'fax'])
})
