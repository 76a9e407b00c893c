import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { BrandButton } from '../../../ui/BrandButton'
import { Text } from '../../../ui/Text'
import { theme, type Tone } from '../../../ui/theme'
import { getTestProperty } from '../../../ui/uiUtils'
import type { LotRecord } from '../lotRecord'
import { amountText } from './amountText'
import type { BidBar as BidBarContent, BidBarAction } from './chooseBidPanel'

interface BidBarProps {
  lot: LotRecord
  bar: BidBarContent
  follow: (action: BidBarAction) => void
  /** The lot loads again: its figures may be about to change. */
  busy?: boolean
}

/** What the lot costs now, and the one thing to do next. */
export function BidBar({ lot, bar, follow, busy }: BidBarProps) {
  const { button, buyNowPrice } = bar
  return (
    <View style={styles.bar} {...getTestProperty('bidBar')}>
      <Figure label={i18n.translate(bar.label)} amount={amountText(bar.amount, lot)} tone={bar.tone} />
      {buyNowPrice !== undefined && (
        <Figure
          label={i18n.translate('lotDetails.panelViews.startBiddingPanelView.buyItNow.headerText1')}
          amount={amountText(buyNowPrice, lot)}
        />
      )}
      {button && (
        <BrandButton
          kind={button.action === 'pay' ? 'accept' : 'main'}
          text={i18n.translate(button.text)}
          onSubmit={() => follow(button.action)}
          busy={busy}
          customContainerStyles={styles.button}
          testId="bidBarButton"
        />
      )}
    </View>
  )
}

const Figure = ({ label, amount, tone }: { label: string; amount: string; tone?: Tone }) => (
  <View style={styles.figure}>
    <Text variant={amount ? 'small' : 'subheading'} color={amount ? 'textMuted' : 'text'}>
      {label}
    </Text>
    {amount ? (
      <Text variant="heading" tone={tone}>
        {amount}
      </Text>
    ) : null}
  </View>
)

const styles = StyleSheet.create({
  // A button that finds no room beside the amounts takes a line of its own.
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: theme.spacing.md,
    rowGap: theme.spacing.sm,
    paddingHorizontal: theme.spacing.md,
    paddingBottom: theme.spacing.md,
  },
  figure: { flexGrow: 1 },
  button: { flexGrow: 1 },
})
