import { observer } from 'mobx-react-lite'
import { useContext, useEffect, useRef, useState, type ReactNode } from 'react'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
import type { LotRecord } from '../../../lots/lotRecord'
import { toldBidStatus } from '../../../lots/standing'
import { device } from '../../../platform/device'
import { getReviewPop } from '../../../shell/getReviewPop'
import type { Navigator } from '../../../shell/Navigator'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { useAppState } from '../../../state/appStateStore'
import { watchlistStore } from '../../../state/lots/watchlistStore'
import { authStore } from '../../../state/member/authStore'
import { ScreenInSight } from '../../../ui/screenInSight'
import { Sheet } from '../../../ui/Sheet'
import { useDialog } from '../../../ui/useDialog'
import { useLotPage } from '../lotPage'
import { AcceptOfferPanelView } from './AcceptOfferPanelView'
import { BidBar } from './BidBar'
import type { BidResult, OnTold } from './BiddingStore'
import { BidForm, type BidFormProps } from './BidForm'
import { BidOutcomeView } from './BidOutcomeView'
import { BidSide } from './BidSide'
import { chooseBidPanel, type BidBarAction, type FirstPanelView } from './chooseBidPanel'
import { ConfirmBidPanelView } from './ConfirmBidPanelView'
import { ConfirmCounterBidPanelView } from './ConfirmCounterBidPanelView'
import { ConfirmPurchasePanelView } from './ConfirmPurchasePanelView'
import { CounterBidForm } from './CounterBidForm'
import { CounterBidPanelView } from './CounterBidPanelView'
import { followBidBar } from './followBidBar'
import { IncrementGuidelines } from './IncrementGuidelines'
import { MakeAnOfferPanelView } from './MakeAnOfferPanelView'
import { NoLicenseView } from './NoLicenseView'
import type { NextPanelView, PanelView, PanelViewProps } from './panelView'
import { StartBiddingPanelView } from './StartBiddingPanelView'
import { TermsToAccept } from './TermsToAccept'

const STEPS: Record<PanelView, { title: TextKey; View: (props: PanelViewProps) => React.ReactNode }> = {
  START_BIDDING_PANEL_VIEW: { title: 'lotDetails.panelViews.startBiddingPanelView.headerText1', View: StartBiddingPanelView },
  CONFIRM_BID_PANEL_VIEW: { title: 'global.confirmBid', View: ConfirmBidPanelView },
  CONFIRM_PURCHASE_PANEL_VIEW: { title: 'global.confirmPurchase', View: ConfirmPurchasePanelView },
  MAKE_AN_OFFER_PANEL_VIEW: { title: 'global.makeAnOffer', View: MakeAnOfferPanelView },
  COUNTER_BID_PANEL_VIEW: { title: 'global.counterBid', View: CounterBidPanelView },
  CONFIRM_COUNTER_BID_PANEL_VIEW: { title: 'global.confirmBid', View: ConfirmCounterBidPanelView },
  BID_INCREMENTS_VIEW: { title: 'bidIncrement.header', View: IncrementGuidelines },
  ACCEPT_OFFER_PANEL_VIEW: { title: 'myOffers.acceptOffer', View: AcceptOfferPanelView },
}

function titleOf(view: PanelView, { bidStatus }: LotRecord, { saysBuyItNow }: SiteDefinition): TextKey {
  if (view === 'CONFIRM_PURCHASE_PANEL_VIEW' && saysBuyItNow) return 'global.buyItNow'
  const hasBid = bidStatus === 'WINNING' || bidStatus === 'OUTBID'
  return view === 'START_BIDDING_PANEL_VIEW' && hasBid ? 'global.increaseBid' : STEPS[view].title
}

/** A step behind the first one. */
interface Step {
  view: NextPanelView
  undo?: () => void
  /** The step to which it belongs, and to which it leads back. */
  before?: Step
}

/** A bar that opens a sheet, or the first step on the page itself; over the page stands what is only to be read. */
export type BidPlace = 'bar' | 'column' | 'foot' | 'head'

export interface BidPanelProps {
  navigator: Navigator
  place: BidPlace
  /** The member's highest bid as the list knows it from which the lot was opened. */
  listedMaxBid?: number
  /** The lot was opened from the live auction that will call it. */
  fromLiveAuctions?: boolean
  /** Shows that auction again where the page lies over it; left out where it is a screen further down. */
  onReturnToSale?: () => void
  /** When the member asked elsewhere to raise his offer on this lot: the sheet for it opens, each time anew. */
  offerAskedAt?: number
}

/** The first steps where they stand on the page itself. */
const FORMS: Record<FirstPanelView['view'], (props: BidFormProps) => ReactNode> = {
  START_BIDDING_PANEL_VIEW: BidForm,
  COUNTER_BID_PANEL_VIEW: CounterBidForm,
}

/** All bidding on the open lot: what the page shows of it, and the sheet with the further steps. */
export const BidPanel = observer(function BidPanel(props: BidPanelProps) {
  const openDialog = useDialog()
  const { store, bidding } = useLotPage()
  const { lot } = store
  const hasLicensePrompt = useAppState((state) => state.siteConfig.lotdetails?.bidding?.showLicenseRequiredModal === true)
  const asksForLicense = bidding.needsLicense && hasLicensePrompt
  useEffect(() => {
    if (!asksForLicense) return
    bidding.setNeedsLicense(false)
    openDialog(<NoLicenseView navigator={props.navigator} />)
  }, [asksForLicense, bidding, openDialog, props.navigator])

  return lot ? <LotPanel lot={lot} {...props} /> : null
})

const LotPanel = observer(function LotPanel(props: BidPanelProps & { lot: LotRecord }) {
  const { lot, navigator, place, listedMaxBid, fromLiveAuctions, offerAskedAt } = props
  const { store, bidding } = useLotPage()
  const site = useAppState((state) => state.siteConfig)
  const isSignedIn = authStore.getIsAuthenticated()
  const isOnPage = place !== 'bar'
  const isInSight = useContext(ScreenInSight)
  const [isOpen, setOpen] = useState(false)
  const [next, setNext] = useState<Step>()
  const [result, setResult] = useState<BidResult>()

  const choice = chooseBidPanel(lot, {
    member: authStore.getUserDetails(),
    site,
    isWatched: watchlistStore.getWatchlistLots().includes(lot.lotNumber),
    listedMaxBid,
    fromLiveAuctions,
    isIos: device.platformName === 'ios',
    isOnPage,
  })
  const firstView = choice?.panel?.view
  const isLoading = store.load === 'loading' || bidding.isBusy

  function open() {
    if (!store.draft.isChosen) store.startDraft()
    setOpen(true)
  }
  function leaveStep() {
    if (result?.kind !== 'done') next?.undo?.()
    setNext(next?.before)
    setResult(undefined)
  }
  function leaveAll() {
    setOpen(false)
    setNext(undefined)
    setResult(undefined)
  }
  function close() {
    if (result?.kind !== 'done') (next?.before ?? next)?.undo?.()
    leaveAll()
    if (result?.deservesRating && toldBidStatus(lot) !== 'OUTBID') void getReviewPop('success')
  }
  const shown = useRef<BidResult>(undefined)
  useEffect(() => {
    shown.current = result
    return () => (shown.current = undefined)
  }, [result])
  const tell: OnTold = (told) => {
    if (told.replaces && told.replaces !== shown.current) return false
    if (!store.isInSight) {
      // A message tells it there. The step that is done must not wait here, filled in for a second bid.
      if (told.kind === 'done') leaveAll()
      return false
    }
    setResult(told)
    setOpen(true)
    return true
  }

  // These act on one change each. `useEffectEvent` would keep what the first drawing knew: React does not renew it in an observer.
  /* oxlint-disable react-hooks/exhaustive-deps */

  // A sale or an answer that changes what the lot offers ends what was begun before; what was sent is still told.
  useEffect(() => {
    if (!result && !bidding.isBusy) close()
  }, [firstView])

  // On the page the amounts are always in sight: they follow the lot until the member chooses his own.
  useEffect(() => {
    if (isOnPage && !next && !store.draft.isChosen) store.startDraft()
  }, [lot, next])

  const takesOffer = choice?.panel?.view === 'START_BIDDING_PANEL_VIEW' && choice.panel.rows.some((row) => row === 'makeAnOffer' || row === 'raiseOffer')
  const answeredAt = useRef<number>(undefined)
  // Some lots take an offer only once the member's own one has been read, a moment after the lot: by then he may do something else.
  useEffect(() => {
    if (!offerAskedAt || offerAskedAt === answeredAt.current || !takesOffer || choice.bar.button?.action !== 'openPanel') return
    answeredAt.current = offerAskedAt
    if (isOpen || next) return
    open()
    setNext({ view: 'MAKE_AN_OFFER_PANEL_VIEW' })
  }, [offerAskedAt, takesOffer])
  /* oxlint-enable react-hooks/exhaustive-deps */

  const steps = { lot, navigator, close, show: (view: NextPanelView, undo?: () => void) => setNext({ view, undo, before: next }) }
  const follow = (action: BidBarAction) => followBidBar(action, lot, { navigator, openPanel: open, returnToSale: props.onReturnToSale })
  const bar = { lot, site, isSignedIn, bar: choice?.bar, busy: isLoading, follow }
  const leadsToPanel = choice?.bar.button?.action === 'openPanel' || !isSignedIn
  const Form = firstView && leadsToPanel && FORMS[firstView]

  const view = next?.view ?? (isOnPage ? undefined : firstView)
  const View = view && STEPS[view].View
  const title = result?.asksForTerms ? 'settings.memberTermsAndConditionTitle' : !result && view ? titleOf(view, lot, site) : undefined
  return (
    <>
      {isOnPage ? (
        <BidSide
          {...bar}
          place={place}
          form={Form && place !== 'head' ? (price) => <Form {...steps} choice={choice!} place={place} busy={isLoading}>{price}</Form> : undefined}
        />
      ) : (
        <BidBar {...bar} />
      )}
      {isInSight && (isOpen || next) && (result || (choice && View)) && (
        <Sheet
          title={title && i18n.translate(title)}
          label={result?.text}
          onClose={bidding.isBusy && !result ? undefined : close}
          onBack={next && (!isOnPage || next.before) && !result && !bidding.isBusy ? leaveStep : undefined}
          testId="bidSheet"
        >
          {result?.asksForTerms ? (
            <TermsToAccept onAccepted={() => setResult(undefined)} />
          ) : result ? (
            <BidOutcomeView lot={lot} result={result} onClose={close} onChange={firstView && (isOnPage ? close : leaveStep)} />
          ) : (
            choice && View && <View {...steps} choice={choice} tell={tell} />
          )}
        </Sheet>
      )}
    </>
  )
})
