/*
 * Draws the map on phones and tablets with the native library and turns its events into positions
 * and sights with named edges. The camera is led by reference: once to fit the first layout, then
 * whenever the centre or `near` changes. In between the map belongs to the fingers, and what they
 * do comes back through `onSightChange`.
 */
import { Camera, Map, type CameraRef } from '@maplibre/maplibre-react-native'
import { Asset } from 'expo-asset'
import { use, useEffect, useRef, type ReactNode } from 'react'
import { StyleSheet, type LayoutChangeEvent } from 'react-native'
import { getBuildSettings } from '../../site/buildSettings'
import landFile from './files/land.geojson'
import { createMapStyle, drawsOwnMap, zoomLimits } from './mapStyle'
import { zoomOfSpan, zoomToShow, type MapExtent } from './mapZoom'

export interface MapPosition {
  latitude: number
  longitude: number
}

/** What can be seen of the earth. */
export interface MapSight {
  west: number
  south: number
  east: number
  north: number
  zoom: number
}

export interface MapCanvasProps extends MapExtent {
  label: string
  /** Where the map opens; another position moves it there. */
  centre: MapPosition
  /** Moves the map closer to a place. */
  near?: { position: MapPosition; zoom: number }
  onPress?: (position: MapPosition) => void
  onSightChange: (sight: MapSight) => void
  /** Told when the ground is drawn, or never will be. */
  onReady: () => void
  /** Places on the map. */
  children: ReactNode
}

async function prepareStyle() {
  const { localUri, uri } = await Asset.fromModule(landFile).downloadAsync()
  return createMapStyle(localUri ?? uri)
}

/**
 * Kept outside the component because `use` needs the same promise at every render; a new one each
 * time would suspend the screen again and again. All maps share it.
 */
let ownStyle: ReturnType<typeof prepareStyle> | undefined

/**
 * With an address in the settings the land file is never fetched. Otherwise the component suspends
 * until the style is made, so a Suspense boundary around it shows in the meantime.
 */
const readStyle = () => getBuildSettings().mapStyleAddress ?? use((ownStyle ??= prepareStyle()))

/** The ground of a map; a browser has its own. */
export function MapCanvas({ label, centre, span, rise, covered, near, onPress, onSightChange, onReady, children }: MapCanvasProps) {
  const mapStyle = readStyle()
  const camera = useRef<CameraRef>(null)
  const { latitude, longitude } = centre
  // The centre last asked for, not where the map has been moved to since. It keeps the first run
  // of the effect below from moving a camera that already opens there.
  const shown = useRef({ latitude, longitude })
  const isFitted = useRef(false)

  useEffect(() => {
    if (shown.current.latitude === latitude && shown.current.longitude === longitude) return
    shown.current = { latitude, longitude }
    // The library takes longitude first, the reverse of how MapPosition is written.
    camera.current?.easeTo({ center: [longitude, latitude] })
  }, [latitude, longitude])

  // Its size is known only now.
  function fit({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // Only the first layout counts: a later one, as when the device is turned, must not undo what
    // somebody has zoomed to.
    if (isFitted.current) return
    isFitted.current = true
    // The camera opened with a zoom taken from the span alone. This one also heeds the measured
    // size, and with no duration it jumps there instead of gliding.
    camera.current?.easeTo({ center: [longitude, latitude], zoom: zoomToShow({ span, rise, covered }, layout), duration: 0 })
  }

  useEffect(() => {
    // Runs for each new object, even with equal numbers, so whoever passes `near` must keep the
    // same one between renders.
    if (near) camera.current?.easeTo({ center: [near.position.longitude, near.position.latitude], zoom: near.zoom })
  }, [near])

  return (
    <Map
      style={styles.map}
      onLayout={fit}
      mapStyle={mapStyle}
      aria-label={label}
      attribution={!drawsOwnMap()}
      logo={false}
      touchPitch={false}
      onPress={({ nativeEvent }) => onPress?.({ longitude: nativeEvent.lngLat[0], latitude: nativeEvent.lngLat[1] })}
      onDidFinishLoadingMap={onReady}
      onDidFailLoadingMap={onReady}
      onRegionDidChange={({ nativeEvent }) => {
        const [west, south, east, north] = nativeEvent.bounds
        onSightChange({ west, south, east, north, zoom: nativeEvent.zoom })
      }}
    >
      <Camera ref={camera} initialViewState={{ center: [longitude, latitude], zoom: zoomOfSpan(span) }} {...zoomLimits()} />
      {children}
    </Map>
  )
}

const styles = StyleSheet.create({ map: { flex: 1 } })
