import { StyleSheet } from 'react-native'
import { Icon } from './Icon'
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
  /** Spoken in place of the text, which may say little without what stands before it. */
  label?: string
  testId?: string
}

/** A word that can be pressed, among others that can't: ink as they are, with a grey sign behind it. Blue words are actions. */
export const MarkedWord = ({ text, mark, onPress, variant = 'label', color, label = text, testId }: MarkedWordProps) => (
  <Touchable aria-label={label} hitSlop={12} onPress={onPress} style={({ pressed }) => [styles.word, pressed && styles.pressed]} testID={testId}>
    <Text variant={variant} color={color} style={styles.shrinks}>
      {text}
    </Text>
    <Icon name={mark} size={16} color={theme.colors.textDisabled} />
  </Touchable>
)

const styles = StyleSheet.create({
  word: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: theme.spacing.xs },
  shrinks: { flexShrink: 1 },
  pressed: { opacity: 0.6 },
})
