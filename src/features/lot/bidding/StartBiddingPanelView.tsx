import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { appStateStore } from '../../../state/appStateStore'
import { authStore } from '../../../state/member/authStore'
import { appSettingsStore } from '../../../state/site/appSettingsStore'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { lotDetailsStore } from '../lotDetailsStore'
import { amountText } from './amountText'
import { bidFaults, type BidFault } from './bidFaults'
import { bidSteps, type BidAmounts } from './bidSteps'
import { BidView } from './BidView'
import type { BidRow } from './chooseBidPanel'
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
  const [fault, setFault] = useState<BidFault>()
  /** The maximum from before the starting bid was typed. */
  const ownMaximum = useRef<number>(undefined)
  const { bar, panel } = choice
  const rows = panel?.view === 'START_BIDDING_PANEL_VIEW' ? panel.rows : []

  function setAmounts({ startingBid, setMaxBid }: BidAmounts) {
    setFault(undefined)
    ownMaximum.current = undefined
    lotDetailsStore.setBidValue('startingBid', startingBid)
    lotDetailsStore.setBidValue('setMaxBid', setMaxBid)
    // From this amount on the seller's terms propose one more increment; the member may still choose.
    appSettingsStore.setBidIncrementCheckboxValue(Boolean(lot.autoCheckIncBid && lot.autoCheckIncBid <= setMaxBid))
  }

  const readAmounts = (): BidAmounts => ({
    startingBid: lotDetailsStore.getBidValue('startingBid'),
    setMaxBid: lotDetailsStore.getBidValue('setMaxBid'),
  })

  /** Takes a lower maximum along; a digit too many that is taken back leaves nothing behind in it. */
  function typeStart(startingBid: number) {
    const maximum = ownMaximum.current ?? readAmounts().setMaxBid
    setAmounts({ startingBid, setMaxBid: Math.max(startingBid, maximum) })
    ownMaximum.current = maximum
  }

  const step = (change: typeof bidSteps.lowerStart) => () => setAmounts(change(readAmounts(), lotDetailsStore.getBidLadder(), lot))

  function validateBid() {
    const fault = bidFaults.bid(readAmounts(), lot, rows)
    setFault(fault)
    if (!fault) show('CONFIRM_BID_PANEL_VIEW')
  }

  function goFor(row: BidRow) {
    setFault(undefined)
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
  const offerHandlers = { onAmountChange: (offer: number) => lotDetailsStore.setBidValue('makeAnOfferBid', offer) }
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
          errorMessage={fault?.row === row ? fault.text : undefined}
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
