import { useEffect, useState, useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import { FullWindowOverlay } from 'react-native-screens'
import { onLeavingScreen, onReturningToScreen } from '../platform/appActivity'
import { theme } from './theme'
import { secretsInSight } from './useSecrecy'

/**
 * Lies over everything while the application is put aside. An iPhone blurs the screens in its picture of the application,
 * but neither a modal one nor what lies above them.
 */
export function ScreenCover() {
  const secrets = useSyncExternalStore(secretsInSight.subscribe, secretsInSight.read)
  const [isInUse, setIsInUse] = useState(true)
  useEffect(() => onLeavingScreen(() => setIsInUse(false)), [])
  useEffect(() => onReturningToScreen(() => setIsInUse(true)), [])
  if (isInUse || secrets === 0) return null
  return (
    <FullWindowOverlay>
      <View style={styles.cover} testID="screenCover" />
    </FullWindowOverlay>
  )
}

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, backgroundColor: theme.colors.surface } })
