import type { ReactNode } from 'react'
import { Animated, StyleSheet, type ViewProps } from 'react-native'
import { theme } from './theme'

interface DialogCardProps {
  /** What the dialog is about, for a screen reader. */
  label: string
  /** An alert is read out whole as soon as it opens. */
  role?: 'dialog' | 'alertdialog'
  children: ReactNode
  style?: Animated.WithAnimatedValue<ViewProps['style']>
  testID?: string
}

/** The card on which a dialog stands, over the dimmed screen. */
export const DialogCard = ({ label, role = 'dialog', children, style, testID }: DialogCardProps) => (
  <Animated.View role={role} aria-label={label} testID={testID} style={[styles.card, style]}>
    {children}
  </Animated.View>
)

const styles = StyleSheet.create({
  card: {
    width: '100%',
    maxWidth: 440,
    maxHeight: '100%',
    flexShrink: 1,
    overflow: 'hidden',
    borderRadius: theme.radii.sheet,
    backgroundColor: theme.colors.surface,
    ...theme.shadows.high,
  },
})
