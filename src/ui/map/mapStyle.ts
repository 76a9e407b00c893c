import { getBuildSettings } from '../../site/buildSettings'
import { mapColors } from './mapColors'
import { zoomOfSpan } from './mapZoom'

/** Whether the application draws land and borders itself, for want of a map service. */
export const drawsOwnMap = () => !getBuildSettings().mapStyleAddress

/** Land and borders alone say nothing about a street. */
export const zoomLimits = () => ({ minZoom: zoomOfSpan(150), maxZoom: drawsOwnMap() ? zoomOfSpan(5) : 18 })

const line = (kind: string, color: string, width: number) => ({
  id: kind,
  type: 'line' as const,
  source: 'land',
  filter: ['==', ['get', 'kind'], kind] as ['==', ['get', string], string],
  paint: { 'line-color': color, 'line-width': width },
})

/** What the map draws under its markers; `land` is the address of the file with the coasts. */
export const createMapStyle = (land: string) => ({
  version: 8 as const,
  sources: { land: { type: 'geojson' as const, data: land, tolerance: 1 } },
  layers: [
    { id: 'water', type: 'background' as const, paint: { 'background-color': mapColors.water } },
    {
      id: 'ground',
      type: 'fill' as const,
      source: 'land',
      filter: ['==', ['get', 'kind'], 'land'] as ['==', ['get', string], string],
      paint: { 'fill-color': mapColors.land },
    },
    line('land', mapColors.coast, 1),
    line('state', mapColors.state, 1),
    line('country', mapColors.country, 1.5),
  ],
})
