/*
 * Checks that the lists of vehicle types, makes, models and yards come out in one shape although
 * US, UK and German sites answer with different fields and wrappers. Each test feeds small made-up
 * answers to a converter, with the site as an argument, and compares the whole result or the
 * fields that matter.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../site/siteRegistry'
import { finderDataConverter } from './finderDataConverter'

const { US, UK, GERMANY } = siteRegistry.siteCodes
const { convertVehicleTypes, convertMakes, convertModels, convertFacilities } = finderDataConverter

test('vehicle types of each kind of site', () => {
  const rows = { resultList: [
    { TYPE: 'VEHTYPE ', VALUE1: 'V ', VALUE2: 'VEHTYPE', MESSAGEDESCRIPTION: 'AUTOMOBILE ' }, { TYPE: 'OTHER', VALUE1: 'X' },
  ] }
  // Padding is cut, the row of type OTHER is left out, and only the US result has a `typeCode`.
  expect(convertVehicleTypes(rows, US)).toEqual([{ code: 'V', description: 'AUTOMOBILE', typeCode: 'VEHTYPE' }])
  expect(convertVehicleTypes(rows, UK)).toEqual([{ code: 'V', description: 'AUTOMOBILE' }])
  // The two documents name their fields differently, and come in the reverse of the expected
  // order.
  const documents = [{ code: 'V', desc: 'Van' }, { lot_type_cd: 'B', lot_type_desc: 'Boat' }]
  const types = [{ code: 'B', description: 'Boat' }, { code: 'V', description: 'Van' }]
  expect(convertVehicleTypes({ data: documents }, GERMANY)).toEqual(types)
  expect(convertVehicleTypes({ 'result-set': { docs: documents } }, GERMANY)).toEqual(types)
  // An error object in place of the list counts as empty, whereas an answer with neither wrapper
  // throws.
  expect(convertVehicleTypes({ data: { errorId: 'E1' } }, GERMANY)).toEqual([])
  expect(() => convertVehicleTypes({}, GERMANY)).toThrow()
})

test('makes and models know where they belong', () => {
  const makes = { resultList: [
    { MAKECODE: 'VOLV', MSMAKCOD: 'VOLV', MAKER: 'VOLVO', DSPVEHTYPE_CD: 'V', DSPVEHTYPE: 'VEHTYPE' },
    { MAKECODE: 'AUDI', MSMAKCOD: 'AUDI', MAKER: ' AUDI', DSPVEHTYPE_CD: 'V', DSPVEHTYPE: 'VEHTYPE' },
  ] }
  // The US takes the type from the row, V, over the K passed in; the UK and Germany below take K.
  expect(convertMakes(makes, US, 'K').map(({ code, type, dspVehType }) => [code, type, dspVehType])).toEqual([
    ['AUDI', 'V', 'VEHTYPE'], ['VOLV', 'V', 'VEHTYPE'],
  ])
  expect(convertMakes(makes, UK, 'K')[0]).toEqual({ code: 'AUDI', description: 'AUDI', type: 'K' })
  expect(convertMakes({ data: [{ make_id: 7, make_nm: 'AUDI' }] }, GERMANY, 'K')).toEqual([{ code: 7, description: 'AUDI', type: 'K' }])

  const models = { resultList: [{ VEHICLEMAKE: 'AUDI', VEHICLEMODEL: 'Q5 ', VEHICLETYPE: 'VEHTYPE' }] }
  expect(convertModels(models, US, '')).toEqual([{ code: 'Q5', description: 'Q5', makeCode: 'AUDI', type: '', dspVehType: 'VEHTYPE' }])
  expect(convertModels(models, UK, '')).toEqual([{ code: 'Q5', description: 'Q5', makeCode: 'AUDI' }])
  const typed = { resultList: [{ VEHICLEMODEL: 'Q5', VEHICLETYPE: 'V ' }, { VEHICLEMODEL: 'Z1', VEHICLETYPE: ' ' }] }
  // Only the site's flag brings the type in, and a blank one becomes undefined.
  expect(convertModels(typed, { ...UK, considerVehicleTypeForModels: true }, '').map(({ type }) => type)).toEqual(['V', undefined])
  expect(convertModels(typed, UK, '').map(({ type }) => type)).toEqual([undefined, undefined])
  // The row names no make, so the 7 passed in becomes its `makeCode`.
  expect(convertModels({ data: [{ model_nm: 'A4' }] }, GERMANY, 7)).toEqual([{ code: 'A4', description: 'A4', makeCode: 7 }])
})

test('the document that ends the list of yards is none', () => {
  const docs = [{ yard_number: 2, yard_name: 'TX - DALLAS' }, { yard_number: 1, yard_name: 'AL - MOBILE' }, { yard_number: 0 }]
  // Yard 0 is dropped and the others are sorted, 2 and 1 becoming 1 and 2.
  expect(convertFacilities({ 'result-set': { docs } }, US).map(({ code }) => code)).toEqual([1, 2])
  // An empty list has no closing document to drop and must still convert.
  expect(convertFacilities({ 'result-set': { docs: [] } }, US)).toEqual([])
})
