/*
 * Draws a layer over its parent with a panel in the middle: the brand's badge, three dots that
 * light up in turn, and a message if there is one. A single looping value from 0 to 1 drives the
 * dots, and each derives its opacity from it with a shift of its own. The loop starts on mount and
 * stops on unmount.
 */
import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { device } from '../platform/device'
import { BRAND_CONFIG } from '../site/buildSettings'
import { Text } from './Text'
import { theme } from './theme'

const { colors, radii, spacing } = theme

const looks: Record<string, { badge: string; ink: string; letter: string }> = {
  QXVLUS: { badge: '#1c4ece', ink: '#ffffff', letter: 'Q' },
  WRKHUS: { badge: '#d50000', ink: '#ffffff', letter: 'W' },
  DEZUVI: { badge: '#000000', ink: '#f6bc25', letter: 'V' },
}

/**
 * Milliseconds in which the light passes once over all three dots.
 */
const CYCLE = 1200
const DOTS = [0, 1, 2]

interface LoadingSpinnerProps {
  /** Site code of a brand's build; this build's own when left out. Draws nothing for any other code. */
  brand?: string
  displayMessage?: string
}

/** Covers the screen that it stands in while that screen loads. */
export function LoadingSpinner({ brand = BRAND_CONFIG.USER_DEFAULT_SITECODE, displayMessage }: LoadingSpinnerProps) {
  // Created once through the initializer, so that renders keep the same value and the effect does
  // not start the loop anew.
  const [turn] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const cycle = Animated.loop(
      Animated.timing(turn, { toValue: 1, duration: CYCLE, easing: Easing.linear, useNativeDriver: !device.isWeb }),
    )
    cycle.start()
    return () => cycle.stop()
  }, [turn])

  const look = looks[brand]
  // Stands after the hooks, which must run in the same order on each render.
  if (!look) return null
  return (
    <View role="progressbar" aria-busy aria-label={displayMessage ?? i18n.translate('global.loading')} style={styles.layer} testID="loadingSpinner">
      <View style={styles.panel}>
        <View style={[styles.badge, { backgroundColor: look.badge }]} aria-hidden>
          <Text style={[styles.letter, { color: look.ink }]}>{look.letter}</Text>
        </View>
        <View style={styles.dots}>
          {DOTS.map((dot) => {
            // The dots peak at 0.25, 0.45 and 0.65 of the cycle, which is after 300, 540 and 780
            // ms.
            const peak = 0.25 + dot * 0.2
            // Dot 1 gets the range 0, 0.25, 0.45, 0.7, 1: dim, rising, bright, fading, dim. Both
            // ends are 0.3, so the jump from 1 back to 0 does not show. A fourth dot would fade
            // out at 1.1, past the end of the range, which must not decrease.
            const opacity = turn.interpolate({ inputRange: [0, peak - 0.2, peak, peak + 0.25, 1], outputRange: [0.3, 0.3, 1, 0.3, 0.3] })
            return <Animated.View key={dot} style={[styles.dot, { backgroundColor: look.ink, opacity }]} />
          })}
        </View>
        {displayMessage && (
          <Text variant="bodyStrong" center style={{ color: look.ink }}>
            {displayMessage}
          </Text>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.lg,
    backgroundColor: colors.scrim,
  },
  // Dark enough for every brand's ink, whatever screen lies behind.
  panel: {
    minWidth: 136,
    alignItems: 'center',
    gap: 12,
    padding: spacing.lg,
    borderRadius: radii.sheet,
    backgroundColor: colors.text,
  },
  badge: { width: 56, height: 56, borderRadius: radii.round, alignItems: 'center', justifyContent: 'center' },
  letter: { fontSize: 32, lineHeight: 40, fontWeight: '800' },
  dots: { flexDirection: 'row', gap: spacing.sm },
  dot: { width: 10, height: 10, borderRadius: radii.round },
})
