import { observer } from 'mobx-react-lite'
import { useEffect, useEffectEvent, useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { device } from '../../../platform/device'
import { getReviewPop } from '../../../shell/getReviewPop'
import type { Navigator } from '../../../shell/Navigator'
import { SITE_CODES } from '../../../site/appConstants'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { useAppState } from '../../../state/appStateStore'
import { watchlistStore } from '../../../state/lots/watchlistStore'
import { authStore } from '../../../state/member/authStore'
import { Sheet } from '../../../ui/Sheet'
import { useDialog } from '../../../ui/useDialog'
import { useLotPage } from '../lotPage'
import type { LotRecord } from '../lotRecord'
import { AcceptOfferPanelView } from './AcceptOfferPanelView'
import { BidBar } from './BidBar'
import type { BidResult, OnTold } from './BiddingStore'
import { BidOutcomeView } from './BidOutcomeView'
import { chooseBidPanel } from './chooseBidPanel'
import { ConfirmBidPanelView } from './ConfirmBidPanelView'
import { ConfirmCounterBidPanelView } from './ConfirmCounterBidPanelView'
import { ConfirmPurchasePanelView } from './ConfirmPurchasePanelView'
import { CounterBidPanelView } from './CounterBidPanelView'
import { followBidBar } from './followBidBar'
import { MakeAnOfferPanelView } from './MakeAnOfferPanelView'
import { NoLicenseView } from './NoLicenseView'
import type { NextPanelView, PanelView, PanelViewProps } from './panelView'
import { StartBiddingPanelView } from './StartBiddingPanelView'

/** A moment to look at the lot again before being asked for a rating. */
const RATING_DELAY = 2000

const STEPS: Record<PanelView, { title: string; View: (props: PanelViewProps) => React.ReactNode }> = {
  START_BIDDING_PANEL_VIEW: { title: 'lotDetails.panelViews.startBiddingPanelView.headerText1', View: StartBiddingPanelView },
  CONFIRM_BID_PANEL_VIEW: { title: 'global.confirmBid', View: ConfirmBidPanelView },
  CONFIRM_PURCHASE_PANEL_VIEW: { title: 'global.confirmPurchase', View: ConfirmPurchasePanelView },
  MAKE_AN_OFFER_PANEL_VIEW: { title: 'global.makeAnOffer', View: MakeAnOfferPanelView },
  COUNTER_BID_PANEL_VIEW: { title: 'global.counterBid', View: CounterBidPanelView },
  CONFIRM_COUNTER_BID_PANEL_VIEW: { title: 'global.confirmBid', View: ConfirmCounterBidPanelView },
  ACCEPT_OFFER_PANEL_VIEW: { title: 'myOffers.acceptOffer', View: AcceptOfferPanelView },
}

function titleOf(view: PanelView, { bidStatus }: LotRecord, { siteCode }: SiteDefinition): string {
  // Finns confirm a purchase under the name of the offer.
  if (view === 'CONFIRM_PURCHASE_PANEL_VIEW' && siteCode === SITE_CODES.QXVLFI) return 'global.buyItNow'
  const hasBid = bidStatus === 'WINNING' || bidStatus === 'OUTBID'
  return view === 'START_BIDDING_PANEL_VIEW' && hasBid ? 'global.increaseBid' : STEPS[view].title
}

interface BidPanelProps {
  navigator: Navigator
  /** The member's highest bid as the list knows it from which the lot was opened. */
  listedMaxBid?: number
  /** The lot was opened from the live auction that will call it. */
  fromLiveAuctions?: boolean
}

/** All bidding on the open lot: a bar under the lot page, and the sheet with steps that it opens. */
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
  const { lot, navigator, listedMaxBid, fromLiveAuctions } = props
  const { store, bidding } = useLotPage()
  const site = useAppState((state) => state.siteConfig)
  const [isOpen, setOpen] = useState(false)
  const [next, setNext] = useState<NextPanelView>()
  const [result, setResult] = useState<BidResult>()

  const choice = chooseBidPanel(lot, {
    member: authStore.getUserDetails(),
    site,
    isWatched: watchlistStore.getWatchlistLots().includes(lot.lotNumber),
    listedMaxBid,
    fromLiveAuctions,
    isIos: device.platformName === 'ios',
  })
  const firstView = choice?.panel?.view
  const isLoading = store.load === 'loading' || bidding.isBusy

  function open() {
    if (!store.draft.isChosen) store.startDraft()
    setOpen(true)
  }
  function close() {
    setOpen(false)
    setNext(undefined)
    setResult(undefined)
    if (result?.deservesRating) void getReviewPop('success', RATING_DELAY)
  }
  function goBack() {
    // An answer that was one press is not left behind in the field of the counter-bid.
    const isTyped = next !== 'CONFIRM_COUNTER_BID_PANEL_VIEW' || store.draft.counterBidChoice === 'increaseBid'
    if (!isTyped) store.startDraft()
    setNext(undefined)
  }
  function tryAgain() {
    setResult(undefined)
    setNext(undefined)
  }
  const tell: OnTold = (told) => {
    if (!store.isInSight) return false
    setResult(told)
    setOpen(true)
    return true
  }

  // A sale or an answer that changes what the lot offers ends what was begun before; what was sent is still told.
  const endWhatWasBegun = useEffectEvent(() => {
    if (!result && !bidding.isBusy) close()
  })
  useEffect(() => endWhatWasBegun(), [firstView])

  const view = next ?? firstView
  const View = view && STEPS[view].View
  return (
    <>
      <BidBar
        lot={lot}
        site={site}
        isSignedIn={authStore.getIsAuthenticated()}
        bar={choice?.bar}
        follow={(action) => followBidBar(action, lot, { navigator, openPanel: open })}
        busy={isLoading}
      />
      {isOpen && (result || (choice && view && View)) && (
        <Sheet
          title={result || !view ? undefined : i18n.translate(titleOf(view, lot, site))}
          label={result?.text}
          onClose={bidding.isBusy && !result ? undefined : close}
          onBack={next && !result && !bidding.isBusy ? goBack : undefined}
          testId="bidSheet"
        >
          {result ? (
            <BidOutcomeView lot={lot} result={result} onClose={close} onChange={tryAgain} />
          ) : (
            choice && View && <View lot={lot} choice={choice} navigator={navigator} show={setNext} close={close} tell={tell} />
          )}
        </Sheet>
      )}
    </>
  )
})
