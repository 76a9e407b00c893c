import { Suspense } from 'react'
import { laterPart } from '../platform/laterPart'
import { useCloseDialog } from '../ui/useDialog'

/** Most people never see it again, so its code comes when it is asked for. */
const RegionSettings = laterPart(async () => (await import('./RegionSettings')).RegionSettings)

interface RegionDialogProps {
  /** The screen does not go on without a region: there is no way out. */
  isNeeded?: boolean
  restartsAlways?: boolean
}

/** The choice of region and language over a screen. */
export function RegionDialog({ isNeeded, restartsAlways }: RegionDialogProps) {
  const close = useCloseDialog()
  return (
    <Suspense fallback={null}>
      <RegionSettings isModal restartsAlways={restartsAlways} handleCancel={isNeeded ? undefined : close} />
    </Suspense>
  )
}
