import { useEffect } from 'react'
import { commonUtils } from '../../i18n/commonUtils'
import { searchApi } from '../../services/searchApi'
import { useAppState } from '../../state/appStateStore'
import type { LiveAuctionStore } from './LiveAuctionStore'

/** Feet around the middle of a yard. */
const YARD_RADIUS = 1600

/** Some sites tell bids of buyers who stand in the yard from those of others. */
export function useYardBid(store: LiveAuctionStore, yardNumber: number | string) {
  const isAsked = useAppState(({ siteConfig }) => siteConfig.marksYardBids)
  const position = useAppState(({ settings }) => settings.userLocation)
  useEffect(() => {
    if (!isAsked || !position) return
    let isCurrent = true
    searchApi.getFacilityInfo(yardNumber).then(({ data }) => {
      if (!isCurrent || data?.lat === undefined || data.lng === undefined) return
      store.setYardBid(commonUtils.getDistance(position.latitude, position.longitude, data.lat, data.lng, 'ft') < YARD_RADIUS)
    }, () => {})
    return () => void (isCurrent = false)
  }, [isAsked, position, store, yardNumber])
}
