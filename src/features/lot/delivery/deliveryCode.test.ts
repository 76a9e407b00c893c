/*
 * Checks the rules on delivery codes, carriers and shipping against two site definitions taken
 * from the registry, so a change to those settings can fail these tests too.
 */
import { expect, it } from 'vitest'
import { siteRegistry } from '../../../site/siteRegistry'
import type { Member } from '../../../state/appState'
import { isCarried, isDeliveryCode, isShippedAbroad, ownDeliveryCode } from './deliveryCode'

const US = siteRegistry.getSiteBySiteCode('QXVLUS')
const UK = siteRegistry.getSiteBySiteCode('QXVLUK')
/**
 * The cast allows a member with the one detail that `isDeliveryCode` reads.
 */
const memberIn = (physicalCountry: string) => ({ details: { physicalCountry } }) as Member

// '75/25' has the accepted five characters, so it is the validator that refuses it, as it does
// 'SW1A/1AA'. 'SW1' already fails on length, with 3 against at least 5. 'K1A' passes only for a
// member outside the USA.
it.each([
  ['75254', US, {}, true],
  ['7525', US, {}, false],
  ['', US, {}, false],
  ['75/25', US, {}, false],
  ['K1A', US, memberIn('CAN'), true],
  ['K1A', US, memberIn('USA'), false],
  ['SW1', UK, {}, false],
  ['SW1A 1AA', UK, {}, true],
  ['SW1A/1AA', UK, {}, false],
])('can ask for the price to "%s": %#', (code, site, member, isAccepted) => {
  expect(isDeliveryCode(code, site, member)).toBe(isAccepted)
})

it('begins with the code of the member', () => {
  const member = { details: { physicalZip1: 'SW1A', physicalZip4: '1AA' } } as Member
  // The second part of the code is joined on the British site only; a member without details
  // begins with ''.
  expect([ownDeliveryCode(member, UK), ownDeliveryCode(member, US), ownDeliveryCode({}, US)]).toEqual(['SW1A 1AA', 'SW1A', ''])
})

it('British carriers take cars, but no motorcycles', () => {
  const taken = ['VEHTYPE_V', 'VEHTYPE_M'].map((vehicleTypeCode) => isCarried({ lotNumber: 1, vehicleTypeCode }, UK))
  expect(taken).toEqual([true, false])
})

it('ships American cars abroad, unless their papers or their place forbid it', () => {
  // This car passes every condition, and each refusal below changes just one thing, the site or a
  // field.
  const car = { lotNumber: 1, vehicleTypeCode: 'VEHTYPE_V', category: 'CERT OF TITLE' }
  expect(isShippedAbroad(car, US)).toBe(true)
  expect(isShippedAbroad(car, UK)).toBe(false)
  expect(isShippedAbroad({ ...car, category: 'MV-907A DISMANTLERS' }, US)).toBe(false)
  expect(isShippedAbroad({ ...car, offsiteFlag: true }, US)).toBe(false)
  expect(isShippedAbroad({ ...car, lotStage: 99 }, US)).toBe(false)
})
