/*
 * Draws grey shapes where content is still on its way. Every shape is a Skeleton, which runs its
 * own endless fade from mounting to unmounting; the rows and lists only arrange such shapes. The
 * lists have a fixed number of rows, whatever will arrive, and tell a screen reader once, on the
 * view around them, that something is loading.
 */
import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { i18n } from '../i18n/i18n'
import { device } from '../platform/device'
import { theme } from './theme'
import { useRowShape } from './useRowShape'

const { colors, radii, spacing } = theme

/** A grey shape that breathes where something is still loading. */
export function Skeleton({ style }: { style?: StyleProp<ViewStyle> }) {
  // Kept in state so that one value lasts as long as the component: a new one on each render would
  // start the effect again and break off the fade.
  const [opacity] = useState(() => new Animated.Value(1))
  useEffect(() => {
    // Opacity can be animated by the native driver, which spares the JavaScript thread; browsers
    // have no such driver.
    const fadeTo = (toValue: number) => Animated.timing(opacity, { toValue, duration: 700, useNativeDriver: !device.isWeb })
    // Down to half in 700 ms and back in 700, so a breath takes 1.4 seconds. It ends at 1, where
    // the next begins, and therefore does not jump.
    const breathe = Animated.loop(Animated.sequence([fadeTo(0.5), fadeTo(1)]))
    breathe.start()
    // The loop has no end of its own and would run on after the shape is gone.
    return () => breathe.stop()
  }, [opacity])
  // The opacity comes last, so a `style` from outside cannot stop the breathing. The size has to
  // come from that `style`, as the block has none.
  return <Animated.View style={[styles.block, style, { opacity }]} />
}

/** Stands in for a lot of a list, or for an invoice, in its shape. */
export function SkeletonRow({ isBill }: { isBill?: boolean }) {
  const { pictureWidth, billPictureWidth, padding, edge } = useRowShape()
  // Only a width is set for the picture; its height follows from the ratio of 4 to 3, so a width
  // of 120 gives 90.
  return (
    <View style={[styles.row, { gap: padding, paddingVertical: padding, paddingRight: edge }]}>
      <Skeleton style={[styles.picture, { width: isBill ? billPictureWidth : pictureWidth }]} />
      <View style={styles.lines}>
        <Skeleton style={styles.title} />
        <Skeleton style={styles.line} />
        {!isBill && <Skeleton style={styles.longLine} />}
        <Skeleton style={styles.price} />
      </View>
    </View>
  )
}

/** A list whose first rows are on their way. */
export const SkeletonRows = ({ areBills }: { areBills?: boolean }) => (
  <View role="progressbar" aria-busy aria-label={i18n.translate('global.loading')}>
    {Array.from({ length: 8 }, (_, index) => (
      <SkeletonRow key={index} isBill={areBills} />
    ))}
  </View>
)

/** The same where the rows are words alone; with `hasNote` a smaller line stands under each. */
export const SkeletonLines = ({ hasNote }: { hasNote?: boolean }) => (
  <View role="progressbar" aria-busy aria-label={i18n.translate('global.loading')}>
    {Array.from({ length: 12 }, (_, index) => (
      <View key={index} style={[styles.wordRow, hasNote && styles.highWordRow]}>
        <Skeleton style={styles.words} />
        {hasNote && <Skeleton style={styles.note} />}
      </View>
    ))}
  </View>
)

/**
 * `highWordRow` stands after `wordRow` in the style list and raises its height from 53 to 72, to
 * make room for the note.
 */
const styles = StyleSheet.create({
  block: { backgroundColor: colors.sunken, borderRadius: radii.small },
  row: {
    flexDirection: 'row',
    paddingLeft: spacing.md,
    backgroundColor: colors.surface,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  picture: { aspectRatio: 4 / 3, borderRadius: radii.picture },
  lines: { flex: 1, gap: 10, paddingTop: spacing.xs },
  title: { height: 14, width: '90%' },
  line: { height: 14, width: '60%' },
  longLine: { height: 14, width: '70%' },
  price: { height: 20, width: '40%' },
  wordRow: {
    height: 53,
    justifyContent: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    backgroundColor: colors.surface,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  highWordRow: { height: 72 },
  words: { height: 16, width: 140 },
  note: { height: 12, width: 200 },
})
