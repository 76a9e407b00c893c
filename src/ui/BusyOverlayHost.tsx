import { useSyncExternalStore } from 'react'
import { busyOverlay } from './busyOverlay'
import { Layer } from './Layer'
import { LoadingSpinner } from './LoadingSpinner'

/** Draws what `showBusy` asks for; the newest message is the one that shows. */
export function BusyOverlayHost() {
  const entries = useSyncExternalStore(busyOverlay.subscribe, busyOverlay.read, busyOverlay.read)
  if (entries.length === 0) return null
  return (
    <Layer kind="busy">
      <LoadingSpinner displayMessage={entries.at(-1)?.message} />
    </Layer>
  )
}
