import { useSyncExternalStore } from 'react'
import { busyEntries } from './busyOverlay'
import { Layer } from './Layer'
import { LoadingSpinner } from './LoadingSpinner'

/** Draws what `showBusy` asks for; the newest message is the one that shows. */
export function BusyOverlayHost() {
  const entries = useSyncExternalStore(busyEntries.subscribe, busyEntries.read, busyEntries.read)
  if (entries.length === 0) return null
  return (
    <Layer kind="busy">
      <LoadingSpinner displayMessage={entries.at(-1)?.message} />
    </Layer>
  )
}
