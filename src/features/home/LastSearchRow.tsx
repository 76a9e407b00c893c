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
  onLastSearchPressed: () => void
  /** After a quick swipe to the right, or the button that does the same for keyboards. */
  onClose: () => void
}

/** Repeats the last search with one press. */
export function LastSearchRow({ description, onLastSearchPressed, onClose }: LastSearchRowProps) {
  const { width } = useWindowDimensions()
  const [offset] = useState(() => new Animated.Value(0))
  /** A browser takes the end of a swipe for a press as well. */
  const [hasSwiped, setHasSwiped] = useState(false)

  const responder = useMemo(() => {
    const slideTo = (toValue: number, duration: number, then?: () => void) =>
      Animated.timing(offset, { toValue, duration, useNativeDriver: !device.isWeb }).start(then)
    return PanResponder.create({
      onStartShouldSetPanResponderCapture() {
        setHasSwiped(false)
        return false
      },
      onPanResponderGrant: () => setHasSwiped(true),
      onMoveShouldSetPanResponder: (_, { dx, dy }) => dx > 10 && dx > Math.abs(dy),
      onPanResponderMove: (_, { dx }) => offset.setValue(Math.max(dx, 0)),
      onPanResponderRelease: (_, { vx, dy }) => (vx > 0.3 && Math.abs(dy) < 80 ? slideTo(width, 300, onClose) : slideTo(0, 150)),
      onPanResponderTerminate: () => slideTo(0, 150),
    })
  }, [offset, width, onClose])

  return (
    <Animated.View {...responder.panHandlers} style={[styles.row, { transform: [{ translateX: offset }] }]}>
      <Touchable
        onPress={() => hasSwiped || onLastSearchPressed()}
        style={({ pressed, hovered }) => [styles.search, hovered && styles.hovered, pressed && styles.pressed]}
        {...getTestProperty('lastSearch')}
      >
        <Icon name="history" color={theme.colors.chosen} />
        <View style={styles.words}>
          <Text variant="caption" color="textMuted">
            {i18n.translate('home.lastSearch')}
          </Text>
          <Text variant="bodyStrong" numberOfLines={1} style={styles.description}>
            {description}
          </Text>
        </View>
      </Touchable>
      <IconButton icon="close" label={i18n.translate('global.close')} onPress={onClose} style={styles.close} testId="closeLastSearch" />
    </Animated.View>
  )
}

const { colors, radii, spacing } = theme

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
    paddingRight: theme.target + spacing.sm,
    borderRadius: radii.card,
  },
  close: { position: 'absolute', top: 8, right: spacing.xs },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  words: { flex: 1 },
  description: { lineHeight: 20 },
})
