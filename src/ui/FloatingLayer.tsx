import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/** Lies over every screen; presses beside what it holds reach the screen. */
export function FloatingLayer({ children }: { children: ReactNode }) {
  return <View style={[StyleSheet.absoluteFill, { pointerEvents: 'box-none' }]}>{children}</View>
}
