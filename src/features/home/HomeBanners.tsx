import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { Navigator } from '../../shell/Navigator'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { appStateStore, useAppState } from '../../state/appStateStore'
import { openWebLink } from '../../state/site/openWebLink'
import { Icon } from '../../ui/Icon'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { useMemberDocuments } from '../documents/useMemberDocuments'
import { homeBanners, type HomeBanner } from './homeBanners'

function openBanner({ name, opens }: HomeBanner, navigator: Navigator) {
  if (!opens) return
  if (opens === 'EARLY_BIRD_DISCOUNT') {
    const promoCode = appStateStore.getState().auth.user?.details?.accountAlert?.membershipRenewal?.discountCode
    return openWebLink('MEMBERSHIP_EARLY_BIRD_DISCOUNT_URL', { promoCode })
  }
  if (name === 'registration') analyticsUtils.logEventToGoogleAnalytics('HOME', { fromScreenForAnalytics: 'memberShipAlertBanner' })
  navigator.push(opens, name === 'renewal' ? { isRenewal: true } : undefined)
}

/** What stands between the member and bidding, each with the way to settle it. */
export function HomeBanners({ navigator }: { navigator: Navigator }) {
  const auth = useAppState((state) => state.auth)
  const siteConfig = useAppState((state) => state.siteConfig)
  const { data: documents } = useMemberDocuments({ enabled: !!siteConfig.documents?.docCheck })
  const banners = homeBanners({ auth, siteConfig, documents })
  if (banners.length === 0) return null
  return (
    <View style={styles.list}>
      {banners.map((banner) => (
        <BannerView key={banner.name} banner={banner} onPress={() => openBanner(banner, navigator)} />
      ))}
    </View>
  )
}

function BannerView({ banner: { name, tone, title, text, value, opens }, onPress }: { banner: HomeBanner; onPress: () => void }) {
  const look = theme.tones[tone]
  const colors = { backgroundColor: look.soft, borderColor: look.border }
  const content = (
    <>
      <Icon name={tone === 'info' ? 'document' : 'alert'} color={look.text} />
      <View style={styles.words}>
        {title && <Text variant="label">{i18n.translate(title)}</Text>}
        <Text variant="small">{(i18n.translate(text) || text).replace('{0}', String(value ?? ''))}</Text>
      </View>
      {opens && <Icon name="chevron-right" color={look.text} />}
    </>
  )
  const testID = `banner_${name}`
  if (!opens) {
    return (
      <View style={[styles.banner, colors]} testID={testID}>
        {content}
      </View>
    )
  }
  return (
    <Touchable onPress={onPress} style={({ pressed }) => [styles.banner, colors, pressed && styles.pressed]} testID={testID}>
      {content}
    </Touchable>
  )
}

const { radii, spacing } = theme

const styles = StyleSheet.create({
  list: { gap: spacing.sm },
  banner: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: spacing.md,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: radii.card,
  },
  pressed: { opacity: 0.8 },
  words: { flex: 1 },
})
