import { useEffect, useMemo, useState, useSyncExternalStore } from 'react'
import type { ScreenProps } from '../../shell/screenProperties'
import { isTablet } from '../../site/buildSettings'
import { NO_LIST, type FollowedLotList } from '../../state/lots/lotList'
import type { LotBarButton } from './LotActionButtons'
import { describePosition, findNeighbour, isNearEnd, type PagingStep } from './lotPaging'
import { OpenLot } from './OpenLot'
import { useSellersNotice } from './useSellersNotice'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    LOTDETAILS: LotOpening
  }
}

interface LotOpening {
  id: number
  /** The list from which the lot is opened. */
  list?: FollowedLotList
  /** When the member asked to raise his offer: its sheet opens over the page, if the lot still takes one. */
  offerAskedAt?: number
  /** The page was opened from the lots that a live auction is still to call. */
  fromLiveAuctions?: boolean
}

/** A lot on a screen of its own, which leafs through the list from which it was opened. */
export function LotDetails({ navigator, id, list = NO_LIST, fromLiveAuctions, offerAskedAt }: ScreenProps<'LOTDETAILS'>) {
  const [shown, turnTo] = useState<{ lotNumber: number; offerAskedAt?: number }>({ lotNumber: id, offerAskedAt })
  const { lotNumber } = shown
  const { lots, count, name, loadMore } = useSyncExternalStore(list.subscribe, list.read)
  // The bar of a phone has no room for it.
  const shownName = isTablet() ? name : undefined
  const lotIds = useMemo(() => lots.map((lot) => lot.lotNumber), [lots])
  const { title, rightButtons } = useMemo(() => describePosition({ lotIds, count, name: shownName }, lotNumber), [lotIds, count, shownName, lotNumber])
  const [ownButtons, setOwnButtons] = useState<readonly LotBarButton[]>([])
  const needsMoreLots = isNearEnd({ lotIds, count }, lotNumber)

  const turn = (step: PagingStep) => {
    const neighbour = findNeighbour(lotIds, lotNumber, step)
    if (neighbour) turnTo({ lotNumber: neighbour })
    else if (step === 'next' && needsMoreLots) loadMore?.()
  }

  useEffect(() => {
    if (needsMoreLots) loadMore?.()
  }, [needsMoreLots, loadMore])
  useEffect(() => {
    navigator.setTitle({ title })
    navigator.setButtons({ rightButtons: [...ownButtons, ...rightButtons] })
  }, [navigator, title, ownButtons, rightButtons])
  useEffect(() => {
    navigator.setOnNavigatorEvent((event) => {
      if (event.id === 'next' || event.id === 'prev') turn(event.id)
      else ownButtons.find(({ id: own }) => own === event.id)?.onPress()
    })
  })
  useEffect(() => navigator.remember({ id: lotNumber, offerAskedAt: undefined }), [navigator, lotNumber])
  const tellSellersNotice = useSellersNotice()

  return (
    <OpenLot
      key={lotNumber}
      lotNumber={lotNumber}
      row={lots.find((row) => row.lotNumber === lotNumber)}
      navigator={navigator}
      fromLiveAuctions={fromLiveAuctions}
      offerAskedAt={shown.offerAskedAt}
      onTurn={turn}
      onRead={tellSellersNotice}
      onBarButtons={isTablet() ? setOwnButtons : undefined}
    />
  )
}
