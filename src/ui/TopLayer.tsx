import type { ReactNode } from 'react'
import { Modal } from 'react-native'

export interface TopLayerProps {
  visible: boolean
  /** The back key of the device or the escape key. */
  onBack?: () => void
  children: ReactNode
}

/** Draws above every screen, its header and its open panels, and keeps presses and keys from them. */
export function TopLayer({ visible, onBack, children }: TopLayerProps) {
  // A browser stacks these in the order in which they were made: one that waits invisibly would open under the others.
  if (!visible) return null
  return (
    <Modal transparent statusBarTranslucent visible animationType="fade" onRequestClose={onBack}>
      {children}
    </Modal>
  )
}
