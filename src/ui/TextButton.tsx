/*
 * Renders a pressable label whose look comes wholly from the caller, on top of a minimum size and
 * a fade while pressed. Text and style are both required in practice: without either, nothing is
 * drawn.
 */
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'

export interface ButtonStyle {
  viewStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

interface TextButtonProps {
  bidButtonText?: string
  bidButtonStyle?: ButtonStyle
  onPress?: () => void
  bidButtonDisabled?: boolean
  /**
   * Names only the pressable part, as `touchable_` plus this id or else the text; the label inside
   * goes by its text.
   */
  testId?: string
}

/** A label to press, in whatever look its panel gives it; `BrandButton` has a look of its own. */
export function TextButton({ bidButtonText, bidButtonStyle, onPress, bidButtonDisabled, testId }: TextButtonProps) {
  // An empty text counts as none. Past this line `bidButtonStyle` can be read without a check.
  if (!bidButtonText || !bidButtonStyle) return null
  return (
    <Touchable
      onPress={onPress}
      disabled={bidButtonDisabled}
      style={({ pressed }) => [styles.body, bidButtonStyle.viewStyle, pressed && styles.pressed]}
      {...getTestProperty(`touchable_${testId ?? bidButtonText}`)}
    >
      <Text center style={bidButtonStyle.textStyle} {...getTestProperty(bidButtonText)}>
        {bidButtonText}
      </Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  body: {
    minHeight: theme.target,
    minWidth: theme.target,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 3,
  },
  pressed: { opacity: 0.5 },
})
