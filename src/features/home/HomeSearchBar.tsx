/*
 * Puts up to two buttons into the search bar: a microphone where `canListen` holds, and a bar code
 * button where the site's configuration has bar codes. Each opens a modal and hands it the same
 * callback, so spoken and scanned texts take one path, through `readLabel` and the remembered
 * keywords to `onSearch`. Typing does not pass through here: `onOpen` goes straight to
 * `SearchBar`.
 */
import { i18n } from '../../i18n/i18n'
import { canListen } from '../../platform/speech'
import { useAppState } from '../../state/appStateStore'
import { IconButton } from '../../ui/IconButton'
import { theme } from '../../ui/theme'
import { rememberKeywords, readLabel } from '../search/keywordSearch'
import { SearchBar } from '../search/SearchBar'
import type { SearchEntryOptions, useSearchEntry } from '../search/useSearchEntry'

interface HomeSearchBarProps extends Pick<SearchEntryOptions, 'navigator' | 'onSearch'> {
  onOpen: ReturnType<typeof useSearchEntry>['open']
}

/** Finds vehicles by typed words, by spoken ones, and by the bar code on a vehicle. */
export function HomeSearchBar({ navigator, onSearch, onOpen }: HomeSearchBarProps) {
  const hasScanner = useAppState(({ siteConfig }) => siteConfig.hasBarcodes)

  // Takes an object with `data` because both modals get this one function as their callback. What
  // is remembered is the result of `readLabel`, the same text that is searched for.
  function searchFor({ data }: { data: string }) {
    const text = readLabel(data)
    rememberKeywords(text)
    onSearch(text)
  }

  const { chosen } = theme.colors
  return (
    <SearchBar onOpen={onOpen}>
      {canListen && (
        <IconButton
          icon="microphone"
          label={i18n.translate('global.VoiceSearch')}
          color={chosen}
          onPress={() => navigator.showModal('VOICESEARCH', { onVoiceRecognized: searchFor })}
          testId="voiceSearch"
        />
      )}
      {hasScanner && (
        <IconButton
          icon="barcode"
          label={i18n.translate('global.scan')}
          color={chosen}
          onPress={() => navigator.showModal('BARCODESCANNER', { onBarCodeRead: searchFor })}
          testId="CameraForBarcode"
        />
      )}
    </SearchBar>
  )
}
