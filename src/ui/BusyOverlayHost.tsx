import { useSyncExternalStore } from 'react'
import { busyOverlay } from './busyOverlay'
import { LoadingSpinner } from './LoadingSpinner'
import { TopLayer } from './TopLayer'

/** Draws what `showBusy` asks for; the newest message is the one that shows. */
export function BusyOverlayHost() {
  const entries = useSyncExternalStore(busyOverlay.subscribe, busyOverlay.read, busyOverlay.read)
  return (
    <TopLayer visible={entries.length > 0}>
      <LoadingSpinner displayMessage={entries.at(-1)?.message} />
    </TopLayer>
  )
}
