import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { device } from '../../../platform/device'
import type { Navigator } from '../../../shell/Navigator'
import { SITE_CODES } from '../../../site/appConstants'
import { watchlistStore } from '../../../state/lots/watchlistStore'
import { authStore } from '../../../state/member/authStore'
import { appSettingsStore } from '../../../state/site/appSettingsStore'
import { BottomPanel } from '../../../ui/BottomPanel'
import { useDialog } from '../../../ui/useDialog'
import { useLotPage } from '../lotPage'
import type { LotRecord } from '../lotRecord'
import { AcceptOfferPanelView } from './AcceptOfferPanelView'
import { BidBar } from './BidBar'
import { chooseBidPanel } from './chooseBidPanel'
import { ConfirmBidPanelView } from './ConfirmBidPanelView'
import { ConfirmCounterBidPanelView } from './ConfirmCounterBidPanelView'
import { ConfirmPurchasePanelView } from './ConfirmPurchasePanelView'
import { CounterBidPanelView } from './CounterBidPanelView'
import { followBidBar } from './followBidBar'
import { LostLotPanelView } from './LostLotPanelView'
import { MakeAnOfferPanelView } from './MakeAnOfferPanelView'
import { NoLicenseView } from './NoLicenseView'
import { PanelTitle } from './PanelTitle'
import type { NextPanelView, PanelView, PanelViewProps } from './panelView'
import { StartBiddingPanelView } from './StartBiddingPanelView'
import { UpcomingLotPanelView } from './UpcomingLotPanelView'

const PANEL_VIEWS: Record<PanelView, { title: string; View: (props: PanelViewProps) => React.ReactNode }> = {
  START_BIDDING_PANEL_VIEW: {
    title: 'lotDetails.panelViews.startBiddingPanelView.headerText1',
    View: StartBiddingPanelView,
  },
  CONFIRM_BID_PANEL_VIEW: { title: 'global.confirmBid', View: ConfirmBidPanelView },
  CONFIRM_PURCHASE_PANEL_VIEW: { title: 'global.confirmPurchase', View: ConfirmPurchasePanelView },
  MAKE_AN_OFFER_PANEL_VIEW: { title: 'global.makeAnOffer', View: MakeAnOfferPanelView },
  LOST_LOT_PANEL_VIEW: { title: 'lotDetails.panelViews.lotLostPanelView.headerText1', View: LostLotPanelView },
  UPCOMING_LOT_PANEL_VIEW: { title: 'lotDetails.panelViews.upcomingLotPanelView.headerText1', View: UpcomingLotPanelView },
  COUNTER_BID_PANEL_VIEW: { title: 'global.counterBid', View: CounterBidPanelView },
  CONFIRM_COUNTER_BID_PANEL_VIEW: { title: 'global.confirmBid', View: ConfirmCounterBidPanelView },
  ACCEPT_OFFER_PANEL_VIEW: { title: 'myOffers.acceptOffer', View: AcceptOfferPanelView },
}

/** Finns confirm a purchase under the name of the offer. */
const titleOf = (view: PanelView) =>
  view === 'CONFIRM_PURCHASE_PANEL_VIEW' && appSettingsStore.getSiteConfig()?.siteCode === SITE_CODES.QXVLFI
    ? 'global.buyItNow'
    : PANEL_VIEWS[view].title

interface BidPanelProps {
  navigator: Navigator
  /** The member's highest bid as the list knows it from which the lot was opened. */
  listedMaxBid?: number
  /** The lot was opened from the live auction that will call it. */
  fromLiveAuctions?: boolean
}

/**
 * All bidding on the open lot: a bar over the bottom of the lot page that is pulled up to a panel. It stands last in a
 * page that fills the screen, and draws nothing for a lot that offers nothing.
 */
export const BidPanel = observer(function BidPanel(props: BidPanelProps) {
  const openDialog = useDialog()
  const { store, bidding } = useLotPage()
  const { lot } = store
  const asksForLicense =
    bidding.needsLicense &&
    appSettingsStore.getSiteConfig()?.lotdetails?.bidding?.showLicenseRequiredModal === true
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
  const [isPulledUp, setPulledUp] = useState(false)
  const [next, setNext] = useState<NextPanelView>()

  const choice = chooseBidPanel(lot, {
    member: authStore.getUserDetails(),
    site: appSettingsStore.getSiteConfig() ?? {},
    isWatched: watchlistStore.getWatchlistLots().includes(lot.lotNumber),
    listedMaxBid,
    fromLiveAuctions,
    isIos: device.platformName === 'ios',
  })
  const firstView = choice?.panel?.view
  const isLoading = store.load === 'loading' || bidding.isBusy

  // A sale or an answer that changes what the lot offers ends what was begun before.
  useEffect(() => {
    setPulledUp(false)
    setNext(undefined)
  }, [firstView])

  if (!choice) return null
  const isOpen = isPulledUp && Boolean(firstView)
  const open = (isNowOpen: boolean) => {
    setPulledUp(isNowOpen)
    if (!isNowOpen) setNext(undefined)
    else if (!store.draft.isChosen) store.startDraft()
  }
  const follow: PanelViewProps['follow'] = (action) =>
    followBidBar(action, lot, { navigator, openPanel: () => open(true) })

  const view = next ?? firstView
  const View = view && PANEL_VIEWS[view].View
  const title = i18n.translate(view ? titleOf(view) : choice.bar.label)
  return (
    <BottomPanel
      open={isOpen}
      onOpenChange={open}
      label={title}
      locked={!firstView || Boolean(next) || isLoading}
      onBack={next && (() => setNext(undefined))}
      header={
        isOpen ? (
          <PanelTitle text={title} onClose={() => open(false)} />
        ) : (
          <BidBar lot={lot} bar={choice.bar} follow={follow} busy={isLoading} />
        )
      }
    >
      {View && (
        <View
          // A panel that opens again begins anew.
          key={String(isOpen)}
          lot={lot}
          choice={choice}
          navigator={navigator}
          show={setNext}
          close={() => open(false)}
          follow={follow}
        />
      )}
    </BottomPanel>
  )
})
