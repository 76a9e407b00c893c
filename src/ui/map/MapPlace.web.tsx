import { Marker } from 'maplibre-gl'
import { createContext, useContext, useEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import type { Map } from 'maplibre-gl'
import type { MapPlaceProps } from './MapPlace'

/** The map that places stand on. */
export const PlacedOn = createContext<Map | null>(null)

export function MapPlace({ position: { latitude, longitude }, level = 0, children }: MapPlaceProps) {
  const map = useContext(PlacedOn)
  const [marker] = useState(() => new Marker({ element: document.createElement('div') }))

  useEffect(() => {
    if (!map) return
    const element = marker.setLngLat([longitude, latitude]).addTo(map).getElement()
    // The library takes the place for a button, but that is what may stand on it.
    for (const name of ['role', 'aria-label']) element.removeAttribute(name)
    return () => void marker.remove()
  }, [map, marker, latitude, longitude])

  useEffect(() => void marker.getElement().style.setProperty('z-index', String(level)), [marker, level])

  return createPortal(children, marker.getElement())
}
