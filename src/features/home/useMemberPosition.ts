import { useEffect } from 'react'
import { readDevicePosition } from '../../platform/devicePosition'
import type { Position } from '../../state/appState'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { settingsActions } from '../../state/site/settingsActions'

/** Some live auctions tell buyers who stand in the yard from those who bid from afar; other sites offer what is near. */
export function useMemberPosition() {
  const dispatch = useAppDispatch()
  const memberId = useAppState(({ auth: { user } }) => (user?.isAuthenticated ? user.memberId : undefined))
  const { marksYardBids, recommendedLots } = useAppState(({ siteConfig }) => siteConfig)
  useEffect(() => {
    if (!memberId || !(marksYardBids || recommendedLots)) return
    let isSameMember = true
    const store = (position?: Position) => {
      if (isSameMember) dispatch(settingsActions.setUserCurrentLocation(position))
    }
    // Lots nearby ask when they are looked at, and make do with an older position; a bid does neither.
    readDevicePosition(marksYardBids ? 'permission' : 'nothing').then(store, () => marksYardBids && store())
    return () => void (isSameMember = false)
  }, [dispatch, memberId, marksYardBids, recommendedLots])
}
