import { StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import type { TextName } from '../i18n/textKey'
import { showAlert } from '../platform/alert'
import { theme } from '../ui/theme'
import { Touchable } from '../ui/Touchable'
import { getTestProperty } from '../ui/uiUtils'
import { lotLights } from './lotLights'

interface RunLightsProps {
  data: { runLights?: readonly string[] | string }
  /** A big light explains itself when pressed; a small one only shows. */
  size: 'big' | 'small'
  /** Ground of a big light while it is pressed. */
  bgColor?: string
}

export function RunLights({ data, size, bgColor }: RunLightsProps) {
  if (!data.runLights) return null
  const diameter = size === 'big' ? 20 : 15
  const ring = { width: diameter, height: diameter, borderRadius: diameter / 2 }
  const text = (name: TextName<'lotdetails.staticlottopview.lights'>) => i18n.translate(`lotdetails.staticlottopview.lights.${name}`)
  return (
    <View style={[styles.row, size === 'small' && styles.small]} {...getTestProperty('LiveAuction_runLights')}>
      {lotLights([data.runLights].flat()).map(({ name, outer, inner }) => {
        const light = { ...ring, borderColor: outer, backgroundColor: inner }
        if (size === 'small') return <View key={name} role="img" aria-label={text(name)} style={[styles.light, light]} />
        return (
          <Touchable
            key={name}
            aria-label={text(name)}
            onPress={() => showAlert(text(name), text(`description.${name}`))}
            style={styles.target}
          >
            {({ pressed }) => <View style={[styles.light, light, pressed && { backgroundColor: bgColor ?? outer }]} />}
          </Touchable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  // Fingers need more room than the lights take: the targets reach into the space around the row.
  row: { flexDirection: 'row', marginVertical: -8 },
  small: { gap: 4, marginVertical: 4 },
  target: { minHeight: theme.target, paddingHorizontal: 4, justifyContent: 'center' },
  light: { borderWidth: 1.5 },
})
