/*
 * Lays out the bar where a member follows and joins the sale: a coloured line of news, a meter
 * with ring and price, and the controls for bidding or signing in. One call to chooseNews gives
 * the standing, and this decides the colours of line, meter and ring, and whether an offer is
 * shown. Dock builds meter and controls once and places them below or beside each other, depending
 * on isWide. Sale state flows down through props, and presses go back through the store or the two
 * callbacks.
 */
import { observer } from 'mobx-react-lite'
import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { device } from '../../../platform/device'
import { useAppState } from '../../../state/appStateStore'
import { Icon } from '../../../ui/Icon'
import { useOwnOfflineNews } from '../../../ui/offlineNews'
import { scaledFontSize } from '../../../ui/scaledFontSize'
import { useScreenFoot } from '../../../ui/screenFoot'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { getTestProperty } from '../../../ui/uiUtils'
import { useAnnouncement } from '../../../ui/useAnnouncement'
import type { LiveAuctionStore } from '../LiveAuctionStore'
import { Flag } from '../places/Flag'
import { getBidderFlag, getBidderLocation } from '../places/bidderPlace'
import type { PlacedBid, SaleState } from '../sale/saleState'
import { BidControls } from './BidControls'
import { currencyNote } from './bidNote'
import { chooseNews, type News, type Standing } from './chooseNews'
import { PriceName } from './PriceName'
import { Ring } from './Ring'
import { RingCentre } from './RingCentre'
import { SignInToBid } from './SignInToBid'

const { colors, tones, spacing } = theme

/** Below this width ring, price and steps are smaller. */
const NARROW = 340

interface DockProps {
  store: LiveAuctionStore
  sale: SaleState
  /**
   * Of the whole dock. Meter and controls each get their share of it, which they need for fitting
   * the amounts.
   */
  width: number
  height: number
  /** With price and buttons side by side. */
  isWide: boolean
  /**
   * Used only while the user is not signed in, when SignInToBid stands in for the controls.
   */
  onSignIn: () => void
  onRegister: () => void
}

/** How the member stands, the price, and what he can do: always in the same places, so that no finger misses. */
export const Dock = observer(function Dock({ store, sale, width, height, isWide, onSignIn, onRegister }: DockProps) {
  const { line, isWinning, isMember, refusal } = store
  // Decides which controls are mounted, and in the ring how the bidder's place is worded. Being a
  // member is a separate fact from the store.
  const isSignedIn = useAppState(({ auth }) => Boolean(auth.user?.isAuthenticated))
  const site = useAppState(({ siteConfig }) => siteConfig)
  // An empty country falls through to the site's default as well, which ?? would not do.
  const viewerCountry = useAppState(({ auth }) => auth.user?.details?.country) || site.defaultCountryCode || ''
  // Chosen once here, so that line, meter and controls cannot disagree about the standing within a
  // render.
  const news = chooseNews(sale, { line, isWinning, isMember, refusal })
  const isNarrow = width < NARROW
  useScreenFoot(height)
  useOwnOfflineNews()
  // No offer is shown when the standing is gone or the lot is sold, but the controls stay mounted,
  // so the places of the buttons do not change.
  const controls = isSignedIn ? (
    <BidControls
      store={store}
      sale={sale}
      hasOffer={news.standing !== 'gone' && sale.block.phase !== 'sold'}
      width={(isWide ? ACT_WIDTH : width) - 2 * spacing.md}
      isNarrow={isNarrow}
    />
  ) : (
    <SignInToBid currency={currencyNote(site, store.currencyCode)} onSignIn={onSignIn} onRegister={onRegister} />
  )
  // In the wide layout the meter has what the controls leave over: of 700 it gets 700 - 304 = 396.
  const meter = (
    <Meter
      store={store}
      sale={sale}
      standing={news.standing}
      width={isWide ? width - ACT_WIDTH : width}
      isWide={isWide}
      isNarrow={isNarrow}
      viewerCountry={viewerCountry}
      isSignedIn={isSignedIn}
    />
  )
  // The two layouts nest the same pieces differently, so switching between them mounts meter and
  // controls anew, and local state such as running timers starts afresh.
  return (
    <View style={[styles.dock, { height }]}>
      <Standing news={news} />
      {isWide ? (
        <View style={styles.both}>
          {meter}
          <View style={styles.wideAct}>{controls}</View>
        </View>
      ) : (
        <>
          {meter}
          <View style={styles.act}>{controls}</View>
        </>
      )}
    </View>
  )
})

/**
 * Record demands a colour for every standing, so a new one cannot be forgotten. The neutral ground
 * is the one that takes dark ink.
 */
const STANDING_GROUNDS: Record<Standing, string> = {
  leads: tones.success.solid, trails: tones.danger.solid, gone: colors.text, neutral: colors.sunken,
}

/**
 * Shares its name with the imported type, which TypeScript allows because types and values live in
 * separate spaces. Texts longer than 32 letters get the smaller style.
 */
function Standing({ news: { standing, icon, text } }: { news: News }) {
  const ink = standing === 'neutral' ? 'text' : 'inverse'
  const words = i18n.translate(text).trim()
  // While loading, false is passed instead of the words.
  useAnnouncement(text !== 'global.loading' && words)
  return (
    <View role="status" aria-live={device.isWeb ? 'polite' : undefined} style={[styles.news, { backgroundColor: STANDING_GROUNDS[standing] }]} {...getTestProperty('LiveAuction_bidStatus')}>
      <Icon name={icon} color={colors[ink]} />
      <Text variant="subheading" color={ink} numberOfLines={2} style={[styles.newsText, words.length > LONGEST_NEWS && styles.longNews]}>
        {words}
      </Text>
    </View>
  )
}

/** From so many letters on the line is written in two small ones: its height stays. */
const LONGEST_NEWS = 32

/**
 * Size and digit width belong together: the width is what a digit takes at this size. A narrow
 * dock uses 36 and 27 * 0.8 = 21.6, nearly the same proportion.
 */
const PRICE_SIZE = 46
const DIGIT_WIDTH = 27

interface MeterProps {
  store: LiveAuctionStore
  sale: SaleState
  standing: Standing
  width: number
  isWide: boolean
  isNarrow: boolean
  viewerCountry: string
  isSignedIn: boolean
}

function Meter({ store, sale, standing, width, isWide, isNarrow, viewerCountry, isSignedIn }: MeterProps) {
  const { block } = sale
  const ringSize = isWide ? 116 : isNarrow ? 84 : 100
  // The last bid in the list is the current one. Before the first bid the price shown is the one
  // at which bidding would begin.
  const amount = block.bids.at(-1)?.amount ?? sale.nextBid
  const price = i18n.formatCurrency(amount, store.currencyCode)
  // The room is the width without the ring and three times spacing.md: the padding at both sides
  // and the gap between ring and price.
  const fontSize = scaledFontSize(price, isNarrow ? 36 : PRICE_SIZE, width - ringSize - 3 * spacing.md, isNarrow ? DIGIT_WIDTH * 0.8 : DIGIT_WIDTH)
  // Must stay the same function between renders: the countdown's effect depends on it, and a new
  // one would count the same second again.
  const onLastSeconds = useCallback(() => store.countLastSeconds(), [store])
  const ground = standing === 'leads' ? tones.success.soft : standing === 'trails' ? tones.danger.soft : colors.surface
  // Turns the price grey, empties the row of earlier bids and puts a wheel into the ring.
  const isGone = standing === 'gone'
  // Earlier bids leave out the current one and run from newest to oldest: 4000, 5000, 6000 gives
  // 5000, 4000. The amount is the key, so amounts within a lot have to differ.
  return (
    <View style={[styles.meter, isWide && styles.wideMeter, { backgroundColor: ground }]} {...getTestProperty('LiveAuction_bidMeter')}>
      <Ring block={block} standing={standing} size={ringSize}>
        <RingCentre
          sale={sale}
          size={ringSize * 0.8}
          isOffline={isGone}
          viewerCountry={viewerCountry}
          isSignedIn={isSignedIn}
          onLastSeconds={onLastSeconds}
        />
      </Ring>
      <View style={styles.grow}>
        <PriceName sale={sale} />
        <Text
          numberOfLines={1}
          color={isGone ? 'textDisabled' : 'text'}
          style={[styles.price, { fontSize }]}
          {...getTestProperty('LiveAuction_currentBid')}
        >
          {price}
        </Text>
        <View role="group" aria-label={i18n.translate('global.previousBids')} style={[styles.before, isWide && styles.wideBefore]} {...getTestProperty('LiveAuction_previousBids')}>
          {!isGone && block.bids.slice(0, -1).filter(({ amount: before }) => before > 0).reverse().map((bid) => (
            <BidBefore key={bid.amount} bid={bid} isNamed={isWide} currencyCode={store.currencyCode} viewerCountry={viewerCountry} />
          ))}
        </View>
      </View>
    </View>
  )
}

interface BidBeforeProps {
  bid: PlacedBid
  /** There is room for the place, too. */
  isNamed: boolean
  currencyCode: string
  viewerCountry: string
}

/**
 * The place is written out only with room for it and a known country; otherwise the flag and price
 * have to do.
 */
function BidBefore({ bid: { amount, region, country }, isNamed, currencyCode, viewerCountry }: BidBeforeProps) {
  const price = i18n.formatCurrency(amount, currencyCode)
  return (
    <View style={styles.bidBefore}>
      <Flag name={getBidderFlag(region, country, viewerCountry)} size={16} />
      <Text variant="small" color="textMuted" numberOfLines={1} style={styles.figures}>
        {isNamed && country ? `${getBidderLocation(region, country, viewerCountry, true)} ${price}` : price}
      </Text>
    </View>
  )
}

/**
 * Shared by the width given to the controls, the meter's remainder and the column's style. It must
 * stand above the styles, which read it as the module loads.
 */
const ACT_WIDTH = 304

/**
 * The line of news and, in the stacked layout, the meter have fixed heights, so longer words or a
 * missing row of bids do not shift the buttons.
 */
const styles = StyleSheet.create({
  dock: { zIndex: 1, backgroundColor: colors.surface, ...theme.shadows.middle },
  news: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, height: 44, paddingHorizontal: spacing.md },
  newsText: { flex: 1, fontWeight: '700' },
  longNews: { fontSize: 15, lineHeight: 18 },
  meter: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, height: 124, paddingHorizontal: spacing.md },
  wideMeter: { flex: 1, height: 'auto' },
  grow: { flex: 1, minWidth: 0 },
  price: { lineHeight: 50, fontWeight: '700', letterSpacing: -1.8, fontVariant: ['tabular-nums'] },
  before: { flexDirection: 'row', gap: 14, height: 22 },
  wideBefore: { flexDirection: 'column', gap: 2, height: 44, marginTop: spacing.xs },
  bidBefore: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  figures: { fontVariant: ['tabular-nums'] },
  act: { paddingHorizontal: spacing.md, borderTopWidth: 1, borderTopColor: colors.border },
  both: { flex: 1, flexDirection: 'row' },
  wideAct: { width: ACT_WIDTH, paddingHorizontal: spacing.md, borderLeftWidth: 1, borderLeftColor: colors.border },
})
