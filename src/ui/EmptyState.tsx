import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { BrandButton, type ButtonKind } from './BrandButton'
import { Icon } from './Icon'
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
  style?: StyleProp<ViewStyle>
  testId?: string
}

/** Stands where content would be when there is none. */
export function EmptyState(props: EmptyStateProps) {
  const { icon = 'inbox', title, text, actionText, onAction, actionKind, tone = 'neutral', style, testId } = props
  const look = theme.tones[tone]
  return (
    <View style={[styles.view, style]} testID={testId}>
      <View style={[styles.disc, { backgroundColor: look.soft }]}>
        <Icon name={icon} size={32} color={look.text} />
      </View>
      <Text variant="heading" heading={2} center style={styles.title}>
        {title}
      </Text>
      {text && (
        <Text color="textMuted" center style={styles.text}>
          {text}
        </Text>
      )}
      {actionText && onAction && (
        <BrandButton text={actionText} onSubmit={onAction} kind={actionKind} customContainerStyles={styles.button} />
      )}
    </View>
  )
}

const { spacing } = theme

const styles = StyleSheet.create({
  view: { alignItems: 'center', paddingHorizontal: spacing.lg, paddingVertical: spacing.xl, gap: spacing.sm },
  disc: {
    width: 72,
    height: 72,
    marginBottom: spacing.sm,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radii.round,
  },
  // As wide as the view, so that a long word breaks.
  title: { alignSelf: 'stretch' },
  text: { maxWidth: 360 },
  button: { minWidth: 160, marginTop: spacing.md },
})
