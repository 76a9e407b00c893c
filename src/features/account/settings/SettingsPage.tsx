import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'

interface SettingsPageProps {
  /** Stands over the cards where no title bar does. */
  title?: string
  children: ReactNode
  testId?: string
}

/** Cards under each other, on a screen or in the pane beside a menu. */
export function SettingsPage({ title, children, testId }: SettingsPageProps) {
  const { bottom } = useSafeAreaInsets()
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, { paddingBottom: bottom + theme.spacing.lg }]}
      testID={testId}
    >
      {title && (
        <Text variant="title" heading={1}>
          {title}
        </Text>
      )}
      {children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: theme.readableWidth, alignSelf: 'center', gap: theme.spacing.md, padding: theme.spacing.md },
})
