import { expect, test } from 'vitest'
import { homeShape } from './homeShape'

test.each([
  ['a phone', 390, { isTablet: false, isMember: true }, [false, true, 2]],
  ['an upright tablet', 768, { isTablet: true, isMember: true }, [false, true, 2]],
  ['a tablet in landscape', 1024, { isTablet: true, isMember: true }, [true, false, 4]],
  ['the same for a guest', 1024, { isTablet: true, isMember: false }, [false, true, 3]],
  ['a wide window', 1440, { isTablet: true, isMember: true }, [true, true, 3]],
])('%s', (_, width, reader, shape) => {
  const { hasSide, hasWaysBelow, collage } = homeShape(width, reader)
  expect([hasSide, hasWaysBelow, collage.count]).toEqual(shape)
})
