import { useEffect } from 'react'
import { readDevicePosition } from '../../platform/devicePosition'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { settingsActions } from '../../state/site/settingsActions'

/** Some live auctions tell buyers who stand in the yard from those who bid from afar. */
export function useAuctionPosition() {
  const dispatch = useAppDispatch()
  const isNeeded = useAppState((state) => state.siteConfig.marksYardBids)
  useEffect(() => {
    if (!isNeeded) return
    void readDevicePosition()
      .then(settingsActions.setUserCurrentLocation, () => settingsActions.setUserCurrentLocation())
      .then(dispatch)
  }, [dispatch, isNeeded])
}
