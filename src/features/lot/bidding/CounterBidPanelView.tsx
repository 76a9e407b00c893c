import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { BrandButton } from '../../../ui/BrandButton'
import { Money } from '../../../ui/Money'
import { theme } from '../../../ui/theme'
import { useLotPage } from '../lotPage'
import { amountText } from './amountText'
import { BidAmount } from './BidAmount'
import type { CounterBidChoice } from './bidDraft'
import { bidFaults } from './bidFaults'
import { bidSteps } from './bidSteps'
import { draftFaults } from './draftFaults'
import { OpenLotLine } from './OpenLotLine'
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

  const text = (name: string) => i18n.translate(`lotDetails.panelViews.counterBidPanelView.${name}`)
  return (
    <>
      <OpenLotLine />
      <Money
        parts={ownBid ? [{ label: i18n.translate('global.yourCurrentBid'), amount: amountText(ownBid, lot) }] : []}
        total={{ label: i18n.translate('global.sellerMinimumBid'), amount: amountText(lot.sellerMinimum, lot) }}
      />
      <View style={styles.answers}>
        <BrandButton kind="accept" text={text('acceptCounterBid')} onSubmit={() => answer('acceptSellerMinimum', lot.sellerMinimum ?? 0)} testId="acceptCounterBid" />
        <BrandButton
          kind="quiet"
          text={`${i18n.translate('global.stayAt')} ${ownBid ? amountText(ownBid, lot) : ''}`.trim()}
          onSubmit={() => answer('keepCurrentBid', ownBid)}
          testId="keepCurrentBid"
        />
      </View>
      <BidAmount
        name="counterBid"
        label={i18n.translate('global.yourBid')}
        hint={text('headerText2')}
        error={errorMessage ?? draftFaults(store.draft, lot).counterBid}
        amount={store.draft.amounts.counterBid}
        currencyCode={lot.currencyCode}
        onChange={setAmount}
        onLess={step(bidSteps.lowerCounterBid)}
        onMore={step(bidSteps.raiseCounterBid)}
        onSubmit={validateBid}
      />
      <BrandButton text={i18n.translate('global.counterBid')} onSubmit={validateBid} testId="counterBidButton" />
    </>
  )
})

const styles = StyleSheet.create({
  answers: { gap: theme.spacing.sm },
})
