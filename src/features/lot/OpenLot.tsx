import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { i18n } from '../../i18n/i18n'
import { LotFactPairs } from '../../lots/facts/LotFacts'
import type { LotRecord } from '../../lots/lotRecord'
import { standingOfLot } from '../../lots/standing'
import type { LotListItem } from '../../services/lotListRecords'
import type { Navigator } from '../../shell/Navigator'
import { TooltipOverlay } from '../../shell/tooltips/TooltipOverlay'
import { isTablet } from '../../site/buildSettings'
import { appStateStore, useAppState } from '../../state/appStateStore'
import { authStore } from '../../state/member/authStore'
import { watchSession } from '../../state/member/memberSession'
import { Badge } from '../../ui/Badge'
import { Banner } from '../../ui/Banner'
import { BrandButton } from '../../ui/BrandButton'
import { IconButton } from '../../ui/IconButton'
import { useJoinBar } from '../../ui/joinBar'
import { PageContext } from '../../ui/PageContext'
import { FailedPage } from '../../ui/ScenePage'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { getTestProperty } from '../../ui/uiUtils'
import { BidPanel, type BidPanelProps, type BidPlace } from './bidding/BidPanel'
import { BidSkeleton } from './bidding/BidSkeleton'
import { FindSimilarVehicles } from './bidding/FindSimilarVehicles'
import { ownBids } from './bidding/ownBids'
import { DeliveryEstimateSection, type DeliveryEstimateSectionProps } from './delivery/DeliveryEstimateSection'
import { useLotFacts } from './facts/useLotFacts'
import { hidesSale } from './hidesSale'
import { LotIcons, LotBarActions, type LotBarButton } from './LotActionButtons'
import { lotActions } from './lotActions'
import { LotBriefDetails } from './LotBriefDetails'
import { LotContent } from './LotContent'
import { LotFrame, useRoomForColumn } from './LotFrame'
import { LotNotFound } from './LotNotFound'
import { createLotPage, LotPageContext, useLotPage } from './lotPage'
import type { PagingStep } from './lotPaging'
import { LotSkeleton } from './LotSkeleton'
import { useLotReadings } from './useLotReadings'
import { VyrdaLotTopView } from './VyrdaLotTopView'

interface OpenLotProps extends Pick<BidPanelProps, 'offerAskedAt'> {
  lotNumber: number
  /** What the list knows of the lot. */
  row?: LotListItem
  navigator: Navigator
  fromLiveAuctions?: boolean
  /** Turns the pages of the list from which the lot was opened. */
  onTurn?: (step: PagingStep) => void
  onRead?: (lot: LotRecord) => void
  /** Shows what can be done with the lot in the title bar of its own screen. */
  onBarButtons?: (buttons: readonly LotBarButton[]) => void
  /** Over the page, where the title bar is not its own. */
  title?: string
  /** The page lies over the sale that will call the lot. */
  liveSale?: LiveSale
}

interface LiveSale {
  lotsBefore: number
  onReturn: () => void
}

/** The third brand lists its lots here too; phones show them like any other. */
const isSoldByVyrda = ({ lotIconCodes = [] }: LotRecord) =>
  isTablet() && lotIconCodes.includes('SITE-VY') && !appStateStore.getState().siteConfig.sellsByGrade

/** The page of one lot, as wide as its room: on a phone, beside a list, over a live sale. Another lot is another page: give it the number as key. */
export const OpenLot = observer(function OpenLot(props: OpenLotProps) {
  const { lotNumber, row, navigator, fromLiveAuctions, onRead, onBarButtons, title, liveSale, offerAskedAt } = props
  const [page] = useState(() => createLotPage(lotNumber))
  // The next member has asked for nothing.
  const [isSameSession] = useState(watchSession)
  const { lot, load } = page.store
  useLotReadings(page.store)
  // A picture from edge to edge parts itself from the bar.
  useJoinBar(!isTablet())
  useEffect(() => {
    if (lot) onRead?.(lot)
  }, [lot, onRead])

  const site = useAppState((state) => state.siteConfig)
  // A lot that is not there leaves its room to the words that say so.
  const hasSide = isTablet() && (lot ? !isSoldByVyrda(lot) : load === 'loading')
  const hasRoomForColumn = useRoomForColumn()
  // Who waits for the seller has one sentence to read, unless the site tells his bid.
  const isWaiting = lot && standingOfLot(lot) === 'awaitingApproval' && ownBids(lot, site).maximum === undefined
  // What was begun before the sale is still told, so the bidding stays, without anything to see.
  const hasNoBidding = isWaiting || (lot && hidesSale(lot, site))
  const hasColumn = hasSide && !hasNoBidding && hasRoomForColumn
  const sidePlace = hasColumn ? 'column' : hasNoBidding ? 'head' : 'foot'
  const lacksBids = page.store.facts?.missing.bids
  function bidding(place: BidPlace) {
    if (!lot || (lacksBids && load === 'loading')) return undefined
    if (lacksBids) return <ReadAgainNotice text="lotdetails.bidsFailed" />
    return (
      <BidPanel
        navigator={navigator}
        place={place}
        listedMaxBid={row?.userMaxBid}
        fromLiveAuctions={fromLiveAuctions || Boolean(liveSale)}
        onReturnToSale={liveSale?.onReturn}
        offerAskedAt={isSameSession() ? offerAskedAt : undefined}
      />
    )
  }
  return (
    <PageContext of={LotPageContext} value={page}>
      <View style={[styles.page, !isTablet() && styles.overBar]} {...getTestProperty('lotDetailsParentView')}>
        {!isTablet() && (bidding('bar') ?? (load === 'loading' && <BidSkeleton row={row} place="bar" />))}
        <LotFrame
          head={title !== undefined && <Head title={title} navigator={navigator} liveSale={liveSale} />}
          hasColumn={hasColumn}
          isOverPage={sidePlace === 'head'}
          side={
            hasSide && (
              <>
                {bidding(sidePlace) ?? <BidSkeleton row={row} place={hasColumn ? 'column' : 'foot'} />}
                {hasColumn && lot && <BesideBidding lot={lot} navigator={navigator} />}
              </>
            )
          }
        >
          <Content {...props} hasColumn={hasColumn} />
        </LotFrame>
        {lot && onBarButtons && !isSoldByVyrda(lot) && <LotBarActions lot={lot} navigator={navigator} tell={onBarButtons} />}
        {lot && hasSide && <TooltipOverlay page="lotdetails" controls={page.hinted} />}
      </View>
    </PageContext>
  )
})

const Head = observer(function Head({ title, navigator, liveSale }: { title: string } & Pick<OpenLotProps, 'navigator' | 'liveSale'>) {
  const { lot } = useLotPage().store
  const site = useAppState((state) => state.siteConfig)
  return (
    <>
      {liveSale && <IconButton icon="arrow-left" label={i18n.translate('global.viewLotOnTheBlock')} onPress={liveSale.onReturn} testId="returnToSale" />}
      <Text variant="subheading" heading={1} figures style={styles.title}>
        {title}
      </Text>
      {liveSale && liveSale.lotsBefore >= 0 && <SalePosition lotsBefore={liveSale.lotsBefore} />}
      {lot && !hidesSale(lot, site) && !isSoldByVyrda(lot) && <LotIcons place="head" actions={['calendar', 'share', 'watch']} lot={lot} navigator={navigator} />}
    </>
  )
})

/** When the sale will come to the lot: it takes about a minute for each. */
const SalePosition = ({ lotsBefore }: { lotsBefore: number }) =>
  lotsBefore === 0 ? (
    <Badge tone="danger" text={i18n.translate('liveBid.onTheBlock')} />
  ) : (
    <Text variant="label" tone="danger" figures>
      {lotsBefore === 1 ? i18n.translate('liveBid.upNext') : dateTimeUtils.minutesText(lotsBefore)}
    </Text>
  )

/** Under the bidding of a column stands what concerns the sale. */
const BesideBidding = observer(function BesideBidding({ lot, navigator }: { lot: LotRecord; navigator: Navigator }) {
  const { sale, follow } = useLotFacts(lot, navigator)
  const site = useAppState((state) => state.siteConfig)
  if (hidesSale(lot, site)) return null
  return (
    <>
      {sale.length > 0 && (
        <View style={styles.sale}>
          <LotFactPairs rows={sale} onPress={follow} />
        </View>
      )}
      <Delivery lot={lot} navigator={navigator} place="bidding" />
    </>
  )
})

/** On a phone a dialog. */
function Delivery(props: DeliveryEstimateSectionProps) {
  const { lot } = props
  const site = useAppState((state) => state.siteConfig)
  const isOffered = !hidesSale(lot, site) && lotActions(lot, site, authStore.getIsAuthenticated()).includes('delivery')
  return isOffered && <DeliveryEstimateSection {...props} />
}

const Content = observer(function Content({ row, navigator, onTurn, hasColumn }: OpenLotProps & { hasColumn: boolean }) {
  const { store } = useLotPage()
  const { lot, load, lotNumber } = store
  const site = useAppState((state) => state.siteConfig)
  if (load === 'notFound') {
    return <LotNotFound lotNumber={lotNumber} handleLotNotFoundAction={() => navigator.push('FINDER')} />
  }
  if (!lot) {
    return load === 'failed' ? (
      <FailedPage text={i18n.translate('lotdetails.loadFailed')} onRetry={() => void store.open()} />
    ) : (
      <LotSkeleton row={row} />
    )
  }

  if (isSoldByVyrda(lot)) return <VyrdaLotTopView lot={lot} picture={store.facts!.pictures[0]?.url} />
  if (hidesSale(lot, site)) {
    return (
      <ScrollView contentContainerStyle={styles.hidden}>
        <LotBriefDetails lot={lot} navigator={navigator} isHidden />
        <FindSimilarVehicles lotDetails={lot} navigator={navigator} />
      </ScrollView>
    )
  }
  return (
    <>
      {load === 'failed' && !store.facts?.missing.bids && <ReadAgainNotice text="lotdetails.reloadFailed" />}
      <LotContent
        lot={lot}
        row={row}
        navigator={navigator}
        onTurn={onTurn}
        hasColumn={hasColumn}
        delivery={(place) => isTablet() && <Delivery lot={lot} navigator={navigator} place={place} />}
      />
    </>
  )
})

/** For a lot whose bids could not be had, or not anew: nobody should bid by old figures. */
function ReadAgainNotice({ text }: { text: 'lotdetails.bidsFailed' | 'lotdetails.reloadFailed' }) {
  const { store } = useLotPage()
  return (
    <Banner tone="warning" text={i18n.translate(text)} style={styles.notice}>
      <BrandButton small kind="quiet" text={i18n.translate('epay.tryAgain')} onSubmit={() => void store.readAgain()} />
    </Banner>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  overBar: { flexDirection: 'column-reverse' },
  title: { flex: 1 },
  hidden: { flexGrow: 1, padding: 16, gap: 16, backgroundColor: theme.colors.surface },
  sale: { padding: 16, borderTopWidth: 1, borderTopColor: theme.colors.border },
  notice: { margin: 16 },
})
