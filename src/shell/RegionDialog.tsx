import { useCloseDialog } from '../ui/useDialog'
import { RegionSettings } from './RegionSettings'

/** The choice of region and language over a screen that goes on without it. */
export function RegionDialog({ restartsAlways }: { restartsAlways?: boolean }) {
  const close = useCloseDialog()
  return <RegionSettings isModal restartsAlways={restartsAlways} handleCancel={close} />
}
