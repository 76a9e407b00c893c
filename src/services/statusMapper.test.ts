/*
 * Pins down how bid and sale statuses become flags, text keys and status values, and when a lot
 * passes the yard filter.
 */
import { expect, test } from 'vitest'
import { searchContextUtils } from './searchContext'
import { siteRegistry } from '../site/siteRegistry'
import { statusMapper } from './statusMapper'

/**
 * Names of the flags that are set, in the object's own order, which toEqual compares too.
 */
const flagsOf = (flags: object) => Object.entries(flags).filter(([, isSet]) => isSet).map(([flag]) => flag)

// A small "b" finds its text but sets no flag: only the flags depend on letter case.
test.each([
  ['B', ['highBidder'], 'bidStatus.B'],
  ['b', [], 'bidStatus.B'],
  ['X', [], ''],
  [undefined, [], ''],
])('status letter %s', (letter, flags, key) => {
  expect(flagsOf(statusMapper.getBidStatus(letter))).toEqual(flags)
  expect(statusMapper.getBidStatusDesc(letter)).toBe(key)
})

// This pair of methods knows words only; the letter B means nothing to it.
test.each([
  ['WINNING', ['highBidder'], 'bidStatus.B'],
  ['PENDING APPROVAL', ['awaitingApproval', 'pendingApproval'], 'bidStatus.L'],
  ['B', [], ''],
])('status word %s', (word, flags, key) => {
  expect(flagsOf(statusMapper.getCADBidStatus(word))).toEqual(flags)
  expect(statusMapper.getCADBidStatusDesc(word)).toBe(key)
})

const { FINLAND, GERMANY } = siteRegistry.siteCodes

// With a reserve of 800, a bid of 1000 gives 3 and one of 500 gives 2. The same lot without a
// reserve gives 8 in Finland and 5 in Germany.
test.each([
  ['reserve met', { current_high_bid: 1000, reserve_price: 800 }, GERMANY, 3],
  ['on reserve', { default_bid_amount: 500, reserve_price: 800 }, GERMANY, 2],
  ['on approval in Finland', { reserve_price: 0, bid_to_be_approved_code: 'x' }, FINLAND, 8],
  ['no reserve elsewhere', { reserve_price: 0, bid_to_be_approved_code: 'x' }, GERMANY, 5],
  ['sold', { lot_status_code: 'Y' }, GERMANY, 'SOLD'],
])('a global-stack lot is %s', (_, lot, site, status) => {
  expect(statusMapper.getGsSaleStatus(lot, site)).toBe(status)
})

// An empty `siteYards` counts as loaded and drops the lot of yard 7; a missing one keeps it.
test.each([
  ['a site with all yards', {}, { siteYards: [] }, true],
  ['a site whose own yards have loaded', { isFilterByYard: true, defaultSiteYards: [7] }, { siteYards: [] }, false],
  ['a site whose own yards have not', { isFilterByYard: true, defaultSiteYards: [7] }, {}, true],
])('%s lists the lots of its yards', (_, site, settings, isKept) => {
  expect(searchContextUtils.filterResultsByYard(site, settings, { yardNumber: 7 }, 'yardNumber')).toBe(isKept)
})
