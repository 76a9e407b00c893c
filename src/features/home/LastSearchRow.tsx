/*
 * Shows the last search as a row that repeats it when pressed and goes away by a swipe to the
 * right or by its button. A drag writes to `offset`, which shifts the row; on release it either
 * slides out and calls `onClose`, or slides back. `hasSwiped` keeps the two gestures apart: it is
 * cleared when a touch starts, set when the swipe takes over, and checked before a press counts.
 */
import { useMemo, useState } from 'react'
import { Animated, PanResponder, StyleSheet, useWindowDimensions, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { device } from '../../platform/device'
import { Icon } from '../../ui/Icon'
import { IconButton } from '../../ui/IconButton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'

interface LastSearchRowProps {
  description: string
  /** One line on the brand's colour, under the search. */
  inBand?: boolean
  onLastSearchPressed: () => void
  /** After a quick swipe to the right, or the button that does the same for keyboards. */
  onClose: () => void
}

/** Repeats the last search with one press. */
export function LastSearchRow({ description, inBand, onLastSearchPressed, onClose }: LastSearchRowProps) {
  const { width } = useWindowDimensions()
  // The state holds one animated value for the life of the row; it is moved directly, without
  // rendering again.
  const [offset] = useState(() => new Animated.Value(0))
  /** A browser takes the end of a swipe for a press as well. */
  const [hasSwiped, setHasSwiped] = useState(false)

  // The responder keeps the distance of the running gesture, so it must not be rebuilt during one.
  // `onClose` should therefore stay the same function between renders.
  const responder = useMemo(() => {
    // The native driver is left out in the browser, which has none. `then` runs when the slide has
    // ended, so the row is out of sight before `onClose` is called.
    const slideTo = (toValue: number, duration: number, then?: () => void) =>
      Animated.timing(offset, { toValue, duration, useNativeDriver: !device.isWeb }).start(then)
    return PanResponder.create({
      // The capture phase asks the row before its children, which makes it the place to clear the
      // mark of the last swipe. Returning false leaves the touch to the press.
      onStartShouldSetPanResponderCapture() {
        setHasSwiped(false)
        return false
      },
      onPanResponderGrant: () => setHasSwiped(true),
      // Takes over only when the finger moves clearly to the right: 12 across and 5 down is a
      // swipe, 12 across and 20 down is left to scrolling.
      onMoveShouldSetPanResponder: (_, { dx, dy }) => dx > 10 && dx > Math.abs(dy),
      // The row does not follow the finger to the left of its resting place.
      onPanResponderMove: (_, { dx }) => offset.setValue(Math.max(dx, 0)),
      // Speed decides, not distance: above 0.3 points per millisecond, and with less than 80 of
      // drift up or down, the row leaves. A slow drag returns, however far it went.
      onPanResponderRelease: (_, { vx, dy }) => (vx > 0.3 && Math.abs(dy) < 80 ? slideTo(width, 300, onClose) : slideTo(0, 150)),
      // Something else, such as a scrolling parent, has taken the gesture over, so no release will
      // follow to bring the row back.
      onPanResponderTerminate: () => slideTo(0, 150),
    })
  }, [offset, width, onClose])

  return (
    <Animated.View {...responder.panHandlers} style={[inBand ? styles.inBand : styles.row, { transform: [{ translateX: offset }] }]}>
      <Touchable
        onPress={() => hasSwiped || onLastSearchPressed()}
        style={({ pressed, hovered }) =>
          inBand ? [styles.search, styles.searchInBand, pressed && styles.faded] : [styles.search, hovered && styles.hovered, pressed && styles.pressed]
        }
        {...getTestProperty('lastSearch')}
      >
        <Icon name="history" size={inBand ? 20 : 24} color={inBand ? colors.onBrand : colors.chosen} />
        {inBand ? (
          <Text variant="small" numberOfLines={1} style={[styles.words, styles.onBrand]}>
            {`${i18n.translate('home.lastSearch')}\u00a0 `}
            <Text variant="label" style={styles.onBrand}>
              {description}
            </Text>
          </Text>
        ) : (
          <View style={styles.words}>
            <Text variant="caption" color="textMuted" style={styles.name}>
              {i18n.translate('home.lastSearch')}
            </Text>
            <Text variant="bodyStrong" numberOfLines={1}>
              {description}
            </Text>
          </View>
        )}
      </Touchable>
      <IconButton icon="close" label={i18n.translate('global.close')} onPress={onClose} color={inBand ? colors.onBrand : undefined} size={inBand ? 20 : 24} style={inBand ? styles.closeInBand : styles.close} testId="closeLastSearch" />
    </Animated.View>
  )
}

const { colors, radii, spacing } = theme

/**
 * The close button lies over the end of the row. In `search` the right padding, one touch target
 * plus the button's own inset, keeps the description from running under it.
 */
const styles = StyleSheet.create({
  row: {
    borderRadius: radii.card,
    backgroundColor: colors.surface,
    ...theme.shadows.low,
  },
  search: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.ms,
    paddingLeft: spacing.md,
    paddingRight: theme.target + spacing.ms,
    borderRadius: radii.card,
  },
  inBand: { marginTop: spacing.xs, marginBottom: -spacing.ms },
  searchInBand: { minHeight: theme.target, gap: spacing.sm, paddingLeft: 0 },
  onBrand: { fontSize: 15, color: colors.onBrand },
  faded: { opacity: 0.6 },
  closeInBand: { position: 'absolute', top: 0, right: -spacing.ms },
  close: { position: 'absolute', top: 8, right: spacing.ms },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  words: { flex: 1 },
  name: { fontWeight: '500' },
})
