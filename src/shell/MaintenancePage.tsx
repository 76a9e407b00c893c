/*
 * Fills the screen with the root page of the site's API host and keeps a button below it that
 * opens the region dialog. The address is worked out from the stored site at each drawing, so a
 * change of site there also changes the page shown.
 */
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../i18n/i18n'
import { WebViewWrapper } from '../platform/WebViewWrapper'
import { apiHostOf } from '../services/serviceSite'
import { useAppState } from '../state/appStateStore'
import { BrandButton } from '../ui/BrandButton'
import { brandName } from '../ui/brandName'
import { theme } from '../ui/theme'
import { useDialog } from '../ui/useDialog'
import { RegionDialog } from './RegionDialog'

/** Stands alone while the services are down: the host's own page, and the way to another region. */
export function MaintenancePage() {
  const site = useAppState((state) => state.siteConfig)
  // No title bar is drawn here, so the page pads itself at top and bottom.
  const insets = useSafeAreaInsets()
  const openDialog = useDialog()
  return (
    <View style={[styles.fill, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      <WebViewWrapper url={`${apiHostOf(site)}/`} title={brandName()} startInLoadingState />
      <View style={styles.footer}>
        <BrandButton text={i18n.translate('global.selectRegionAndLanguage')} onSubmit={() => openDialog(<RegionDialog restartsAlways />)} testId="selectRegion" />
      </View>
    </View>
  )
}

/**
 * The footer takes the full width up to 480 and is centred beyond that.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: theme.colors.surface },
  footer: { alignSelf: 'center', width: '100%', maxWidth: 480, padding: theme.spacing.md },
})
