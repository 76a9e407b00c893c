/*
 * Offers three answers to a seller who wants more: accept the minimum, stay at the own bid, or
 * name another amount. Each of them puts an amount and a `counterBidChoice` into the shared draft
 * and then shows the confirming panel, so nothing is submitted from here. The typed amount must
 * pass `bidFaults` first, while the two one-press answers go on directly. `place` decides on
 * wording and layout, and the caller puts its own content above through `children`.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import type { CounterBidChoice } from '../../../services/cadApi'
import { BrandButton } from '../../../ui/BrandButton'
import { theme } from '../../../ui/theme'
import { useLotPage } from '../lotPage'
import { BidAmount } from './BidAmount'
import { useHasLongFoot } from './BidFoot'
import type { BidFormProps } from './BidForm'
import { bidFaults } from './bidFaults'
import { bidSteps } from './bidSteps'
import { stayAt } from './chooseBidPanel'
import { draftFaults } from './draftFaults'

/** The sale is over, but the seller wants more than the member's bid. */
export const CounterBidForm = observer(function CounterBidForm({ lot, choice, show, place, busy, children }: BidFormProps) {
  const { store } = useLotPage()
  const [errorMessage, setErrorMessage] = useState<string>()
  // With an own bid of 0 the button to stay is given an empty amount, and `trim` removes the space
  // that this leaves at the end of its text.
  const ownBid = stayAt(choice)

  // The old message has to go with the old amount: it is shown in preference to the faults of the
  // draft, and would otherwise hide them.
  function setAmount(amount: number) {
    setErrorMessage(undefined)
    store.changeDraft({ amounts: { counterBid: amount } })
  }
  /** An answer that was one press is not left behind in the field. */
  function answer(counterBidChoice: CounterBidChoice, counterBid: number) {
    // Read before the draft is changed, so that the callback handed to `show` can put the former
    // state back. If the member had chosen 500 and then accepts a minimum of 900, the draft goes
    // on with 900 and the callback restores 500. Where nothing had been chosen, it starts a new
    // draft instead.
    const { isChosen, amounts } = store.draft
    store.changeDraft({ amounts: { counterBid }, counterBidChoice })
    show('CONFIRM_COUNTER_BID_PANEL_VIEW', () => (isChosen ? store.changeDraft({ amounts }) : store.startDraft()))
  }
  // Serves both the field and the button beside it. A fault ends here with its message, and the
  // confirming panel is not shown.
  function validateBid() {
    const amount = store.draft.amounts.counterBid
    const fault = bidFaults.counterBid(amount, lot)
    if (fault) setErrorMessage(fault)
    else answer('increaseBid', amount)
  }
  // Makes a press handler out of a step function. The amount is read at the press, not at the
  // render, so that quick presses build on each other. The facts must be loaded by then, since
  // their ladder is used without a check.
  const step = (change: typeof bidSteps.raiseCounterBid) => () =>
    setAmount(change(store.draft.amounts.counterBid, store.facts!.ladder, lot))

  const words = place ? { size: 'compact' as const } : { hint: i18n.translate('lotDetails.panelViews.counterBidPanelView.headerText2') }
  // Where a place is given, the button itself names the seller's minimum; without one it has a
  // fixed text, and the field gets a hint in place of the compact size.
  const acceptText = place
    ? fillText('lotDetails.panelViews.counterBidPanelView.acceptAmount', { amount: i18n.formatCurrency(lot.sellerMinimum, lot.currencyCode) })
    : i18n.translate('lotDetails.panelViews.counterBidPanelView.acceptCounterBid')
  // The hook stands before `&&` so that it runs on every render. With the order turned round it
  // would be skipped outside the foot, which React does not allow for hooks.
  const isLong = useHasLongFoot() && place === 'foot'
  return (
    <>
      {children}
      <View style={[styles.answers, isLong && styles.inLine]}>
        <BrandButton customContainerStyles={isLong && styles.grows} kind="accept" text={acceptText} disabled={busy} onSubmit={() => answer('acceptSellerMinimum', lot.sellerMinimum ?? 0)} testId="acceptCounterBid" />
        <BrandButton
          kind="quiet"
          customContainerStyles={isLong && styles.grows}
          disabled={busy}
          text={fillText('global.stayAt', { amount: ownBid ? amountText(ownBid, lot.currencyCode) : '' }).trim()}
          onSubmit={() => answer('keepCurrentBid', ownBid)}
          testId="keepCurrentBid"
        />
      </View>
      <View style={[styles.own, isLong && styles.inLine]}>
        <View style={isLong && styles.grows}>
          <BidAmount
            {...words}
            name="counterBid"
            label={i18n.translate('global.yourBid')}
            error={errorMessage ?? draftFaults(store.draft, lot).counterBid}
            amount={store.draft.amounts.counterBid}
            currencyCode={lot.currencyCode}
            onChange={setAmount}
            onLess={step(bidSteps.lowerCounterBid)}
            onMore={step(bidSteps.raiseCounterBid)}
            onSubmit={validateBid}
          />
        </View>
        <BrandButton kind="quiet" customContainerStyles={isLong && styles.asHighAsField} text={i18n.translate('global.makeCounterBid')} onSubmit={validateBid} busy={busy} testId="counterBidButton" />
      </View>
    </>
  )
})

const styles = StyleSheet.create({
  answers: { gap: theme.spacing.sm },
  own: { gap: theme.spacing.ms },
  inLine: { flexDirection: 'row', alignItems: 'flex-end' },
  grows: { flex: 1 },
  asHighAsField: { minHeight: 56 },
})
