/*
 * Checks which host a live lot's picture gets: paths go to the image host or, with
 * `swiftStackImage`, to the object store, while whole addresses stay and a missing picture gives
 * an empty text.
 */
import { expect, test } from 'vitest'
import { liveLotConverter } from './liveLotConverter'

/**
 * The leading slash is dropped before the host is put in front.
 */
const PATH = '/website/data/pix/48210533/front.jpg'

test.each([
  ['a path', { fullsizeImage: PATH }, {}, 'https://images.example.test/website/data/pix/48210533/front.jpg'],
  ['a path in the object store', { fullsizeImage: PATH }, { swiftStackImage: true }, 'https://objects.example.test/website/data/pix/48210533/front.jpg'],
  ['a whole address', { fullsizeImage: 'http://pix.example.test/1.jpg' }, { swiftStackImage: true }, 'http://pix.example.test/1.jpg'],
  ['nothing', { fullsizeImage: null }, {}, ''],
])('a live lot whose picture is %s', (_, image, lot, url) => {
  const [{ pictures }] = liveLotConverter.convertLots({ data: [{ lotNumber: 48210533, images: [image], ...lot }] }, { currencyCode: 'USD' }) as [any]
  expect(pictures[0].url).toBe(url)
})
