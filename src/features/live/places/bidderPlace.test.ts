/*
 * Checks the name and the flag of a bidder's place as viewers from the same and from another
 * country get them.
 */
import { expect, test } from 'vitest'
import { getBidderFlag, getBidderLocation } from './bidderPlace'

// Names longer than nine characters keep eight and three dots. The German region is named on
// request, yet its flag stays the country's.
test.each([
  ['TX', 'USA', 'USA', true, 'Texas', 'TXUSA'],
  ['TX', 'USA', 'CAN', true, 'United S...', 'USA'],
  ['PR', 'USA', 'USA', true, 'Puerto R...', 'PRUSA'],
  ['PA', 'USA', 'USA', true, 'Pennsylv...', 'PAUSA'],
  ['ON', 'CAN', 'CAN', false, 'Ontario', 'ONCAN'],
  ['RP', 'DEU', 'DEU', true, 'Rhinelan...', 'DEU'],
  ['RP', 'DEU', 'DEU', false, 'Germany', 'DEU'],
  ['JA', 'MEX', 'USA', true, 'Mexico', 'MEX'],
  ['', '', 'USA', true, 'New Buyer', ''],
])('a bidder from %s in %s, seen from %s', (region, country, viewer, showRegion, name, flag) => {
  expect([getBidderLocation(region, country, viewer, showRegion), getBidderFlag(region, country, viewer)]).toEqual([name, flag])
})
