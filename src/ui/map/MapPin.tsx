/*
 * Draws one marker as a pressable target around a pin, with its name underneath if wanted. Tone,
 * count and number of places decide which styles are laid over the base pin; later ones win, so
 * the chosen look comes last. It keeps no state of its own: the caller says what is chosen and
 * named, and the width of the window picks the smaller figures. The position is not read here.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { Icon } from '../Icon'
import type { IconName } from '../iconPaths'
import { Text } from '../Text'
import { theme, type Tone } from '../theme'
import { Touchable } from '../Touchable'
import type { MapPosition } from './MapCanvas'

const { colors, target, tones } = theme

export interface MapMarker {
  id: string
  position: MapPosition
  /** Name of the place: read out, and written under the marker on a near map. */
  label: string
  /** Without news a marker is a quiet dot. */
  tone: Tone
  icon?: IconName
  /** Stands in the marker, in place of an icon. */
  count?: number
}

interface MapPinProps {
  /**
   * A gathered marker brings its number of places; without one it counts as a single place.
   */
  marker: MapMarker & { places?: number }
  chosen: boolean
  isNamed: boolean
  /**
   * Without it the target is disabled.
   */
  onPress?: () => void
}

export function MapPin({ marker: { label, tone, icon, count, places = 1 }, chosen, isNamed, onPress }: MapPinProps) {
  // Compared with undefined because 0 is a count too and has to be drawn.
  const isCount = count !== undefined
  const isLarge = tone !== 'neutral'
  // Counts are summed when markers are joined, so places with 31 and 24 show 55, not the 2 places.
  const isShared = !isCount && places > 1
  // Follows the window when it is resized; at exactly 600 the figures are still large.
  const isSmall = useWindowDimensions().width < ROOM
  return (
    <Touchable
      aria-label={isCount ? `${label}, ${count}` : label}
      chosen={chosen}
      onPress={onPress}
      disabled={!onPress}
      style={styles.target}
    >
      <View
        style={[
          styles.pin,
          isCount ? [styles.count, isSmall && styles.smallCount] : { backgroundColor: tone === 'neutral' ? colors.borderStrong : tones[tone].solid },
          isLarge && styles.large,
          isShared && !isLarge && styles.shared,
          chosen && (isCount ? [styles.chosenCount, isSmall && styles.smallChosenCount] : isLarge ? styles.chosen : styles.chosenDot),
        ]}
      >
        {icon && <Icon name={icon} size={chosen ? 22 : 16} color={colors.inverse} />}
        {isShared && (
          <Text variant="captionStrong" color="inverse" figures style={isLarge && styles.figure}>
            {places}
          </Text>
        )}
        {isCount && (
          <Text variant="label" figures style={[styles.figure, isSmall && styles.smallFigure, chosen && styles.chosenFigure, chosen && isSmall && styles.smallChosenFigure]}>
            {count}
          </Text>
        )}
      </View>
      {isNamed && (
        <View style={[styles.under, chosen && styles.underChosen]} aria-hidden>
          <Text variant="captionStrong" color="textMuted" numberOfLines={1}>
            {label}
          </Text>
        </View>
      )}
    </Touchable>
  )
}

/** Of a window in which a whole country has room for large numbers. */
const ROOM = 600

/**
 * Borders lie inside these sizes: a dot of 14 keeps 9 points of colour between two borders of 2.5.
 * Pins have a minWidth so that a long figure can widen them, and a radius of 24 still rounds the
 * highest one, at 46. The name is placed absolutely, so it does not shift the pin.
 */
const styles = StyleSheet.create({
  target: { minWidth: target, height: target, alignItems: 'center', justifyContent: 'center' },
  pin: {
    minWidth: 14,
    height: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    borderWidth: 2.5,
    borderColor: colors.surface,
    boxShadow: '0 1px 4px rgba(20, 32, 48, 0.35)',
  },
  large: { minWidth: 32, height: 32 },
  shared: { minWidth: 22, height: 22 },
  chosenDot: { minWidth: 24, height: 24, borderWidth: 4 },
  chosen: { minWidth: 46, height: 46, borderWidth: 4 },
  count: { minWidth: 34, height: 32, paddingHorizontal: 9, borderWidth: 0, backgroundColor: colors.surface },
  chosenCount: { minWidth: 42, height: 38, backgroundColor: colors.chosen },
  smallCount: { minWidth: 30, height: 26, paddingHorizontal: 7 },
  smallChosenCount: { minWidth: 38, height: 34 },
  figure: { fontWeight: '700' },
  smallFigure: { fontSize: 13 },
  chosenFigure: { fontSize: 16, color: colors.inverse },
  smallChosenFigure: { fontSize: 15 },
  under: { position: 'absolute', top: 38, width: 140, alignItems: 'center' },
  underChosen: { top: 46 },
})
