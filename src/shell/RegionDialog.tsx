import { Suspense } from 'react'
import { StyleSheet, View } from 'react-native'
import { laterPart } from '../platform/laterPart'
import { theme } from '../ui/theme'
import { useCloseDialog } from '../ui/useDialog'

/** Most people never see it again, so its code comes when it is asked for. */
const RegionSettings = laterPart(async () => (await import('./RegionSettings')).RegionSettings)

interface RegionDialogProps {
  /** The screen does not go on without a region: there is no way out. */
  isNeeded?: boolean
  restartsAlways?: boolean
}

/** The choice of region and language over a screen; in its place where that needs one. */
export function RegionDialog({ isNeeded, restartsAlways }: RegionDialogProps) {
  const close = useCloseDialog()
  return (
    <Suspense fallback={isNeeded ? <View style={styles.page} /> : null}>
      <RegionSettings isModal restartsAlways={restartsAlways} handleCancel={isNeeded ? undefined : close} />
    </Suspense>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: theme.colors.surface } })
