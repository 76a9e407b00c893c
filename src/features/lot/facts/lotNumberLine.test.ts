/*
 * Checks the line that follows a lot number and the tag of a lot outside of the yard. One full
 * sample lot is varied by a few fields per case, and the sites come from the real registry, so a
 * changed site definition can break these cases.
 */
import { expect, it } from 'vitest'
import type { LotRecord } from '../../../lots/lotRecord'
import { siteRegistry } from '../../../site/siteRegistry'
import { lotNumberLine, lotPlaceTag } from './lotNumberLine'

const lot: LotRecord = {
  lotNumber: 1, yardName: 'Northfield', auctionLane: 'A', auctionAssignmentNumber: 12, gridRow: 'C14',
  subLotLocation: 'Harbour 4\n00100 Helsinki',
}
const site = (siteCode: string) => siteRegistry.getSiteBySiteCode(siteCode)

// A zero item number counts as empty and becomes a dash: 'A/-/-' with a row, 'A/-' on the British
// site, which names none. When lane and item are both empty there, the sale is gone altogether.
it.each<[string, Partial<LotRecord>, string | undefined, string | undefined]>([
  ['QXVLUS', {}, 'Northfield', 'A/12/C14'],
  ['QXVLUS', { auctionAssignmentNumber: 0, gridRow: undefined }, 'Northfield', 'A/-/-'],
  ['QXVLUK', { auctionAssignmentNumber: 0 }, 'Northfield', 'A/-'],
  ['QXVLUK', { auctionLane: undefined, auctionAssignmentNumber: 0 }, 'Northfield', undefined],
  ['QXVLCA', { lotCountry: 'USA' }, undefined, 'A/12/C14'],
  ['QXVLUS', { lotIconCodes: ['ZRN'] }, undefined, 'A/12/C14'],
  ['QXVLFI', {}, 'Harbour 4', 'A/12/C14'],
])('says where a lot stands: %s %o', (siteCode, fields, yard, sale) => {
  expect(lotNumberLine({ ...lot, ...fields }, site(siteCode), false)).toMatchObject({ yard, sale })
})

// The row needs both a tablet and a lot from the Middle East; either one alone leaves 'A/12'.
it.each([
  ['a phone', false, 'QXVLMEA', 'A/12'],
  ['a tablet', true, 'QXVLMEA', 'A/12/C14'],
  ['a tablet', true, 'QXVLUK', 'A/12'],
])('on %s (%s) the British site names the sale of a lot from %s as %s', (_, isTablet, siteCode, sale) => {
  expect(lotNumberLine({ ...lot, siteCode }, site('QXVLUK'), false, isTablet).sale).toBe(sale)
})

// The sublot case sets both flags to show that the sublot wins.
it.each<[string, Partial<LotRecord>, string | undefined]>([
  ['QXVLUS', { sublotFlag: true, offsiteFlag: true }, 'Sublot'],
  ['QXVLUS', { offsiteFlag: true }, 'Offsite'],
  ['QXVLUS', { offsiteFlag: true, kivoAppUser: 'seller' }, undefined],
  ['QXVLFI', { sublotFlag: true }, undefined],
  ['QXVLUS', {}, undefined],
])('marks a lot outside of the yard: %s %o', (siteCode, fields, label) => {
  expect(lotPlaceTag({ ...lot, ...fields }, site(siteCode))?.label).toBe(label)
})
