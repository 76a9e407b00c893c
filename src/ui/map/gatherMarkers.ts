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

function join(one: GatheredMarker, other: MapMarker): GatheredMarker {
  const places = one.places + 1
  const middle = (a: number, b: number) => a + (b - a) / places
  const { position: from } = one
  return {
    ...one,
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
  const gathered: GatheredMarker[] = []
  const byNews = [...markers].sort((one, other) => Number(isDot(one)) - Number(isDot(other)))
  for (const marker of byNews) {
    const isClose = (other: GatheredMarker) => {
      const x = (other.position.longitude - marker.position.longitude) * degree
      const y = (northing(other.position.latitude) - northing(marker.position.latitude)) * degree
      return Math.hypot(x, y) < apart(marker, other)
    }
    const place = marker.id === chosen ? -1 : gathered.findIndex((other) => other.id !== chosen && isClose(other))
    if (place < 0) gathered.push({ ...marker, places: 1 })
    else gathered[place] = join(gathered[place]!, marker)
  }
  return gathered
}
