import type { MapMarker } from './MapPin'
import { pointsOfDegree } from './mapZoom'

/** A marker alone, or one for several that would lie over each other. */
interface GatheredMarker extends MapMarker {
  /** How many places it stands for. */
  places: number
}

const isDot = ({ tone, count }: MapMarker) => tone === 'neutral' && count === undefined

/** Of a number with so many figures. */
const widthOf = ({ count }: MapMarker) => (count === undefined ? 0 : 14 + 8 * String(count).length)

/** Points between the middles of two markers that do not touch. */
const apart = (one: MapMarker, other: MapMarker) => (isDot(one) && isDot(other) ? 16 : Math.max(30, (widthOf(one) + widthOf(other)) / 2))

/** As a map draws it: parallels come further apart towards the poles. */
const northing = (latitude: number) => (Math.log(Math.tan(Math.PI / 4 + (latitude * Math.PI) / 360)) * 180) / Math.PI

/** One marker for two; it looks like the more important of them. */
function join(one: GatheredMarker, other: GatheredMarker): GatheredMarker {
  const places = one.places + other.places
  const middle = (a: number, b: number) => a + ((b - a) * other.places) / places
  const { position: from } = one
  return {
    ...(isDot(one) ? { ...one, tone: other.tone } : one),
    id: `${one.id}+${other.id}`,
    label: `${one.label}, ${other.label}`,
    position: { latitude: middle(from.latitude, other.position.latitude), longitude: middle(from.longitude, other.position.longitude) },
    count: one.count === undefined ? undefined : one.count + (other.count ?? 0),
    icon: undefined,
    places,
  }
}

/** Markers that are too close to be told apart share one; its colour is that of the most important. The chosen one stays alone. */
export function gatherMarkers(markers: readonly MapMarker[], zoom: number, chosen?: string): GatheredMarker[] {
  const degree = pointsOfDegree(zoom)
  const areClose = (one: MapMarker, other: MapMarker) => {
    const x = (other.position.longitude - one.position.longitude) * degree
    const y = (northing(other.position.latitude) - northing(one.position.latitude)) * degree
    return Math.hypot(x, y) < apart(one, other)
  }
  const gathered: GatheredMarker[] = []
  const neighbourOf = (marker: GatheredMarker) =>
    marker.id === chosen ? undefined : gathered.find((other) => other.id !== chosen && areClose(other, marker))
  const byNews = [...markers].sort((one, other) => Number(isDot(one)) - Number(isDot(other)))
  for (const marker of byNews) {
    let added: GatheredMarker = { ...marker, places: 1 }
    // A shared marker stands between its places, where it may have come close to another one.
    for (let neighbour = neighbourOf(added); neighbour; neighbour = neighbourOf(added)) {
      gathered.splice(gathered.indexOf(neighbour), 1)
      added = join(neighbour, added)
    }
    gathered.push(added)
  }
  return gathered
}
