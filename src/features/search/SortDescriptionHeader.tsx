/*
 * Shows the present order of a list as a bar that can be pressed to reverse it. It keeps no state:
 * the press calls onReverse, and text and arrow change once the owner passes another option.
 */
import { StyleSheet } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { Icon } from '../../ui/Icon'
import { optionLabel } from '../../ui/optionRows'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import type { SortOption } from './sortOptions'

interface SortDescriptionHeaderProps {
  option: SortOption
  /** Left out for an order that has no other direction. */
  onReverse?: () => void
  /** Stands before the order, where a screen has several lists. */
  sectionName?: string
}

/** The order of the list below; a press turns it round. */
export function SortDescriptionHeader({ option, onReverse, sectionName }: SortDescriptionHeaderProps) {
  // The presence of onReverse decides both whether the bar can be pressed and whether it has an
  // arrow. A sortReverse of '1' points the arrow up; any other value, undefined too, points it
  // down.
  return (
    <Touchable
      disabled={!onReverse}
      onPress={onReverse}
      style={({ pressed, hovered }) => [styles.bar, (pressed || hovered) && styles.pressed]}
      testID="sortDescription"
    >
      <Text variant="small" color="textMuted" numberOfLines={1} style={styles.words}>
        {sectionName && `${sectionName} `}
        {i18n.translate('global.sorting')}: <Text variant="label">{optionLabel(option, 'localizedString')}</Text>
      </Text>
      {onReverse && <Icon name={option.sortReverse === '1' ? 'arrow-up' : 'arrow-down'} size={18} color={theme.colors.chosen} />}
    </Touchable>
  )
}

const { colors, spacing } = theme

/**
 * The words take the free width, which keeps the arrow at the far edge and cuts a long order to
 * its one line.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: theme.target,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    backgroundColor: colors.background,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  pressed: { backgroundColor: colors.sunken },
  words: { flex: 1 },
})
