import type { Position } from '../../../state/appState'
import { placeNames, type PlaceName } from '../../../ui/map/placeNames'

/** Names that a wider map shows are those of countries and states. */
const towns = placeNames.filter(({ span }) => span <= 50)

/** Degrees of latitude: a good day's drive. */
const FAR = 4

/** The larger town that a place is near to; nothing in the wilderness. */
export function townNear({ latitude, longitude }: Position): string | undefined {
  const width = Math.cos((latitude * Math.PI) / 180)
  const distanceTo = (town: PlaceName) => Math.hypot(town.latitude - latitude, (town.longitude - longitude) * width)
  const nearest = towns.reduce((best, town) => (distanceTo(town) < distanceTo(best) ? town : best))
  return distanceTo(nearest) < FAR ? nearest.name : undefined
}
