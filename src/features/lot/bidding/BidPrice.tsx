/*
 * Shows the price of a lot with its label, and in smaller type the member's own bids, a buy-now
 * price and notes. The component first gathers all of these as finished strings, then lays them
 * out. With isWide the prices stand under the label and only the notes go below the line;
 * otherwise prices and notes follow below together. It keeps no state, so each drawing starts from
 * the props.
 */
import { StyleSheet, View } from 'react-native'
import { holdTogether } from '../../../i18n/holdTogether'
import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import type { LotRecord } from '../../../lots/lotRecord'
import { toldBidStatus } from '../../../lots/standing'
import { showAlert } from '../../../platform/alert'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { LargeAmount } from '../../../ui/LargeAmount'
import { MarkedWord } from '../../../ui/MarkedWord'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import type { BidBarContent } from './chooseBidPanel'
import { ownBidLines } from './ownBids'
import { pageText } from './pageText'

interface BidPriceProps {
  lot: LotRecord
  site: SiteDefinition
  isSignedIn: boolean
  bar: BidBarContent
  /** Over the field in which the member names his own amount, or in a foot beside it. */
  large?: 'column' | 'foot'
  /** Has a line to itself: its name stands at one edge, the amount at the other. */
  isWide?: boolean
}

/**
 * A function, so the words are translated when the mark is pressed and not when the module loads.
 */
const explainUpcoming = () =>
  showAlert(i18n.translate('about.upcoming.lots'), i18n.translate('about.upcoming.lots.desc'), [{ text: i18n.translate('global.ok') }])

/** What a lot costs now, and what the member has to do with that. */
export function BidPrice({ lot, site, isSignedIn, bar, large, isWide }: BidPriceProps) {
  // An empty text here means that no price is drawn, and the label then takes the larger type in
  // its place.
  const amount = amountText(bar.amount, lot.currencyCode)
  const label = i18n.translate(bar.label)
  // A line with the same label as the main price is dropped, or it would stand there twice. The
  // comparison is between translated words, since the label has already been translated.
  const ownBids = isSignedIn ? ownBidLines(lot, site).filter((line) => line.label !== label).map((line) => `${line.label} ${line.amount}`) : []
  const prices = [...ownBids]
  // Below the large price a button of its own names this one.
  if (bar.buyNowPrice !== undefined && !large) {
    // Only undefined leaves this line out; a price of 0 would still be listed.
    const name = i18n.translate('lotDetails.panelViews.startBiddingPanelView.buyItNow.headerText1')
    prices.push(holdTogether(`${name} ${amountText(bar.buyNowPrice, lot.currencyCode)}`))
  }
  const notes = []
  // The member leads although the price is above his own bid: with myBid 1000 and currentBid 1500
  // the note appears, with both at 1000 it does not. A missing current bid counts as 0 and gives
  // no note.
  if (toldBidStatus(lot) === 'WINNING' && lot.myBid && (lot.currentBid ?? 0) > lot.myBid) notes.push(i18n.translate('global.increment.bid.statement'))
  if (bar.note) notes.push(large ? pageText(bar.note) : i18n.translate(bar.note))
  // The text is also the React key, so the texts of one call must differ from each other.
  const small = (texts: readonly string[]) => texts.map((text) => (
    <Text key={text} variant={large === 'column' ? 'small' : 'note'} color="textMuted" figures>
      {text}
    </Text>
  ))
  // The amounts below end in null when absent, because React Native does not accept a bare string
  // inside a View.
  return (
    <View style={styles.price}>
      <View style={isWide && styles.line}>
        <View>
          {bar.label === 'upcoming.lot' ? (
            <MarkedWord text={label} mark="info" variant="subheading" onPress={explainUpcoming} testId="upcomingLot" />
          ) : (
            <Text variant={amount ? 'note' : 'subheading'} color={amount ? 'textMuted' : 'text'}>
              {label}
            </Text>
          )}
          {isWide && small(prices)}
        </View>
        {amount && !large ? (
          <Text variant="heading" figures>
            {amount}
          </Text>
        ) : null}
        {amount && large ? <LargeAmount amount={bar.amount} currency={lot.currencyCode} isCompact={large === 'foot'} /> : null}
      </View>
      {small(isWide ? notes : [...prices, ...notes])}
    </View>
  )
}

const styles = StyleSheet.create({
  price: { flexGrow: 1, flexShrink: 1 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', columnGap: theme.spacing.ms },
})
