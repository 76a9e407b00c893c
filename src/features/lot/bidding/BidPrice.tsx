import { StyleSheet, View } from 'react-native'
import { currencyFormat } from '../../../i18n/currencyFormat'
import { i18n } from '../../../i18n/i18n'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { Text } from '../../../ui/Text'
import { saleBox } from '../facts/saleBox'
import type { LotRecord } from '../lotRecord'
import { amountText } from './amountText'
import type { BidBar } from './chooseBidPanel'
import { pageText } from './pageTexts'

interface BidPriceProps {
  lot: LotRecord
  site: SiteDefinition
  isSignedIn: boolean
  bar: BidBar
  /** Over the field in which the member names his own amount, or in a foot beside it. */
  large?: 'column' | 'foot'
}

/** What a lot costs now, and what the member has to do with that. */
export function BidPrice({ lot, site, isSignedIn, bar, large }: BidPriceProps) {
  const amount = amountText(bar.amount, lot)
  const box = saleBox(lot, site, isSignedIn)
  const notes = box.kind === 'outcome' ? [] : box.lines.map((line) => `${line.label} ${line.amount}`)
  // Below the large price a button of its own names this one.
  if (bar.buyNowPrice !== undefined && !large) {
    notes.push(`${i18n.translate('lotDetails.panelViews.startBiddingPanelView.buyItNow.headerText1')} ${amountText(bar.buyNowPrice, lot)}`)
  }
  if (large && lot.currentAmountDue) {
    const due = i18n.formatCurrencyForLotWonLost(lot.currentAmountDue, lot.currencyCode)
    notes.push(`${i18n.translate('lotswon.currentAmount')} ${due} ${currencyFormat.specialCodes(lot.currencyCode, true)}`)
  }
  if (bar.note) notes.push(large ? pageText(bar.note) : i18n.translate(bar.note))
  return (
    <View style={styles.price}>
      <Text variant={amount ? 'note' : 'subheading'} color={amount ? 'textMuted' : 'text'}>
        {i18n.translate(bar.label)}
      </Text>
      {amount && !large ? (
        <Text variant="heading" figures>
          {amount}
        </Text>
      ) : null}
      {amount && large ? (
        <Text variant={large === 'foot' ? 'title' : 'display'} figures>
          {i18n.formatCurrency(bar.amount, lot.currencyCode)}
          <Text variant="subheading" color="textMuted" style={styles.code}>
            {` ${currencyFormat.specialCodes(lot.currencyCode, true)}`}
          </Text>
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

const styles = StyleSheet.create({
  price: { flexGrow: 1, flexShrink: 1 },
  code: { fontWeight: '500', letterSpacing: 0 },
})
