import { useMemo, useState } from 'react'
import { StyleSheet } from 'react-native'
import { BusyWheel } from '../BusyWheel'
import { Text } from '../Text'
import { MapCanvas, type MapCanvasProps, type MapSight } from './MapCanvas'
import { mapColors } from './mapColors'
import { MapPin, type MapMarker } from './MapPin'
import { MapPlace } from './MapPlace'
import { drawsOwnMap } from './mapStyle'
import { spanOfZoom } from './mapZoom'
import { namesInSight } from './namesInSight'

/** Degrees between the edges of a phone from which on markers are named. */
const NAMED_SPAN = 16

interface DrawnMapProps extends Omit<MapCanvasProps, 'children' | 'onSightChange' | 'onReady'> {
  markers: MapMarker[]
  /** Id of the marker that stands out. */
  chosen?: string
  onMarkerPress?: (id: string) => void
}

export function DrawnMap({ markers, chosen, onMarkerPress, ...canvas }: DrawnMapProps) {
  const [isReady, setIsReady] = useState(false)
  const [sight, setSight] = useState<MapSight>()
  const isNear = sight !== undefined && spanOfZoom(sight.zoom) <= NAMED_SPAN
  const names = useMemo(() => (sight && drawsOwnMap() ? namesInSight(sight, markers, isNear) : []), [sight, markers, isNear])
  return (
    <>
      <MapCanvas {...canvas} onSightChange={setSight} onReady={() => setIsReady(true)}>
        {names.map((place) => (
          <MapPlace key={place.name} position={place}>
            <Text variant="caption" style={styles.place} aria-hidden>
              {place.name}
            </Text>
          </MapPlace>
        ))}
        {markers.map((marker) => (
          <MapPlace key={marker.id} position={marker.position} level={marker.id === chosen ? 2 : 1}>
            <MapPin marker={marker} chosen={marker.id === chosen} isNamed={isNear} onPress={onMarkerPress && (() => onMarkerPress(marker.id))} />
          </MapPlace>
        ))}
      </MapCanvas>
      {!isReady && <BusyWheel style={styles.busy} />}
    </>
  )
}

const styles = StyleSheet.create({
  busy: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
  place: { color: mapColors.place, fontWeight: '500', letterSpacing: 0.4, pointerEvents: 'none' },
})
