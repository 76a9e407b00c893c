import { StyleSheet, View } from 'react-native'
import { commonUtils } from '../../i18n/commonUtils'
import { i18n } from '../../i18n/i18n'
import { mayUse, type GuardedPart } from '../../platform/devicePermission'
import type { Navigator } from '../../shell/Navigator'
import { useAppState } from '../../state/appStateStore'
import { IconButton } from '../../ui/IconButton'
import { theme } from '../../ui/theme'
import { openKeywordSearch, rememberKeywords, withoutCheckCharacter } from '../search/keywordSearch'
import { SearchBar } from '../search/SearchBar'
import { explainPermission } from '../../shell/explainPermission'

/** Finds vehicles by typed words, by spoken ones, and by the bar code on a vehicle. */
export function HomeSearchBar({ navigator }: { navigator: Navigator }) {
  const hasScanner = useAppState(({ siteConfig }) => !commonUtils.isUKCompany(siteConfig) && !commonUtils.isFinlandApp(siteConfig.siteCode))
  const search = (text: string) => openKeywordSearch(text, navigator)

  async function listenOrScan(part: GuardedPart) {
    if (!(await mayUse(part).catch(() => false))) return explainPermission(part)
    let isDone = false
    // A scanner reports the same code again and again.
    function searchOnce({ data }: { data: string }) {
      if (isDone || !data) return
      isDone = true
      const text = withoutCheckCharacter(data)
      rememberKeywords(text)
      search(text)
    }
    if (part === 'camera') navigator.showModal('BARCODESCANNER', { onBarCodeRead: searchOnce })
    else navigator.showModal('VOICESEARCH', { onVoiceRecognized: searchOnce })
  }

  const { chosen } = theme.colors
  return (
    <View style={styles.band}>
      <SearchBar navigator={navigator} onSearch={search}>
        <IconButton
          icon="microphone"
          label={i18n.translate('global.VoiceSearch')}
          color={chosen}
          onPress={() => void listenOrScan('microphone')}
          testId="voiceSearch"
        />
        {hasScanner && (
          <IconButton
            icon="barcode"
            label={i18n.translate('global.scan')}
            color={chosen}
            onPress={() => void listenOrScan('camera')}
            testId="CameraForBarcode"
          />
        )}
      </SearchBar>
    </View>
  )
}

const styles = StyleSheet.create({
  band: { paddingHorizontal: theme.spacing.md, paddingBottom: theme.spacing.md, backgroundColor: theme.colors.brand },
})
