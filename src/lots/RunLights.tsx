/*
 * Draws the lights of a lot as ringed discs, in one of two forms. The names from the service pass
 * through `lotLights`, which gives the lights to show with their two colours, and each name then
 * also picks its translated label. Without `explains` the discs are mere images; with it each is a
 * sign that opens an alert with the label and a description.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import type { TextName } from '../i18n/textKey'
import { showAlert } from '../platform/alert'
import { RoundSign, RoundSigns, SIGN_SIZE } from '../ui/RoundSign'
import { theme } from '../ui/theme'
import { getTestProperty } from '../ui/uiUtils'
import { lotLights } from './lotLights'

interface RunLightsProps {
  data: { runLights?: readonly string[] | string }
  /** In a list they only show: a press there opens the lot. */
  explains?: boolean
}

/** The condition lights of a lot. */
export function RunLights({ data: { runLights }, explains }: RunLightsProps) {
  // One name or a list will do: "green" and ["green"] both become ["green"].
  const lights = runLights ? lotLights([runLights].flat()) : []
  // Names that `lotLights` does not know, such as "purple", leave nothing either, and then no
  // empty row is drawn.
  if (!lights.length) return null
  const text = (name: TextName<'lotdetails.staticlottopview.lights'>) => i18n.translate(`lotdetails.staticlottopview.lights.${name}`)
  // Colour alone tells a screen reader nothing, so each disc carries its name as an image label.
  if (!explains) {
    return (
      <View style={styles.small} {...getTestProperty('LiveAuction_runLights')}>
        {lights.map(({ name, outer, inner }) => (
          <View key={name} role="img" aria-label={text(name)} style={[styles.light, styles.onPicture, { borderColor: outer, backgroundColor: inner }]} />
        ))}
      </View>
    )
  }
  return (
    <RoundSigns {...getTestProperty('LiveAuction_runLights')}>
      {lights.map(({ name, outer, inner }) => (
        <RoundSign key={name} label={text(name)} onPress={() => showAlert(text(name), text(`description.${name}`))} isAlone={lights.length === 1}>
          {(pressed) => <View style={[styles.light, { borderColor: outer, backgroundColor: pressed ? theme.colors.sunken : inner }]} />}
        </RoundSign>
      ))}
    </RoundSigns>
  )
}

const styles = StyleSheet.create({
  light: { width: SIGN_SIZE, height: SIGN_SIZE, borderRadius: SIGN_SIZE / 2, borderWidth: 2 },
  small: { flexDirection: 'row', gap: 4 },
  onPicture: { width: 18, height: 18, boxShadow: `0 0 0 1.5px ${theme.colors.surface}` },
})
