import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { BrandButton, type ButtonKind } from './BrandButton'
import { IconDisc } from './IconDisc'
import type { IconName } from './iconPaths'
import { Text } from './Text'
import { theme, type Tone } from './theme'

interface EmptyStateProps {
  icon?: IconName
  title: string
  /** What to do next. */
  text?: string
  actionText?: string
  onAction?: () => void
  actionKind?: ButtonKind
  tone?: Tone
  /** In small print, for whoever is asked for help: a status, a number. */
  code?: string
  style?: StyleProp<ViewStyle>
  testId?: string
}

/** Stands where content would be when there is none. */
export function EmptyState(props: EmptyStateProps) {
  const { icon = 'inbox', title, text, actionText, onAction, actionKind, tone, code, style, testId } = props
  return (
    <View style={[styles.view, style]} testID={testId}>
      <IconDisc icon={icon} tone={tone} />
      <Text variant="subheading" heading={2} center style={styles.title}>
        {title}
      </Text>
      {text && (
        <Text variant="small" color="textMuted" center style={styles.text}>
          {text}
        </Text>
      )}
      {actionText && onAction && (
        <BrandButton text={actionText} onSubmit={onAction} kind={actionKind} small={actionKind === 'quiet'} customContainerStyles={styles.button} />
      )}
      {code && (
        <Text variant="caption" color="textMuted" center>
          {code}
        </Text>
      )}
    </View>
  )
}

const { spacing } = theme

const styles = StyleSheet.create({
  view: { alignItems: 'center', paddingHorizontal: spacing.lg, paddingVertical: spacing.xl, gap: spacing.sm },
  // As wide as the view, so that a long word breaks.
  title: { alignSelf: 'stretch' },
  text: { maxWidth: 360 },
  button: { minWidth: 120, marginTop: spacing.ms },
})
