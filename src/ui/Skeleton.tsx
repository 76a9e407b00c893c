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

/** The outline of a lot in a list: a picture, its name, some facts and a price. */
export function SkeletonRow() {
  return (
    <View style={styles.row}>
      <Skeleton style={styles.picture} />
      <View style={styles.lines}>
        <Skeleton style={styles.title} />
        <Skeleton style={styles.line} />
        <Skeleton style={styles.line} />
        <Skeleton style={styles.shortLine} />
        <Skeleton style={styles.price} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { backgroundColor: colors.sunken, borderRadius: radii.small },
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: spacing.md,
    paddingVertical: 12,
    backgroundColor: colors.surface,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  picture: { width: 120, height: 90, borderRadius: radii.control },
  lines: { flex: 1, gap: 12, paddingVertical: spacing.xs },
  title: { height: 16, width: '80%' },
  line: { height: 12, width: '55%' },
  shortLine: { height: 12, width: '45%' },
  price: { height: 20, width: '30%' },
})
