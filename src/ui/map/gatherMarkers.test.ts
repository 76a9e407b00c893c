/*
 * Checks which markers gatherMarkers joins at a given span, and what the joined one shows.
 */
import { expect, test } from 'vitest'
import { gatherMarkers } from './gatherMarkers'
import type { MapMarker } from './MapPin'
import { zoomOfSpan } from './mapZoom'

/**
 * The rest comes last, so it can replace the position as well as the tone.
 */
const at = (id: string, longitude: number, rest: Partial<MapMarker> = {}): MapMarker =>
  ({ id, label: id, position: { latitude: 34, longitude }, tone: 'neutral', ...rest })
const yards = [at('Ontario', -117.6), at('Los Angeles', -118.2, { tone: 'success', icon: 'gavel' }), at('Phoenix', -112)]
const names = (markers: readonly MapMarker[], span: number, chosen?: string) => gatherMarkers(markers, zoomOfSpan(span), chosen).map(({ label }) => label)

test('close markers share one, whose colour is that of a sale; far ones and the chosen one stand alone', () => {
  // At a span of 40 a degree takes 390 / 40 = 9.75 points: Ontario lies about 6 from Los Angeles,
  // under the 30 they need.
  const [shared] = gatherMarkers(yards, zoomOfSpan(40))
  expect(shared).toMatchObject({ label: 'Los Angeles, Ontario', tone: 'success', places: 2 })
  expect(names(yards, 40)).toEqual(['Los Angeles, Ontario', 'Phoenix'])
  // Now a degree takes 97.5 points, and the same two are 58.5 apart.
  expect(names(yards, 4)).toEqual(['Los Angeles', 'Ontario', 'Phoenix'])
  expect(names(yards, 40, 'Ontario')).toEqual(['Los Angeles', 'Ontario', 'Phoenix'])
})

test('what they count is added', () => {
  const results = [at('Dallas', -97, { count: 31 }), at('Houston', -96, { count: 24 })]
  expect(gatherMarkers(results, zoomOfSpan(60))).toMatchObject([{ count: 55, places: 2 }])
})

test('a shared marker takes in one to which it has come close', () => {
  const beside = (id: string, latitude: number) => at(id, -94.77, { count: 10, position: { latitude, longitude: -94.77 } })
  // At a span of 30 Dallas is about 31.4 points from either corner, just too far. Tyler and
  // Houston join midway between them, only 29 from Dallas, so the second pass takes it in.
  const corners = [at('Dallas', -97, { count: 10 }), beside('Tyler', 34.77), beside('Houston', 33.23)]
  expect(gatherMarkers(corners.slice(0, 2), zoomOfSpan(30))).toHaveLength(2)
  expect(gatherMarkers(corners, zoomOfSpan(30))).toMatchObject([{ count: 30, places: 3 }])
})
