import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { appStateStore } from '../../../state/appStateStore'
import { authStore } from '../../../state/member/authStore'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { Money } from '../../../ui/Money'
import { useLotPage } from '../lotPage'
import { amountText } from './amountText'
import { BidAmount } from './BidAmount'
import { proposesIncrement } from './bidDraft'
import { bidFaults, type BidFault } from './bidFaults'
import { bidSteps, type BidAmounts } from './bidSteps'
import type { BidRow } from './chooseBidPanel'
import { draftFaults } from './draftFaults'
import { EligibilityReasons } from './EligibilityReasons'
import { OpenLotLine } from './OpenLotLine'
import type { NextPanelView, PanelViewProps } from './panelView'

type OtherWay = Exclude<BidRow, 'startingBid' | 'maxBid'>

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

const text = (name: string) => i18n.translate(`lotDetails.panelViews.startBiddingPanelView.${name}`)
const isOtherWay = (row: BidRow): row is OtherWay => row !== 'startingBid' && row !== 'maxBid'

/** The amount of a bid; below it the other ways to get the lot, each of which has its own step. */
export const StartBiddingPanelView = observer(function StartBiddingPanelView({ lot, choice, navigator, show, close }: PanelViewProps) {
  const { store } = useLotPage()
  const [fault, setFault] = useState<BidFault>()
  /** The maximum from before the starting bid was typed. */
  const ownMaximum = useRef<number>(undefined)
  const { bar, panel } = choice
  const rows = panel?.view === 'START_BIDDING_PANEL_VIEW' ? panel.rows : []
  const { amounts } = store.draft

  function setAmounts({ startingBid, setMaxBid }: BidAmounts) {
    setFault(undefined)
    ownMaximum.current = undefined
    store.changeDraft({ amounts: { startingBid, setMaxBid }, takesIncrement: proposesIncrement(lot, setMaxBid) })
  }

  /** Takes a lower maximum along; a digit too many that is taken back leaves nothing behind in it. */
  function typeStart(startingBid: number) {
    const maximum = ownMaximum.current ?? store.draft.amounts.setMaxBid
    setAmounts({ startingBid, setMaxBid: Math.max(startingBid, maximum) })
    ownMaximum.current = maximum
  }

  const step = (change: typeof bidSteps.lowerStart) => () => setAmounts(change(store.draft.amounts, store.facts!.ladder, lot))

  function validateBid() {
    const found = bidFaults.bid(store.draft.amounts, lot, rows)
    setFault(found)
    if (!found) show('CONFIRM_BID_PANEL_VIEW')
  }

  function goFor(way: OtherWay) {
    // What is bought costs what it costs now.
    const price = Math.trunc(lot.buyTodayBid ?? 0)
    store.changeDraft({ amounts: { buyItNowBid: price, acceptOfferBid: price } })
    show(NEXT_VIEWS[way])
    const track = TRACKED[way]
    const { memberId } = authStore.getUserDetails()
    if (track) appStateStore.dispatch(trackingActions[track]({ lotNumber: lot.lotNumber, maxBid: lot.buyTodayBid, memberId }))
  }

  const outdated = draftFaults(store.draft, lot)
  const errorOf = (row: BidRow) => (fault?.row === row ? fault.text : undefined)
  const ownBid = lot.isSealedBid ? 0 : lot.myBid
  const price = amountText(lot.buyTodayBid, lot)
  const wayTexts: Record<OtherWay, string> = {
    buyItNow: `${i18n.translate('global.buyItNowFor')} ${price}`,
    acceptOffer: `${i18n.translate('myOffers.acceptOffer')} ${price}`,
    makeAnOffer: i18n.translate('global.makeAnOffer'),
    raiseOffer: i18n.translate('myOffers.raiseOffer'),
  }
  const facts = [{ label: i18n.translate(bar.label), amount: amountText(bar.amount, lot) }]
  if (ownBid) facts.push({ label: i18n.translate('global.yourMaxBid'), amount: amountText(ownBid, lot) })

  return (
    <>
      <OpenLotLine />
      <Money parts={facts} />
      {store.eligibility?.eligibleToBid === false ? (
        <Banner tone="danger" title={i18n.translate('bidEligible.notEligibletoBid')} testId="mayNotBid">
          <EligibilityReasons eligibility={store.eligibility} navigator={navigator} onLeave={close} />
        </Banner>
      ) : (
        <>
          {rows.includes('startingBid') && (
            <BidAmount
              name="startingBid"
              label={text('startingBid.headerText1')}
              hint={text('startingBid.headerText2')}
              error={errorOf('startingBid') ?? outdated.startingBid}
              amount={amounts.startingBid}
              currencyCode={lot.currencyCode}
              onChange={typeStart}
              onLess={step(bidSteps.lowerStart)}
              onMore={step(bidSteps.raiseStart)}
            />
          )}
          <BidAmount
            name="maxBid"
            label={text('maxBid.headerText1')}
            hint={text('maxBid.headerText2')}
            error={errorOf('maxBid') ?? outdated.setMaxBid}
            amount={amounts.setMaxBid}
            currencyCode={lot.currencyCode}
            onChange={(setMaxBid) => setAmounts({ ...store.draft.amounts, setMaxBid })}
            onLess={step(bidSteps.lowerMaximum)}
            onMore={step(bidSteps.raiseMaximum)}
            onSubmit={validateBid}
            autoFocus
          />
          <BrandButton text={i18n.translate('lotDetails.panelViews.lotBottomView.bidNowButtonText')} onSubmit={validateBid} testId="maxBidButton" />
        </>
      )}
      {rows.filter(isOtherWay).map((way) => (
        <BrandButton key={way} kind="quiet" text={wayTexts[way]} onSubmit={() => goFor(way)} testId={`${way}Button`} />
      ))}
    </>
  )
})
