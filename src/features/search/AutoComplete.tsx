import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BackButton } from '../../shell/BackButton'
import type { ScreenProps } from '../../shell/screenProperties'
import { theme } from '../../ui/theme'
import { SearchEntry } from './SearchEntry'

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

/** A phone's search while it is typed: the field stands where the results have it. */
export function AutoComplete({ navigator, text, onSearch }: ScreenProps<'AUTOCOMPLETE'>) {
  const { top } = useSafeAreaInsets()
  function search(keyword: string) {
    navigator.dismissAllModals()
    onSearch(keyword)
  }
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <SearchEntry text={text} onSearch={search} before={<BackButton />} />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: theme.colors.surface } })
