import type { ReactNode } from 'react'
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { BrandButton, type ButtonKind } from './BrandButton'
import { Text } from './Text'
import { theme, type TypeName } from './theme'

export interface StateWordsProps {
  title: string
  /** What to do next, or what exactly went wrong. */
  text?: string
  /** More to read, between the words and the way on. */
  children?: ReactNode
  actionText?: string
  onAction?: () => void
  actionTestId?: string
}

interface LookProps {
  titleVariant: TypeName
  actionKind?: ButtonKind
  smallAction?: boolean
  actionStyle?: StyleProp<ViewStyle>
}

/** What is said where content would be: one sentence, a little more in grey, the way on. */
export const StateWords = ({ title, text, children, actionText, onAction, actionTestId, titleVariant, actionKind, smallAction, actionStyle }: StateWordsProps & LookProps) => (
  <>
    <Text variant={titleVariant} heading={2} center style={styles.words}>
      {title}
    </Text>
    {text && (
      <Text variant="small" color="textMuted" center style={styles.words}>
        {text}
      </Text>
    )}
    {children}
    {actionText && onAction && (
      <BrandButton
        text={actionText}
        onSubmit={onAction}
        kind={actionKind}
        small={smallAction}
        customContainerStyles={[styles.action, actionStyle]}
        testId={actionTestId}
      />
    )}
  </>
)

const styles = StyleSheet.create({
  words: { maxWidth: 400 },
  action: { marginTop: theme.spacing.sm },
})
