import { Marker } from '@maplibre/maplibre-react-native'
import type { ReactElement } from 'react'
import type { MapPosition } from './MapCanvas'

export interface MapPlaceProps {
  position: MapPosition
  /** Higher ones lie above lower ones. */
  level?: number
  children: ReactElement
}

/** Keeps something at a position of the map, with its middle. */
export const MapPlace = ({ position, level, children }: MapPlaceProps) => (
  <Marker lngLat={[position.longitude, position.latitude]} style={{ zIndex: level }}>
    {children}
  </Marker>
)
