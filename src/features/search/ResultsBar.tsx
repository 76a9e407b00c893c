import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../../i18n/i18n'
import { BackButton } from '../../shell/BackButton'
import type { Navigator } from '../../shell/Navigator'
import { IconButton } from '../../ui/IconButton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { SearchBar } from './SearchBar'

interface ResultsBarProps {
  navigator: Navigator
  /** How much was found, or what. */
  title: string
  text?: string
  onSearch: (text: string) => void
  /** The results stand on a map. */
  showsMap: boolean
  onToggleMap: () => void
}

/** The bar of the results: what was searched for, ready for the next search, and how much there is. */
export function ResultsBar({ title, showsMap, onToggleMap, ...search }: ResultsBarProps) {
  const { top } = useSafeAreaInsets()
  return (
    <View style={[styles.bar, { paddingTop: top }]}>
      <BackButton />
      <SearchBar inBar {...search}>
        <Text variant="note" color="textMuted" heading={1} numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      </SearchBar>
      <IconButton
        icon={showsMap ? 'list' : 'map'}
        label={i18n.translate(showsMap ? 'sidebar.searchList' : 'sidebar.searchMaps')}
        color={theme.colors.link}
        onPress={onToggleMap}
        testId="toggleMap"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { minHeight: 56, flexDirection: 'row', alignItems: 'center', paddingLeft: 4, paddingRight: theme.spacing.xs, backgroundColor: theme.colors.surface },
  title: { maxWidth: '60%', paddingLeft: theme.spacing.sm, paddingRight: theme.spacing.md },
})
