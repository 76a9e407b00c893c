/*
 * Checks the layout that homeShape picks for typical widths, for members and for guests.
 */
import { expect, test } from 'vitest'
import { homeShape } from './homeShape'

// At 1024 a member's side column leaves 1024 - 48 - 344 = 632, enough for three lots; a guest
// keeps 976 and gets four.
test.each([
  ['a phone', 390, { isTablet: false, isMember: true }, [false, true, 2, 2]],
  ['an upright tablet', 768, { isTablet: true, isMember: true }, [false, true, 2, 3]],
  ['a tablet in landscape', 1024, { isTablet: true, isMember: true }, [true, false, 4, 3]],
  ['the same for a guest', 1024, { isTablet: true, isMember: false }, [false, true, 3, 4]],
  ['a wide window', 1440, { isTablet: true, isMember: true }, [true, true, 3, 5]],
  ['a wider one', 1920, { isTablet: true, isMember: true }, [true, true, 3, 5]],
])('%s', (_, width, reader, shape) => {
  const { hasSide, hasWaysBelow, collage, lotsInLine } = homeShape(width, reader)
  expect([hasSide, hasWaysBelow, collage.count, lotsInLine]).toEqual(shape)
})
