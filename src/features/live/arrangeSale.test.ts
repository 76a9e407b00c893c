import { expect, test } from 'vitest'
import { arrangeSale } from './arrangeSale'

const BAR = 56
const LOTS = 384

test.each([
  ['a phone', 390, 844, 390, [390, 224], 'none'],
  ['a small phone', 360, 640, 360, [360, 138], 'none'],
  ['a large phone', 430, 932, 430, [430, 312], 'none'],
  ['an upright tablet', 768 - 320, 1024, 448, [448, 336], 'none'],
  ['a tablet', 1024 - LOTS, 768, 640, [384, 288], 'beside'],
  ['a window', 1440 - LOTS, 900, 707, [707, 530], 'below'],
  ['a low window', 1440 - LOTS, 700, 640, [640, 412], 'none'],
  ['a large window', 1920 - LOTS, 1200, 960, [960, 830], 'below'],
])('%s: what stands over the dock, and how large the picture is', (_, width, height, stageWidth, [pictureWidth, pictureHeight], smallPictures) => {
  expect(arrangeSale({ width, height: height - BAR })).toMatchObject({
    stageWidth, smallPictures, picture: { width: pictureWidth, height: pictureHeight }, factsBeside: width >= 916,
  })
})
