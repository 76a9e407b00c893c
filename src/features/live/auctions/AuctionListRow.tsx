/*
 * Draws one sale as a single pressable element, either a ruled row or a card, and hands the sale
 * back to the list when it is pressed. The start time is split into a large clock and a small
 * remainder, the platform code is looked up for a badge, and the state is live, counting down or
 * absent. Highlights reach the same alert by two ways: the link inside the row, and an
 * accessibility action on the row itself. The component is memoised, so it draws again only when a
 * prop changes its identity or the site's settings in the store change.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { commonUtils } from '../../../i18n/commonUtils'
import { countText } from '../../../i18n/countText'
import { dateTimeUtils } from '../../../i18n/dateTimeUtils'
import { dotted } from '../../../i18n/dotted'
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import { SaleHighlightBadges } from '../../../lots/SaleHighlightBadges'
import { showAlert } from '../../../platform/alert'
import type { AuctionRow } from '../../../services/auctionsConverter'
import { isTablet } from '../../../site/buildSettings'
import { useAppState } from '../../../state/appStateStore'
import { Icon } from '../../../ui/Icon'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import { getTestProperty } from '../../../ui/uiUtils'

const MAIN_BRAND = 'QXVL-ALL-AUC'
/**
 * Several codes share one badge. A code that is not listed gives undefined, and then no badge is
 * drawn, which is why the value type admits undefined.
 */
const PLATFORM_BADGES: Record<string, string | undefined> = {
  'Qarvel US': MAIN_BRAND, 'Qarvel CN': MAIN_BRAND, 'Qarvel UK': MAIN_BRAND, 'Qarvel IE': MAIN_BRAND, 'Qarvel MEA': MAIN_BRAND, ZRN: MAIN_BRAND,
  KTW: MAIN_BRAND, Wreckhaven: 'SITE-WH', Vyrda: 'SITE-VY',
}

interface AuctionListRowProps {
  sale: AuctionRow
  /** The day stands in place of the lane and the lots. */
  isUpcoming: boolean
  /** Stands beside others. */
  isCard?: boolean
  /**
   * Gets the sale as an argument, so a list can give one and the same function to all its rows. A
   * new function for each row would make the memo useless.
   */
  onPress: (sale: AuctionRow) => void
}

/** A sale: when, where, and whether it has begun. */
export const AuctionListRow = memo(function AuctionListRow({ sale, isUpcoming, isCard, onPress }: AuctionListRowProps) {
  const { startTime = '', facility, yardRegion, laneDesc, auctionDate, totalItems, isLive, timer, platformCode = '', saleHighlights } = sale
  const site = useAppState(({ siteConfig }) => siteConfig)
  // A start such as "09:30 AM CST" becomes the clock "09:30" and the rest "AM CST", which is
  // joined again for the small line below. An empty start gives an empty clock and an empty rest.
  const [clock = '', ...half] = startTime.split(' ')
  // Twelve hours are written without a leading zero.
  const time = dateTimeUtils.countsTo24() ? clock : clock.replace(/^0/, '')
  const badge = PLATFORM_BADGES[platformCode]
  // With no lots, totalItems stays in the list as it is, 0 or undefined, and is not turned into a
  // text such as "0 lots".
  const place = isUpcoming ? [auctionDate] : [ordinaryLetters.place(yardRegion), ordinaryLetters.place(laneDesc), totalItems && countText('global.lots', totalItems)]
  // Only for the spoken label; the visible state further down makes the same choice again, so both
  // must change together. Being live wins over a timer, and with neither the value is falsy and is
  // filtered out of the label.
  const state = isLive ? i18n.translate('global.auctionInProgress') : timer && `${i18n.translate('global.auctionStartsIn')} ${timer}`
  // Trimming turns a text of mere spaces into an empty one, which is falsy: then there is neither
  // an action nor a paragraph. The paragraph is chosen with a question mark and null, since an
  // empty string left over from && would be a bare text inside a View, which React Native does not
  // allow.
  const highlights = saleHighlights?.trim()
  // For an iPhone's screen reader the row is one thing, and what stands or is pressed inside it does not exist.
  const action = highlights && {
    accessibilityActions: [{ name: 'highlights', label: i18n.translate('global.saleHighlights') }],
    // The name of the action is not looked at, because the row declares just one. A second action
    // would need a check of the event here.
    onAccessibilityAction: () => showHighlights(highlights),
  }
  // The label is put together from the same values that are drawn, without the lane and the count
  // of lots, and empty parts are dropped so that no stray commas are read. In the countdown,
  // no-break spaces keep a number and its unit on one line.
  return (
    <Touchable
      role="link"
      aria-label={[ordinaryLetters.place(facility), isUpcoming && auctionDate, startTime, state].filter(Boolean).join(', ')}
      onPress={() => onPress(sale)}
      {...action}
      style={({ pressed, hovered }) => [styles.row, isCard ? styles.card : styles.ruled, (pressed || hovered) && styles.pressed]}
      {...getTestProperty(`sale_${sale.yardNumber}`)}
    >
      <View style={styles.when}>
        <Text variant="subheading" style={styles.time} {...getTestProperty('startTime')}>{time}</Text>
        <Text variant="caption" color="textMuted">{half.join(' ')}</Text>
      </View>
      <View style={styles.what}>
        <View style={styles.head}>
          <Text variant="bodyStrong" numberOfLines={2} style={styles.facility} {...getTestProperty('facility')}>{ordinaryLetters.place(facility)}</Text>
          {badge && <SaleHighlightBadges isSmall saleIcons={[badge]} saleHighLights={[]} siteConfig={site} />}
        </View>
        <Text variant="note" color="textMuted" {...getTestProperty('laneDesc')}>{dotted(place)}</Text>
        {isLive ? (
          <View style={styles.state}>
            <Icon name="gavel" size={16} color={theme.tones.success.text} />
            <Text variant="noteStrong" tone="success">{i18n.translate('global.auctionInProgress')}</Text>
          </View>
        ) : timer ? (
          <View style={styles.state}>
            <Icon name="clock" size={16} color={theme.colors.textMuted} />
            <Text variant="note" color="textMuted">
              {`${i18n.translate('global.auctionStartsIn')} `}
              <Text variant="noteStrong">{timer.replaceAll(' ', '\u00a0')}</Text>
            </Text>
          </View>
        ) : null}
        {highlights ? <Highlights text={highlights} /> : null}
      </View>
      <Icon name="chevron-right" color={theme.colors.textDisabled} />
    </Touchable>
  )
})

/**
 * A constant below the component that uses it: this works because it is read only on a press, long
 * after the module has been evaluated.
 */
const showHighlights = (text: string) => showAlert(i18n.translate('global.saleHighlights'), text)

function Highlights({ text }: { text: string }) {
  // A text of exactly the limit is still shown whole. On a phone, 50 characters stay as they are
  // and 51 are shortened, with the link to the full text after them.
  const limit = isTablet() ? 100 : 50
  if (text.length <= limit) return <Text variant="note" color="textMuted" style={styles.highlights}>{text}</Text>
  return (
    <Text variant="note" color="textMuted" style={styles.highlights}>
      {`${commonUtils.truncateText(text, limit)} `}
      <Text
        variant="noteStrong"
        color="link"
        role="button"
        onPress={(event) => {
          // The link lies inside the pressable row. Where presses bubble, as in a browser, the row
          // would otherwise open the sale as well as the alert.
          event.stopPropagation()
          showHighlights(text)
        }}
      >
        {i18n.translate('global.readMore')}
      </Text>
    </Text>
  )
}

const { spacing, colors } = theme

/**
 * The fixed width of the time makes the names of all sales begin at the same place. The column
 * beside it needs a minimum width of 0, or in a browser a long name could push the chevron out of
 * the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 14, paddingLeft: spacing.md, paddingRight: 12, backgroundColor: colors.surface,
  },
  ruled: { borderBottomWidth: 1, borderBottomColor: colors.border },
  card: { flex: 1, borderRadius: theme.radii.card, ...theme.shadows.low },
  pressed: { backgroundColor: colors.surfaceHovered },
  when: { width: 68, alignSelf: 'flex-start' },
  time: { lineHeight: 22, fontWeight: '700', fontVariant: ['tabular-nums'] },
  what: { flex: 1, minWidth: 0, alignSelf: 'flex-start', gap: 2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  facility: { flexShrink: 1, lineHeight: 22 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  highlights: { marginTop: 4 },
})
