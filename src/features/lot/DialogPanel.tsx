import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { DialogCard } from '../../ui/DialogCard'
import { IconButton } from '../../ui/IconButton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { useCloseDialog } from '../../ui/useDialog'

interface DialogPanelProps {
  title: string
  children: ReactNode
  /** The content scrolls by itself. */
  ownScroll?: boolean
}

/** A dialog of the lot page: a title with a way out, and the content. */
export function DialogPanel({ title, children, ownScroll }: DialogPanelProps) {
  const close = useCloseDialog()
  return (
    <DialogCard label={title} style={ownScroll && styles.tall}>
      <View style={styles.head}>
        <Text variant="heading" heading={2} style={styles.title}>
          {title}
        </Text>
        <IconButton icon="close" label={i18n.translate('global.close')} onPress={close} testId="closeDialog" />
      </View>
      {ownScroll ? children : (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content} style={styles.scroll}>
          {children}
        </ScrollView>
      )}
    </DialogCard>
  )
}

const { spacing } = theme

const styles = StyleSheet.create({
  tall: { height: '100%' },
  head: { flexDirection: 'row', alignItems: 'center', paddingVertical: spacing.sm, paddingLeft: spacing.md, paddingRight: spacing.sm },
  title: { flex: 1 },
  scroll: { flexGrow: 0 },
  content: { gap: spacing.md, paddingHorizontal: spacing.md, paddingBottom: spacing.md },
})
