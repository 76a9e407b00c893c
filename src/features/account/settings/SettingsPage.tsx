import type { ReactNode } from 'react'
import { ScrollView } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { usePageColumn } from '../../../ui/usePageColumn'

interface SettingsPageProps {
  /** Stands over the cards where no title bar does. */
  title?: string
  children: ReactNode
  testId?: string
}

/** Cards under each other, on a screen or in the pane beside a menu. */
export function SettingsPage({ title, children, testId }: SettingsPageProps) {
  const { bottom } = useSafeAreaInsets()
  const column = usePageColumn()
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[column, { paddingBottom: bottom + theme.spacing.lg }]}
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
