import { useCallback } from 'react'
import { readDevicePosition } from '../../../platform/devicePosition'
import { ACTION_TYPES } from '../../../state/actionTypes'
import type { Position } from '../../../state/appState'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { watchSession } from '../../../state/member/memberSession'
import { settingsActions } from '../../../state/site/settingsActions'

/** Near which place the member wants to see lots: the one that he has chosen, else where the device is, else the usual one of the site, which is not his. */
export function usePlace() {
  const dispatch = useAppDispatch()
  const own = useAppState(({ userLocation, settings }) => userLocation.chosenPlace ?? settings.userLocation)
  const { defaultLocationLatitude: latitude = 0, defaultLocationLongitude: longitude = 0 } = useAppState(({ siteConfig }) => siteConfig)
  /** Without a place that of the device holds again. */
  const choose = useCallback((place?: Position) => void dispatch({ type: ACTION_TYPES.SET_USER_LOCATION, response: place }), [dispatch])
  const findDevice = useCallback(async () => {
    const isSameMember = watchSession()
    const position = await readDevicePosition()
    if (isSameMember()) dispatch(settingsActions.setUserCurrentLocation(position))
  }, [dispatch])
  return { place: own ?? { latitude, longitude }, isOwn: !!own, choose, findDevice }
}
