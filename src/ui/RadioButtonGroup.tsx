/*
 * Draws options as radio buttons and reports each press with the key and the option. As a rule
 * `selectedKey` alone decides which one is chosen, so a press shows nothing until the caller hands
 * in the new key. A "userType" group keeps the pressed key in its own state instead, and takes
 * `selectedKey` only as the first value.
 */
import { useState, type ReactNode, type Ref } from 'react'
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { i18n } from '../i18n/i18n'
import { labelled } from '../i18n/labelled'
import { IconButton } from './IconButton'
import { RadioIcon } from './RadioIcon'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'

/**
 * Compared strictly, so 1 and "1" are different choices. As they are also turned into text to tell
 * the rows apart, the keys of one group must differ as text too.
 */
type RadioKey = string | number | boolean

interface RadioOption<Key extends RadioKey = RadioKey> {
  key: Key
  label: string
  disabled?: boolean
  showToolTip?: boolean
  onToolTipPress?: () => void
}

interface RadioButtonGroupProps<Option extends RadioOption> {
  childArray?: readonly Option[]
  selectedKey?: RadioKey
  /**
   * Also called when the option that is already chosen is pressed again.
   */
  onRadioButtonPress?: (key: Option['key'], option: Option) => void
  /** Names the whole group for a screen reader. */
  'aria-label'?: string
  labelStyle?: StyleProp<TextStyle>
  /** Added to the chosen label. */
  radioTextStyle?: StyleProp<TextStyle>
  /**
   * Puts the label, or the custom row, before the ring and outside the view that `customRowStyles`
   * applies to.
   */
  showLeftText?: boolean
  /**
   * Stands in for the label, so the two text styles have no effect then. Screen readers still hear
   * the option's `label`.
   */
  renderCustomRow?: (option: Option) => ReactNode
  /**
   * Replaces the usual row style and is not added to it: direction, alignment and gap must be
   * given again.
   */
  customRowStyles?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
  disableAll?: boolean
  /** "userType" keeps what was pressed; every other group shows `selectedKey` alone. */
  fieldName?: string
  testId?: string
  /** The first option, which takes the focus for all. */
  firstRef?: Ref<View>
}

export function RadioButtonGroup<Option extends RadioOption>(props: RadioButtonGroupProps<Option>) {
  const { childArray, onRadioButtonPress, renderCustomRow, showLeftText, testId = 'radioTouchable' } = props
  const keepsPress = props.fieldName === 'userType'
  const [pressedKey, setPressedKey] = useState(props.selectedKey)
  const selectedKey = keepsPress ? pressedKey : props.selectedKey
  // Has to stay below `useState`: the hook must run even while there are no options.
  if (!childArray?.length) return null

  function press(option: Option) {
    if (keepsPress) setPressedKey(option.key)
    onRadioButtonPress?.(option.key, option)
  }

  function drawOption(option: Option, index: number) {
    // Without a selected key no option is chosen.
    const selected = option.key === selectedKey
    const disabled = props.disableAll || option.disabled
    const content = renderCustomRow ? (
      renderCustomRow(option)
    ) : (
      <Text
        style={[styles.label, props.labelStyle, selected && props.radioTextStyle]}
        {...getTestProperty('radioLabel')}
      >
        {option.label}
      </Text>
    )
    // The button for more information stands beside the touchable, not in it: it does not choose
    // the option, and still answers when the option is disabled.
    return (
      <View key={String(option.key)} style={styles.line}>
        <Touchable
          ref={index ? undefined : props.firstRef}
          role="radio"
          aria-checked={selected}
          aria-label={option.label}
          disabled={disabled}
          onPress={() => press(option)}
          style={({ pressed }) => [styles.option, (pressed || disabled) && styles.faded]}
          {...getTestProperty(testId)}
        >
          {showLeftText && content}
          <View style={props.customRowStyles ?? styles.row}>
            <RadioIcon chosen={selected} disabled={disabled} />
            {!showLeftText && content}
          </View>
        </Touchable>
        {option.showToolTip && (
          <IconButton
            icon="info"
            size={20}
            color={theme.colors.textMuted}
            label={labelled(i18n.translate('lotdetails.lotInfo.moreInformation'), option.label)}
            onPress={option.onToolTipPress}
            testId="toolTip"
          />
        )}
      </View>
    )
  }

  return (
    <View
      role="radiogroup"
      aria-label={props['aria-label']}
      style={props.containerStyle}
      {...getTestProperty('radioButtonInnerView')}
    >
      {childArray.map(drawOption)}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  option: { flexShrink: 1, minHeight: theme.target, flexDirection: 'row', alignItems: 'center', gap: 12 },
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flexShrink: 1, fontSize: 15, lineHeight: 20 },
  faded: { opacity: 0.5 },
})
