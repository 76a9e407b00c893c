/*
 * Sets a dialog out as a card whose head, with the title and the close button, stays in place
 * while the children scroll beneath it. The title serves twice, as the visible heading and as the
 * label of the card. On a tablet the card, its head and its content take a second style laid over
 * the one for phones.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { isTablet } from '../../site/buildSettings'
import { DialogCard } from '../../ui/DialogCard'
import { FieldScroll } from '../../ui/FieldScroll'
import { IconButton } from '../../ui/IconButton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { useCloseDialog } from '../../ui/useDialog'

interface DialogPanelProps {
  title: string
  children: ReactNode
}

/** A dialog of the lot page: a title with a way out, and the content. */
export function DialogPanel({ title, children }: DialogPanelProps) {
  const close = useCloseDialog()
  const isWide = isTablet()
  return (
    <DialogCard label={title} style={isWide && styles.wide}>
      <View style={[styles.head, isWide && styles.wideHead]}>
        <Text variant="heading" heading={2} style={styles.title}>
          {title}
        </Text>
        <IconButton icon="close" label={i18n.translate('global.close')} onPress={close} testId="closeDialog" />
      </View>
      <FieldScroll contentContainerStyle={[styles.content, isWide && styles.wideContent]} style={styles.scroll}>
        {children}
      </FieldScroll>
    </DialogCard>
  )
}

const { spacing } = theme

/**
 * The scrolling part may shrink but not grow: a short content leaves the card low, and a long one
 * gives way and scrolls instead of pushing the head out. The wide entries come last in their style
 * arrays and so win, but only for the sides they name: wideHead sets no bottom, which stays the
 * one from paddingVertical in head.
 */
const styles = StyleSheet.create({
  // As a sheet on a wide screen.
  wide: { maxWidth: 480 },
  wideHead: { paddingTop: spacing.ms, paddingLeft: spacing.lg, paddingRight: spacing.ms },
  head: { flexDirection: 'row', alignItems: 'center', paddingVertical: spacing.sm, paddingLeft: spacing.md, paddingRight: spacing.sm },
  title: { flex: 1 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: spacing.md, paddingHorizontal: spacing.md, paddingBottom: spacing.md },
  wideContent: { paddingTop: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.lg },
})
