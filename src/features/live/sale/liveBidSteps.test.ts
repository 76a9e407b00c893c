/*
 * Checks how `stepWithin` climbs from the lowest bid by a small table of increments, and where it
 * stops when the table is empty.
 */
import { expect, test } from 'vitest'
import { stepWithin } from './liveBidSteps'

const steps = { priceLimit: [100, 300, 600], bidIncrement: [10, 25, 50] }

// From 90 the steps run 100, 125, 150 up to 300, then by 50. So 124 falls back to 100, 349 to 300,
// and 89, below the lowest, stays.
test.each([
  [90, 90], [89, 89], [117, 100], [124, 100], [125, 125], [349, 300], [2510, 2500],
])('a typed maximum of %d on a lot that asks for 90 is sent as %d', (typed, sent) => expect(stepWithin(typed, 90, steps)).toBe(sent))

// Empty lists make the increment 0, so the next step equals the present one and the loop ends at
// once.
test('without steps a typed maximum is the lowest', () => expect(stepWithin(500, 90, { priceLimit: [], bidIncrement: [] })).toBe(90))
