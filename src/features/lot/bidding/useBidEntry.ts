import { useRef, useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { showAlert } from '../../../platform/alert'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { appStateStore } from '../../../state/appStateStore'
import { authStore } from '../../../state/member/authStore'
import { useLotPage } from '../lotPage'
import { proposesIncrement } from './bidDraft'
import { bidFaults, type BidFault } from './bidFaults'
import { bidSteps, type BidAmounts } from './bidSteps'
import type { BidRow } from './chooseBidPanel'
import type { NextPanelView, PanelViewProps } from './panelView'

/** A way to get the lot other than by a bid. */
export type OtherWay = Exclude<BidRow, 'startingBid' | 'maxBid'>

const NEXT_VIEWS: Record<OtherWay, NextPanelView> = {
  buyItNow: 'CONFIRM_PURCHASE_PANEL_VIEW',
  acceptOffer: 'ACCEPT_OFFER_PANEL_VIEW',
  makeAnOffer: 'MAKE_AN_OFFER_PANEL_VIEW',
  raiseOffer: 'MAKE_AN_OFFER_PANEL_VIEW',
}

const TRACKED: Partial<Record<OtherWay, keyof typeof trackingActions>> = {
  buyItNow: 'buyItNowClickForTracking',
  makeAnOffer: 'makeAnOfferClickForTracking',
  raiseOffer: 'makeAnOfferClickForTracking',
}

/** What a member does in the form of a bid: he types and steps its amounts, and goes on to the next step. */
export function useBidEntry({ lot, navigator, show }: Pick<PanelViewProps, 'lot' | 'navigator' | 'show'>, rows: readonly BidRow[], isOnPage: boolean) {
  const { store } = useLotPage()
  const [fault, setFault] = useState<BidFault>()
  /** The maximum from before the starting bid was typed. */
  const ownMaximum = useRef<number>(undefined)

  function setAmounts({ startingBid, setMaxBid }: BidAmounts) {
    setFault(undefined)
    ownMaximum.current = undefined
    store.changeDraft({ amounts: { startingBid, setMaxBid }, takesIncrement: proposesIncrement(lot, setMaxBid), isBidChosen: true })
  }

  /** A visitor finds what he has typed when he comes back. */
  function next(view: NextPanelView) {
    if (!authStore.getIsAuthenticated()) navigator.showModal('SIGN_IN_MODAL')
    else show(view)
  }

  return {
    faultOf: (row: BidRow) => (fault?.row === row ? fault.text : undefined),

    /** Takes a lower maximum along; a digit too many that is taken back leaves nothing behind in it. */
    typeStart(startingBid: number) {
      const maximum = ownMaximum.current ?? store.draft.amounts.setMaxBid
      setAmounts({ startingBid, setMaxBid: Math.max(startingBid, maximum) })
      ownMaximum.current = maximum
    },

    typeMaximum: (setMaxBid: number) => setAmounts({ ...store.draft.amounts, setMaxBid }),

    step: (change: typeof bidSteps.lowerStart) => () => setAmounts(change(store.draft.amounts, store.facts!.ladder, lot)),

    bid() {
      const found = authStore.getIsAuthenticated() ? bidFaults.bid(store.draft.amounts, lot, rows, store.facts?.ladder) : undefined
      setFault(found)
      if (!found) next('CONFIRM_BID_PANEL_VIEW')
    },

    goFor(way: OtherWay) {
      const { isChosen, isBidChosen, amounts } = store.draft
      // Beside the button stands the amount of a bid, which he may take for that of the purchase.
      if (isOnPage && way === 'buyItNow' && isBidChosen && amounts.setMaxBid) {
        return showAlert(i18n.translate('global.Alert'), i18n.translate('global.onBuyItNowSelectionMessage'), [{ text: i18n.translate('global.ok') }])
      }
      // What is bought costs what it costs now; a field that was emptied for it is filled again.
      const price = Math.trunc(lot.buyTodayBid ?? 0)
      if (isChosen && (amounts.setMaxBid || amounts.makeAnOfferBid)) store.changeDraft({ amounts: { buyItNowBid: price, acceptOfferBid: price } })
      else store.startDraft()
      next(NEXT_VIEWS[way])
      const track = TRACKED[way]
      const { memberId } = authStore.getUserDetails()
      if (track) appStateStore.dispatch(trackingActions[track]({ lotNumber: lot.lotNumber, maxBid: lot.buyTodayBid, memberId }))
    },
  }
}
