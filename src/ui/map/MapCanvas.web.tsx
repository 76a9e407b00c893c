/*
 * Draws the map in a browser, where the library works on a page element and not as a component.
 * The first render gives only an empty view; an effect then opens the map in it and puts it into
 * state, and the second render hands it to the children, which need it to find their places. Later
 * changes of centre or `near` move that same map, and its events go out through the callbacks.
 */
import { Map } from 'maplibre-gl'
import { Asset } from 'expo-asset'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getBuildSettings } from '../../site/buildSettings'
import landFile from './files/land.geojson'
import type { MapCanvasProps } from './MapCanvas'
import { PlacedOn } from './MapPlace.web'
import { createMapStyle, drawsOwnMap, zoomLimits } from './mapStyle'
import { zoomToShow } from './mapZoom'

// The library's own sheet would come with the first screen of the application, and most of it is for buttons that stand nowhere here.
const rules = document.createElement('style')
// Canvas and markers must start at the top left corner, since the library shifts markers from
// there by a transform. The canary's colour is how it tells that its styles are present.
rules.textContent = `
.maplibregl-map { position: relative; overflow: hidden }
.maplibregl-canary { background-color: salmon }
.maplibregl-canvas-container { touch-action: none; cursor: grab; user-select: none }
.maplibregl-canvas, .maplibregl-marker { position: absolute; top: 0; left: 0 }
.maplibregl-canvas:focus-visible { outline-offset: -3px }
.maplibregl-ctrl-attrib { position: absolute; right: 0; bottom: 0; padding: 2px 6px; background: #ffffffb0; font: 11px Inter, sans-serif }
.maplibregl-ctrl-attrib-button { display: none }`
document.head.append(rules)

export function MapCanvas({ label, centre, span, rise, covered, near, onPress, onSightChange, onReady, children }: MapCanvasProps) {
  const ground = useRef<View>(null)
  const [map, setMap] = useState<Map | null>(null)
  const { latitude, longitude } = centre

  // An effect event calls the newest `onSightChange` though the listener is attached only once; as
  // a dependency, a new callback would mean opening the map again.
  const tellSight = useEffectEvent((shown: Map) => {
    const bounds = shown.getBounds()
    onSightChange({ west: bounds.getWest(), south: bounds.getSouth(), east: bounds.getEast(), north: bounds.getNorth(), zoom: shown.getZoom() })
  })
  const press = useEffectEvent((position: { lat: number; lng: number }) => onPress?.({ latitude: position.lat, longitude: position.lng }))

  const tellReady = useEffectEvent(() => onReady())

  // Reads label, span and centre as they are when the map opens. The container already has its
  // size by then, so the fitting zoom is set at once, with no second step after layout.
  const open = useEffectEvent((container: HTMLElement) => {
    const opened = new Map({
      container,
      style: getBuildSettings().mapStyleAddress ?? createMapStyle(new URL(Asset.fromModule(landFile).uri, location.href).href),
      center: [longitude, latitude],
      zoom: zoomToShow({ span, rise, covered }, { width: container.clientWidth, height: container.clientHeight }),
      attributionControl: drawsOwnMap() ? false : { compact: false },
      touchPitch: false,
      pitchWithRotate: false,
      locale: { 'Map.Title': label },
      ...zoomLimits(),
    })
    // A marker lies on the map, but a press on it is not one on the map.
    opened.on('click', ({ lngLat, originalEvent }) => originalEvent.target === opened.getCanvas() && press(lngLat))
    opened.on('moveend', () => tellSight(opened))
    opened.once('load', () => tellReady())
    // Ground that cannot be loaded must not leave the caller waiting. Load and error can both
    // come, so `onReady` has to bear a second call.
    opened.once('error', () => tellReady())
    // The library tells of moves only, so the first sight is reported by hand; without it nothing
    // would be known of the edges until somebody moves the map.
    tellSight(opened)
    return opened
  })

  useEffect(() => {
    const opened = open(ground.current as unknown as HTMLElement)
    setMap(opened)
    // Frees the canvas and the listeners when the screen goes. With no dependencies the map lives
    // exactly as long as the component is mounted.
    return () => opened.remove()
  }, [])

  useEffect(() => {
    if (!map) return
    const shown = map.getCenter()
    // Also runs right after opening, when the map is there already. The centre is read back from
    // the map and may differ in its last digits, so less than a millionth of a degree, about 11
    // centimetres, counts as the same place.
    const isThere = Math.hypot(shown.lat - latitude, shown.lng - longitude) < 1e-6
    if (!isThere) map.easeTo({ center: [longitude, latitude] })
    // Whoever has moved the map since is not drawn back by anything but a new centre.
  }, [map, latitude, longitude])

  useEffect(() => {
    // A `near` that is set before the map exists is not lost: the effect runs again once `map` is
    // there.
    if (near) map?.easeTo({ center: [near.position.longitude, near.position.latitude], zoom: near.zoom })
  }, [map, near])

  return (
    <>
      <View ref={ground} style={styles.map} />
      {map && <PlacedOn value={map}>{children}</PlacedOn>}
    </>
  )
}

const styles = StyleSheet.create({ map: { flex: 1 } })
