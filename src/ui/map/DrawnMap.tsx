/*
 * Draws a map with pins and place names on it, and a busy wheel until the ground is ready. The
 * canvas reports what is in sight; the zoom in that report decides how markers are gathered and
 * whether pins are named. A press on a gathered marker goes back to the canvas as `near`, the map
 * moves closer, and the next report gathers the markers anew.
 */
import { useMemo, useState } from 'react'
import { StyleSheet } from 'react-native'
import { BusyWheel } from '../BusyWheel'
import { Text } from '../Text'
import { MapCanvas, type MapCanvasProps, type MapSight } from './MapCanvas'
import { gatherMarkers } from './gatherMarkers'
import { mapColors } from './mapColors'
import { MapPin, type MapMarker } from './MapPin'
import { MapPlace } from './MapPlace'
import { drawsOwnMap } from './mapStyle'
import { spanOfZoom, zoomOfSpan } from './mapZoom'
import { namesInSight } from './namesInSight'

/** Degrees between the edges of a phone from which on markers are named. */
const NAMED_SPAN = 16

/** What a press on a marker of several places adds to the zoom. */
const CLOSER = 2

interface DrawnMapProps extends Omit<MapCanvasProps, 'children' | 'near' | 'onSightChange' | 'onReady'> {
  markers: MapMarker[]
  /** Id of the marker that stands out. */
  chosen?: string
  onMarkerPress?: (id: string) => void
}

export function DrawnMap({ markers, chosen, onMarkerPress, ...canvas }: DrawnMapProps) {
  const [isReady, setIsReady] = useState(false)
  const [sight, setSight] = useState<MapSight>()
  // Before the first report nothing counts as near, so no pin is named yet. A span of exactly 16
  // degrees still does.
  const isNear = sight !== undefined && spanOfZoom(sight.zoom) <= NAMED_SPAN
  // Phones tell of their zoom only once it has changed.
  const zoom = sight?.zoom ?? zoomOfSpan(canvas.span)
  // Depends on the zoom alone and not on the whole sight: shifting the map without zooming does
  // not gather the markers again, while the names below are worked out for each new sight.
  const places = useMemo(() => gatherMarkers(markers, zoom, chosen), [markers, zoom, chosen])
  const [near, setNear] = useState<MapCanvasProps['near']>()
  const names = useMemo(() => (sight && drawsOwnMap() ? namesInSight(sight, markers, isNear) : []), [sight, markers, isNear])
  return (
    <>
      <MapCanvas {...canvas} near={near} onSightChange={setSight} onReady={() => setIsReady(true)}>
        {names.map((place) => (
          <MapPlace key={place.name} position={place}>
            <Text variant="caption" style={styles.place} aria-hidden>
              {place.name}
            </Text>
          </MapPlace>
        ))}
        {places.map((marker) => {
          const isShared = marker.places > 1
          // A shared marker moves the map and never reports its id: pressed at zoom 4, it asks for
          // zoom 6. The object is new with each press, so the canvas moves again even for the same
          // place. A single marker without `onMarkerPress` gets no press at all.
          const press = isShared ? () => setNear({ position: marker.position, zoom: zoom + CLOSER }) : onMarkerPress && (() => onMarkerPress(marker.id))
          return (
            <MapPlace key={marker.id} position={marker.position} level={marker.id === chosen ? 2 : 1}>
              <MapPin marker={marker} chosen={marker.id === chosen} isNamed={isNear && !isShared} onPress={press} />
            </MapPlace>
          )
        })}
      </MapCanvas>
      {!isReady && <BusyWheel style={styles.busy} />}
    </>
  )
}

const styles = StyleSheet.create({
  busy: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
  place: { fontSize: 11, color: mapColors.place, fontWeight: '500', letterSpacing: 0.4, pointerEvents: 'none' },
})
