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
  return (
    <Modal transparent statusBarTranslucent visible={visible} animationType="fade" onRequestClose={onBack}>
      {children}
    </Modal>
  )
}
