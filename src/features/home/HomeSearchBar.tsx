import { i18n } from '../../i18n/i18n'
import { canListen } from '../../platform/speech'
import type { Navigator } from '../../shell/Navigator'
import { useAppState } from '../../state/appStateStore'
import { IconButton } from '../../ui/IconButton'
import { theme } from '../../ui/theme'
import { openKeywordSearch, rememberKeywords, readLabel } from '../search/keywordSearch'
import { SearchBar } from '../search/SearchBar'

/** Finds vehicles by typed words, by spoken ones, and by the bar code on a vehicle. */
export function HomeSearchBar({ navigator }: { navigator: Navigator }) {
  const hasScanner = useAppState(({ siteConfig }) => siteConfig.hasBarcodes)
  const search = (text: string) => openKeywordSearch(text, navigator)

  function searchFor({ data }: { data: string }) {
    const text = readLabel(data)
    rememberKeywords(text)
    search(text)
  }

  const { chosen } = theme.colors
  return (
    <SearchBar navigator={navigator} onSearch={search}>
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
