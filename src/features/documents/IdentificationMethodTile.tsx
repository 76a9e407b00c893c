/*
 * Draws one provider as a tile to press, with its picture if one can be shown and its name if not.
 * A picture that fails to load sets a flag in the tile's own state, and the next drawing takes the
 * name instead. Nothing clears that flag while the tile stays mounted.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { Provider } from '../../services/memberApi'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'

/** A provider's picture, or its name where there is no picture that can be shown. */
export function IdentificationMethodTile({ provider, onPress }: { provider: Provider; onPress: () => void }) {
  const [isMissing, setMissing] = useState(false)
  // With || an empty address counts as none: an empty image falls back to the icon, and if both
  // are empty the name is drawn.
  const picture = provider.image || provider.icon
  // The label of the whole tile as well, so the picture inside can carry an empty label of its
  // own.
  const name = i18n.translateIfKnown(provider.name) || provider.name
  return (
    <Touchable
      aria-label={name}
      onPress={onPress}
      style={({ pressed, hovered }) => [styles.tile, hovered && styles.hovered, pressed && styles.pressed]}
    >
      {!picture || isMissing || picture.endsWith('.svg') ? (
        <Text variant="subheading" center numberOfLines={2}>
          {name}
        </Text>
      ) : (
        <Image source={picture} accessibilityLabel="" contentFit="contain" style={styles.picture} onError={() => setMissing(true)} />
      )}
    </Touchable>
  )
}

const { colors, radii, shadows, spacing } = theme

const styles = StyleSheet.create({
  tile: {
    height: 104,
    margin: spacing.sm,
    padding: spacing.md,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.card,
    backgroundColor: colors.surface,
    ...shadows.low,
  },
  hovered: shadows.middle,
  pressed: { backgroundColor: colors.sunken },
  picture: { width: '100%', height: '100%' },
})
