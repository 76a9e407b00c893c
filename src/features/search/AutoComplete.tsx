import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { commonUtils } from '../../i18n/commonUtils'
import { i18n } from '../../i18n/i18n'
import { getRoutes } from '../../shell/routes'
import type { ScreenProps } from '../../shell/screenProperties'
import { prepareScreen } from '../../shell/screenRegistry'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { EmptyState } from '../../ui/EmptyState'
import { Icon } from '../../ui/Icon'
import { IconButton } from '../../ui/IconButton'
import { SectionHeader } from '../../ui/SectionHeader'
import { Text } from '../../ui/Text'
import { TextInputField } from '../../ui/TextInputField'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { keywordQuery, rememberKeywords } from './keywordSearch'
import { searchActions } from './searchActions'
import { EVERYTHING } from './searchQuery'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    AUTOCOMPLETE: AutoCompleteOpening
  }
}

interface AutoCompleteOpening {
  text?: string
  /** Runs the search, after this screen has closed. */
  onSearch: (text: string) => void
}

/** Suggestions carry their number of lots. */
const withoutCount = (entry: string) => entry.split('(')[0].trim()

/** The screen on which the words of a search are typed, or picked from suggestions and earlier searches. */
export function AutoComplete({ navigator, text: firstText = '', onSearch }: ScreenProps<'AUTOCOMPLETE'>) {
  const dispatch = useAppDispatch()
  const [text, setText] = useState(firstText)
  const isNarrow = useWindowDimensions().width < 380
  const placeholder = i18n.translate('global.searchbarDefaultText')
  const suggestions = useAppState((state) => state.searchResults.autoSuggestions) ?? []
  const recentSearches = useAppState((state) => state.searchResults.recentSearches)
  const hasSuggestions = useAppState((state) => !state.siteConfig.isGlobalStack) && text !== ''

  useEffect(() => {
    if (hasSuggestions) void dispatch(searchActions.getAutoSearchSuggestions(text))
    else dispatch(searchActions.clearAutoSuggestions())
  }, [dispatch, hasSuggestions, text])

  const entries = hasSuggestions ? suggestions : recentSearches

  useEffect(() => prepareScreen(getRoutes().SEARCH.screen), [])

  function run(entry: string) {
    const { q } = keywordQuery(entry)
    const keyword = q === EVERYTHING ? '' : q!
    rememberKeywords(entry)
    if (keyword) dispatch(searchActions.saveRecentSearches(keyword))
    navigator.dismissAllModals()
    onSearch(keyword)
  }

  return (
    <View style={styles.screen}>
      <View style={styles.bar}>
        <View style={styles.field}>
          <TextInputField
            icon="search"
            aria-label={i18n.translate('global.searchText')}
            placeholder={isNarrow ? commonUtils.truncateText(placeholder, 35) : placeholder}
            inputText={text}
            onChange={setText}
            onSubmitEditing={() => run(text)}
            maxLength={200}
            autoFocus
            autoCapitalize="none"
            autoCorrect={false}
            returnKeyType="search"
            trailing={text !== '' && <IconButton icon="close" label={i18n.translate('global.clear')} onPress={() => setText('')} />}
            testId="searchBarAutoComplete"
          />
        </View>
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.entries}>
        {!hasSuggestions && entries.length > 0 && <SectionHeader headerText={i18n.translate('search.recentSearches')} />}
        {!hasSuggestions && entries.length === 0 && <EmptyState icon="search" title={i18n.translate('search.typeHint')} />}
        {entries.map((entry) => (
          <Touchable
            key={entry}
            onPress={() => run(hasSuggestions ? withoutCount(entry) : entry)}
            style={({ pressed, hovered }) => [styles.entry, hovered && styles.hovered, pressed && styles.pressed]}
          >
            <Icon name={hasSuggestions ? 'search' : 'history'} size={20} color={theme.colors.textMuted} />
            <Text numberOfLines={1} style={styles.words}>
              {entry}
            </Text>
          </Touchable>
        ))}
      </ScrollView>
    </View>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  bar: {
    alignItems: 'center',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    backgroundColor: colors.background,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  field: { width: '100%', maxWidth: theme.readableWidth },
  entries: { width: '100%', maxWidth: theme.readableWidth, alignSelf: 'center' },
  entry: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: spacing.md + 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  words: { flex: 1 },
})
