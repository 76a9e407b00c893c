import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native'
import { Icon } from './Icon'
import { SignedWords } from './SignedWords'
import { Text } from './Text'
import { theme, type ColorName, type TypeName } from './theme'
import { Touchable } from './Touchable'

interface MarkedWordProps {
  text: string
  /** What a press does: "info" explains, "chevron-right" leads on, "copy" copies, "open" leaves the application. */
  mark: 'info' | 'chevron-right' | 'copy' | 'open'
  onPress: () => void
  variant?: TypeName
  color?: ColorName
  textStyle?: StyleProp<TextStyle>
  /** Spoken in place of the text, which may say little without what stands before it. */
  label?: string
  testId?: string
}

/** A word that can be pressed, among others that can't: ink as they are, with a grey sign behind it. Blue words are actions. */
export const MarkedWord = ({ text, mark, onPress, variant = 'label', color, textStyle, label = text, testId }: MarkedWordProps) => (
  <Touchable aria-label={label} hitSlop={12} onPress={onPress} style={({ pressed }) => [styles.word, pressed && styles.pressed]} testID={testId}>
    <Text variant={variant} color={color} style={textStyle}>
      <SignedWords
        variant={variant}
        color={color}
        textStyle={textStyle}
        space={mark === 'chevron-right' ? '\u2060' : undefined}
        sign={
          <View style={[styles.mark, mark === 'chevron-right' && styles.narrow]}>
            <Icon name={mark} size={16} color={theme.colors.textDisabled} />
          </View>
        }
      >
        {text}
      </SignedWords>
    </Text>
  </Touchable>
)

const styles = StyleSheet.create({
  word: { flexShrink: 1 },
  // It reaches below the words; the line grows no higher.
  mark: { width: 16, height: 16, marginTop: -3, transform: [{ translateY: 3 }] },
  // The arrow has room of its own around it.
  narrow: { marginRight: -3 },
  pressed: { opacity: 0.6 },
})
