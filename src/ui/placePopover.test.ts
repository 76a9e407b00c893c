/*
 * Checks where placePopover puts a list 400 high beside its field on a fixed screen, and when it
 * is cut.
 */
import { expect, test } from 'vitest'
import { placePopover, type ScreenArea } from './placePopover'

const screen = { width: 1000, height: 700 }

// The expected places keep 8 points to the field and to the edges: a field at 100 with a height of
// 48 puts the list at 156, and one cut from 436 ends at 692, so 256 remain. The optional last
// value is the height that is enough; with 400 the list moves above or over its field instead of
// shrinking.
test.each<[string, ScreenArea, ReturnType<typeof placePopover>, number?]>([
  ['under its field', { x: 100, y: 100, width: 300, height: 48 }, { left: 100, top: 156, width: 300, height: 400 }],
  ['above a field near the lower edge', { x: 100, y: 600, width: 300, height: 48 }, { left: 100, top: 192, width: 300, height: 400 }],
  ['cut under its field rather than above it', { x: 100, y: 380, width: 300, height: 48 }, { left: 100, top: 436, width: 300, height: 256 }],
  ['cut where neither side has the room', { x: 100, y: 320, width: 300, height: 48 }, { left: 100, top: 376, width: 300, height: 316 }],
  ['above its field rather than cut, where it cannot scroll', { x: 100, y: 430, width: 300, height: 48 }, { left: 100, top: 22, width: 300, height: 400 }, 400],
  ['over its field rather than cut', { x: 100, y: 320, width: 300, height: 48 }, { left: 100, top: 292, width: 300, height: 400 }, 400],
  ['over a keyboard that covers its field', { x: 100, y: 760, width: 300, height: 48 }, { left: 100, top: 292, width: 300, height: 400 }],
  ['moved in from the right edge', { x: 900, y: 100, width: 80, height: 48 }, { left: 712, top: 156, width: 280, height: 400 }],
])('%s', (_name, field, place, enough) => {
  expect(placePopover(field, screen, 400, enough)).toEqual(place)
})
