import { useContext, useState, type ReactNode, type Ref } from 'react'
import {
  StyleSheet,
  View,
  type DimensionValue,
  type StyleProp,
  type TextInput,
  type TextInputProps,
  type TextStyle,
} from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { InlineError } from './InlineError'
import { Text } from './Text'
import { TextInputComponent } from './textInputComponent'
import { theme } from './theme'
import { getTestProperty } from './uiUtils'

const { colors, radii, spacing, tones } = theme

type PassedOn =
  | 'autoCapitalize'
  | 'autoFocus'
  | 'editable'
  | 'keyboardType'
  | 'multiline'
  | 'numberOfLines'
  | 'onBlur'
  | 'onEndEditing'
  | 'onFocus'
  | 'onSubmitEditing'
  | 'placeholder'
  | 'returnKeyType'
  | 'secureTextEntry'
  | 'textContentType'

export interface TextInputFieldProps extends Pick<TextInputProps, PassedOn> {
  inputText?: string | number
  onChange?: (text: string) => void
  /** Stands above the field and names it for a screen reader. */
  label?: string
  /** Names the field where no words stand above it. */
  'aria-label'?: string
  required?: boolean
  /** What to enter, in a few words under the field. */
  hint?: string
  error?: string
  icon?: IconName
  /** At the end of the field: a unit, an icon button. */
  trailing?: ReactNode
  maxLength?: number
  autoCompleteType?: TextInputProps['autoComplete']
  height?: number
  width?: DimensionValue
  customStyles?: StyleProp<TextStyle>
  testId?: string
  ref?: Ref<TextInput>
}

export function TextInputField(props: TextInputFieldProps) {
  const {
    inputText = '', onChange, label, required, hint, error, icon, trailing, maxLength, autoCompleteType = 'off',
    height = 48, width = '100%', customStyles, testId = 'textInput', onFocus, onBlur, ...passedOn
  } = props
  const Input = useContext(TextInputComponent)
  const [focused, setFocused] = useState(false)
  const readOnly = props.editable === false
  return (
    <View style={{ width }} {...getTestProperty('textInputInnerView')}>
      {label && (
        <Text variant="label" style={styles.label} aria-hidden>
          {label}
          {required && <Text variant="label" tone="danger">{' *'}</Text>}
        </Text>
      )}
      <View
        style={[
          styles.frame,
          { minHeight: height },
          focused && styles.focused,
          error ? styles.wrong : undefined,
          readOnly && styles.readOnly,
        ]}
      >
        {icon && <Icon name={icon} size={20} color={colors.textMuted} />}
        <Input
          aria-label={label}
          autoCapitalize="words"
          returnKeyType="done"
          textContentType="none"
          placeholderTextColor={colors.textMuted}
          {...passedOn}
          {...{ 'aria-invalid': !!error, 'aria-required': required }}
          allowFontScaling={false}
          autoComplete={autoCompleteType}
          maxLength={maxLength || 40}
          value={String(inputText)}
          onChangeText={onChange}
          onFocus={(event) => {
            setFocused(true)
            onFocus?.(event)
          }}
          onBlur={(event) => {
            setFocused(false)
            onBlur?.(event)
          }}
          style={[styles.input, props.multiline && styles.multiline, customStyles]}
          {...getTestProperty(testId)}
        />
        {trailing}
      </View>
      {error ? (
        <View style={styles.note}>
          <InlineError errorMessage={error} />
        </View>
      ) : (
        hint && (
          <Text variant="small" color="textMuted" style={styles.note}>
            {hint}
          </Text>
        )
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  label: { marginBottom: 6 },
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: 12,
    backgroundColor: colors.surface,
    borderWidth: 1,
    borderColor: colors.borderStrong,
    borderRadius: radii.md,
  },
  focused: { borderColor: colors.link, boxShadow: `0 0 0 1px ${colors.link}` },
  wrong: { borderColor: tones.danger.solid, boxShadow: `0 0 0 1px ${tones.danger.solid}` },
  readOnly: { backgroundColor: colors.background, borderColor: colors.border },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    // A browser gives a field a width of its own, which would push what follows out of a narrow row.
    minWidth: 0,
    paddingVertical: 0,
    outlineWidth: 0,
    fontSize: theme.type.body.fontSize,
    color: colors.text,
  },
  multiline: { minHeight: 96, paddingVertical: 12, textAlignVertical: 'top' },
  note: { marginTop: 6 },
})
