/*
 * Checks the centre and extent that sightOf finds, and the zoom that follows from them.
 */
import { expect, test } from 'vitest'
import { sightOf } from './mapSight'
import { zoomToShow } from './mapZoom'

const place = (latitude: number, longitude: number) => ({ latitude, longitude })

test('a map opens on all its places, the outermost with a margin', () => {
  const { centre, span } = sightOf([place(47.6, -122.3), place(25.8, -80.2), place(42.4, -71.1)])!
  expect(centre.longitude).toBeCloseTo(-96.7, 1)
  // 36.7 is the plain mean of 25.8 and 47.6; the middle of the drawn map lies further north.
  expect(centre.latitude).toBeGreaterThan(36.7)
  expect(span).toBeGreaterThan(51.2)
  // A single place has no width, so the narrowest span of 4 holds.
  expect(sightOf([place(52, 13)])).toEqual({ centre: { latitude: expect.closeTo(52), longitude: 13 }, span: 4, rise: 0 })

  const high = sightOf([place(60, 25), place(70, 26)])!
  expect(zoomToShow(high, { width: 390, height: 300 })).toBeLessThan(zoomToShow(high, { width: 390, height: 700 }))
  expect(sightOf([])).toBeUndefined()
})
