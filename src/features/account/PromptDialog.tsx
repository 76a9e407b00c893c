import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { Navigator } from '../../shell/Navigator'
import { BrandButton } from '../../ui/BrandButton'
import { DialogCard } from '../../ui/DialogCard'
import { FieldScroll } from '../../ui/FieldScroll'
import { Icon } from '../../ui/Icon'
import { IconButton } from '../../ui/IconButton'
import type { IconName } from '../../ui/iconPaths'
import { ModalOverlay } from '../../ui/ModalOverlay'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { useScrolls } from '../../ui/useScrolls'

/** What each prompt is drawn with. */
export interface PromptProps {
  navigator: Navigator
  /** Closes the screen under the prompt, after an answer that ends its purpose. */
  leave: () => void
}

interface Answer {
  text: string
  onPress: () => void
  busy?: boolean
  disabled?: boolean
}

interface PromptDialogProps {
  icon: IconName
  title: string
  text?: string
  children?: ReactNode
  /** The main one comes last. There is no other way out, unless `onClose` is one. */
  answers: readonly Answer[]
  onClose?: () => void
  testId: string
}

/** Something that the member has to answer before going on. */
export function PromptDialog({ icon, title, text, children, answers, onClose, testId }: PromptDialogProps) {
  const { scrolls, measure } = useScrolls()
  return (
    <ModalOverlay>
      <DialogCard label={title} testID={testId}>
        {onClose && (
          <View style={styles.close}>
            <IconButton icon="close" label={i18n.translate('global.close')} onPress={onClose} testId="closePrompt" />
          </View>
        )}
        <FieldScroll {...measure} style={styles.scroll} contentContainerStyle={styles.content}>
          <View style={styles.badge}>
            <Icon name={icon} size={28} color={theme.colors.chosen} />
          </View>
          <View style={styles.words}>
            <Text variant="heading" heading={1} center>
              {title}
            </Text>
            {text && (
              <Text color="textMuted" center>
                {text}
              </Text>
            )}
          </View>
          {children}
        </FieldScroll>
        <View style={[styles.answers, scrolls && styles.parted]}>
          {answers.map((answer, index) => (
            // It comes up unasked, perhaps under a finger that means something else.
            <BrandButton
              key={answer.text}
              commits
              text={answer.text}
              kind={index === answers.length - 1 ? 'main' : 'quiet'}
              busy={answer.busy}
              disabled={answer.disabled}
              onSubmit={answer.onPress}
              customContainerStyles={styles.answer}
            />
          ))}
        </View>
      </DialogCard>
    </ModalOverlay>
  )
}

const { colors, radii, spacing } = theme

const styles = StyleSheet.create({
  close: { position: 'absolute', top: spacing.sm, right: spacing.sm, zIndex: 1 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { padding: spacing.lg, gap: spacing.md },
  badge: {
    width: 56,
    height: 56,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.round,
    backgroundColor: colors.chosenSoft,
  },
  words: { gap: spacing.sm },
  // Short answers share a line; of long ones, which take a line each, the main one is on top.
  answers: { flexDirection: 'row', flexWrap: 'wrap-reverse', gap: spacing.sm, padding: spacing.lg, paddingTop: spacing.sm },
  parted: { paddingTop: spacing.ms, borderTopWidth: 1, borderTopColor: colors.border },
  answer: { flexGrow: 1, minWidth: 140 },
})
