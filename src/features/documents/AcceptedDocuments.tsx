/*
 * Shows the title, the text if there is one, and the further content that useDocumentGuide
 * supplies, stacked with an even gap; what they say is decided in that hook.
 */
import { StyleSheet, View } from 'react-native'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { useDocumentGuide } from './useDocumentGuide'

/** Above a form: which documents it is for. */
export function AcceptedDocuments() {
  const { title, text, more } = useDocumentGuide()
  return (
    <View style={styles.guide}>
      <Text variant="heading" heading={2}>
        {title}
      </Text>
      {text && <Text color="textMuted">{text}</Text>}
      {more}
    </View>
  )
}

const styles = StyleSheet.create({ guide: { gap: theme.spacing.ms } })
