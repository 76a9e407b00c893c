/*
 * Shows a map with four markers and prints beneath it what was pressed. A press on a marker stores
 * its id, which goes back to the map as the chosen one; a press on the map stores its coordinates
 * as text.
 */
import { useState } from 'react'
import { Card } from '../../src/ui/Card'
import { MapView, type MapMarker } from '../../src/ui/map/MapView'
import { Text } from '../../src/ui/Text'

/**
 * The state below starts with the id of the first marker, so a change to that id must be made
 * there too.
 */
const markers: MapMarker[] = [
  { id: 'sacramento', label: 'Sacramento', position: { latitude: 38.58, longitude: -121.49 }, tone: 'success', icon: 'gavel' },
  { id: 'seattle', label: 'Seattle', position: { latitude: 47.61, longitude: -122.33 }, tone: 'info', icon: 'clock' },
  { id: 'houston', label: 'Houston', position: { latitude: 29.76, longitude: -95.37 }, tone: 'neutral', count: 31 },
  { id: 'denver', label: 'Denver', position: { latitude: 39.74, longitude: -104.99 }, tone: 'neutral' },
]

export function MapSample() {
  const [chosen, setChosen] = useState('sacramento')
  // Empty until the map is pressed; latitude 38.5816 and longitude -121.4944 are then kept as
  // '38.6, -121.5'.
  const [pressed, setPressed] = useState('')
  return (
    <Card style={{ height: 380, padding: 0 }}>
      <MapView
        label="Yards"
        centre={{ latitude: 36, longitude: -108 }}
        span={40}
        markers={markers}
        chosen={chosen}
        onMarkerPress={setChosen}
        onPress={({ latitude, longitude }) => setPressed(`${latitude.toFixed(1)}, ${longitude.toFixed(1)}`)}
      />
      <Text variant="note">
        {chosen} {pressed}
      </Text>
    </Card>
  )
}
