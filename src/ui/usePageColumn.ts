import { StyleSheet, useWindowDimensions } from 'react-native'
import { useRoomWidth } from './roomWidth'
import { theme } from './theme'

/** Where the cards of a page stand: in the middle of a screen of its own, at the left edge of a pane beside a list. */
export function usePageColumn() {
  const isPane = useRoomWidth() < useWindowDimensions().width
  return isPane ? styles.inPane : styles.alone
}

const { readableWidth, spacing } = theme

const styles = StyleSheet.create({
  alone: { width: '100%', maxWidth: readableWidth + 2 * spacing.md, alignSelf: 'center', gap: spacing.md, padding: spacing.md },
  inPane: { width: '100%', maxWidth: readableWidth + 2 * spacing.lg, gap: spacing.md, paddingVertical: 20, paddingHorizontal: spacing.lg },
})
