/*
 * Runs enterSale through visitors and members, at live sales and others, and checks which step a
 * press leads to.
 */
import { expect, test } from 'vitest'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { enterSale, type SaleEntry } from './enterSale'

/**
 * The two sites differ only in this flag: status S ends at buyMembership where it is set and at
 * join where it is not.
 */
const strict = { admitsActiveMembersOnly: true } as SiteDefinition
const open = {} as SiteDefinition
const withStatus = (membershipStatus: string) => ({ isAuthenticated: true, details: { membershipStatus } })

test.each<[string, SiteDefinition, Parameters<typeof enterSale>[2], boolean, SaleEntry]>([
  ['a visitor', open, null, true, 'signIn'],
  ['a visitor, before the sale', open, null, false, 'showLots'],
  ['a member in good standing', strict, withStatus('A'), true, 'join'],
  ['a suspended member', strict, withStatus('S'), true, 'buyMembership'],
  ['a suspended member where everybody may watch', open, withStatus('S'), true, 'join'],
])('a press on a sale: %s', (_, site, member, isLive, step) => {
  expect(enterSale({ isLive }, site, member)).toBe(step)
})
