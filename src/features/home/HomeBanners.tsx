/*
 * Collects the news for home and draws it as banners. `useHomeNews` joins the banners due for this
 * member with the notices from the content service and tells whether more is still expected.
 * `HomeBanners` calls the same hook but draws only the names it is given, which lets a parent
 * split the news between two places. A press leads through `openBanner` to a web link or a screen.
 */
import { useMemo } from 'react'
import { countText } from '../../i18n/countText'
import { i18n } from '../../i18n/i18n'
import type { Navigator } from '../../shell/Navigator'
import { ContentBlocks } from '../../shell/pages/content/ContentBlocks'
import { useContentPage } from '../../shell/pages/content/useContentPage'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { appStateStore, useAppState } from '../../state/appStateStore'
import { useLastKnown } from '../../state/lastKnown'
import { openWebLink } from '../../state/site/openWebLink'
import { Banner } from '../../ui/Banner'
import { useMemberDocuments } from '../documents/useMemberDocuments'
import { dueBanners, type HomeBanner } from './dueBanners'

function openBanner({ name, opens }: HomeBanner, navigator: Navigator) {
  if (!opens) return
  if (opens === 'EARLY_BIRD_DISCOUNT') {
    // Read at the moment of the press, so it is the current code; any missing step on the way
    // leaves it undefined.
    const promoCode = appStateStore.getState().auth.user?.details?.accountAlert?.membershipRenewal?.discountCode
    return openWebLink('MEMBERSHIP_EARLY_BIRD_DISCOUNT_URL', { promoCode })
  }
  if (name === 'registration') analyticsUtils.logEventToGoogleAnalytics('HOME', { fromScreenForAnalytics: 'memberShipAlertBanner' })
  // Only the renewal and expiry banners mark the visit as a renewal; other screens open without
  // properties.
  navigator.push(opens, name === 'renewal' || name === 'expiry' ? { isRenewal: true } : undefined)
}

/** What the content service tells everybody. */
function useNotices() {
  const { data, isPending } = useContentPage('NOTIFICATIONS')
  // Site and language are both part of the key because the notices depend on both.
  const reader = useAppState(({ siteConfig, settings }) => `${siteConfig.siteCode} ${settings.userLanguageCode}`)
  const notices = useLastKnown('notices', reader, data)
  // Remembered notices end the waiting, even while newer ones are being fetched.
  return { notices, isPending: isPending && !notices }
}

export type NewsName = HomeBanner['name'] | 'notices'

export interface NewsInPlace {
  /** Over everything else. */
  onTop: readonly NewsName[]
  /** At the end, over what advertises. */
  late: readonly NewsName[]
}

/** What has to be settled, and what everybody is told. */
export function useHomeNews() {
  const auth = useAppState((state) => state.auth)
  const siteConfig = useAppState((state) => state.siteConfig)
  const { data, isLoading } = useMemberDocuments({ enabled: !!siteConfig.documents?.docCheck })
  // Only the status is kept of each document. The memo returns the same array until `data`
  // changes, rather than a new one on each render.
  const documents = useLastKnown('documents', auth.user?.memberId, useMemo(() => data?.map(({ documentStatus }) => ({ documentStatus })), [data]))
  const banners = dueBanners({ auth, siteConfig, documents })
  const { notices = [], isPending } = useNotices()
  // Guests have no alerts to wait for; a signed-in member waits until the alerts are marked as
  // completed.
  const awaitsAlerts = !!auth.user?.isAuthenticated && !auth.isAccountAlertCompleted
  // A disabled query counts as pending but not as loading, so `isLoading` keeps sites without
  // `docCheck` from waiting forever. `names` follows the banners' order, with the notices last.
  return {
    banners,
    notices,
    names: [...banners.map(({ name }) => name), ...(notices.length ? (['notices'] as const) : [])] satisfies NewsName[],
    isPending: isPending || (isLoading && !documents) || awaitsAlerts,
  }
}

interface HomeBannersProps {
  navigator: Navigator
  /** Those that have their place here. */
  names: readonly NewsName[]
}

/** What stands between the member and bidding, each with the way to settle it. */
export function HomeBanners({ navigator, names }: HomeBannersProps) {
  const news = useHomeNews()
  const banners = news.banners.filter(({ name }) => names.includes(name))
  const draw = (banner: HomeBanner) => (
    <Banner
      key={banner.name}
      tone={banner.tone}
      title={banner.title && i18n.translate(banner.title)}
      text={bannerText(banner)}
      onPress={banner.opens && (() => openBanner(banner, navigator))}
      testId={`banner_${banner.name}`}
    />
  )
  // Splits the banners around the notices: `documents` stands over them, `renewal` below. Within
  // each part the order of `dueBanners` is kept.
  const isPressing = ({ name }: HomeBanner) => PRESSING.includes(name)
  return (
    <>
      {banners.filter(isPressing).map(draw)}
      {news.notices.length > 0 && names.includes('notices') && (
        <Banner icon="bell" testId="banner_notices">
          <ContentBlocks blocks={news.notices} variant="small" />
        </Banner>
      )}
      {banners.filter((banner) => !isPressing(banner)).map(draw)}
    </>
  )
}

/** Nobody bids before these are settled; they stand over what everybody is told. */
const PRESSING: readonly HomeBanner['name'][] = ['suspended', 'pending', 'documents']

/**
 * The text with days picks its form by the number and then puts it in for `{0}`. Any other text
 * without a translation is shown as it stands.
 */
function bannerText({ text, days = 0 }: HomeBanner) {
  if (text === 'loginResponse.expiryMembershipMessageDays') return countText(text, days).replace('{0}', String(days))
  return i18n.translateIfKnown(text) || text
}
