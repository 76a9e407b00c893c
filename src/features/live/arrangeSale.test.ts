/*
 * Runs arrangeSale over rooms from a small phone to a large window and compares the sizes it
 * gives. Where lots stand beside the sale, their width is taken off the window first, with
 * lotsWidth itself.
 */
import { expect, test } from 'vitest'
import { arrangeSale, lotsWidth } from './arrangeSale'

/**
 * Taken off each height in the table before the call, so the rows can state the height with the
 * bar still in it.
 */
const BAR = 56

// The row "a window" has 1440 - 376 = 1064 of width and 900 - 56 = 844 of height. The dock leaves
// 614, a row of small pictures leaves 532, and 532 * 4 / 3 rounds to a stage of 709.
test.each([
  ['a phone', 390, 844, 390, [390, 224], 'none'],
  ['a small phone', 360, 640, 360, [360, 139], 'none'],
  ['a large phone', 430, 932, 430, [430, 312], 'none'],
  ['a small phone that enlarges everything', 277, 492, 277, [277, 208], 'none'],
  ['a phone on its side', 860, 412, 860, [860, 72], 'none'],
  ['a notebook that enlarges everything', 720, 450, 720, [720, 74], 'none'],
  ['an upright tablet', 768 - 320, 1024, 448, [448, 336], 'none'],
  ['a tablet', 1024 - lotsWidth(1024), 768, 640, [384, 288], 'beside'],
  ['a window', 1440 - lotsWidth(1440), 900, 709, [709, 532], 'below'],
  ['a low window', 1440 - lotsWidth(1440), 700, 640, [640, 414], 'none'],
  ['a large window', 1920 - lotsWidth(1920), 1200, 960, [960, 832], 'below'],
])('%s: what stands over the dock, and how large the picture is', (_, width, height, stageWidth, [pictureWidth, pictureHeight], smallPictures) => {
  expect(arrangeSale({ width, height: height - BAR })).toMatchObject({
    stageWidth, smallPictures, picture: { width: pictureWidth, height: pictureHeight }, factsBeside: width >= 916,
  })
})
