import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { BrandButton } from '../../../ui/BrandButton'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { useLotPage } from '../lotPage'
import { amountText } from './amountText'
import type { CounterBidChoice } from './bidDraft'
import { bidFaults } from './bidFaults'
import { bidSteps } from './bidSteps'
import { BidView } from './BidView'
import { draftFaults } from './draftFaults'
import type { PanelViewProps } from './panelView'
import { standingBid } from './suggestBids'

/** The sale is over, but the seller wants more than the member's bid. */
export const CounterBidPanelView = observer(function CounterBidPanelView({ lot, show }: PanelViewProps) {
  const { store } = useLotPage()
  const [errorMessage, setErrorMessage] = useState<string>()
  const ownBid = standingBid(lot)

  function setAmount(amount: number) {
    setErrorMessage(undefined)
    store.changeDraft({ amounts: { counterBid: amount } })
  }
  function answer(counterBidChoice: CounterBidChoice, counterBid: number) {
    store.changeDraft({ amounts: { counterBid }, counterBidChoice })
    show('CONFIRM_COUNTER_BID_PANEL_VIEW')
  }
  function validateBid() {
    const amount = store.draft.amounts.counterBid
    const fault = bidFaults.counterBid(amount, lot)
    if (fault) setErrorMessage(fault)
    else answer('increaseBid', amount)
  }
  const step = (change: typeof bidSteps.raiseCounterBid) => () =>
    setAmount(change(store.draft.amounts.counterBid, store.facts!.ladder, lot))

  return (
    <>
      <View>
        <Text variant="small" color="textMuted">
          {i18n.translate('global.sellerMinimumBid')}
        </Text>
        <Text variant="title">{amountText(lot.sellerMinimum, lot)}</Text>
      </View>
      <View style={styles.answers}>
        <BrandButton
          text={i18n.translate('lotDetails.panelViews.counterBidPanelView.acceptCounterBid')}
          onSubmit={() => answer('acceptSellerMinimum', lot.sellerMinimum ?? 0)}
          testId="acceptCounterBid"
        />
        <BrandButton
          kind="quiet"
          text={`${i18n.translate('global.stayAt')} ${ownBid ? amountText(ownBid, lot) : ''}`.trim()}
          onSubmit={() => answer('keepCurrentBid', ownBid)}
          testId="keepCurrentBid"
        />
      </View>
      <BidView
        row="counterBid"
        lot={lot}
        onBidIncPress={step(bidSteps.raiseCounterBid)}
        onBidDecPress={step(bidSteps.lowerCounterBid)}
        onAmountChange={setAmount}
        onButtonPress={validateBid}
        errorMessage={errorMessage ?? draftFaults(store.draft, lot).counterBid}
      />
    </>
  )
})

const styles = StyleSheet.create({
  answers: { gap: theme.spacing.sm },
})
