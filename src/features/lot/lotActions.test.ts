/*
 * Checks which actions lotActions offers, first by site, sale state and sign-in, then for the
 * calendar entry alone.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { LotRecord } from '../../lots/lotRecord'
import { siteRegistry } from '../../site/siteRegistry'
import { lotActions } from './lotActions'

// The calendar entry depends on today's date, so the clock stands still at 15:00 UTC on 10 March.
beforeEach(() => void vi.useFakeTimers({ now: Date.parse('2026-03-10T15:00:00Z') }))
afterEach(() => void vi.useRealTimers())

const open = { saleDate: '2026-03-20T10:00:00Z', saleDateString: '20/03/2026 10:00 AM GMT', bidState: 'PRELIMBID', lotCountry: 'GBR' } as const
const sold = { bidState: 'SOLDLOT', saleStatus: 'SOLDLOT' } as const

// Live bidding drops the calculator, which needs PRELIMBID. A lot sold to others loses delivery,
// while PAID keeps it; one on approval loses it because NEVERBID is among the undecided states.
it.each<[string, string, Partial<LotRecord>, boolean, string]>([
  ['open in America', 'QXVLUS', open, false, 'watch eligibility calendar share delivery'],
  ['open in Britain', 'QXVLUK', open, true, 'watch calculator calendar share delivery'],
  ['open in Britain, for a guest', 'QXVLUK', open, false, 'watch calendar share delivery'],
  ['live in Britain', 'QXVLUK', { ...open, bidState: 'LIVEBID' }, true, 'watch calendar share delivery'],
  ['open in Ireland, on the British site', 'QXVLUK', { ...open, lotCountry: 'IRL' }, false, 'watch calendar share'],
  ['open in Germany', 'QXVLDE', open, true, 'watch calendar share'],
  ['lost', 'QXVLUS', { ...sold, bidStatus: 'OUTBID' }, true, 'watch share'],
  ['bought', 'QXVLUS', { ...sold, bidStatus: 'PAID' }, true, 'watch share delivery'],
  [
    'waiting for its seller', 'QXVLUS', { bidState: 'SOLDLOT', saleStatus: 'ONAPPROVAL', bidStatus: 'NEVERBID' }, true,
    'watch share',
  ],
])('offers the actions of a lot %s', (_, siteCode, lot, isSignedIn, actions) => {
  const site = siteRegistry.getSiteBySiteCode(siteCode)!
  // Joined into one string, the actions are compared in their order too.
  expect(lotActions({ lotNumber: 1, ...lot }, site, isSignedIn).join(' ')).toBe(actions)
})

// The day counts, not the hours: 22:00 is still today in UTC, while 01:00, ten hours from the
// fixed clock, is already tomorrow.
it.each<[Partial<LotRecord>, boolean]>([
  [{ saleDate: '2026-03-10T22:00:00Z' }, false],
  [{ saleDate: '2026-03-11T01:00:00Z' }, true],
  [{ saleDate: '2026-03-20T10:00:00Z', auctionDateType: 'E' }, false],
  [{}, false],
])('offers a calendar entry from tomorrow on: %o', (lot, isOffered) => {
  expect(lotActions({ lotNumber: 1, ...lot }, siteRegistry.siteCodes.US, false).includes('calendar')).toBe(isOffered)
})
