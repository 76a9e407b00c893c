/*
 * Checks which menu rows getMenuData yields for combinations of site, role, privileges and
 * registration state, using the real site registry. The helpers at the top build a member and
 * reduce the menu to keys, so that a case compares short lists instead of whole rows. isTablet is
 * left out throughout, so these are the menus of a phone.
 */
import { expect, test } from 'vitest'
import { siteRegistry } from '../../../site/siteRegistry'
import type { Member } from '../../../state/appState'
import { getMenuData } from './sidebarMenu'

const PRIVILEGES = ['ADD_REMOVE_WATCHLIST', 'SAVED_SEARCH_EMAIL', 'PAYMENTS']

/**
 * Without a member the user stays undefined, which gives the menu of a guest; an empty object is
 * enough to be signed in.
 */
const menuOf = (code: string, member?: Member) =>
  getMenuData(siteRegistry.getSiteBySiteCode(code), member && { isAuthenticated: true, ...member })
/**
 * Flattens the sections and names a row by its screen or, where it has none, by its web page, so
 * one list covers both kinds in menu order.
 */
const rowsOf = (code: string, member?: Member) =>
  menuOf(code, member).flatMap(({ rows }) => rows.map(({ navigationKey, webLink }) => navigationKey ?? webLink))
/**
 * The details are spread last, so a case can replace the privileges or the whole list of roles
 * given here.
 */
const withRole = (role: string, details: Member['details'] = {}): Member => ({ details: { privileges: PRIVILEGES, roles: [role], ...details } })

test('a guest in the United States', () => {
  const menu = menuOf('QXVLUS').map(({ title, rows }) => [title, ...rows.map(({ value }) => value)])
  expect(menu).toEqual([
    ['sidebar.account', 'global.signIn', 'sidebar.register'],
    ['sidebar.auctions', 'sidebar.todayAuctions', 'sidebar.vehiclesNearby', 'quickpicks.title'],
    [
      'sidebar.help',
      'sidebar.locations',
      'sidebar.helpCenter',
      'global.requestQuote',
      'sidebar.tutorials',
      'sidebar.aboutUs',
      'sidebar.contactUs',
    ],
    ['sidebar.appSettings', 'settings.general'],
  ])
})

// The member has no details at all. Missing privileges count as unrestricted, so WATCHLIST and
// SAVEDSEARCHES appear, and without a first role no role exclusion applies.
test('a member in Finland', () => {
  expect(rowsOf('QXVLFI', {})).toEqual([
    'ACCOUNTINFO', 'LICENSES', 'WATCHLIST', 'SAVEDSEARCHES', 'MYBIDS', 'LOTSWON', 'LOTSLOST', 'GS_PAYMENTS_DUE', 'GS_PAYMENT_HISTORY',
    'AUCTIONS', 'VEHICLESNEARBY', 'QUICKPICKS', 'TIRE_SEARCH', 'FOR_INDIVIDUALS', 'FOR_BUSINESSES',
    'LOCATIONS', 'INDUSTRY_LINKS', 'OVERVIEW', 'COMMON_QUESTIONS', 'ABOUTUS', 'CONTACTUS', 'GENERAL',
  ])
})

test.each([
  ['QXVLUS', 'MEMBER_PAYMENTS', true],
  ['QXVLUK', 'MEMBER_PAYMENTS', false],
  ['QXVLUK', 'PRICING_CALCULATOR', true],
  ['QXVLMEA', 'LICENSES', false],
  ['QXVLMEA', 'VEHICLESNEARBY', false],
  ['QXVLUS', 'MYOFFERS', true],
  ['DEZUVI', 'MYOFFERS', false],
  ['DEZUVI', 'deposits', true],
  ['QXVLES', 'REQUESTQUOTE_ES', true],
  ['QXVLES', 'NOTIFICATIONS', false],
])('%s has %s: %s', (code, key, has) => {
  // The cast lets a plain string be looked up in a list typed with the narrower key union.
  expect(rowsOf(code, withRole('ROLE_BASIC')).includes(key as never)).toBe(has)
})

// An empty privilege list is a known list that grants nothing, unlike a missing one, so WATCHLIST
// disappears. The bidder also has ROLE_BASIC, but in second place, where it does not bring back
// the rows closed to ROLE_BIDDER.
test('rows need their privilege, and a first role that may use them', () => {
  const without = rowsOf('QXVLUS', withRole('ROLE_BASIC', { privileges: [] }))
  expect(without).not.toContain('WATCHLIST')
  expect(without).not.toContain('MEMBER_PAYMENTS')
  const bidder = rowsOf('QXVLUS', withRole('ROLE_BIDDER', { roles: ['ROLE_BIDDER', 'ROLE_BASIC'] }))
  expect(bidder).not.toContain('LICENSES_NEW')
  expect(bidder).not.toContain('UPGRADE_MEMBERSHIP')
})

const unfinished = { accountAlert: { memberRegistration: { isRegistrationComplete: false } } }

// The last column is the text of the expected row, or undefined where the menu should offer no
// next step.
test.each<[string, string, Member, string | undefined]>([
  ['basic', 'QXVLUS', withRole('ROLE_BASIC'), 'sidebar.upgradeMembership'],
  ['premium', 'QXVLUS', withRole('ROLE_PREMIUM'), undefined],
  ['basic, where that is the highest', 'QXVLUK', withRole('ROLE_BASIC'), undefined],
  ['registration unfinished', 'QXVLUK', withRole('ROLE_GUEST', unfinished), 'sidebar.completeRegistration'],
  ['downgraded', 'QXVLUS', { ...withRole('ROLE_GUEST', unfinished), isRoleDowngraded: true }, 'sidebar.upgradeMembership'],
  ['site that registers on the web', 'WRKHUS', withRole('ROLE_BASIC'), undefined],
])('the next membership: %s on %s', (_, code, member, text) => {
  const rows = menuOf(code, member).flatMap(({ rows: inSection }) => inSection)
  // Both keys are needed because the same table row leads to REGISTRATION_NEW while a registration
  // is unfinished.
  const steps = ['UPGRADE_MEMBERSHIP', 'REGISTRATION_NEW']
  expect(rows.find(({ navigationKey = '' }) => steps.includes(navigationKey))?.value).toBe(text)
})
