/*
 * Draws an error message beside an icon and hands the same text to `useAnnouncement`; an empty or
 * absent message leaves nothing on the screen.
 */
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native'
import { Icon } from './Icon'
import { Text } from './Text'
import { theme } from './theme'
import { getTestProperty } from './uiUtils'
import { useAnnouncement } from './useAnnouncement'

interface InlineErrorProps {
  errorMessage?: string
  errorStyle?: { textStyle?: StyleProp<TextStyle> }
  /**
   * Marks the words; the row around them has a fixed name of its own.
   */
  testId?: string
}

/** What is wrong with the field above; read out as soon as it shows. */
export function InlineError({ errorMessage, errorStyle, testId = 'inlineErrMes' }: InlineErrorProps) {
  // Stands before the early return: React needs the same hooks in the same order at each render,
  // also when the message comes or goes.
  useAnnouncement(errorMessage)
  if (!errorMessage) return null
  return (
    <View style={styles.row} role="alert" {...getTestProperty('inlineErrorInnerView')}>
      <Icon name="alert-circle" size={16} color={theme.tones.danger.text} />
      <Text variant="note" tone="danger" style={[styles.words, errorStyle?.textStyle]} {...getTestProperty(testId)}>
        {errorMessage}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', gap: 6 },
  words: { flex: 1 },
})
