import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { device } from '../platform/device'
import { theme } from './theme'

const { colors, radii, spacing } = theme

/** A grey shape that breathes where something is still loading. */
export function Skeleton({ style }: { style?: StyleProp<ViewStyle> }) {
  const [opacity] = useState(() => new Animated.Value(1))
  useEffect(() => {
    const fadeTo = (toValue: number) => Animated.timing(opacity, { toValue, duration: 700, useNativeDriver: !device.isWeb })
    const breathe = Animated.loop(Animated.sequence([fadeTo(0.5), fadeTo(1)]))
    breathe.start()
    return () => breathe.stop()
  }, [opacity])
  return <Animated.View style={[styles.block, style, { opacity }]} />
}

/** The outline of a list row: a picture and three lines. */
export function SkeletonRow() {
  return (
    <View style={styles.row}>
      <Skeleton style={styles.picture} />
      <View style={styles.lines}>
        <Skeleton style={styles.title} />
        <Skeleton style={styles.line} />
        <Skeleton style={styles.shortLine} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { backgroundColor: colors.sunken, borderRadius: radii.sm },
  row: {
    flexDirection: 'row',
    gap: spacing.md,
    padding: spacing.md,
    backgroundColor: colors.surface,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  picture: { width: 96, height: 72, borderRadius: radii.md },
  lines: { flex: 1, gap: spacing.sm, justifyContent: 'center' },
  title: { height: 16, width: '80%' },
  line: { height: 12, width: '55%' },
  shortLine: { height: 12, width: '35%' },
})
