import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { appStateStore } from '../../../state/appStateStore'
import { authStore } from '../../../state/member/authStore'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { useLotPage } from '../lotPage'
import { amountText } from './amountText'
import { bidFaults, type BidFault } from './bidFaults'
import { bidSteps, type BidAmounts } from './bidSteps'
import { BidView } from './BidView'
import { BID_VIEW_CONFIGS } from './bidViewConfigs'
import type { BidRow } from './chooseBidPanel'
import { proposesIncrement } from './bidDraft'
import { draftFaults } from './draftFaults'
import type { NextPanelView, PanelViewProps } from './panelView'

const NEXT_VIEWS: Partial<Record<BidRow, NextPanelView>> = {
  buyItNow: 'CONFIRM_PURCHASE_PANEL_VIEW',
  acceptOffer: 'ACCEPT_OFFER_PANEL_VIEW',
  makeAnOffer: 'MAKE_AN_OFFER_PANEL_VIEW',
  raiseOffer: 'MAKE_AN_OFFER_PANEL_VIEW',
}

const TRACKED: Partial<Record<BidRow, keyof typeof trackingActions>> = {
  buyItNow: 'buyItNowClickForTracking',
  makeAnOffer: 'makeAnOfferClickForTracking',
  raiseOffer: 'makeAnOfferClickForTracking',
}

/** All ways to get a lot before its sale. */
export const StartBiddingPanelView = observer(function StartBiddingPanelView({ lot, choice, show }: PanelViewProps) {
  const { store } = useLotPage()
  const [fault, setFault] = useState<BidFault>()
  /** The maximum from before the starting bid was typed. */
  const ownMaximum = useRef<number>(undefined)
  const { bar, panel } = choice
  const rows = panel?.view === 'START_BIDDING_PANEL_VIEW' ? panel.rows : []

  function setAmounts({ startingBid, setMaxBid }: BidAmounts) {
    setFault(undefined)
    ownMaximum.current = undefined
    store.changeDraft({ amounts: { startingBid, setMaxBid }, takesIncrement: proposesIncrement(lot, setMaxBid) })
  }

  const readAmounts = (): BidAmounts => store.draft.amounts

  /** Takes a lower maximum along; a digit too many that is taken back leaves nothing behind in it. */
  function typeStart(startingBid: number) {
    const maximum = ownMaximum.current ?? readAmounts().setMaxBid
    setAmounts({ startingBid, setMaxBid: Math.max(startingBid, maximum) })
    ownMaximum.current = maximum
  }

  const step = (change: typeof bidSteps.lowerStart) => () => setAmounts(change(readAmounts(), store.facts!.ladder, lot))

  function validateBid() {
    const fault = bidFaults.bid(readAmounts(), lot, rows)
    setFault(fault)
    if (!fault) show('CONFIRM_BID_PANEL_VIEW')
  }

  function goFor(row: BidRow) {
    setFault(undefined)
    // What is bought costs what it costs now.
    const price = Math.trunc(lot.buyTodayBid ?? 0)
    store.changeDraft({ amounts: { buyItNowBid: price, acceptOfferBid: price } })
    show(NEXT_VIEWS[row])
    const track = TRACKED[row]
    const { memberId } = authStore.getUserDetails()
    if (track) appStateStore.dispatch(trackingActions[track]({ lotNumber: lot.lotNumber, maxBid: lot.buyTodayBid, memberId }))
  }

  const handlers: Partial<Record<BidRow, Partial<Parameters<typeof BidView>[0]>>> = {
    startingBid: {
      onBidIncPress: step(bidSteps.raiseStart),
      onBidDecPress: step(bidSteps.lowerStart),
      onAmountChange: typeStart,
    },
    maxBid: {
      onBidIncPress: step(bidSteps.raiseMaximum),
      onBidDecPress: step(bidSteps.lowerMaximum),
      onAmountChange: (setMaxBid) => setAmounts({ ...readAmounts(), setMaxBid }),
      onButtonPress: validateBid,
    },
  }
  const offerHandlers = { onAmountChange: (offer: number) => store.changeDraft({ amounts: { makeAnOfferBid: offer } }) }
  const outdated = draftFaults(store.draft, lot)
  function outdatedText(row: BidRow) {
    const { bidInputEditable, bidValueKey } = BID_VIEW_CONFIGS[row]
    return bidInputEditable ? outdated[bidValueKey] : undefined
  }
  const ownBid = lot.isSealedBid ? 0 : lot.myBid

  return (
    <>
      <View style={styles.summary}>
        <Line label={i18n.translate(bar.label)} amount={amountText(bar.amount, lot)} />
        {ownBid ? <Line label={i18n.translate('global.yourMaxBid')} amount={amountText(ownBid, lot)} /> : null}
      </View>
      {rows.map((row) => (
        <BidView
          key={row}
          row={row}
          lot={lot}
          onButtonPress={() => goFor(row)}
          {...(handlers[row] ?? offerHandlers)}
          errorMessage={fault?.row === row ? fault.text : outdatedText(row)}
        />
      ))}
    </>
  )
})

const Line = ({ label, amount }: { label: string; amount: string }) => (
  <View style={styles.line}>
    <Text color="textMuted">{label}</Text>
    <Text variant="bodyStrong">{amount}</Text>
  </View>
)

const styles = StyleSheet.create({
  summary: { gap: theme.spacing.xs },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: theme.spacing.md },
})
