/*
 * Shows a label, an optional explanation and a drawn switch in one pressable row. The row keeps no
 * state: a press reports the opposite of `value`, and the knob moves only once the caller passes
 * the new value back.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'

const { colors, radii, spacing } = theme

interface ToggleSwitchProps {
  /**
   * Set as a heading when `text` stands below it, otherwise as a plain label.
   */
  label: string
  /** What changes with it. */
  text?: ReactNode
  value: boolean
  onChange: (value: boolean) => void
  disabled?: boolean
  testId?: string
}

/** A setting that takes effect at once; the whole row can be pressed. */
export function ToggleSwitch({ label, text, value, onChange, disabled, testId }: ToggleSwitchProps) {
  return (
    <Touchable
      role="switch"
      aria-checked={value}
      disabled={disabled}
      onPress={() => onChange(!value)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, disabled && styles.disabled]}
      {...(testId && getTestProperty(testId))}
    >
      <View style={styles.words}>
        <Text style={text ? styles.heading : styles.label}>{label}</Text>
        {text}
      </View>
      <View style={[styles.track, value && styles.on]}>
        <View style={styles.knob} />
      </View>
    </Touchable>
  )
}

/**
 * Turning on moves the knob by alignment alone: the track is 52 wide with 3 of padding on each
 * side, which leaves 46 for a knob of 26, so it shifts by 20.
 */
const styles = StyleSheet.create({
  row: { minHeight: 52, paddingVertical: spacing.sm, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  words: { flex: 1 },
  label: { fontWeight: '500' },
  heading: { fontSize: 15, lineHeight: 20, fontWeight: '600' },
  track: { width: 52, height: 32, padding: 3, borderRadius: radii.round, backgroundColor: colors.borderStrong },
  on: { alignItems: 'flex-end', backgroundColor: colors.chosen },
  knob: { width: 26, height: 26, borderRadius: radii.round, backgroundColor: colors.surface, ...theme.shadows.low },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.4 },
})
