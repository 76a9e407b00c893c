import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { AboveKeyboard } from './AboveKeyboard'
import { Layer } from './Layer'
import { theme } from './theme'

interface ModalOverlayProps {
  /** Without it the back key and escape leave the dialog open: it needs an answer. */
  onBack?: () => void
  children: ReactNode
}

/** The dimmed ground on which a dialog stands. */
export const ModalOverlay = ({ onBack, children }: ModalOverlayProps) => (
  <Layer kind="prompt" onBack={onBack}>
    <AboveKeyboard style={styles.layer}>{children}</AboveKeyboard>
  </Layer>
)

const styles = StyleSheet.create({
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: theme.spacing.lg,
    backgroundColor: theme.colors.scrim,
  },
})
