/*
 * Lets the member choose the place near which lots are shown, in a sheet with a ZIP field, a map
 * and a reset button. A ZIP code that is found applies at once, while a press on the map and the
 * reset ask first. All three end in choose, which hands over the place and closes the sheet;
 * failures leave it open.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { showAlert } from '../../../platform/alert'
import { searchInTime } from '../../../platform/searchInTime'
import { commonApi } from '../../../services/commonApi'
import type { Position } from '../../../state/appState'
import { describeFailure } from '../../../state/messages/errorActions'
import { snackbarActions } from '../../../state/messages/snackbarActions'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { BrandButton } from '../../../ui/BrandButton'
import { showBusy } from '../../../ui/busyOverlay'
import { MapView } from '../../../ui/map/MapView'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { ZipField } from '../../../ui/ZipField'
import { townNear } from './townNear'

interface EditLocationProps {
  place: Position
  /** Nothing stands for where the device is. */
  onChoose: (place?: Position) => void
  /**
   * Must reject when no position can be had, since the message of the reset depends on it. It
   * resolves without a value: the position does not pass through this sheet.
   */
  findDevice: () => Promise<void>
  onClose: () => void
}

const { translate } = i18n

/**
 * Asks a yes or no question that stands in the title, with an empty message below. Without onNo a
 * refusal just closes the question.
 */
const ask = (question: string, onYes: () => void, onNo?: () => void) =>
  showAlert(question, '', [
    { text: translate('lotdetails.lotInfo.N'), style: 'cancel', onPress: onNo },
    { text: translate('lotdetails.lotInfo.Y'), onPress: onYes },
  ])

/** Another place to see lots near: by ZIP code, by a press on the map, or where the device is. */
export function EditLocation({ place, onChoose, findDevice, onClose }: EditLocationProps) {
  const dispatch = useAppDispatch()
  const hasPostcodes = useAppState((state) => !state.siteConfig.hasNoPostcodes)
  const [pressed, setPressed] = useState<Position>()
  const [zipError, setZipError] = useState<string>()

  // Called without a position, it tells the owner to go by the device again.
  function choose(position?: Position) {
    onChoose(position)
    onClose()
  }

  async function findZip(zip?: string) {
    // An empty field gets the same message as an unknown code, but without a request.
    if (!zip) return setZipError(translate('global.noCoords'))
    const done = showBusy()
    try {
      // Only the first match counts; a missing or empty answer leaves found undefined.
      const [found] = (await commonApi.getGeoData(zip)).data ?? []
      if (found) choose(found)
      else setZipError(translate('global.noCoords'))
    } catch (error) {
      setZipError(describeFailure(error))
    } finally {
      done()
    }
  }

  // The marker moves to the pressed point before the question appears, so the member sees what he
  // confirms; a refusal puts it back on the current place.
  function pressMap(position: Position) {
    setPressed(position)
    ask(translate('recommended.setLocation'), () => choose(position), () => setPressed(undefined))
  }

  const reset = () =>
    ask(translate('recommended.resetLocation'), () => {
      const done = showBusy()
      // The failure handler is the second argument of then, so it answers only for the search, not
      // for an error within choose. The busy sign goes away in either case.
      searchInTime(findDevice())
        .then(() => choose(), () => dispatch(snackbarActions.showError(translate('recommended.noPosition'))))
        .finally(done)
    })

  // Only the marker follows the pressed point; the map stays centred on the current place.
  const position = pressed ?? place
  const marker = { id: 'place', position, label: townNear(position) ?? '', tone: 'info' as const, icon: 'map-marker' as const }
  return (
    <Sheet title={translate('recommended.editLocation')} onClose={onClose} testId="editLocationSheet">
      {hasPostcodes && <ZipField buttonText={translate('global.apply')} onSubmit={(zip) => void findZip(zip)} error={zipError} />}
      <View style={styles.map}>
        <MapView label={translate('recommended.pressMap')} centre={place} span={12} markers={[marker]} onPress={pressMap} />
      </View>
      <Text variant="note" color="textMuted">
        {translate('recommended.pressMap')}
      </Text>
      <BrandButton kind="quiet" text={translate('global.reset')} onSubmit={reset} testId="resetLocation" />
    </Sheet>
  )
}

const styles = StyleSheet.create({
  map: { height: 300, borderRadius: theme.radii.control, overflow: 'hidden' },
})
