/*
 * Fills the page with a scene, guidance from useDocumentGuide and one button, whose text and
 * action come from the caller.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { ScenePage } from '../../ui/ScenePage'
import { theme } from '../../ui/theme'
import { useDocumentGuide } from './useDocumentGuide'

interface NoDocumentsProps {
  addText: string
  onAdd: () => void
}

/** In place of the documents of a member who has none yet. */
export function NoDocuments({ addText, onAdd }: NoDocumentsProps) {
  // The guide is told that the list is empty; its title and text go to the scene, and the rest
  // goes below as children.
  const { title, text, more } = useDocumentGuide({ isListEmpty: true })
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <ScenePage scene="empty" title={title} text={text} actionText={addText} onAction={onAdd} actionTestId="addDocument" testId="noDocuments">
        <View style={styles.more}>{more}</View>
      </ScenePage>
    </ScrollView>
  )
}

/**
 * With flexGrow a short content still fills the page, while a long one grows past it and scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1 },
  more: { width: '100%', maxWidth: 400, alignItems: 'center', gap: theme.spacing.sm },
})
