/*
 * Places one bid through the screens while the site's fields are set for the older services, then
 * asks the sandbox who leads.
 */
import { expect, test } from '@jest/globals'
import { OLDER_SITES } from '../sandbox/buildSettings'
import { openApplication } from './application'
import { bidOn, chooseRegion, signIn } from './steps'

test('a member of a market on the older services bids, and leads', async () => {
  const world = sandbox.world()
  // Nobody else has a maximum bid on this lot, so 9000 has no rival to beat.
  const lot = world.lots.find(
    (each) => each.site.code === 'QXVLUS' && world.stateOf(each) === 'open' && each.maxBids.size === 0 && !each.sealed && !each.byOwner && each.currentBid < 3000,
  )!
  await openApplication('QXVLUS', OLDER_SITES)
  await chooseRegion()
  await signIn()
  await bidOn(lot.number, 9000)
  expect(lot.highBidder).toBe(world.members.find(({ user }) => user === 'anna')!.number)
})
