/*
 * Finds a place to search around, sets a search for it sorted by distance, and then turns into the
 * results screen. Until the place is known it shows a back button and a busy wheel. The order
 * matters: the query is dispatched before the flag that mounts Search is set.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import { BackButton } from '../../shell/BackButton'
import type { ScreenProps } from '../../shell/screenProperties'
import { appStateStore, useAppDispatch } from '../../state/appStateStore'
import { BusyWheel } from '../../ui/BusyWheel'
import { theme } from '../../ui/theme'
import { Search } from '../search/Search'
import { searchActions } from '../search/searchActions'
import { findNearbyPlace } from './findNearbyPlace'

/** The lots of the yards around, the nearest first. */
export function VehiclesNearby(props: ScreenProps<'VEHICLESNEARBY'>) {
  const dispatch = useAppDispatch()
  const { top } = useSafeAreaInsets()
  const [isFound, setIsFound] = useState(false)

  useEffect(() => {
    // Cleared on unmount, so that a place found too late neither replaces the search query nor
    // raises an alert over another screen.
    let isOpen = true
    // Read once without subscribing: a later change of the settings does not start the search
    // again.
    const { siteConfig, settings } = appStateStore.getState()
    void findNearbyPlace(siteConfig, settings.userDefaultZipCode).then(({ latitude, longitude, notice }) => {
      if (!isOpen) return
      const point = `${latitude},${longitude}`
      // With || a stored distance of 0 also gives way to the site's default.
      const zipDistance = settings.userDefaultMiles || siteConfig.defaultLocationMiles
      dispatch(searchActions.constructAndSetSearchQuery({ zipLatLng: point, zipDistance, latlng: point, sort: 'geodist() asc' }))
      setIsFound(true)
      if (notice) showAlert(i18n.translate('sidebar.vehiclesNearby'), notice, [{ text: i18n.translate('global.ok') }])
    })
    return () => void (isOpen = false)
  }, [dispatch])

  if (isFound) return <Search {...props} />
  return (
    <View style={styles.screen}>
      <View style={[styles.bar, { paddingTop: top }]}>
        <BackButton />
      </View>
      <BusyWheel style={styles.screen} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // The arrow stands where the results will have theirs.
  bar: { minHeight: 56, flexDirection: 'row', alignItems: 'center', paddingLeft: 4, backgroundColor: theme.colors.surface },
})
