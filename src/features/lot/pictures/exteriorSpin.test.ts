/*
 * Pins the address that exteriorSpin builds and the inputs for which it builds none.
 */
import { expect, it } from 'vitest'
import { exteriorSpin } from './exteriorSpin'

it('names the frames by their pattern', () => {
  expect(exteriorSpin({ url: 'https://pictures.example/lots/41/turn_view_0.jpg', frameCount: 36 }, 'https://api.example')).toBe(
    'https://api.example/getpanoramicimage?dataFile=turn_view_{index}.jpg&dataFolder=https://pictures.example/lots/41/&count=36',
  )
})

// No image at all, no frame count, and an address without a folder.
it.each([undefined, { url: 'https://pictures.example/turn_0.jpg' }, { url: 'turn_0.jpg', frameCount: 8 }])(
  'has no page for %o',
  (frames) => {
    expect(exteriorSpin(frames, 'https://api.example')).toBeUndefined()
  },
)
