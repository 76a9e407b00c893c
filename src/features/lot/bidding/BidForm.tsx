import { observer } from 'mobx-react-lite'
import { useRef, useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import { toldBidStatus } from '../../../lots/standing'
import { showAlert } from '../../../platform/alert'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { appStateStore, useAppState } from '../../../state/appStateStore'
import { authStore } from '../../../state/member/authStore'
import { BrandButton } from '../../../ui/BrandButton'
import { Standing } from '../../../ui/Standing'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { lotActions } from '../lotActions'
import { useLotPage } from '../lotPage'
import { BidAmount } from './BidAmount'
import { proposesIncrement } from './bidDraft'
import { BidEligibilityIndicator } from './BidEligibilityIndicator'
import { useHasLongFoot } from './BidFoot'
import { bidFaults, type BidFault } from './bidFaults'
import { bidSteps, type BidAmounts } from './bidSteps'
import type { BidRow } from './chooseBidPanel'
import { isTaxed } from './committedAmount'
import { draftFaults } from './draftFaults'
import { EligibilityReasons } from './EligibilityReasons'
import { whyNotEligible } from './whyNotEligible'
import { pageText } from './pageText'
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

const isOtherWay = (row: BidRow): row is OtherWay => row !== 'startingBid' && row !== 'maxBid'

export interface BidFormProps extends Omit<PanelViewProps, 'tell'> {
  /** Where the form stands on the page itself; left out in a sheet. */
  place?: 'column' | 'foot'
  /** The lot loads again: its figures may be about to change. */
  busy?: boolean
  /** What the amount has to beat. */
  children: ReactNode
}

/** The amount of a bid; below it the other ways to get the lot, each of which has its own step. */
export const BidForm = observer(function BidForm(props: BidFormProps) {
  const { lot, choice, navigator, show, close, place, busy, children } = props
  const { store, hinted } = useLotPage()
  const rows = choice.panel?.view === 'START_BIDDING_PANEL_VIEW' ? choice.panel.rows : []
  const [fault, setFault] = useState<BidFault>()
  /** The maximum from before the starting bid was typed. */
  const ownMaximum = useRef<number>(undefined)
  const { amounts } = store.draft
  const isOnPage = place !== undefined
  const site = useAppState((state) => state.siteConfig)
  const hasLongFoot = useHasLongFoot()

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

  /** A visitor finds what he has typed when he comes back. */
  function next(view: NextPanelView, undo?: () => void) {
    if (!authStore.getIsAuthenticated()) navigator.showModal('SIGN_IN_MODAL')
    else show(view, undo)
  }

  function validateBid() {
    const found = authStore.getIsAuthenticated() ? bidFaults.bid(store.draft.amounts, lot, rows) : undefined
    setFault(found)
    if (!found) next('CONFIRM_BID_PANEL_VIEW')
  }

  function goFor(way: OtherWay) {
    const { isChosen } = store.draft
    // Beside the button stands the amount of a bid, which he may take for that of the purchase.
    if (isOnPage && way === 'buyItNow' && isChosen && amounts.setMaxBid) {
      return showAlert(i18n.translate('global.Alert'), i18n.translate('global.onBuyItNowSelectionMessage'), [{ text: i18n.translate('global.ok') }])
    }
    // What is bought costs what it costs now.
    const price = Math.trunc(lot.buyTodayBid ?? 0)
    store.changeDraft({ amounts: { buyItNowBid: price, acceptOfferBid: price } })
    // An offer is typed in its own step, and stays.
    const keepsAmounts = (isChosen && amounts.setMaxBid) || NEXT_VIEWS[way] === 'MAKE_AN_OFFER_PANEL_VIEW'
    next(NEXT_VIEWS[way], keepsAmounts ? undefined : store.startDraft)
    const track = TRACKED[way]
    const { memberId } = authStore.getUserDetails()
    if (track) appStateStore.dispatch(trackingActions[track]({ lotNumber: lot.lotNumber, maxBid: lot.buyTodayBid, memberId }))
  }

  const outdated = draftFaults(store.draft, lot)
  // Two fields fill the line of a foot; the button then has one of its own.
  const hasFieldsInLine = place === 'foot' && hasLongFoot && rows.includes('startingBid')
  const hasButtonInLine = place === 'foot' && hasLongFoot && !hasFieldsInLine
  const width = hasFieldsInLine ? 216 : undefined
  const errorOf = (row: BidRow) => (fault?.row === row ? fault.text : undefined)
  const money = (amount: number | undefined) => (isOnPage ? i18n.formatCurrency(amount, lot.currencyCode) : amountText(amount, lot.currencyCode))
  const price = money(lot.buyTodayBid)
  const wayTexts: Record<OtherWay, string> = {
    buyItNow: fillText('global.buyItNowFor', { amount: price }),
    acceptOffer: fillText('myOffers.acceptOfferOf', { amount: price }),
    makeAnOffer: i18n.translate('global.makeAnOffer'),
    raiseOffer: i18n.translate('myOffers.raiseOffer'),
  }
  const words = (row: 'startingBid' | 'maxBid') => {
    const key = `lotDetails.panelViews.startBiddingPanelView.${row}.headerText` as const
    return isOnPage ? { label: pageText(`${key}1`), size: hasButtonInLine ? ('low' as const) : ('compact' as const), hidesLabel: place === 'foot' && !rows.includes('startingBid') } : { label: i18n.translate(`${key}1`), hint: i18n.translate(`${key}2`) }
  }
  const bidText = isOnPage
    ? amounts.setMaxBid
      ? fillText(lot.myBid ? 'global.increaseBidTo' : 'global.bidOf', { amount: money(amounts.setMaxBid) })
      : i18n.translate(lot.myBid ? 'global.increaseBid' : 'global.bid')
    : i18n.translate('lotDetails.panelViews.lotBottomView.bidNowButtonText')

  const fields = (
    <>
      {rows.includes('startingBid') && (
        <BidAmount
          {...words('startingBid')}
          width={width}
          name="startingBid"
          error={errorOf('startingBid') ?? outdated.startingBid}
          amount={amounts.startingBid}
          currencyCode={lot.currencyCode}
          onChange={typeStart}
          onLess={step(bidSteps.lowerStart)}
          onMore={step(bidSteps.raiseStart)}
        />
      )}
      <BidAmount
        ref={hinted['tooltip.lotdetails.bidControl']}
        {...words('maxBid')}
        width={width}
        name="maxBid"
        error={errorOf('maxBid') ?? outdated.setMaxBid}
        amount={amounts.setMaxBid}
        currencyCode={lot.currencyCode}
        onChange={(setMaxBid) => setAmounts({ ...store.draft.amounts, setMaxBid })}
        onLess={step(bidSteps.lowerMaximum)}
        onMore={step(bidSteps.raiseMaximum)}
        onSubmit={validateBid}
        autoFocus={!isOnPage}
      />
      {isOnPage && isTaxed(lot) && (
        <Text variant="label" tone="danger" center>
          {i18n.translate('bidding.addVAT')}
        </Text>
      )}
    </>
  )
  const ways = rows.filter(isOtherWay).map((way) => (
    <BrandButton
      key={way}
      kind={isOnPage && way === 'acceptOffer' ? 'accept' : 'quiet'}
      text={wayTexts[way]}
      onSubmit={() => goFor(way)}
      disabled={busy}
      customContainerStyles={place === 'foot' && styles.grows}
      testId={`${way}Button`}
    />
  ))

  const reasons = store.eligibility?.eligibleToBid === false ? whyNotEligible(authStore.getUserDetails(), store.eligibility) : []
  if (reasons.length) {
    return (
      <>
        {children}
        <View style={styles.reasons} testID="mayNotBid">
          <Standing tone="danger" text={i18n.translate('bidEligible.notEligibletoBid')} />
          <EligibilityReasons reasons={reasons} navigator={navigator} onLeave={close} />
        </View>
        {ways}
      </>
    )
  }
  // Who leads has nothing to do.
  const kind = isOnPage && toldBidStatus(lot) === 'WINNING' ? 'quiet' : 'main'
  const bidButton = (
    <BrandButton
      kind={kind}
      text={bidText}
      onSubmit={validateBid}
      busy={busy}
      customContainerStyles={hasButtonInLine && styles.asHighAsField}
      testId="maxBidButton"
    />
  )
  if (place === 'foot') {
    return (
      <>
        <View style={styles.beside}>
          <View style={styles.grows}>{children}</View>
          <View style={[styles.fields, hasButtonInLine && styles.fieldBeforeButton, hasFieldsInLine && styles.fieldsInLine]}>{fields}</View>
          {hasButtonInLine && bidButton}
        </View>
        {!hasButtonInLine && bidButton}
        {ways.length > 0 && <View style={styles.ways}>{ways}</View>}
      </>
    )
  }
  const isAsked = place === 'column' && lotActions(lot, site, authStore.getIsAuthenticated()).includes('eligibility')
  return (
    <>
      {children}
      {fields}
      <View style={styles.buttons}>
        {bidButton}
        {ways}
        {isAsked && <BidEligibilityIndicator isWide navigator={navigator} />}
      </View>
    </>
  )
})

const { spacing } = theme

const styles = StyleSheet.create({
  beside: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  grows: { flexGrow: 1, flexShrink: 1 },
  fields: { width: 256, gap: spacing.sm },
  fieldBeforeButton: { width: 264 },
  fieldsInLine: { width: 'auto', flexDirection: 'row', gap: spacing.md },
  asHighAsField: { minHeight: 52 },
  buttons: { gap: spacing.sm },
  reasons: { gap: spacing.ms },
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
})
