import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'

/** Modal screens cover the application's own views here, so this layer is a window of its own. */
export function FloatingLayer({ children }: { children: ReactNode }) {
  return (
    <FullWindowOverlay>
      <View style={[StyleSheet.absoluteFill, { pointerEvents: 'box-none' }]}>{children}</View>
    </FullWindowOverlay>
  )
}
