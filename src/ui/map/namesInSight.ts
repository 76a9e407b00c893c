import type { MapSight } from './MapCanvas'
import type { MapMarker } from './MapPin'
import { pointsOfDegree, spanOfZoom } from './mapZoom'
import { placeNames, type PlaceName } from './placeNames'

const LETTER_WIDTH = 7
const LINE_HEIGHT = 16
const MARKER_SIZE = 36

interface Box {
  x: number
  y: number
  width: number
  height: number
}

const touch = (one: Box, other: Box) =>
  Math.abs(one.x - other.x) * 2 < one.width + other.width && Math.abs(one.y - other.y) * 2 < one.height + other.height

/** The names of places that a map has room for: none lies over another one or over a marker, which may have a name itself. */
export function namesInSight({ west, south, east, north, zoom }: MapSight, markers: readonly MapMarker[], markersAreNamed: boolean): PlaceName[] {
  const degree = pointsOfDegree(zoom)
  // Parallels come closer to each other than they are drawn; near enough for a few letters.
  const stretch = 1 / Math.cos((((south + north) / 2) * Math.PI) / 180)
  const boxAt = (longitude: number, latitude: number, width: number, height: number): Box =>
    ({ x: longitude * degree, y: -latitude * degree * stretch, width, height })

  const taken = markers.flatMap(({ position: { longitude, latitude }, label }) => {
    const marker = boxAt(longitude, latitude, MARKER_SIZE, MARKER_SIZE)
    const under = { ...marker, y: marker.y + (MARKER_SIZE + LINE_HEIGHT) / 2, width: label.length * LETTER_WIDTH, height: LINE_HEIGHT }
    return markersAreNamed ? [marker, under] : [marker]
  })
  return placeNames.filter(({ name, longitude, latitude, span }) => {
    if (span < spanOfZoom(zoom) || longitude < west || longitude > east || latitude < south || latitude > north) return false
    const box = boxAt(longitude, latitude, name.length * LETTER_WIDTH, LINE_HEIGHT)
    if (taken.some((other) => touch(box, other))) return false
    taken.push(box)
    return true
  })
}
