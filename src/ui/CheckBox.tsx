import type { Ref } from 'react'
import { StyleSheet, type View } from 'react-native'
import { Text } from './Text'
import { theme } from './theme'
import { TickBox } from './TickBox'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'

interface CheckBoxProps {
  isChecked?: boolean
  /** Told the opposite of `isChecked`; the tick changes when the owner passes it back. */
  onPress?: (checked: boolean) => void
  /** Stands beside the box and can be pressed too. */
  label?: string
  /** Names the box where its words are drawn elsewhere. */
  'aria-label'?: string
  disabled?: boolean
  testId?: string
  ref?: Ref<View>
}

export function CheckBox(props: CheckBoxProps) {
  const { isChecked = false, onPress, label, disabled = false, testId = 'checkBox' } = props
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
      <TickBox ticked={isChecked} />
      {label && (
        <Text variant="small" style={styles.label} aria-hidden>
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
    // The box stands beside the first line of its words, with room around it for a finger.
    alignItems: 'flex-start',
    gap: 12,
    paddingVertical: (theme.target - 24) / 2,
  },
  label: { flexShrink: 1, paddingVertical: 2, fontSize: 15, lineHeight: 20 },
  pressed: { opacity: 0.5 },
  disabled: { opacity: 0.3 },
})
