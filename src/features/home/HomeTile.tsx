import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { Icon } from '../../ui/Icon'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'
import { CountBadge } from './CountBadge'
import type { DashboardTile } from './dashboardTiles'

export interface HomeTile {
  tile: DashboardTile & { locked?: boolean }
  count: number
  onPress: () => void
  testId: string
}

export function tileName({ titleKey }: DashboardTile, count: number) {
  const name = i18n.translate(titleKey)
  return count > 0 ? `${name}, ${count}` : name
}

/** One of the ways that people take every day. */
export const HomeTile = ({ tile, count, onPress, testId }: HomeTile) => (
  <Touchable
    onPress={onPress}
    disabled={tile.locked}
    aria-label={tileName(tile, count)}
    style={({ pressed, hovered }) => [styles.tile, hovered && styles.hovered, pressed && styles.pressed]}
    {...getTestProperty(testId)}
  >
    <TileWords tile={tile} count={count} />
  </Touchable>
)

/** Sign, number and name of a tile; on one line under a large picture. */
export function TileWords({ tile, count, inLine }: Pick<HomeTile, 'tile' | 'count'> & { inLine?: boolean }) {
  const icon = <Icon name={tile.icon} size={28} color={tile.locked ? colors.textDisabled : colors.chosen} />
  const name = (
    <Text variant="label" color={tile.locked ? 'textDisabled' : 'text'} style={[styles.name, inLine && styles.nameInLine]}>
      {i18n.translate(tile.titleKey)}
    </Text>
  )
  const badge = <CountBadge kind={tile.badgeCountKey} count={count} />
  if (!inLine) {
    return (
      <>
        <View style={styles.head}>
          {icon}
          {badge}
        </View>
        {name}
      </>
    )
  }
  return (
    <View style={styles.line}>
      {icon}
      {name}
      <View>{badge}</View>
    </View>
  )
}

const { colors, radii, spacing } = theme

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
  hovered: { ...theme.shadows.middle },
  pressed: { backgroundColor: colors.sunken },
  head: { flexDirection: 'row', gap: spacing.sm },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.ms },
  name: { fontSize: 15 },
  nameInLine: { flex: 1, fontSize: 17 },
})
