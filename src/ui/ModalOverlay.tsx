import type { ComponentType, ReactNode } from 'react'
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { AboveKeyboard } from './AboveKeyboard'
import { Layer } from './Layer'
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
      {showModal && (
        <Layer kind="prompt" onBack={disableAndroidBack ? undefined : close}>
          <AboveKeyboard style={[styles.layer, viewStyleFromProps]}>
            <InnerView {...props} />
          </AboveKeyboard>
        </Layer>
      )}
      {children}
    </>
  )
}

const styles = StyleSheet.create({
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: theme.spacing.lg,
    backgroundColor: theme.colors.scrim,
  },
})
