/*
 * Checks which tiles a site, a set of privileges and the kind of device lead to. The tests compare
 * what the tiles open, in order, so moving a tile in the data fails them too.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../../site/siteRegistry'
import { memberTiles, noAuthDashboardData, tilesOfSite } from './dashboardTiles'

const EVERYTHING = ['SAVED_SEARCH_EMAIL', 'ADD_REMOVE_WATCHLIST', 'PAYMENTS']
const site = (code: string) => siteRegistry.getSiteBySiteCode(code)
/**
 * An undefined list of privileges falls back to EVERYTHING here, so a member without any list has
 * to be passed to memberTiles directly.
 */
const tilesOf = (code: string, privileges: string[] | undefined = EVERYTHING, isTablet = false) =>
  memberTiles(site(code), { details: { privileges } }, isTablet)
/**
 * A locked tile keeps its key and looks like an open one in this list; locks need a test of their
 * own.
 */
const opened = (tiles: readonly { navigationKey?: string; webLink?: string }[]) => tiles.map((tile) => tile.navigationKey ?? tile.webLink)

const COMMON = ['AUCTIONS', 'FINDER', 'QUICKPICKS', 'SAVEDSEARCHES', 'MYBIDS', 'WATCHLIST', 'LOTSWON']

test.each([
  ['QXVLUS', ['MEMBER_PAYMENTS', 'MEMBER_PAYMENTS', 'HELP']],
  ['QXVLCA', ['MEMBER_PAYMENTS', 'MEMBER_PAYMENTS', 'HELP']],
  ['QXVLUK', ['PAYMENTS_DUE', 'PAYMENTS_HISTORY', 'HELP']],
  ['DEZUVI', ['PAYMENTS_DUE', 'PAYMENTS_HISTORY', 'HELP']],
  ['QXVLDE', ['GS_PAYMENTS_DUE', 'GS_PAYMENT_HISTORY', 'HELP']],
  ['QXVLFI', ['GS_PAYMENTS_DUE', 'GS_PAYMENT_HISTORY', 'TIRE_SEARCH']],
])('tiles of a member on %s', (code, own) => {
  expect(opened(tilesOf(code))).toEqual([...COMMON, ...own])
})

test.each([
  ['QXVLUS', ['LOCATIONS', 'GENERAL', 'HELP']],
  ['WRKHUS', ['LOCATIONS', 'GENERAL', 'HELP']],
  ['QXVLDE', ['GS_PAYMENTS_DUE', 'GS_PAYMENT_HISTORY', 'HELP']],
])('without the right to payments on %s', (code, own) => {
  // The common tiles come first and keep their places even when locked, so cutting off seven
  // leaves the payment tiles or their substitutes, then help.
  expect(opened(tilesOf(code, ['SAVED_SEARCH_EMAIL'])).slice(COMMON.length)).toEqual(own)
})

test.each([
  ['QXVLUK', true],
  ['QXVLMEA', true],
  ['WRKHUS', false],
])('saved searches without the right to them are locked on %s: %s', (code, locked) => {
  const tiles = tilesOf(code, ['PAYMENTS'])
  expect(tiles.filter((tile) => tile.locked).map(({ title }) => title)).toEqual(locked ? ['Saved Searches'] : [])
})

test('a service that tells no privileges takes none away; tablets have quick picks beside the finder', () => {
  // The empty member has no details, so no privilege counts as missing.
  expect(opened(memberTiles(site('QXVLDE'), {}, true))).toEqual(opened(tilesOf('QXVLDE')).filter((key) => key !== 'QUICKPICKS'))
})

test('tiles of a guest', () => {
  expect(opened(tilesOfSite(noAuthDashboardData, site('QXVLIE')))).toEqual(['AUCTIONS', 'FINDER', 'LOCATIONS', 'HELP'])
  expect(opened(tilesOfSite(noAuthDashboardData, site('QXVLFI')))).toEqual(['AUCTIONS', 'FINDER', 'LOCATIONS', 'TIRE_SEARCH'])
})
