import { observer } from 'mobx-react-lite'
import { useEffect, useMemo, useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import type { Navigator } from '../../shell/Navigator'
import type { ScreenProps } from '../../shell/screenProperties'
import type { SiteDefinition } from '../../site/siteDefinition'
import { lotListStore } from '../../state/lots/lotListStore'
import { appSettingsStore } from '../../state/site/appSettingsStore'
import { openWebLink } from '../../state/site/openWebLink'
import { BrandButton } from '../../ui/BrandButton'
import { ErrorState } from '../../ui/ErrorState'
import { Icon } from '../../ui/Icon'
import { Banner } from '../../ui/Banner'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { getTestProperty } from '../../ui/uiUtils'
import { BidPanel } from './bidding/BidPanel'
import { FindSimilarVehicles } from './bidding/FindSimilarVehicles'
import type { OnLiveAuctionModalClose } from './bidding/followBidBar'
import { LotInformationView } from './facts/LotInformationView'
import { hidesSale } from './hidesSale'
import { LotActionRow } from './LotActionRow'
import { LotBriefDetails } from './LotBriefDetails'
import { lotDetailsStore } from './lotDetailsStore'
import { LotNotFound } from './LotNotFound'
import { describePosition, findNeighbour, isNearEnd, type PagingStep } from './lotPaging'
import type { LotRecord } from './lotRecord'
import { LotSkeleton } from './LotSkeleton'
import { LotSwipeArea } from './LotSwipeArea'
import { LotImageCarousel } from './pictures/LotImageCarousel'
import { useOwnLot } from './useOwnLot'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    LOTDETAILS: LotOpening
  }
}

interface LotOpening {
  id: number
  /** Has the list from which the page was opened load its next lots. */
  callBackNextLots?: () => void
  /** The page was opened from the lots that a live auction is still to call. */
  fromLiveAuctions?: boolean
}

/** A live auction that a member cannot join leads back here, with what he lacks. */
const afterLiveAuction = (navigator: Navigator): OnLiveAuctionModalClose => (proceed, reason) => {
  if (proceed && reason === 'signin') navigator.push('SIGN_IN', { fromLotDetails: true })
  else if (proceed && reason === 'register') navigator.push('REGISTRATION_NEW', { fromLotDetails: true })
  else if (!proceed && reason === 'membershipAlert') {
    showAlert(i18n.translate('membership.gs.purchase.alert.title'), i18n.translate('membership.gs.purchase.alert.message'), [
      { text: i18n.translate('global.cancel'), style: 'cancel' },
      { text: i18n.translate('membership.upgrade'), onPress: () => openWebLink('webLoginGS') },
    ])
  }
}

/** The phone's page of one lot; it leafs through the list from which it was opened. */
export const LotDetails = observer(function LotDetails(props: ScreenProps<'LOTDETAILS'>) {
  const { navigator, id, callBackNextLots, fromLiveAuctions } = props
  const { lotNumber, isOpen, turnTo } = useOwnLot(navigator, id)
  const lotIds = lotListStore.getLotIds()
  const count = lotListStore.getResultCount()
  const { title, rightButtons } = useMemo(() => describePosition({ lotIds, count }, lotNumber), [lotIds, count, lotNumber])
  const needsMoreLots = isNearEnd({ lotIds, count }, lotNumber)

  const turn = (step: PagingStep) => {
    const neighbour = findNeighbour(lotIds, lotNumber, step)
    if (neighbour) turnTo(neighbour)
    else if (step === 'next' && needsMoreLots) callBackNextLots?.()
  }

  useEffect(() => {
    if (needsMoreLots) callBackNextLots?.()
  }, [needsMoreLots, callBackNextLots])
  useEffect(() => {
    navigator.setTitle({ title })
    navigator.setButtons({ rightButtons })
  }, [navigator, title, rightButtons])
  useEffect(() => {
    navigator.setOnNavigatorEvent((event) => {
      if (event.id === 'next' || event.id === 'prev') turn(event.id)
    })
  })

  const lot = isOpen ? lotDetailsStore.getLotDetails() : undefined
  const site = appSettingsStore.getSiteConfig() ?? {}
  useSellersNotice(lot, site)

  return (
    <View style={styles.page} {...getTestProperty('lotDetailsParentView')}>
      <Content lotNumber={lotNumber} isOpen={isOpen} lot={lot} site={site} navigator={navigator} onTurn={turn} />
      {lot && (
        <BidPanel
          navigator={navigator}
          fromLiveAuctions={fromLiveAuctions}
          onLiveAuctionModalClose={afterLiveAuction(navigator)}
        />
      )}
    </View>
  )
})

interface ContentProps {
  lotNumber: number
  /** The store holds this lot, and not that of a page over this one. */
  isOpen: boolean
  lot?: LotRecord
  site: SiteDefinition
  navigator: Navigator
  onTurn: (step: PagingStep) => void
}

const Content = observer(function Content({ lotNumber, isOpen, lot, site, navigator, onTurn }: ContentProps) {
  if (isOpen && lotDetailsStore.getLotNotFoundFlag()) {
    return <LotNotFound lotNumber={lotNumber} handleLotNotFoundAction={() => navigator.push('FINDER')} />
  }
  if (!lot && isOpen && lotDetailsStore.getLotFailedFlag()) {
    return (
      <ErrorState
        title={i18n.translate('lotdetails.loadFailed')}
        onRetry={() => void lotDetailsStore.getLotDetailsFromApi()}
      />
    )
  }
  const row = lotListStore.getResults().find((listed) => listed.lotNumber === lotNumber)
  if (!lot) return <LotSkeleton row={row} />

  const isHidden = hidesSale(lot, site)
  return (
    <ScrollView key={lotNumber} contentContainerStyle={styles.content} {...getTestProperty('lotDetailsAuctionView')}>
      {lotDetailsStore.getLotFailedFlag() && <OutdatedNotice />}
      {lot.bidState === 'LIVEBID' && lot.saleDateString && <LiveBanner />}
      {!isHidden && (
        <>
          <LotImageCarousel lot={lot} preview={row?.lotImageSmall} site={site} navigator={navigator} />
          <LotActionRow lot={lot} site={site} navigator={navigator} />
        </>
      )}
      <LotSwipeArea onTurn={onTurn}>
        <LotBriefDetails
          lot={lot}
          site={site}
          navigator={navigator}
          isHidden={isHidden}
        />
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
const OutdatedNotice = () => (
  <Banner tone="warning" text={i18n.translate('lotdetails.reloadFailed')} style={styles.notice}>
    <BrandButton
      small
      kind="quiet"
      text={i18n.translate('epay.tryAgain')}
      onSubmit={() => void lotDetailsStore.getLotDetailsFromApi()}
    />
  </Banner>
)

const LiveBanner = () => (
  <View role="status" style={styles.live} {...getTestProperty('auctionInProgress')}>
    <Icon name="gavel" size={20} color={theme.colors.inverse} />
    <Text variant="label" color="inverse">
      {i18n.translate('global.auctionInProgress')}
    </Text>
  </View>
)

/** British members are told once a visit that a lot of the seller programme is fetched from its owner. */
function useSellersNotice(lot: LotRecord | undefined, { siteCode }: SiteDefinition) {
  const isTold = useRef(false)
  useEffect(() => {
    if (isTold.current || !lot?.kivoAppUser || (siteCode !== 'QXVLUK' && siteCode !== 'QXVLIE')) return
    isTold.current = true
    const { ownerVehicleCity, ownerVehicleZipcode } = lot.offsiteOwnerDetails ?? {}
    const place = `${i18n.translate('lotdetails.lotInfo.physicalLocation')}: ${ownerVehicleCity} (${ownerVehicleZipcode})`
    const text = i18n.translate('lotdetails.lotInfo.offsite.description')
    showAlert(i18n.translate('lotdetails.lotInfo.offsite.title'), ownerVehicleCity ? `${text}\n\n${place}` : text, [
      { text: i18n.translate('global.ok') },
    ])
  }, [lot, siteCode])
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  /** The bid bar covers the end of the page. */
  content: { paddingBottom: 160 },
  notice: { margin: 16 },
  live: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 8,
    backgroundColor: theme.tones.success.solid,
  },
})
