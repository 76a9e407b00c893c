import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import { isSold } from '../../../lots/isSold'
import type { LotRecord } from '../../../lots/lotRecord'
import { STANDING_LOOKS, standingOfLot } from '../../../lots/standing'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { Icon } from '../../../ui/Icon'
import type { IconName } from '../../../ui/iconPaths'
import { Text } from '../../../ui/Text'
import { theme, type Tone } from '../../../ui/theme'
import { toneIcons } from '../../../ui/toneIcons'
import { getTestProperty } from '../../../ui/uiUtils'
import { useAnnouncement } from '../../../ui/useAnnouncement'
import { hidesSale } from '../hidesSale'
import { useTimeLeft } from '../useTimeLeft'

interface News {
  text: string
  tone: Tone
  icon?: IconName
}

/** What there is to say of the lot, and how the member stands on it; without news the strip only counts down. */
export function newsOf(lot: LotRecord, site: SiteDefinition, isSignedIn: boolean): News | undefined {
  if (hidesSale(lot, site)) return undefined
  if (lot.bidState === 'LIVEBID' && lot.saleDateString) return { text: i18n.translate('global.auctionInProgress'), tone: 'success', icon: 'gavel' }
  const standing = isSignedIn ? standingOfLot(lot) : isSold(lot) ? 'sold' : undefined
  if (standing && standing !== 'neverBid') {
    if (standing === 'awaitingApproval') return { text: i18n.translate('global.awaitingApprovalMessage'), tone: 'info' }
    if (standing === 'awarded') return { text: i18n.translate('bidStatus.G'), tone: 'warning', icon: 'wallet' }
    // After the sale nobody can do anything about it any more.
    const isLost = standing === 'outbid' && isSold(lot)
    const { key, tone } = STANDING_LOOKS[isLost ? 'sold' : standing]
    return { text: i18n.translate(key), tone }
  }
  // An offer binds whoever has made it, though it is no bid.
  if (!isSignedIn || !lot.offerAmt || lot.bidState !== 'PRELIMBID') return undefined
  return { text: labelled(i18n.translate('global.yourOffer'), i18n.formatCurrency(lot.offerAmt, lot.currencyCode)), tone: 'info' }
}

interface BidStripProps {
  lot: LotRecord
  site: SiteDefinition
  isSignedIn: boolean
  /** A line sets it off from a page that scrolls behind it. */
  lined?: boolean
  /** Stands where the time is counted down. */
  end?: string
}

/** The news about a lot, and how long it lasts. */
export function BidStrip({ lot, site, isSignedIn, lined, end }: BidStripProps) {
  const timeLeft = useTimeLeft(lot) || end
  const news = newsOf(lot, site, isSignedIn)
  useAnnouncement(news?.text, { isOnScreen: true })
  if (!news && !timeLeft) return null
  const tone = news?.tone ?? 'neutral'
  const icon = news ? (news.icon ?? toneIcons[tone]) : 'clock'
  const look = theme.tones[tone]
  const isNews = tone !== 'neutral'
  return (
    <View role="status" style={[styles.strip, isNews ? { backgroundColor: look.soft } : lined && styles.lined]} {...getTestProperty('bidStatusView')}>
      <Icon name={icon} size={20} color={look.text} />
      <Text variant={news ? 'label' : 'small'} style={[styles.news, { color: look.text }]} {...getTestProperty('bidStatusText')}>
        {news?.text ?? i18n.translate('lotDetails.lotInfoView.lotInfoTopView.timeLeft')}
      </Text>
      {timeLeft ? (
        <Text variant={news ? 'small' : 'label'} figures style={news && { color: look.text }} {...getTestProperty('timeLeft')}>
          {timeLeft}
        </Text>
      ) : null}
    </View>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  strip: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: spacing.md, paddingVertical: spacing.sm },
  lined: { borderTopWidth: 1, borderTopColor: colors.border },
  news: { flex: 1 },
})
