import { useEffect, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { Navigator } from '../../shell/Navigator'
import { getRoutes } from '../../shell/routes'
import { prepareScreen } from '../../shell/screenRegistry'
import { Icon } from '../../ui/Icon'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'

interface SearchBarProps {
  navigator: Navigator
  /** What was searched for. */
  text?: string
  onSearch: (text: string) => void
  /** Other ways to enter a text, at the end of the field. */
  children?: ReactNode
}

/** Looks like a field; the typing is done on a screen of its own, which has room for suggestions. */
export function SearchBar({ navigator, text, onSearch, children }: SearchBarProps) {
  useEffect(() => prepareScreen(getRoutes().AUTOCOMPLETE.screen), [])

  const openAutoComplete = () => navigator.showModal('AUTOCOMPLETE', { text, onSearch })
  return (
    <View style={styles.bar}>
      <View style={styles.field}>
        <Touchable
          onPress={openAutoComplete}
          style={({ pressed, hovered }) => [styles.words, hovered && styles.hovered, pressed && styles.pressed]}
          {...getTestProperty('dashboardSearchBar')}
        >
          <Icon name="search" size={22} color={theme.colors.chosen} />
          <Text
            variant={text ? 'body' : 'small'}
            color={text ? 'text' : 'textMuted'}
            numberOfLines={text ? 1 : 2}
            style={[styles.text, !text && styles.hint]}
            {...getTestProperty('searchbarDefaultText')}
          >
            {text ?? i18n.translate('global.searchbarDefaultText')}
          </Text>
        </Touchable>
        {children}
      </View>
    </View>
  )
}

const { colors, radii, spacing } = theme

const styles = StyleSheet.create({
  bar: { paddingHorizontal: spacing.md, paddingBottom: 12, backgroundColor: colors.brand },
  field: {
    width: '100%',
    maxWidth: 1008,
    alignSelf: 'center',
    flexDirection: 'row',
    borderRadius: radii.control,
    backgroundColor: colors.surface,
  },
  words: {
    flex: 1,
    minHeight: theme.target,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: 12,
    borderRadius: radii.control,
  },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  text: { flex: 1 },
  // Beside the other ways to enter a text, a long hint takes two lines.
  hint: { lineHeight: 17 },
})
