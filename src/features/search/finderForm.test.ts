/*
 * Runs the finder's form through choices and checks what follows from them: the options still
 * offered, the labels, the index query and the analytics text. Each choice returns a new form, so
 * the tests branch off the shared starting form without changing it.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../../site/siteRegistry'
import { choose, choosePlace, fieldsOf, getLabel, getOptions, getSelection, getTrackingText, getYears, startForm } from './finderForm'
import { solrQueryBuilder } from './solrQueryBuilder'

const { US, UK, MEA, GERMANY, VYRDAUS } = siteRegistry.siteCodes
/**
 * A fixed year keeps the expected ranges independent of the clock.
 */
const form = startForm(US, 2026)

const car = { type: 'V', dspVehType: 'VEHTYPE' }
const ford = { code: 'FORD', description: 'FORD', ...car }
/**
 * AUDI has the chosen type V but another dspVehType, so it must not be offered; HONDA and CBR
 * belong to type K.
 */
const lists = {
  vehicleTypes: [{ code: 'V', description: 'AUTOMOBILE', typeCode: 'VEHTYPE' }, { code: 'K', description: 'MOTORCYCLE', typeCode: 'VEHTYPE' }],
  makes: [ford, { code: 'HOND', description: 'HONDA', ...car, type: 'K' }, { code: 'AUDI', description: 'AUDI', ...car, dspVehType: 'VEHCAT' }],
  models: [{ code: 'F-150', description: 'F-150', makeCode: 'FORD', ...car }, { code: 'CBR', description: 'CBR', makeCode: 'HOND', ...car }],
}

test.each([
  [US, '2016-2027', 1920, 'makes models facilities'],
  [UK, '2016-2026', 1940, 'makes models categories facilities'],
  [MEA, '2016-2026', 1940, 'makes models facilities'],
  [GERMANY, '2016-2027', 1910, 'makes models facilities'],
  [VYRDAUS, '2016-2027', 1920, 'makes models conditionReporting facilities'],
])('the finder of $siteCode', (site, years, firstYear, fields) => {
  const { yearFromSelected, yearToSelected } = startForm(site, 2026)
  expect(`${yearFromSelected}-${yearToSelected}`).toBe(years)
  // The list runs from next year down to the site's first model year, 1920 unless the site sets
  // one.
  expect([getYears(site, 2026)[0], getYears(site, 2026).at(-1)]).toEqual([2027, firstYear])
  expect(fieldsOf(site).join(' ')).toBe(fields)
})

test('each choice narrows the next', () => {
  expect(getOptions('makes', form, lists)).toEqual([ford])
  // With no make chosen the form holds 0, which equals no model's makeCode, so the list stays
  // empty.
  expect(getOptions('models', form, lists)).toEqual([])
  const chosen = choose(choose(form, 'makes', ford), 'models', lists.models[0])
  expect(getOptions('models', chosen, lists)).toEqual([lists.models[0]])
  // Even choosing the same make again clears the model.
  expect(choose(chosen, 'makes', ford)).toMatchObject({ makeCodeSelected: 'FORD', modelCodeSelected: 0 })
  const motorcycle = choose(chosen, 'vehicleTypes', lists.vehicleTypes[1])
  expect(motorcycle).toMatchObject({ typeCodeSelected: 'K', makeCodeSelected: 0, modelCodeSelected: 0 })
  expect(getOptions('makes', motorcycle, lists).map(({ code }) => code)).toEqual(['HOND'])
  // No vehicle types are loaded here, so the label falls back on the code V.
  expect([getLabel('vehicleTypes', form, [], US), getLabel('makes', form, [ford], US)]).toEqual(['AUTOMOBILE', 'ANY'])
})

test('a model that is listed for several vehicle types is one choice', () => {
  const transit = { code: 'TRANSIT', description: 'TRANSIT', makeCode: 'FORD' }
  // Both entries have the same key, and the map behind the options keeps one.
  expect(getOptions('models', choose(form, 'makes', ford), { models: [transit, { ...transit }] })).toEqual([transit])
})

test('a place and a yard exclude each other', () => {
  const near = choosePlace(choose(form, 'facilities', { code: 7, description: 'TX - DALLAS' }), { zipCode: '75001', milesAway: 100, latlng: '32.9,-96.8' })
  expect(getLabel('facilities', near, [], US)).toBe('ZIP code 75001')
  // Yard 7 is gone from the query, since choosing a place sets the location code back to 0.
  expect(solrQueryBuilder.constructSolrQuery(getSelection(near), US)).toBe(
    'MISC=vehicle_type_code:VEHTYPE_V&MISC=lot_year:[2016 TO 2027]&MISC={!geofilt pt=32.9,-96.8 sfield=yard_location d=100}' +
      '&latlng=32.9,-96.8&sort=geodist() asc',
  )
  // Choosing a yard resets the place, which also removes the sorting by distance.
  const yard = choose(near, 'facilities', { code: 7, description: 'TX - DALLAS' })
  expect(solrQueryBuilder.constructSolrQuery(getSelection(yard), US)).toBe(
    'MISC=vehicle_type_code:VEHTYPE_V&MISC=yard_number:7&MISC=lot_year:[2016 TO 2027]',
  )
})

test('the analytics read what was chosen, in its order', () => {
  expect(getTrackingText(form)).toBe('[type V] [codeTypeSelected VEHTYPE] [yearToSelected 2027] [yearFromSelected 2016] ')
  const near = choosePlace(choose(form, 'makes', ford), { zipCode: '75001', milesAway: 100, latlng: '32.9,-96.8' })
  // Postcode and coordinates are left out, as are zeros. makeSelectedValue comes last because the
  // starting form lacks that key, while nearBySearchMiles is there from the start as undefined.
  expect(getTrackingText(near)).toBe(
    '[type V] [codeTypeSelected VEHTYPE] [make FORD] [yearToSelected 2027] [yearFromSelected 2016] ' +
      '[nearBySearch true] [nearBySearchMiles 100] [makeSelectedValue FORD] ',
  )
})
