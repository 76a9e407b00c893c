import { observer } from 'mobx-react-lite'
import { useCallback, useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import type { LotListItem } from '../../services/lotListRecords'
import type { Navigator } from '../../shell/Navigator'
import type { ScreenProps } from '../../shell/screenProperties'
import { appStateStore, useAppState } from '../../state/appStateStore'
import { NO_LIST, type FollowedLotList } from '../../state/lots/lotList'
import { BrandButton } from '../../ui/BrandButton'
import { ErrorState } from '../../ui/ErrorState'
import { Banner } from '../../ui/Banner'
import { PageContext } from '../../ui/PageContext'
import { getTestProperty } from '../../ui/uiUtils'
import { BidPanel } from './bidding/BidPanel'
import { FindSimilarVehicles } from './bidding/FindSimilarVehicles'
import { deliveryEstStore } from './delivery/deliveryEstStore'
import { LotInformationView } from './facts/LotInformationView'
import { hidesSale } from './hidesSale'
import { LotActionRow } from './LotActionRow'
import { LotBriefDetails } from './LotBriefDetails'
import { LotNotFound } from './LotNotFound'
import { describePosition, findNeighbour, isNearEnd, type PagingStep } from './lotPaging'
import { createLotPage, LotPageContext, useLotPage } from './lotPage'
import type { LotRecord } from './lotRecord'
import { LotSkeleton } from './LotSkeleton'
import { LotSwipeArea } from './LotSwipeArea'
import { LotImageCarousel } from './pictures/LotImageCarousel'
import { useLotReadings } from './useLotReadings'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    LOTDETAILS: LotOpening
  }
}

interface LotOpening {
  id: number
  /** The list from which the lot is opened. */
  list?: FollowedLotList
  /** The page was opened from the lots that a live auction is still to call. */
  fromLiveAuctions?: boolean
}

/** The phone's page of one lot; it leafs through the list from which it was opened. */
export function LotDetails({ navigator, id, list = NO_LIST, fromLiveAuctions }: ScreenProps<'LOTDETAILS'>) {
  const [lotNumber, turnTo] = useState(id)
  const { lots, count, loadMore } = useSyncExternalStore(list.subscribe, list.read)
  const lotIds = useMemo(() => lots.map((lot) => lot.lotNumber), [lots])
  const { title, rightButtons } = useMemo(() => describePosition({ lotIds, count }, lotNumber), [lotIds, count, lotNumber])
  const needsMoreLots = isNearEnd({ lotIds, count }, lotNumber)

  const turn = (step: PagingStep) => {
    const neighbour = findNeighbour(lotIds, lotNumber, step)
    if (neighbour) turnTo(neighbour)
    else if (step === 'next' && needsMoreLots) loadMore?.()
  }

  useEffect(() => {
    if (needsMoreLots) loadMore?.()
  }, [needsMoreLots, loadMore])
  useEffect(() => {
    navigator.setTitle({ title })
    navigator.setButtons({ rightButtons })
  }, [navigator, title, rightButtons])
  useEffect(() => {
    navigator.setOnNavigatorEvent((event) => {
      if (event.id === 'next' || event.id === 'prev') turn(event.id)
    })
  })
  useEffect(() => navigator.remember({ id: lotNumber }), [navigator, lotNumber])
  useEffect(() => () => deliveryEstStore.resetShippingStore(), [])
  const tellSellersNotice = useSellersNotice()

  return (
    <OpenLot
      key={lotNumber}
      lotNumber={lotNumber}
      row={lots.find((row) => row.lotNumber === lotNumber)}
      navigator={navigator}
      fromLiveAuctions={fromLiveAuctions}
      onTurn={turn}
      onRead={tellSellersNotice}
    />
  )
}

interface OpenLotProps {
  lotNumber: number
  /** What the list knows of the lot. */
  row?: LotListItem
  navigator: Navigator
  fromLiveAuctions?: boolean
  onTurn: (step: PagingStep) => void
  onRead: (lot: LotRecord) => void
}

const OpenLot = observer(function OpenLot({ lotNumber, row, navigator, fromLiveAuctions, onTurn, onRead }: OpenLotProps) {
  const [page] = useState(() => createLotPage(lotNumber))
  const { lot } = page.store
  useLotReadings(page.store)
  useEffect(() => {
    if (lot) onRead(lot)
  }, [lot, onRead])

  return (
    <PageContext of={LotPageContext} value={page}>
      <View style={styles.page} {...getTestProperty('lotDetailsParentView')}>
        <Content row={row} navigator={navigator} onTurn={onTurn} />
        {lot && (
          <BidPanel
            navigator={navigator}
            listedMaxBid={row?.userMaxBid}
            fromLiveAuctions={fromLiveAuctions}
          />
        )}
      </View>
    </PageContext>
  )
})

const Content = observer(function Content({ row, navigator, onTurn }: Pick<OpenLotProps, 'row' | 'navigator' | 'onTurn'>) {
  const { store } = useLotPage()
  const { lot, load, lotNumber } = store
  const site = useAppState((state) => state.siteConfig)
  if (load === 'notFound') {
    return <LotNotFound lotNumber={lotNumber} handleLotNotFoundAction={() => navigator.push('FINDER')} />
  }
  if (!lot) {
    return load === 'failed' ? (
      <ErrorState title={i18n.translate('lotdetails.loadFailed')} onRetry={() => void store.open()} />
    ) : (
      <LotSkeleton row={row} />
    )
  }

  const isHidden = hidesSale(lot, site)
  return (
    <ScrollView contentContainerStyle={styles.content} {...getTestProperty('lotDetailsAuctionView')}>
      {load === 'failed' && <OutdatedNotice onRetry={() => void store.readAgain()} />}
      {!isHidden && (
        <>
          <LotImageCarousel lot={lot} preview={row?.lotImageSmall} site={site} navigator={navigator} />
          <LotActionRow onPicture lot={lot} site={site} navigator={navigator} />
        </>
      )}
      <LotSwipeArea onTurn={onTurn}>
        <LotBriefDetails lot={lot} site={site} navigator={navigator} isHidden={isHidden} />
        {!isHidden && <LotActionRow lot={lot} site={site} navigator={navigator} />}
        {isHidden ? (
          <FindSimilarVehicles lotDetails={lot} navigator={navigator} />
        ) : (
          <LotInformationView lot={lot} site={site} navigator={navigator} />
        )}
      </LotSwipeArea>
    </ScrollView>
  )
})

/** Over a lot that was loaded before, but not again: nobody should bid by old figures. */
const OutdatedNotice = ({ onRetry }: { onRetry: () => void }) => (
  <Banner tone="warning" text={i18n.translate('lotdetails.reloadFailed')} style={styles.notice}>
    <BrandButton small kind="quiet" text={i18n.translate('epay.tryAgain')} onSubmit={onRetry} />
  </Banner>
)

/** British members are told once a visit that a lot of the seller programme is fetched from its owner. */
function useSellersNotice() {
  const isTold = useRef(false)
  return useCallback(({ kivoAppUser, offsiteOwnerDetails }: LotRecord) => {
    const { siteCode } = appStateStore.getState().siteConfig
    if (isTold.current || !kivoAppUser || (siteCode !== 'QXVLUK' && siteCode !== 'QXVLIE')) return
    isTold.current = true
    const { ownerVehicleCity, ownerVehicleZipcode } = offsiteOwnerDetails ?? {}
    const place = `${i18n.translate('lotdetails.lotInfo.physicalLocation')}: ${ownerVehicleCity} (${ownerVehicleZipcode})`
    const text = i18n.translate('lotdetails.lotInfo.offsite.description')
    showAlert(i18n.translate('lotdetails.lotInfo.offsite.title'), ownerVehicleCity ? `${text}\n\n${place}` : text, [
      { text: i18n.translate('global.ok') },
    ])
  }, [])
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingBottom: 16 },
  notice: { margin: 16 },
})
