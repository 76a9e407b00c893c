import type { ComponentType, ReactNode } from 'react'
import { KeyboardAvoidingView, Modal, Platform, StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { theme } from './theme'

type ModalOverlayProps<PanelProps> = PanelProps & {
  showModal: boolean
  /** The panel; it receives every property of the overlay. */
  InnerView: ComponentType<PanelProps>
  viewStyleFromProps?: StyleProp<ViewStyle>
  /** For panels that need an answer. */
  disableAndroidBack?: boolean
  /** The back key closes through the owner, who keeps whether the panel shows. */
  closeModal?: () => void
  handleModalClose?: () => void
  /** What lies behind, drawn whether the panel shows or not. */
  children?: ReactNode
}

/** The dimmed layer in which a screen shows a panel of its own. */
export function ModalOverlay<PanelProps extends object>(props: ModalOverlayProps<PanelProps>) {
  const { showModal, InnerView, viewStyleFromProps, disableAndroidBack, closeModal, handleModalClose, children } = props
  const close = closeModal ?? handleModalClose
  return (
    <>
      <Modal
        transparent
        statusBarTranslucent
        visible={showModal}
        animationType="fade"
        onRequestClose={disableAndroidBack ? undefined : close}
      >
        <KeyboardAvoidingView
          behavior={Platform.OS === 'ios' ? 'padding' : undefined}
          style={[styles.layer, viewStyleFromProps]}
        >
          <InnerView {...props} />
        </KeyboardAvoidingView>
      </Modal>
      {children}
    </>
  )
}

const styles = StyleSheet.create({
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 20,
    backgroundColor: theme.colors.scrim,
  },
})
