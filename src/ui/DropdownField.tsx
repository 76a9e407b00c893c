import { useId, useImperativeHandle, type ReactNode, type Ref } from 'react'
import { StyleSheet, type StyleProp, type View, type ViewStyle } from 'react-native'
import { labelled } from '../i18n/labelled'
import { fieldBox, FieldFrame, type FieldFrameProps } from './FieldFrame'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { OptionPicker, type Option } from './OptionPicker'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'
import { usePickerField } from './usePickerField'

interface DropdownFieldProps<Key extends string | number> extends FieldFrameProps {
  /** Shown while nothing is chosen. */
  defaultText?: string
  /** What is chosen; with `options` it follows from `chosen`. */
  dropdownText?: string
  /** What there is to choose from; the field then shows it itself. */
  options?: readonly Option<Key>[]
  chosen?: Key
  onChoose?: (key: Key) => void
  /** For choices that are made elsewhere; the owner passes them back as `dropdownText`. */
  onPress?: () => void
  /** What is open under the field and belongs to it; `onPress` opens and closes it. */
  children?: ReactNode
  icon?: IconName
  disabled?: boolean
  dropdownStyle?: StyleProp<ViewStyle>
  testId?: string
  ref?: Ref<View>
}

/** Looks like a closed list: what is chosen, and an arrow. */
export function DropdownField<Key extends string | number>(props: DropdownFieldProps<Key>) {
  const { label, required, hint, error, width, defaultText = '', options, chosen, onChoose, disabled, children } = props
  const dropdownText = props.dropdownText ?? options?.find(({ key }) => key === chosen)?.text
  // A hint that only repeats the name of its field takes the room that the choice needs.
  const shown = dropdownText || (defaultText === label ? '' : defaultText)
  const picker = usePickerField()
  const noteId = useId()
  useImperativeHandle(props.ref, () => picker.ref.current!, [picker.ref])
  return (
    <FieldFrame label={label} required={required} hint={hint} error={error} width={width} noteId={noteId}>
      <Touchable
        ref={picker.ref}
        aria-label={label && shown ? labelled(label, shown) : label || shown}
        aria-expanded={!!picker.field || !!children}
        aria-describedby={error || hint ? noteId : undefined}
        accessibilityHint={error || hint}
        disabled={disabled}
        onPress={options ? picker.open : props.onPress}
        style={({ pressed, hovered }) => [
          fieldBox.box,
          styles.box,
          hovered && styles.hovered,
          pressed && styles.pressed,
          !!error && fieldBox.wrong,
          disabled && fieldBox.readOnly,
          !!children && styles.open,
          props.dropdownStyle,
        ]}
        {...getTestProperty(props.testId ?? 'dropdown')}
      >
        {props.icon && <Icon name={props.icon} size={20} color={theme.colors.textMuted} />}
        <Text
          numberOfLines={2}
          color={disabled ? 'textDisabled' : dropdownText ? 'text' : 'textMuted'}
          style={styles.text}
          {...getTestProperty(dropdownText ? 'dropdownText' : 'defaultText')}
        >
          {shown}
        </Text>
        <Icon name={children ? 'chevron-up' : 'chevron-down'} color={theme.colors.textMuted} />
      </Touchable>
      {children}
      {picker.field && options && (
        <OptionPicker
          title={label ?? defaultText}
          options={options}
          chosen={chosen}
          onChoose={(key) => onChoose?.(key)}
          onClose={picker.close}
          field={picker.field}
        />
      )}
    </FieldFrame>
  )
}

const styles = StyleSheet.create({
  box: { paddingVertical: theme.spacing.xs },
  hovered: { backgroundColor: theme.colors.surfaceHovered },
  pressed: { backgroundColor: theme.colors.sunken },
  open: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  text: { flex: 1, minWidth: 0 },
})
