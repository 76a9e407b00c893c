import type { MapExtent } from './mapZoom'

interface Place {
  latitude: number
  longitude: number
}

/** Beyond the outermost places, as a share of the way between them. */
const MARGIN = 0.2
const NARROWEST = 4

const RADIANS = Math.PI / 180
/** Where a latitude lies on the map, in degrees of the equator. */
const northing = (latitude: number) => Math.log(Math.tan(Math.PI / 4 + (latitude * RADIANS) / 2)) / RADIANS
const latitudeAt = (north: number) => (2 * Math.atan(Math.exp(north * RADIANS)) - Math.PI / 2) / RADIANS

const range = (values: readonly number[]) => {
  const [least, most] = [Math.min(...values), Math.max(...values)]
  return { middle: (least + most) / 2, width: most - least }
}

/** Centre and extent of a map that shows all places with a margin; nothing without any. */
export function sightOf(places: readonly Place[]): (MapExtent & { centre: Place }) | undefined {
  if (!places.length) return undefined
  const east = range(places.map(({ longitude }) => longitude))
  const north = range(places.map(({ latitude }) => northing(latitude)))
  return {
    centre: { longitude: east.middle, latitude: latitudeAt(north.middle) },
    span: Math.max(NARROWEST, (1 + MARGIN) * east.width),
    rise: (1 + MARGIN) * north.width,
  }
}
