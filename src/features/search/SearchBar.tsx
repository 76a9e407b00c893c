import { useEffect, useRef, useState, type ComponentProps, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { laterPart } from '../../platform/laterPart'
import type { Navigator } from '../../shell/Navigator'
import { getRoutes } from '../../shell/routes'
import { prepareScreen } from '../../shell/screenRegistry'
import { isTablet } from '../../site/buildSettings'
import { Icon } from '../../ui/Icon'
import { Layer } from '../../ui/Layer'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'

interface SearchBarProps {
  navigator: Navigator
  /** What was searched for. */
  text?: string
  onSearch: (text: string) => void
  /** Lower and grey, beside the back button of a list. */
  inBar?: boolean
  /** At the end of the field: other ways to enter a text, or how much was found. */
  children?: ReactNode
}

const SearchDialog = laterPart(async () => (await import('./SearchDialog')).SearchDialog)

/** Looks like a field; the typing is done over the screen, where there is room for suggestions. */
export function SearchBar({ navigator, text, onSearch, inBar, children }: SearchBarProps) {
  useEffect(() => prepareScreen(getRoutes().AUTOCOMPLETE.screen), [])

  const field = useRef<View>(null)
  const [typedAt, setTypedAt] = useState<ComponentProps<typeof SearchDialog>['place']>()
  const close = () => setTypedAt(undefined)

  function open() {
    if (isTablet()) field.current?.measureInWindow((x, y, width, height) => setTypedAt({ x, y, width, height }))
    else navigator.showModal('AUTOCOMPLETE', { text, onSearch })
  }

  function search(keyword: string) {
    close()
    onSearch(keyword)
  }

  return (
    <View ref={field} style={[styles.field, inBar && styles.inBar]}>
      {typedAt && (
        <Layer kind="prompt" onBack={close}>
          <SearchDialog place={typedAt} text={text} onSearch={search} onClose={close} />
        </Layer>
      )}
      <Touchable
        onPress={open}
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
