import { useSyncExternalStore, type ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { screenFoot } from './screenFoot'
import { theme } from './theme'

/**
 * Where a passing message lies: over the buttons at the lower edge of the screen. Where a panel has come up from there,
 * the message comes from above.
 */
export function MessagePlace({ children }: { children: ReactNode }) {
  const { height } = useWindowDimensions()
  const { top, bottom } = useSafeAreaInsets()
  const foot = useSyncExternalStore(screenFoot.subscribe, screenFoot.read, screenFoot.read)
  const edge = foot > height / 2 ? { top: top + theme.spacing.sm } : { bottom: Math.max(foot, bottom) + theme.spacing.sm }
  return <View style={[styles.place, edge]}>{children}</View>
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: theme.spacing.sm, right: theme.spacing.sm, alignItems: 'center', pointerEvents: 'box-none' },
})
