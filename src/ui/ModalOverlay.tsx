import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AboveKeyboard } from './AboveKeyboard'
import { Layer } from './Layer'
import { theme } from './theme'

interface ModalOverlayProps {
  /** Without it the back key and escape leave the dialog open: it needs an answer. */
  onBack?: () => void
  children: ReactNode
}

/** The dimmed ground on which a dialog stands. */
export function ModalOverlay({ onBack, children }: ModalOverlayProps) {
  const { top, bottom } = useSafeAreaInsets()
  return (
    <Layer kind="prompt" onBack={onBack}>
      <AboveKeyboard style={styles.layer}>
        <View style={[styles.room, { paddingTop: Math.max(top, spacing.lg), paddingBottom: Math.max(bottom, spacing.lg) }]}>{children}</View>
      </AboveKeyboard>
    </Layer>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  layer: { flex: 1, backgroundColor: colors.scrim },
  room: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: spacing.lg },
})
