/*
 * Draws one way as a tile that can be pressed, with its icon and count above its name.
 * `tile.locked` both stops the press and greys the icon and the name. The name's size depends on
 * the device first and the translated word second: 17 on a tablet, otherwise 13 if eleven letters
 * stand in a row, as in "Succursales", and 15 for the rest, as for "Gewonnen" with eight.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { isTablet } from '../../site/buildSettings'
import { Icon } from '../../ui/Icon'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'
import { CountBadge } from './CountBadge'
import { tileName, type HomeWay } from './useHomeWays'

/** "Succursales" is wider than a tile on a small phone. */
const hasLongWord = (name: string) => /[a-zà-ÿ]{11}/i.test(name)

/** One of the ways that people take every day. */
export const HomeTile = ({ tile, count, onPress, testId }: HomeWay) => (
  <Touchable
    onPress={onPress}
    disabled={tile.locked}
    aria-label={tileName(tile, count)}
    style={({ pressed, hovered }) => [styles.tile, isTablet() && styles.large, hovered && styles.hovered, pressed && styles.pressed]}
    {...getTestProperty(testId)}
  >
    <View style={styles.head}>
      <Icon name={tile.icon} size={28} color={tile.locked ? colors.textDisabled : colors.chosen} />
      <CountBadge kind={tile.badgeCountKey} count={count} />
    </View>
    <Text variant="label" color={tile.locked ? 'textDisabled' : 'text'} style={isTablet() ? styles.largeName : hasLongWord(i18n.translate(tile.titleKey)) ? styles.longName : styles.name}>
      {i18n.translate(tile.titleKey)}
    </Text>
  </Touchable>
)

/**
 * The component reads these constants only when it renders, after the module has run to its end,
 * so they may stand below it.
 */
const { colors, radii, spacing } = theme

/**
 * A basis of 28% puts at most three tiles on a line: three take 84% and leave the rest for the
 * gaps, a fourth would need 112%. `flexGrow` then fills the line.
 */
const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    flexBasis: '28%',
    // The longest names are one word.
    minWidth: 100,
    minHeight: 92,
    justifyContent: 'space-between',
    gap: spacing.sm,
    padding: 14,
    // "Gewonnen" is as wide as a tile on a small phone.
    paddingRight: 6,
    borderRadius: radii.card,
    backgroundColor: colors.surface,
    ...theme.shadows.low,
  },
  large: { minHeight: 108, paddingVertical: 18, paddingLeft: 20 },
  hovered: { ...theme.shadows.middle },
  pressed: { backgroundColor: colors.sunken },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { fontSize: 15 },
  longName: { fontSize: 13 },
  largeName: { fontSize: 17 },
})
