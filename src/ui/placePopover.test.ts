import { expect, test } from 'vitest'
import { placePopover } from './placePopover'

const screen = { width: 1000, height: 700 }

test.each([
  ['under its field', { x: 100, y: 100, width: 300, height: 48 }, { left: 100, top: 156, width: 300, height: 400 }],
  ['above a field near the lower edge', { x: 100, y: 600, width: 300, height: 48 }, { left: 100, top: 192, width: 300, height: 400 }],
  ['cut under its field rather than above it', { x: 100, y: 380, width: 300, height: 48 }, { left: 100, top: 436, width: 300, height: 256 }],
  ['cut where neither side has the room', { x: 100, y: 320, width: 300, height: 48 }, { left: 100, top: 376, width: 300, height: 316 }],
  ['moved in from the right edge', { x: 900, y: 100, width: 80, height: 48 }, { left: 712, top: 156, width: 280, height: 400 }],
])('%s', (_name, field, place) => {
  expect(placePopover(field, screen, 400)).toEqual(place)
})
