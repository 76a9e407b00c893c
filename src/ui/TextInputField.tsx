import { useEffect, useId, useState, type ReactNode, type Ref } from 'react'
import { StyleSheet, TextInput, View, type StyleProp, type TextInputProps, type TextStyle } from 'react-native'
import { device } from '../platform/device'
import { fieldBox, FieldFrame, type FieldFrameProps } from './FieldFrame'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { layers } from './layers'
import { Text } from './Text'
import { theme } from './theme'
import { typeface } from './typeface'
import { getTestProperty } from './uiUtils'

const { colors } = theme

type PassedOn =
  | 'autoCapitalize'
  | 'autoCorrect'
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

export interface TextInputFieldProps extends Pick<TextInputProps, PassedOn>, FieldFrameProps {
  inputText?: string | number
  onChange?: (text: string) => void
  /** Names the field where no words stand above it. */
  'aria-label'?: string
  /** What is wrong stands elsewhere, under this id. */
  'aria-describedby'?: string
  isWrong?: boolean
  icon?: IconName
  /** As the field of a title bar. */
  isPill?: boolean
  /** Before the text: a choice that belongs to it, such as the country of a phone number. */
  leading?: ReactNode
  /** At the end of the field: a unit, an icon button. */
  trailing?: ReactNode
  /** 40 characters unless told otherwise; `Infinity` sets no limit. */
  maxLength?: number
  autoCompleteType?: TextInputProps['autoComplete']
  height?: number
  customStyles?: StyleProp<TextStyle>
  testId?: string
  ref?: Ref<TextInput>
  /** The whole box, for what opens at it. */
  boxRef?: Ref<View>
}

export function TextInputField(props: TextInputFieldProps) {
  const {
    inputText = '', onChange, label, required, hint, error, icon, isPill, leading, trailing, maxLength, autoCompleteType = 'off',
    height = isPill ? 44 : 52, width, isWrong = !!error, customStyles, testId = 'textInput', boxRef, onFocus, onBlur, ...passedOn
  } = props
  const [focused, setFocused] = useState(false)
  useEffect(() => (focused ? layers.holdKeys() : undefined), [focused])
  const noteId = useId()
  /** A browser cuts a long example within a letter while somebody may type. */
  const drawsExample = device.isWeb && isPill && inputText === ''
  return (
    <FieldFrame label={label} required={required} hint={hint} error={error} width={width} noteId={noteId}>
      <View
        ref={boxRef}
        style={[
          fieldBox.box,
          styles.box,
          isPill && styles.pill,
          { minHeight: height },
          focused && fieldBox.focused,
          isWrong && fieldBox.wrong,
          props.editable === false && fieldBox.readOnly,
        ]}
        {...getTestProperty('textInputInnerView')}
      >
        {icon && <Icon name={icon} size={20} color={isPill ? colors.text : colors.textMuted} />}
        {leading}
        <TextInput
          aria-label={label}
          autoCapitalize="words"
          returnKeyType="done"
          placeholderTextColor={drawsExample ? 'transparent' : colors.textMuted}
          {...passedOn}
          aria-invalid={isWrong}
          aria-describedby={error || hint ? noteId : props['aria-describedby']}
          accessibilityHint={error || hint}
          aria-required={required}
          allowFontScaling={false}
          autoComplete={autoCompleteType}
          maxLength={maxLength === Infinity ? undefined : maxLength || 40}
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
          style={[styles.input, device.isWeb && styles.ellipsis, props.multiline && styles.multiline, customStyles]}
          {...getTestProperty(testId)}
        />
        {drawsExample && (
          <View style={styles.example}>
            <Text color="textMuted" numberOfLines={1} aria-hidden {...getTestProperty('fieldExample')}>
              {props.placeholder}
            </Text>
          </View>
        )}
        {trailing}
      </View>
    </FieldFrame>
  )
}

const styles = StyleSheet.create({
  // For a field that is as wide as what it holds.
  box: { justifyContent: 'center' },
  pill: { gap: theme.spacing.ms, paddingLeft: 13, borderRadius: theme.radii.round },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    // A browser gives a field a width of its own, which would push what follows out of a narrow row.
    minWidth: 0,
    paddingVertical: 0,
    outlineWidth: 0,
    ...typeface,
    fontSize: theme.type.body.fontSize,
    color: colors.text,
  },
  // Over the field, behind its icon.
  example: { position: 'absolute', left: 45, right: 14, top: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'none' },
  // A long example would end within a letter.
  ellipsis: { textOverflow: 'ellipsis' } as object,
  multiline: { minHeight: 96, paddingVertical: 12, textAlignVertical: 'top' },
})
