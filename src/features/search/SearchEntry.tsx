/*
 * Turns typed or picked words into a search. The text lives in the component's own state; a change
 * of it asks the store for suggestions, which come back through the search results there, or
 * clears them where suggestions do not apply. Below the field stand either those suggestions or
 * the recent searches, drawn line by line by Entry. Submitting the field and pressing a line both
 * end in run, which notes the words and calls onSearch. SearchDialog lays all this over a pressed
 * field and relies on the sizes in SEARCH_ENTRY.
 */
import { useEffect, useState, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import { getRoutes } from '../../shell/routes'
import { prepareScreen } from '../../shell/screenRegistry'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { Icon } from '../../ui/Icon'
import { IconButton } from '../../ui/IconButton'
import { Text } from '../../ui/Text'
import { TextInputField } from '../../ui/TextInputField'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { keywordQuery, rememberKeywords } from './keywordSearch'
import { searchActions } from './searchActions'
import { EVERYTHING } from './searchQuery'

interface SearchEntryProps {
  /**
   * Read once, as the first state of the field; a later change of this prop does not reach what is
   * typed.
   */
  text?: string
  /** Runs the search; the owner has to close. */
  onSearch: (text: string) => void
  /** Before the field: the way back, where there is one. */
  before?: ReactNode
}

/** The line of its field, and what parts that from the edges where nothing stands before it. */
export const SEARCH_ENTRY = { height: 56, edge: 6 }

/** Suggestions carry their number of lots. */
const withoutCount = (entry: string) => entry.split('(')[0].trim()

/** The words of a search are typed here, or picked from suggestions and earlier searches. */
export function SearchEntry({ text: firstText = '', onSearch, before }: SearchEntryProps) {
  const dispatch = useAppDispatch()
  const [text, setText] = useState(firstText)
  const suggestions = useAppState((state) => state.searchResults.autoSuggestions) ?? []
  const recentSearches = useAppState((state) => state.searchResults.recentSearches)
  // Says which list applies, not whether it has lines: it is already true while the first
  // suggestions are on their way. On the global stack it stays false, so the recent searches
  // remain under the field while somebody types.
  const hasSuggestions = useAppState((state) => !state.siteConfig.isGlobalStack) && text !== ''

  // Measured on the list that is shown, so an empty one takes neither padding nor a heading.
  const hasEntries = (hasSuggestions ? suggestions : recentSearches).length > 0

  // An emptied field clears the suggestions in the store, so that old ones do not reappear when
  // typing starts again.
  useEffect(() => {
    if (hasSuggestions) void dispatch(searchActions.getAutoSearchSuggestions(text))
    else dispatch(searchActions.clearAutoSuggestions())
  }, [dispatch, hasSuggestions, text])

  useEffect(() => prepareScreen(getRoutes().SEARCH.screen), [])

  // A query for EVERYTHING counts as no keyword. An empty keyword is not saved among the recent
  // searches, but onSearch is still called with it, so the owner can close then too.
  function run(entry: string) {
    const { q } = keywordQuery(entry)
    const keyword = q === EVERYTHING ? '' : q!
    rememberKeywords(entry)
    if (keyword) dispatch(searchActions.saveRecentSearches(keyword))
    onSearch(keyword)
  }

  return (
    <>
      <View style={[styles.bar, !before && styles.alone]}>
        {before}
        <View style={styles.fill}>
          <TextInputField
            isPill
            icon="search"
            aria-label={i18n.translate('global.searchText')}
            placeholder={i18n.translate('global.searchbarDefaultText')}
            inputText={text}
            onChange={setText}
            onSubmitEditing={() => run(text)}
            maxLength={200}
            autoFocus
            autoCapitalize="none"
            autoCorrect={false}
            returnKeyType="search"
            trailing={
              text !== '' && (
                <IconButton icon="close" size={20} color={colors.textMuted} label={i18n.translate('global.clear')} onPress={() => setText('')} style={styles.clear} />
              )
            }
            testId="searchBarAutoComplete"
          />
        </View>
      </View>
      <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" style={styles.entries} contentContainerStyle={hasEntries && styles.list}>
        {!hasSuggestions && hasEntries && (
          <Text variant="label" color="textMuted" heading={2} style={styles.name}>
            {i18n.translate('search.recentSearches')}
          </Text>
        )}
        {hasSuggestions
          ? suggestions.map((entry, index) => (
              <Entry key={entry} text={entry} typed={text} isFirst={!index} onPress={() => run(withoutCount(entry))} />
            ))
          : recentSearches.map((entry, index) => <Entry key={entry} text={entry} isFirst={!index} onPress={() => run(entry)} />)}
      </ScrollView>
    </>
  )
}

interface EntryProps {
  text: string
  /** Stands out in a suggestion; an earlier search has none. */
  typed?: string
  isFirst: boolean
  onPress: () => void
}

function Entry({ text, typed, isFirst, onPress }: EntryProps) {
  // The match is sought in the text as shown, since the offsets cut that text and not the raw
  // entry. The press handler of the line keeps the raw one.
  const shown = ordinaryLetters.vehicle(text)
  // With 'focus ' typed and 'Ford Focus' shown, start is 5 and end is 10, so 'Focus' becomes bold.
  // Without typed words or without a match start is -1, and the text is drawn whole.
  const start = typed ? shown.toLowerCase().indexOf(typed.trim().toLowerCase()) : -1
  const end = start + (typed?.trim().length ?? 0)
  return (
    <Touchable onPress={onPress} style={({ pressed, hovered }) => [styles.entry, hovered && styles.hovered, pressed && styles.pressed]}>
      <Icon name={typed === undefined ? 'history' : 'search'} size={20} color={colors.textMuted} />
      <Text numberOfLines={1} style={[styles.words, !isFirst && styles.line]}>
        {start < 0 ? (
          shown
        ) : (
          <>
            {shown.slice(0, start)}
            <Text variant="bodyStrong">{shown.slice(start, end)}</Text>
            {shown.slice(end)}
          </>
        )}
      </Text>
    </Touchable>
  )
}

const { colors, spacing } = theme

/**
 * With nothing before the field, the side padding is SEARCH_ENTRY.edge, the amount by which
 * SearchDialog starts to the left of the pressed field. The two must agree for the fields to
 * coincide.
 */
const styles = StyleSheet.create({
  bar: { minHeight: SEARCH_ENTRY.height, flexDirection: 'row', alignItems: 'center', paddingLeft: 4, paddingRight: spacing.md, backgroundColor: colors.surface },
  alone: { paddingLeft: SEARCH_ENTRY.edge, paddingRight: SEARCH_ENTRY.edge },
  fill: { flex: 1 },
  // The ring around the field takes a point at each side.
  clear: { width: 36, height: 42, marginRight: -17 },
  entries: { flexShrink: 1 },
  list: { paddingVertical: spacing.xs },
  name: { paddingHorizontal: spacing.md, paddingTop: spacing.ms, paddingBottom: spacing.xs },
  entry: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 14, paddingLeft: spacing.md },
  hovered: { backgroundColor: colors.surfaceHovered },
  pressed: { backgroundColor: colors.sunken },
  words: { flex: 1, paddingVertical: spacing.ms, paddingRight: spacing.md },
  line: { marginTop: -1, borderTopWidth: 1, borderTopColor: colors.border },
})
