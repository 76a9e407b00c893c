/*
 * Checks in which order open layers lie, whatever the order of their opening, and where the reach
 * of presses and keys begins.
 */
import { expect, it } from 'vitest'
import { lowestInReach, withLayer, type LayerKind, type OpenLayer } from './layers'

/**
 * The id is the turn in which a layer was opened, so `stack('alert', 'prompt')` gives the ids [1,
 * 0]: the prompt came second and lies below.
 */
const stack = (...kinds: LayerKind[]) =>
  kinds.reduce<readonly OpenLayer[]>((open, kind, id) => withLayer(open, { id, kind, content: null }), [])

it.each<[LayerKind[], number[], number]>([
  [[], [], -1],
  [['alert', 'prompt'], [1, 0], 1],
  [['alert', 'busy', 'toast', 'picker', 'prompt'], [4, 3, 2, 1, 0], 4],
  [['prompt', 'prompt'], [0, 1], 1],
  [['toast'], [0], -1],
  [['toast', 'prompt'], [1, 0], 0],
])('%j opened one after the other lie as %j', (kinds, order, inReach) => {
  const open = stack(...kinds)
  expect(open.map(({ id }) => id)).toEqual(order)
  // This is an index in the sorted stack, not an id: with a toast and a prompt it is 0, where the
  // prompt with id 1 lies.
  expect(lowestInReach(open)).toBe(inReach)
})

it('keeps the place of a layer that changes', () => {
  const changed = withLayer(stack('prompt', 'prompt'), { id: 0, kind: 'prompt', content: 'changed' })
  expect(changed.map(({ content }) => content)).toEqual(['changed', null])
})
