/*
 * Draws the outcome of a request on a lot: a round picture whose border and sign share one colour,
 * and the words that belong to it. The result alone gives a look for its kind; once the lot has
 * been read again, newsOfBid refines this with how the member stands now. The component is an
 * observer, so it redraws when the store's load state changes. The same tone and headline decide
 * what is drawn and what is announced, so a change to one must suit the other.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import type { LotRecord } from '../../../lots/lotRecord'
import { toldBidStatus } from '../../../lots/standing'
import { Icon } from '../../../ui/Icon'
import type { IconName } from '../../../ui/iconPaths'
import { MessageWords } from '../../../ui/MessageWords'
import { Picture } from '../../../ui/Picture'
import { Text } from '../../../ui/Text'
import { theme, type Tone } from '../../../ui/theme'
import { useAnnouncement } from '../../../ui/useAnnouncement'
import { useLotPage } from '../lotPage'
import type { BidResult } from './BiddingStore'

interface News {
  tone: Tone
  icon: IconName
  /** How one stands now. */
  headline?: TextKey
}

/**
 * The look that needs no knowledge of the lot. It serves while the lot is still being read, and
 * for results that the lot's standing does not alter.
 */
const OF_KIND: Record<BidResult['kind'], News> = {
  done: { tone: 'success', icon: 'check' },
  unknown: { tone: 'info', icon: 'clock' },
  refused: { tone: 'danger', icon: 'close' },
}

/** A bid that was taken may have been beaten in the same moment. */
function newsOfBid({ kind, isBid }: BidResult, lot: LotRecord): News {
  // The lot's standing matters only to a bid that went through. A refused bid, or a finished
  // request that was no bid, keeps the look of its kind, so a standing from an earlier bid is not
  // told as its outcome.
  if (kind !== 'done' || !isBid) return OF_KIND[kind]
  const bidStatus = toldBidStatus(lot)
  if (bidStatus === 'OUTBID') return { tone: 'danger', icon: 'alert-circle', headline: 'global.lot.outbidMessage' }
  // A standing other than WINNING leaves the headline undefined, and the result's own words then
  // become the heading.
  return { ...OF_KIND.done, headline: bidStatus === 'WINNING' ? 'bidStatus.winning' : undefined }
}

/** What has become of a request: the car itself, framed in the colour of the news. */
export const BidNews = observer(function BidNews({ lot, result }: { lot: LotRecord; result: BidResult }) {
  const { store } = useLotPage()
  // What the lot was before the bid is no news; its place is kept while the lot is read again.
  const { tone, icon, headline } = store.load === 'ready' ? newsOfBid(result, lot) : OF_KIND[result.kind]
  const color = theme.tones[tone].solid
  // True while loading even though no headline is known yet: the heading then holds a single space
  // and keeps its line. If the lot is ready and gives no headline, or the load ends in another
  // state, this turns false and the result's parts take the heading's place.
  const hasHeadline = Boolean(result.isBid && result.kind === 'done' && (headline || store.load === 'loading'))
  // A result without parts counts as one part holding its whole text, so the code below handles
  // only lists.
  const { text, parts = [{ text }] } = result
  const details = parts.map((part) => part.text).join(' ')
  // While a headline is still awaited, undefined is passed instead of words that may soon change.
  // A winning bid gives the headline, a line break and the details; an outbid one gives the
  // headline alone, because the false entry is filtered out.
  useAnnouncement(!hasHeadline ? details : headline && [i18n.translate(headline), tone !== 'danger' && details].filter(Boolean).join('\n'))
  return (
    <View role="status" style={styles.news}>
      <View style={styles.framed}>
        <Picture source={store.facts?.pictures[0]?.url ?? ''} accessibilityLabel="" contentFit="cover" style={[styles.picture, { borderColor: color }]} />
        <View style={[styles.sign, { backgroundColor: color }]}>
          <Icon name={icon} size={24} color={theme.colors.inverse} />
        </View>
      </View>
      <View style={styles.words}>
        {hasHeadline && (
          <Text variant="title" heading={2} center>
            {headline ? i18n.translate(headline) : ' '}
          </Text>
        )}
        {!hasHeadline && <MessageWords variant="subheading" heading={2} center parts={parts} />}
        <Text variant="bodyStrong" center>
          {ordinaryLetters.vehicle(lot.lotDescription)}
        </Text>
        {hasHeadline && tone !== 'danger' && <MessageWords variant="small" color="textMuted" center parts={parts} />}
      </View>
    </View>
  )
})

const { colors, spacing } = theme

const styles = StyleSheet.create({
  news: { alignItems: 'center', gap: spacing.md },
  // Its upper edge stands beside the sign that closes the sheet.
  framed: { marginTop: -spacing.sm },
  picture: { width: 128, height: 128, borderRadius: 64, borderWidth: 6, backgroundColor: colors.sunken },
  sign: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    borderWidth: 3,
    borderColor: colors.surface,
  },
  words: { gap: spacing.xs },
})
