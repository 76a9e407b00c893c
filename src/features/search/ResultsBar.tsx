import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../../i18n/i18n'
import { BackButton } from '../../shell/BackButton'
import { IconButton } from '../../ui/IconButton'
import { useRoomWidth } from '../../ui/roomWidth'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { SearchBar } from './SearchBar'
import { useSearchEntry, type SearchEntryOptions } from './useSearchEntry'

interface ResultsBarProps extends SearchEntryOptions {
  /** How much was found, once that is known: its number, and what it counts. */
  count?: number | null
  found?: string
  /** Left out while there is nothing to show there, or the map is open. */
  onOpenMap?: () => void
}

/** The bar of the results: what was searched for, ready for the next search, and how much there is. */
export function ResultsBar({ count, found, onOpenMap, ...search }: ResultsBarProps) {
  const { top } = useSafeAreaInsets()
  const { open, dialog } = useSearchEntry(search)
  // In a narrow list what was searched for is worth more than what its number counts.
  const isTight = useRoomWidth() < WITH_SHORT_WORDS + LETTER * Math.max(search.text?.length ?? 0, HINT)
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <BackButton />
      {dialog}
      <SearchBar inBar text={search.text} onOpen={open}>
        {found && (
          <Text variant="note" color="textMuted" heading={1} numberOfLines={1} aria-label={found} style={styles.title}>
            {isTight && count ? i18n.formatCount(count) : found}
          </Text>
        )}
      </SearchBar>
      {onOpenMap ? (
        <IconButton icon="map" label={i18n.translate('sidebar.searchMaps')} color={theme.colors.link} onPress={onOpenMap} testId="toggleMap" />
      ) : (
        <View style={styles.edge} />
      )}
    </View>
  )
}

/** Room for everything in the bar but the words, and for one letter of them. */
const WITH_SHORT_WORDS = 260
const LETTER = 8
/** Letters of the word that stands there while nothing is searched for. */
const HINT = 5

const styles = StyleSheet.create({
  bar: { minHeight: 56, flexDirection: 'row', alignItems: 'center', paddingLeft: 4, paddingRight: theme.spacing.xs, backgroundColor: theme.colors.surface },
  edge: { width: theme.spacing.ms },
  title: { maxWidth: '60%', paddingLeft: theme.spacing.sm, paddingRight: 14, fontWeight: '500' },
})
