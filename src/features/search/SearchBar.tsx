import { useRef, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { Icon } from '../../ui/Icon'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'

interface SearchBarProps {
  /** What was searched for. */
  text?: string
  /** `open` of `useSearchEntry`. */
  onOpen: (field: View | null) => void
  /** Lower and grey, beside the back button of a list. */
  inBar?: boolean
  /** At the end of the field: other ways to enter a text, or how much was found. */
  children?: ReactNode
}

/** Looks like a field; the typing is done over the screen, where there is room for suggestions. */
export function SearchBar({ text, onOpen, inBar, children }: SearchBarProps) {
  const field = useRef<View>(null)
  return (
    <View ref={field} style={[styles.field, inBar && styles.inBar]}>
      <Touchable
        aria-label={text && `${i18n.translate('global.searchText')}, ${text}`}
        onPress={() => onOpen(field.current)}
        style={({ pressed }) => [styles.words, inBar && styles.wordsInBar, pressed && styles.pressed]}
        {...getTestProperty('dashboardSearchBar')}
      >
        <Icon name="search" size={inBar ? 20 : 24} color={inBar ? colors.text : colors.textMuted} />
        <Text
          numberOfLines={1}
          color={text ? 'text' : 'textMuted'}
          style={[styles.text, text ? styles.typed : undefined]}
          {...getTestProperty('searchbarDefaultText')}
        >
          {text ?? i18n.translate(inBar ? 'global.searchText' : 'global.searchbarDefaultText')}
        </Text>
      </Touchable>
      {children}
    </View>
  )
}

const { colors, radii, spacing } = theme

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', paddingRight: spacing.xs, borderRadius: radii.card, backgroundColor: colors.surface },
  inBar: { flex: 1, paddingRight: 0, borderRadius: radii.round, backgroundColor: colors.sunken },
  words: {
    flex: 1,
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.ms,
    paddingLeft: spacing.md,
    borderRadius: radii.card,
  },
  wordsInBar: { minHeight: 44, paddingLeft: 14, borderRadius: radii.round },
  pressed: { opacity: 0.6 },
  text: { flex: 1, fontSize: 15 },
  typed: { fontWeight: '500' },
})
