/*
 * Lays out the given toolbar items in one row, each with an icon, a translated caption and a dot
 * while it is active. Before drawing, it works out from the user and the site whether the `save`
 * item has to go, and hands the height it takes up to `useScreenFoot`. It keeps no state of its
 * own: a press goes straight to the item's `handleClick`.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../i18n/i18n'
import { SITE_GROUP_CODES } from '../site/appConstants'
import { Icon } from './Icon'
import { Text } from './Text'
import { useScreenFoot } from './screenFoot'
import { theme } from './theme'
import type { ToolbarItem } from './toolbarItems'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'

interface BottomToolbarProps {
  data: readonly ToolbarItem[]
  /**
   * Guests are recognised by the flag or by the `ROLE_GUEST` role, so either may be missing. With
   * no user at all nothing is hidden.
   */
  user?: { isRoleGuest?: boolean; details?: { roles?: readonly string[] } | null } | null
  siteConfig?: { countryGroupCode?: string } | null
  customStyles?: StyleProp<ViewStyle>
}

/** Guests of these sites cannot keep searches. */
const GROUPS_WITHOUT_GUEST_SEARCHES: (string | undefined)[] = [SITE_GROUP_CODES.QXVLUS, SITE_GROUP_CODES.QXVLUK]

/**
 * Used for the height handed on as well as for the items' styles, so that the two change together.
 */
const ITEM_HEIGHT = 56

/** The actions of a list, side by side under it. */
export function BottomToolbar({ data, user, siteConfig, customStyles }: BottomToolbarProps) {
  const { bottom } = useSafeAreaInsets()
  // The same inset is the bar's bottom padding: with an inset of 34 the height passed on is 56 +
  // 34 = 90.
  useScreenFoot(ITEM_HEIGHT + bottom)
  const isGuest = user?.isRoleGuest || user?.details?.roles?.includes('ROLE_GUEST')
  const hidesSave = isGuest && GROUPS_WITHOUT_GUEST_SEARCHES.includes(siteConfig?.countryGroupCode)
  // Only `save` can drop out; the others keep their order. `type` is also the React key, so each
  // may occur only once in `data`.
  const items = data.filter(({ type }) => !(type === 'save' && hidesSave))
  return (
    <View role="toolbar" style={[styles.bar, { paddingBottom: bottom }, customStyles]}>
      {items.map(({ type, text, icon, handleClick, disabled, isActive }) => (
        <Touchable
          key={type}
          disabled={disabled}
          onPress={handleClick}
          style={({ pressed, hovered }) => [
            styles.item,
            (pressed || hovered) && styles.pressed,
            type === 'apply' && styles.main,
            type === 'apply' && (pressed || hovered) && styles.mainPressed,
            disabled && styles.disabled,
          ]}
          {...getTestProperty(`toolbar_${type}`)}
        >
          <View>
            <Icon name={icon} size={22} color={type === 'apply' ? theme.colors.onPrimary : theme.colors.chosen} />
            {isActive && <View style={styles.dot} />}
          </View>
          <Text variant="captionStrong" color={type === 'apply' ? 'onPrimary' : 'text'} numberOfLines={1}>
            {i18n.translate(text)}
          </Text>
        </Touchable>
      ))}
    </View>
  )
}

const { colors, radii, spacing } = theme

/**
 * `main` takes its margins off the minimum height, so margin and button together still come to
 * `ITEM_HEIGHT` and the row grows no taller.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'center',
    backgroundColor: colors.surface,
    borderTopWidth: 1,
    borderTopColor: colors.border,
  },
  item: { flex: 1, maxWidth: 200, minHeight: ITEM_HEIGHT, alignItems: 'center', justifyContent: 'center', gap: 2, padding: spacing.xs },
  pressed: { backgroundColor: colors.sunken },
  main: { margin: spacing.xs, minHeight: ITEM_HEIGHT - 2 * spacing.xs, padding: 0, borderRadius: radii.control, backgroundColor: colors.primary },
  mainPressed: { backgroundColor: colors.primaryPressed },
  disabled: { opacity: 0.4 },
  dot: {
    position: 'absolute',
    top: -2,
    right: -6,
    width: 10,
    height: 10,
    borderRadius: radii.round,
    borderWidth: 2,
    borderColor: colors.surface,
    backgroundColor: theme.tones.success.solid,
  },
})
