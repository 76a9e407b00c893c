import { useSyncExternalStore, type ReactNode } from 'react'
import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { device } from '../platform/device'
import { screenFoot } from './screenFoot'
import { theme } from './theme'

/** An iPhone's keyboard lies over the screens; on Android they give way to it. */
const isKeyboardOver = () => device.platformName === 'ios' && Keyboard.isVisible()

function followKeyboard(tell: () => void) {
  const changes = [Keyboard.addListener('keyboardDidShow', tell), Keyboard.addListener('keyboardDidHide', tell)]
  return () => changes.forEach((change) => change.remove())
}

/**
 * Where a passing message lies: over the buttons at the lower edge of the screen. Where a panel or a keyboard has come up
 * from there, the message comes from above.
 */
export function MessagePlace({ children }: { children: ReactNode }) {
  const { height } = useWindowDimensions()
  const { top, bottom } = useSafeAreaInsets()
  const foot = useSyncExternalStore(screenFoot.subscribe, screenFoot.read, screenFoot.read)
  const hasKeyboard = useSyncExternalStore(followKeyboard, isKeyboardOver)
  const edge = hasKeyboard || foot > height / 2 ? { top: top + theme.spacing.sm } : { bottom: Math.max(foot, bottom) + theme.spacing.sm }
  return <View style={[styles.place, edge]}>{children}</View>
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: theme.spacing.sm, right: theme.spacing.sm, alignItems: 'center', pointerEvents: 'box-none' },
})
