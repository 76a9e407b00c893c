import { StyleSheet, View } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'
import type { TopLayerProps } from './TopLayer'

/** A second native modal cannot open while one is shown here, so this layer is a window of its own. */
export function TopLayer({ visible, children }: TopLayerProps) {
  if (!visible) return null
  return (
    <FullWindowOverlay>
      <View style={StyleSheet.absoluteFill} accessibilityViewIsModal>
        {children}
      </View>
    </FullWindowOverlay>
  )
}
