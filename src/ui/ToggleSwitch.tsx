import { StyleSheet, Switch, View } from 'react-native'
import { Text } from './Text'
import { theme } from './theme'
import { getTestProperty } from './uiUtils'

const { colors, spacing, tones } = theme

interface ToggleSwitchProps {
  label: string
  /** What changes with it. */
  text?: string
  value: boolean
  onChange: (value: boolean) => void
  disabled?: boolean
  testId?: string
}

/** A setting that takes effect at once. */
export function ToggleSwitch({ label, text, value, onChange, disabled, testId }: ToggleSwitchProps) {
  return (
    <View style={[styles.row, disabled && styles.disabled]}>
      <View style={styles.words}>
        <Text aria-hidden>{label}</Text>
        {text && (
          <Text variant="small" color="textMuted">
            {text}
          </Text>
        )}
      </View>
      <Switch
        aria-label={label}
        value={value}
        onValueChange={onChange}
        disabled={disabled}
        trackColor={{ false: colors.borderStrong, true: tones.success.solid }}
        thumbColor={colors.surface}
        {...{ activeThumbColor: colors.surface }}
        {...(testId && getTestProperty(testId))}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  words: { flex: 1 },
  disabled: { opacity: 0.5 },
})
