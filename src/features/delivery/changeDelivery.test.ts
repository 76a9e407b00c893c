/*
 * Plays through moving or first ordering a delivery against a small imitation of the service, in
 * which each request can be given its own fate. It compares what changeDelivery reports with where
 * the delivery really goes and, in two of the tables, with the order of requests.
 */
import { expect, test } from 'vitest'
import type { Verdict } from '../../state/requests/judgeAnswer'
import { changeDelivery } from './changeDelivery'

/** How a request fares: `lost` is carried out without an answer, `failed` never arrives, which looks the same. */
type Fate = 'done' | 'refused' | 'lost' | 'failed'
type Step = 'address' | 'cancel' | 'order' | 'list'

/** A service that holds one delivery, to some address. */
async function change(fates: Partial<Record<Step, Fate>>, earlier?: number, isKnown = !!earlier) {
  // The true state at the service, kept apart from the reported outcome because the two may differ
  // when answers get lost.
  let deliveredTo = earlier
  const sent: Step[] = []
  // Fates 'lost' and 'failed' both come back as 'unknown', but only 'lost' has changed the state.
  // Steps without a fate succeed.
  function send(step: Step, work: () => void): Verdict {
    const fate = fates[step] ?? 'done'
    sent.push(step)
    if (fate === 'done' || fate === 'lost') work()
    return fate === 'done' || fate === 'refused' ? fate : 'unknown'
  }
  // Address 2 is the new one. Cancel is passed only if the earlier delivery is known, and the list
  // answers undefined when it can't be read.
  const outcome = await changeDelivery({
    address: async () => (send('address', () => {}) === 'done' ? 2 : undefined),
    cancel: isKnown ? async () => send('cancel', () => (deliveredTo = undefined)) : undefined,
    order: async (locationKey) => send('order', () => (deliveredTo = locationKey)),
    isOrdered: async () => (send('list', () => {}) === 'done' ? !!deliveredTo : undefined),
  })
  return { outcome, deliveredTo, sent: sent.join(' ') }
}

// With cancel lost, the delivery to 1 is gone though the answer is unknown; the list then shows
// none, so the order to 2 follows. With cancel failed, the list still shows one and no order is
// sent.
test.each<[Partial<Record<Step, Fate>>, Awaited<ReturnType<typeof change>>]>([
  [{}, { outcome: 'ordered', deliveredTo: 2, sent: 'address cancel order' }],
  [{ address: 'refused' }, { outcome: 'kept', deliveredTo: 1, sent: 'address' }],
  [{ address: 'lost' }, { outcome: 'kept', deliveredTo: 1, sent: 'address' }],
  [{ address: 'failed' }, { outcome: 'kept', deliveredTo: 1, sent: 'address' }],
  [{ cancel: 'refused' }, { outcome: 'kept', deliveredTo: 1, sent: 'address cancel list' }],
  [{ cancel: 'lost' }, { outcome: 'ordered', deliveredTo: 2, sent: 'address cancel list order' }],
  [{ cancel: 'failed' }, { outcome: 'unknown', deliveredTo: 1, sent: 'address cancel list' }],
  [{ cancel: 'refused', list: 'failed' }, { outcome: 'kept', deliveredTo: 1, sent: 'address cancel list' }],
  [{ cancel: 'lost', list: 'failed' }, { outcome: 'unknown', deliveredTo: undefined, sent: 'address cancel list' }],
  [{ order: 'refused' }, { outcome: 'none', deliveredTo: undefined, sent: 'address cancel order list' }],
  [{ order: 'lost' }, { outcome: 'ordered', deliveredTo: 2, sent: 'address cancel order list' }],
  [{ order: 'failed' }, { outcome: 'unknown', deliveredTo: undefined, sent: 'address cancel order list' }],
  [{ order: 'refused', list: 'failed' }, { outcome: 'none', deliveredTo: undefined, sent: 'address cancel order list' }],
  [{ order: 'lost', list: 'failed' }, { outcome: 'unknown', deliveredTo: 2, sent: 'address cancel order list' }],
])('a delivery moves to another address while %j', async (fates, expected) => {
  expect(await change(fates, 1)).toEqual(expected)
})

// No earlier delivery is given, so there is no cancel step.
test.each<[Partial<Record<Step, Fate>>, string]>([
  [{}, 'ordered'],
  [{ address: 'lost' }, 'none'],
  [{ order: 'refused' }, 'none'],
  [{ order: 'lost' }, 'ordered'],
  [{ order: 'failed' }, 'unknown'],
])('a first delivery while %j', async (fates, outcome) => {
  expect((await change(fates)).outcome).toBe(outcome)
})

// A delivery to 1 exists but isn't known to the caller. The list is asked first and nothing
// follows it, so a refused order changes nothing; if the list fails, the outcome is 'none'
// although the delivery stands.
test.each<[Partial<Record<Step, Fate>>, string]>([
  [{}, 'kept'],
  [{ order: 'refused' }, 'kept'],
  [{ list: 'failed' }, 'none'],
])('a first delivery, after one to another address was ordered elsewhere, while %j', async (fates, outcome) => {
  expect(await change(fates, 1, false)).toEqual({ outcome, deliveredTo: 1, sent: 'list' })
})
