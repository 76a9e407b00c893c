/*
 * Draws one way to bid or buy from its entry in BID_VIEW_CONFIGS: a heading, a line with an amount
 * in it, an input or a fixed price, and a button where the entry has a text for one. An editable
 * amount is read from the draft in the page's store and is not held here. Typing and the step
 * buttons only call back to the parent, and the observer draws the row again once the draft has
 * changed.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { BrandButton } from '../../../ui/BrandButton'
import { IconButton } from '../../../ui/IconButton'
import { InlineError } from '../../../ui/InlineError'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { getTestProperty } from '../../../ui/uiUtils'
import { useLotPage } from '../lotPage'
import type { LotRecord } from '../lotRecord'
import { amountText } from './amountText'
import { BidInput } from './BidInput'
import { BID_VIEW_CONFIGS } from './bidViewConfigs'
import { Pulse } from './Pulse'

const { colors, radii, spacing } = theme

interface BidViewProps {
  /**
   * Also begins the test ids: `raiseOffer` gives `raiseOfferViewContainer` and `raiseOfferButton`.
   */
  row: keyof typeof BID_VIEW_CONFIGS
  lot: LotRecord
  onBidIncPress?: () => void
  onBidDecPress?: () => void
  /**
   * Without it even an editable row shows its amount as plain text, with neither input nor step
   * buttons.
   */
  onAmountChange?: (amount: number) => void
  onButtonPress?: () => void
  /**
   * A text that is not empty also marks the input as faulty.
   */
  errorMessage?: string
}

/** One way to get the lot: what it is, its amount, and the button that goes for it. */
export const BidView = observer(function BidView(props: BidViewProps) {
  const { row, lot, onAmountChange, errorMessage } = props
  const { bidValueKey, headerText1, headerText2, bidInputEditable, showIncDecButton, ...button } = BID_VIEW_CONFIGS[row]
  const { store } = useLotPage()
  const title = i18n.translate(headerText1)
  // A fixed price loses its fraction, so 900.75 becomes 900, and a lot without one counts as 0.
  const amount = bidInputEditable ? store.draft.amounts[bidValueKey] : Math.trunc(lot.buyTodayBid ?? 0)
  // The amount named in the second line, untruncated. It replaces the first `{}` through a
  // function, because in a plain replacement string `replace` gives sequences such as `$$` or `$&`
  // a meaning of their own, and an amount may hold a dollar sign.
  const named = amountText(row === 'raiseOffer' ? lot.offerAmt : lot.buyTodayBid, lot)
  return (
    <View style={styles.row} {...getTestProperty(`${row}ViewContainer`)}>
      <View>
        <Text variant="subheading" heading={3}>
          {title}
        </Text>
        <Text variant="small" color="textMuted">
          {i18n.translate(headerText2).replace('{}', () => named)}
        </Text>
      </View>
      <View style={styles.controls}>
        {bidInputEditable && onAmountChange ? (
          <View style={[styles.amount, showIncDecButton && styles.wholeLine]}>
            {showIncDecButton && (
              <IconButton
                icon="minus"
                ground="soft"
                label={i18n.translate('lotDetails.panelViews.lowerBid')}
                onPress={props.onBidDecPress}
                testId="bidDecrement"
              />
            )}
            <View style={styles.box}>
              <BidInput
                label={title}
                amount={amount}
                currencyCode={lot.currencyCode}
                onChange={onAmountChange}
                hasError={Boolean(errorMessage)}
              />
            </View>
            {showIncDecButton && (
              <IconButton
                icon="plus"
                ground="soft"
                label={i18n.translate('lotDetails.panelViews.raiseBid')}
                onPress={props.onBidIncPress}
                testId="bidIncrement"
              />
            )}
          </View>
        ) : (
          <Text variant="title" style={styles.price}>
            {amountText(amount, lot)}
          </Text>
        )}
        {button.bidButtonText && (
          <Pulse delay={button.pulse[0]} pause={button.pulse[1]} style={styles.button}>
            <BrandButton
              kind={button.buttonKind}
              text={i18n.translate(button.bidButtonText)}
              onSubmit={props.onButtonPress}
              testId={`${row}Button`}
            />
          </Pulse>
        )}
      </View>
      <InlineError errorMessage={errorMessage} />
    </View>
  )
})

/**
 * With step buttons the amount starts from the full width, so the main button wraps below it;
 * without them it starts from 144 and can share the line.
 */
const styles = StyleSheet.create({
  row: { gap: spacing.sm, padding: spacing.md, borderRadius: radii.card, borderWidth: 1, borderColor: colors.border },
  // A button that finds no room beside the amount takes a line of its own.
  controls: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  amount: { flexGrow: 1, flexBasis: 144, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  wholeLine: { flexBasis: '100%' },
  box: { flex: 1 },
  price: { flexGrow: 1 },
  button: { flexGrow: 1 },
})
