import type { Ref } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Icon } from './Icon'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'

const { colors, radii, spacing } = theme

interface CheckBoxProps {
  isChecked?: boolean
  /** Told the opposite of `isChecked`; the tick changes when the owner passes it back. */
  onPress?: (checked: boolean) => void
  /** Stands beside the box and can be pressed too. */
  label?: string
  /** Names the box where its words are drawn elsewhere. */
  'aria-label'?: string
  disabled?: boolean
  /** Replaces the size of the box. */
  style?: StyleProp<ViewStyle>[]
  testId?: string
  ref?: Ref<View>
}

export function CheckBox(props: CheckBoxProps) {
  const { isChecked = false, onPress, label, disabled = false, style, testId = 'checkBox' } = props
  return (
    <Touchable
      ref={props.ref}
      role="checkbox"
      aria-checked={isChecked}
      aria-label={props['aria-label'] ?? label}
      disabled={disabled}
      onPress={() => onPress?.(!isChecked)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, disabled && styles.disabled]}
      {...getTestProperty(testId)}
    >
      <View style={[styles.box, isChecked && styles.ticked, style?.length ? style : styles.size]}>
        {isChecked && (
          <View {...getTestProperty('checkedImage')}>
            <Icon name="check" size={18} color={colors.onPrimary} />
          </View>
        )}
      </View>
      {label && (
        <Text style={styles.label} aria-hidden>
          {label}
        </Text>
      )}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    minWidth: theme.target,
    minHeight: theme.target,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  size: { width: 22, height: 22 },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.borderStrong,
    borderRadius: radii.small,
    backgroundColor: colors.surface,
  },
  ticked: { backgroundColor: colors.primary, borderColor: colors.chosen },
  label: { flexShrink: 1, paddingVertical: spacing.sm },
  pressed: { opacity: 0.5 },
  disabled: { opacity: 0.3 },
})
