import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../../../i18n/i18n'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { STANDING_LOOKS } from '../../../state/lots/lotStanding'
import { BrandButton } from '../../../ui/BrandButton'
import { Icon } from '../../../ui/Icon'
import type { IconName } from '../../../ui/iconPaths'
import { useScreenFoot } from '../../../ui/screenFoot'
import { Text } from '../../../ui/Text'
import { theme, type Tone } from '../../../ui/theme'
import { toneIcons } from '../../../ui/toneIcons'
import { getTestProperty } from '../../../ui/uiUtils'
import { saleBox } from '../facts/saleBox'
import type { LotRecord } from '../lotRecord'
import { standingOfLot } from '../standingOfLot'
import { useTimeLeft } from '../useTimeLeft'
import { amountText } from './amountText'
import type { BidBar as BidBarContent, BidBarAction } from './chooseBidPanel'

interface BidBarProps {
  lot: LotRecord
  site: SiteDefinition
  isSignedIn: boolean
  /** Left out for a lot that offers nothing any more: the bar then only says so. */
  bar?: BidBarContent
  follow: (action: BidBarAction) => void
  /** The lot loads again: its figures may be about to change. */
  busy?: boolean
}

/** How the member stands on the lot, how long it lasts, what it costs now, and the one thing to do next: said here alone. */
export function BidBar({ lot, site, isSignedIn, bar, follow, busy }: BidBarProps) {
  const { bottom } = useSafeAreaInsets()
  const [height, setHeight] = useState(0)
  useScreenFoot(height)
  const timeLeft = useTimeLeft(lot)
  const news = newsOf(lot, site, isSignedIn)
  if (!bar && !news) return null
  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.bar, { paddingBottom: bottom }]}
    >
      {(news || timeLeft) && <Strip news={news} timeLeft={timeLeft} />}
      {bar && (
        <View style={styles.foot} {...getTestProperty('bidBar')}>
          <Price lot={lot} site={site} isSignedIn={isSignedIn} bar={bar} />
          {bar.button && (
            <BrandButton
              kind={lot.bidStatus === 'WINNING' && bar.button.action === 'openPanel' ? 'quiet' : 'main'}
              text={i18n.translate(bar.button.text)}
              onSubmit={() => follow(bar.button!.action)}
              busy={busy}
              customContainerStyles={styles.button}
              testId="bidBarButton"
            />
          )}
        </View>
      )}
    </View>
  )
}

interface News {
  text: string
  tone: Tone
  icon?: IconName
}

/** Without news the strip only counts down. */
function newsOf(lot: LotRecord, { siteCode }: SiteDefinition, isSignedIn: boolean): News | undefined {
  if (lot.bidState === 'LIVEBID' && lot.saleDateString) return { text: i18n.translate('global.auctionInProgress'), tone: 'success', icon: 'gavel' }
  const standing = isSignedIn ? standingOfLot(lot, siteCode) : undefined
  if (standing && standing !== 'neverBid') {
    const { key, tone } = STANDING_LOOKS[standing]
    return { text: i18n.translate(key), tone }
  }
  // An offer binds whoever has made it, though it is no bid.
  if (!isSignedIn || !lot.offerAmt || lot.bidState !== 'PRELIMBID') return undefined
  return { text: `${i18n.translate('global.yourOffer')}: ${amountText(lot.offerAmt, lot)}`, tone: 'info' }
}

function Strip({ news, timeLeft }: { news?: News; timeLeft: string }) {
  const tone = news?.tone ?? 'neutral'
  const icon = news ? (news.icon ?? toneIcons[tone]) : 'clock'
  const look = theme.tones[tone]
  const isNews = tone !== 'neutral'
  return (
    <View role="status" style={[styles.strip, isNews ? { backgroundColor: look.soft } : styles.quietStrip]} {...getTestProperty('bidStatusView')}>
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

function Price({ lot, site, isSignedIn, bar }: Pick<BidBarProps, 'lot' | 'site' | 'isSignedIn'> & { bar: BidBarContent }) {
  const amount = amountText(bar.amount, lot)
  const box = saleBox(lot, site, isSignedIn)
  const notes = box.kind === 'outcome' ? [] : box.lines.map((line) => `${line.label} ${line.amount}`)
  if (bar.buyNowPrice !== undefined) {
    notes.push(`${i18n.translate('lotDetails.panelViews.startBiddingPanelView.buyItNow.headerText1')} ${amountText(bar.buyNowPrice, lot)}`)
  }
  if (bar.note) notes.push(i18n.translate(bar.note))
  return (
    <View style={styles.price}>
      <Text variant={amount ? 'note' : 'subheading'} color={amount ? 'textMuted' : 'text'}>
        {i18n.translate(bar.label)}
      </Text>
      {amount ? (
        <Text variant="heading" figures>
          {amount}
        </Text>
      ) : null}
      {notes.map((note) => (
        <Text key={note} variant="note" color="textMuted" figures>
          {note}
        </Text>
      ))}
    </View>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  bar: { backgroundColor: colors.surface, ...theme.shadows.middle },
  strip: { minHeight: 36, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: spacing.md, paddingVertical: spacing.sm },
  quietStrip: { borderTopWidth: 1, borderTopColor: colors.border },
  news: { flex: 1 },
  // A button that finds no room beside the amounts takes a line of its own.
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: spacing.ms,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.ms,
  },
  price: { flexGrow: 1, flexShrink: 1 },
  button: { flexShrink: 1 },
})
