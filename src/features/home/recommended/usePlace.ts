import { useCallback } from 'react'
import { ACTION_TYPES } from '../../../state/actionTypes'
import type { Position } from '../../../state/appState'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { settingsActions } from '../../../state/site/settingsActions'

/** Near which place the member wants to see lots: the one that was chosen, or else the usual one of the site, which is not the member's. */
export function usePlace() {
  const dispatch = useAppDispatch()
  const chosen = useAppState(({ userLocation }) => userLocation.geocodeData)
  const site = useAppState(({ siteConfig }) => siteConfig)
  const { defaultLocationLatitude: latitude = 0, defaultLocationLongitude: longitude = 0 } = site
  /** The device's own position; a place that was chosen is not where the member is. */
  const findHere = useCallback((position: Position) => {
    dispatch(settingsActions.setUserCurrentLocation(position))
    dispatch({ type: ACTION_TYPES.SET_USER_LOCATION, response: position })
  }, [dispatch])
  const choose = useCallback((position: Position) => void dispatch({ type: ACTION_TYPES.SET_USER_LOCATION, response: position }), [dispatch])
  return { place: chosen ?? { latitude, longitude }, isChosen: !!chosen, choose, findHere }
}
