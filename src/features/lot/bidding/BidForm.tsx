/*
 * Lays out the bidding form for a sheet, for a column on the page and for a foot at its lower
 * edge. BidForm reads the rows from the chosen panel and passes them to useBidEntry; the entry it
 * gets back serves the fields, the bid button and the other ways alike, so typing, stepping and
 * submitting meet in one place. The amounts themselves live in the draft of the lot page's store,
 * where BidFields and the button's text read them. A stored refusal replaces fields and bid button
 * with its reasons but leaves the other ways.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { fillText } from '../../../i18n/fillText'
import { i18n } from '../../../i18n/i18n'
import { amountText } from '../../../i18n/money'
import type { LotRecord } from '../../../lots/lotRecord'
import { toldBidStatus } from '../../../lots/standing'
import { useAppState } from '../../../state/appStateStore'
import { authStore } from '../../../state/member/authStore'
import { BrandButton } from '../../../ui/BrandButton'
import { Standing } from '../../../ui/Standing'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { lotActions } from '../lotActions'
import { useLotPage } from '../lotPage'
import { BidAmount } from './BidAmount'
import { BidEligibilityIndicator } from './BidEligibilityIndicator'
import { useHasLongFoot, useHasNarrowFoot } from './BidFoot'
import { bidSteps } from './bidSteps'
import type { BidRow } from './chooseBidPanel'
import { isTaxed } from './committedAmount'
import { draftFaults } from './draftFaults'
import { EligibilityReasons } from './EligibilityReasons'
import { pageText } from './pageText'
import type { PanelViewProps } from './panelView'
import { useBidEntry, type OtherWay } from './useBidEntry'
import { whyNotEligible } from './whyNotEligible'

export interface BidFormProps extends Omit<PanelViewProps, 'tell'> {
  /** Where the form stands on the page itself; left out in a sheet. */
  place?: 'column' | 'foot'
  /** The lot loads again: its figures may be about to change. */
  busy?: boolean
  /** What the amount has to beat. */
  children: ReactNode
}

/**
 * Narrows the type as well, so that the filtered rows can index WAY_TEXTS. Whatever is not one of
 * the two amount fields becomes a button.
 */
const isOtherWay = (row: BidRow): row is OtherWay => row !== 'startingBid' && row !== 'maxBid'

/** The page names the currency once, beside its price. */
const money = (amount: number | undefined, { currencyCode }: LotRecord, isOnPage: boolean) =>
  isOnPage ? i18n.formatCurrency(amount, currencyCode) : amountText(amount, currencyCode)

/**
 * In a sheet the text is fixed. On the page a maximum of 0 gives 'global.bid', or
 * 'global.increaseBid' if the member has a bid already; a maximum of 500 gives 'global.bidOf' or
 * 'global.increaseBidTo' with the formatted 500.
 */
function bidText(lot: LotRecord, maximum: number, isOnPage: boolean): string {
  if (!isOnPage) return i18n.translate('lotDetails.panelViews.lotBottomView.bidNowButtonText')
  if (!maximum) return i18n.translate(lot.myBid ? 'global.increaseBid' : 'global.bid')
  return fillText(lot.myBid ? 'global.increaseBidTo' : 'global.bidOf', { amount: money(maximum, lot, isOnPage) })
}

const WAY_TEXTS = {
  buyItNow: 'global.buyItNowFor',
  acceptOffer: 'myOffers.acceptOfferOf',
  makeAnOffer: 'global.makeAnOffer',
  raiseOffer: 'myOffers.raiseOffer',
} as const

/** The amount of a bid; below it the other ways to get the lot, each of which has its own step. */
export const BidForm = observer(function BidForm(props: BidFormProps) {
  const { lot, choice, navigator, close, place, busy, children } = props
  const { store } = useLotPage()
  // Any other panel leaves the list empty: there is then no starting bid and no other way, but the
  // field for the maximum is still drawn.
  const rows = choice.panel?.view === 'START_BIDDING_PANEL_VIEW' ? choice.panel.rows : []
  const isOnPage = place !== undefined
  // This hook and those below must run before the early return for a refused member, because React
  // needs the same hooks in the same order at each render.
  const entry = useBidEntry(props, rows, isOnPage)
  const site = useAppState((state) => state.siteConfig)
  const hasLongFoot = useHasLongFoot()
  const hasNarrowFoot = useHasNarrowFoot()
  // Two fields fill the line of a foot; the button then has one of its own.
  const hasFieldsInLine = place === 'foot' && hasLongFoot && rows.includes('startingBid')
  // A foot 700 wide passes the limit of 640: without a starting bid the button joins the line,
  // with one the two fields fill it. At 500 neither holds and the button goes below; at 400, under
  // the limit of 410, the price also moves above the field.
  const hasButtonInLine = place === 'foot' && hasLongFoot && !hasFieldsInLine

  // The amount is the lot's buyTodayBid for each way, not what the member has typed. A press only
  // names the way to entry.goFor.
  const ways = rows.filter(isOtherWay).map((way) => (
    <BrandButton
      key={way}
      kind={isOnPage && way === 'acceptOffer' ? 'accept' : 'quiet'}
      text={fillText(WAY_TEXTS[way], { amount: money(lot.buyTodayBid, lot, isOnPage) })}
      onSubmit={() => entry.goFor(way)}
      disabled={busy}
      customContainerStyles={place === 'foot' && styles.grows}
      testId={`${way}Button`}
    />
  ))

  // Compared with false on purpose: no answer yet must not hide the form. A refusal for which
  // whyNotEligible finds no reason keeps the form too, as there would be nothing to list.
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

  // The fixed width applies only where two fields share a line; otherwise the styles around them
  // decide.
  const fields = <BidFields lot={lot} rows={rows} place={place} entry={entry} width={hasFieldsInLine ? 216 : undefined} isLow={hasButtonInLine} />
  // Built once and placed by whichever layout follows, so label, look and action are the same in
  // each of them. Its text reads the maximum from the draft and so changes with what is typed.
  const bidButton = (
    <BrandButton
      // Who leads has nothing to do, and a seller's offer is the shorter way.
      kind={isOnPage && (toldBidStatus(lot) === 'WINNING' || rows.includes('acceptOffer')) ? 'quiet' : 'main'}
      text={bidText(lot, store.draft.amounts.setMaxBid, isOnPage)}
      onSubmit={entry.bid}
      busy={busy}
      customContainerStyles={hasButtonInLine && styles.asHighAsField}
      testId="maxBidButton"
    />
  )
  // Bid button and other ways are placed separately here: the ways get a wrapping row of their
  // own, which is left out when there are none.
  if (place === 'foot') {
    return (
      <>
        <View style={hasNarrowFoot ? styles.below : styles.beside}>
          <View style={!hasNarrowFoot && styles.grows}>{children}</View>
          <View style={[styles.fields, hasNarrowFoot && styles.wide, hasButtonInLine && styles.fieldBeforeButton, hasFieldsInLine && styles.fieldsInLine]}>{fields}</View>
          {hasButtonInLine && bidButton}
        </View>
        {!hasButtonInLine && bidButton}
        {ways.length > 0 && <View style={styles.ways}>{ways}</View>}
      </>
    )
  }
  // Only the column can offer the eligibility check among its buttons, and only if lotActions
  // lists it for this lot, site and sign-in state.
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

interface BidFieldsProps extends Pick<BidFormProps, 'lot' | 'place'> {
  rows: readonly BidRow[]
  /**
   * Taken from the hook's return type, so a change there shows up here at compile time.
   */
  entry: ReturnType<typeof useBidEntry>
  width?: number
  /** Stands in one line with the button. */
  isLow: boolean
}

/**
 * Reads the amounts from the draft itself instead of receiving them, and is an observer of its own
 * for that reason.
 */
const BidFields = observer(function BidFields({ lot, rows, place, entry, width, isLow }: BidFieldsProps) {
  const { store, hinted } = useLotPage()
  const { amounts } = store.draft
  // Comes second to the faults of the entry: it shows only where entry.faultOf has none for the
  // row. Mind the names: the row 'maxBid' belongs to the draft's setMaxBid.
  const outdated = draftFaults(store.draft, lot)
  const hasStart = rows.includes('startingBid')

  // A sheet has room for a label and a hint. The page drops the hint, and a foot with a single
  // field hides its label as well; with two fields both labels stay, or nobody could tell the
  // amounts apart.
  function words(row: 'startingBid' | 'maxBid') {
    const key = `lotDetails.panelViews.startBiddingPanelView.${row}.headerText` as const
    if (!place) return { label: i18n.translate(`${key}1`), hint: i18n.translate(`${key}2`) }
    return { label: pageText(`${key}1`), size: isLow ? 'low' : 'compact', hidesLabel: place === 'foot' && !hasStart } as const
  }

  // Submitting from the keyboard is wired to the maximum alone and does the same as the bid
  // button. The focus is taken only in a sheet; on the page it would move there unasked.
  return (
    <>
      {hasStart && (
        <BidAmount
          {...words('startingBid')}
          width={width}
          name="startingBid"
          error={entry.faultOf('startingBid') ?? outdated.startingBid}
          amount={amounts.startingBid}
          currencyCode={lot.currencyCode}
          onChange={entry.typeStart}
          onLess={entry.step(bidSteps.lowerStart)}
          onMore={entry.step(bidSteps.raiseStart)}
        />
      )}
      <BidAmount
        ref={hinted['tooltip.lotdetails.bidControl']}
        {...words('maxBid')}
        width={width}
        name="maxBid"
        error={entry.faultOf('maxBid') ?? outdated.setMaxBid}
        amount={amounts.setMaxBid}
        currencyCode={lot.currencyCode}
        onChange={entry.typeMaximum}
        onLess={entry.step(bidSteps.lowerMaximum)}
        onMore={entry.step(bidSteps.raiseMaximum)}
        onSubmit={entry.bid}
        autoFocus={!place}
      />
      {place && isTaxed(lot) && (
        <Text variant="label" tone="danger" center>
          {i18n.translate('bidding.addVAT')}
        </Text>
      )}
    </>
  )
})

const { spacing } = theme

/**
 * In a style array the later entry wins, and the foot relies on it: fields sets 256, then wide or
 * fieldsInLine releases the width, or fieldBeforeButton makes it 264. Moving fields to the end of
 * that array would undo all three.
 */
const styles = StyleSheet.create({
  beside: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  below: { gap: spacing.sm },
  grows: { flexGrow: 1, flexShrink: 1 },
  fields: { width: 256, gap: spacing.sm },
  wide: { width: 'auto' },
  fieldBeforeButton: { width: 264 },
  fieldsInLine: { width: 'auto', flexDirection: 'row', gap: spacing.md },
  // Its top stays on that of the field when a mistake stands below.
  asHighAsField: { minHeight: 52, alignSelf: 'flex-start' },
  buttons: { gap: spacing.sm },
  reasons: { gap: spacing.ms },
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
})
