import { expect, it } from 'vitest'
import { liveLotConverter } from '../../services/liveLotConverter'
import { siteRegistry, type SiteName } from '../../site/siteRegistry'
import { liveLotRows } from './lotOnBlock'

const SENT = {
  lotNumber: 41200111, description: '2013 BMW X5', physicalYardName: 'TX - DALLAS', lotDetailIconCodes: [{ code: 'RD' }],
  vin: 'WBA3A5C55DF123456', vrn: 'AB12CDE', odometer: 89704, odometerCode: 'A', odometerUOM: 'mi', primaryDamage: 'FRONT END', secondaryDamage: '',
  retailValue: 9930, docType: 'CERT OF TITLE-SALVAGE', bodyStyle: 'SUV', color: 'SILVR', keys: 'Y', fuel: 'GAS', vat: 'N', sellerName: 'Northfield Insurance',
  firstRegistrationDate: '2013-05-12', hasSpareTire: 'N', cubicCapacity: '1984 cc', announcement: 'Repainted door',
}
const saleHighLights = [{ code: 'RD', description: 'Run and Drive', notes: 'It drove.', smallIconUrl: '' }]

const rows = (site: SiteName, isAuthenticated = true, changes: object = {}) =>
  liveLotRows(liveLotConverter.convertLots({ data: [{ ...SENT, ...changes }] }, { currencyCode: 'USD' })[0], { site: siteRegistry.siteCodes[site], member: { isAuthenticated }, saleHighLights })
    .map(({ label, values }) => `${label}: ${values.map(({ text }) => text).join(', ')}`)

it.each<[SiteName, string[]]>([
  ['US', [
    'Primary Damage: Front end', 'Odometer: 89,704 mi (actual)', 'Title Code: Cert of title-salvage', 'Highlights: Run and Drive', 'Keys: Yes',
    'Est. Retail Value: $9,930', 'Seller Name: Northfield Insurance', 'Location: TX - Dallas', 'VIN: WBA3A5C55DF123456', 'Body Style: SUV', 'Fuel: Gas', 'Color: Silver',
  ]],
  ['FINLAND', [
    'Primary Damage: Front end', 'Meter Readout: 89,704 mi', 'Registration Year: 2013', 'Highlights: Run and Drive', 'Location: TX - Dallas',
    'VIN: WBA3A5C55DF123456', 'Engine Capacity: 1,984 CC', 'Body Style: SUV', 'Fuel: Gas', 'Colour: Silver', 'Second Tire Set: No',
    'Additional Info: Additional Info for Lot # 41200111',
  ]],
])('a live sale in %s tells what is known of a lot, in the order of its page', (site, facts) => {
  expect(rows(site)).toEqual(facts)
})

it.each<[SiteName, object, string[]]>([
  ['US', { odometer: 0 }, ['Odometer: 0 mi (actual)']],
  ['CAN', { odometer: 0, odometerCode: 'N' }, []],
  ['CAN', { odometer: null, odometerReadingDesc: 'N' }, ['Odometer: Not actual']],
  ['GERMANY', { odometer: 0, odometerReadingDesc: 'NOT ACTUAL', repairEst: '2100' }, ['Repair Estimate: $2,100']],
  ['SPAIN', { odometer: null, repairEst: null, repairValue: 1900 }, ['Repair Estimate: $1,900']],
  ['UK', { notes: 'For America', specialNotes: 'V5 NOT AVAILABLE' }, ['Odometer: 89,704 mi', 'Special Note: V5 not available']],
  ['IE', { odometer: 0, notes: 'For America', specialNotes: 'V5 NOT AVAILABLE' }, ['Special Note: VLC not available']],
  ['VYRDAUS', { navigation: 'Yes', has_owner_manual: 'No', bbwaCleanValue: 9000 }, ['Odometer: 89,704 mi (actual)', 'Black Book Value: View >', 'Navigation: Yes', "Owner's Manual: No"]],
  ['VYRDAUS', { odometer: null, navigation: 'FACTORY', has_owner_manual: 'Y', series: 'LX' }, ['Navigation: Factory', "Owner's Manual: Yes"]],
])('a live sale in %s tells of %o', (site, changes, told) => {
  const names = /^(Odometer|Repair|Notes|Special|Black|Navigation|Owner)/
  expect(rows(site, true, changes).filter((row) => names.test(row))).toEqual(told)
})

it('tells nobody but members the whole number of a vehicle', () => {
  expect(rows('US', false)).toContain('VIN: WBA3A5C55DF******')
  expect(rows('GERMANY')).toContain('VIN: WBA3A5C55DF******')
})
