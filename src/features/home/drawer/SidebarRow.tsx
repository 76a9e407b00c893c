/*
 * Draws one pressable row: an optional icon, the text, a count badge and, for a selected row, a
 * check mark at the end. It holds no state of its own; the caller decides what is selected and
 * hears of presses through onPress. Hovering and pressing change just the background, and the
 * pressed colour wins when both apply because its style comes later in the array.
 */
import { StyleSheet } from 'react-native'
import { Icon } from '../../../ui/Icon'
import type { IconName } from '../../../ui/iconPaths'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'
import { CountBadge } from '../CountBadge'
import type { HomeCount } from '../dashboardTiles'

interface SidebarRowProps {
  text: string
  icon?: IconName
  badge?: HomeCount
  /**
   * Joins the accessibility label only above zero: the text "Bids" with 3 becomes "Bids, 3", while
   * 0 or no count leaves "Bids".
   */
  count?: number
  /** Of rows that are choices. */
  selected?: boolean
  onPress: () => void
  testId: string
}

export function SidebarRow({ text, icon, badge, count = 0, selected, onPress, testId }: SidebarRowProps) {
  return (
    <Touchable
      onPress={onPress}
      aria-label={count > 0 ? `${text}, ${count}` : text}
      chosen={selected}
      style={({ pressed, hovered }) => [styles.row, hovered && styles.hovered, pressed && styles.pressed]}
      {...getTestProperty(testId)}
    >
      {icon && <Icon name={icon} size={22} color={theme.colors.chosen} />}
      <Text variant={selected ? 'bodyStrong' : 'body'} color={selected ? 'chosen' : 'text'} numberOfLines={2} style={styles.text}>
        {text}
      </Text>
      <CountBadge kind={badge} count={count} />
      {selected && <Icon name="check" size={20} color={theme.colors.chosen} />}
    </Touchable>
  )
}

/**
 * Stands below the component that uses the styles; that works because they are read when a row
 * renders, after the module has loaded.
 */
const { colors, spacing } = theme

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
  },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  // Also names in a script that runs the other way stand in the list's line.
  text: { flex: 1, textAlign: 'left' },
})
