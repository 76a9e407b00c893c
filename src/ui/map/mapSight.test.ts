import { expect, test } from 'vitest'
import { sightOf } from './mapSight'

const place = (latitude: number, longitude: number) => ({ latitude, longitude })

test('a map opens on all its places, the outermost with a margin', () => {
  const { centre, span } = sightOf([place(47.6, -122.3), place(25.8, -80.2), place(42.4, -71.1)])!
  expect(centre.longitude).toBeCloseTo(-96.7, 1)
  expect(centre.latitude).toBeGreaterThan(36.7)
  expect(span).toBeGreaterThan(51.2)
  expect(sightOf([place(52, 13)])).toEqual({ centre: { latitude: expect.closeTo(52), longitude: 13 }, span: 4 })
  expect(sightOf([])).toBeUndefined()
})
