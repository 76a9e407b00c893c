/*
 * Checks which reason checkBid gives for refusing a bid, and that getNextBid and getPrevBid undo
 * each other at the edges of the price bands. Each row of the table lays a few fields over the
 * same freshly opened sale.
 */
import { expect, test } from 'vitest'
import { checkBid } from './checkBid'
import { getNextBid, getPrevBid } from './liveBidSteps'
import { openSale, type SaleState } from './saleState'

/**
 * Without lots the block has lot number 0, which is why the barred lot below is 0.
 */
const sale = openSale([], { priceLimit: [], bidIncrement: [] })
/**
 * The empty invalidLots matters: undefined would mean not told yet, and bidding would have to
 * wait.
 */
const able = { eligibleToBid: 'Y', amountLimit: 1000, countLimit: 1, invalidLots: [] }

test.each<[string, Partial<SaleState>, string | undefined, boolean]>([
  ['nothing is known of the member yet', {}, 'liveBid.waitingForBidEligibility', false],
  ['all is well', able, undefined, true],
  ['limits were not told', { eligibleToBid: 'Y', invalidLots: [] }, undefined, true],
  ['the amount is above the limit', { ...able, amountLimit: 499 }, 'liveBid.bidExceedLimits', false],
  ['no lot is left to win', { ...able, countLimit: 0 }, 'liveBid.bidExceedLimits', false],
  ['the newer stack\'s own limit is spent', { ...able, amountLimitGStack: 0 }, 'liveBid.bidExceedLimits', false],
  ['the lots that are barred were not told yet', { ...able, invalidLots: undefined }, 'liveBid.waitingForBidEligibility', false],
  ['the lot is barred', { ...able, invalidLots: [0] }, 'liveBid.doesNotAllowBid', false],
  ['the member has none', { ...able, eligibleToBid: 'N' }, 'liveBid.doesNotAllowBid', false],
  ['the bid limit is reached', { ...able, eligibleToBid: 'L' }, 'liveBid.memberBidLimitExceeded', false],
  ['the member is barred', { ...able, eligibleToBid: 'LE' }, 'liveBid.notEligible', false],
  ['the sale has ended for the member', { ...able, eligibleToBid: 'EB' }, 'liveBid.bidExceedLimits', false],
  ['the account is not active', { ...able, eligibleToBid: 'X' }, 'liveBid.inactiveAccountStatus', false],
])('the right to bid when %s', (_, state, reason, isAllowed) => {
  // Every row bids 500 as an inactive member on the global stack, where isInactive alone bars
  // nobody: the row in which all is well still passes.
  const check = checkBid({ ...sale, ...state }, 500, { site: { isGlobalStack: true }, isInactive: true })
  expect([check.reason, check.isAllowed]).toEqual([reason, isAllowed])
})

test('amounts step along the bands of the sale', () => {
  const bands = { priceLimit: [100, 300, 600], bidIncrement: [10, 25, 50] }
  // A price on a boundary already takes the larger step upwards: 100 goes to 125, not 110.
  expect([90, 100, 600].map((amount) => getNextBid(amount, bands))).toEqual([100, 125, 650])
  // Downwards the step of the lower band counts, so 100 returns to 90 and not to 75.
  expect([100, 125, 650].map((amount) => getPrevBid(amount, bands))).toEqual([90, 100, 600])
})
