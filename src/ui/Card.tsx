import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Text } from './Text'
import { theme } from './theme'
import { Touchable } from './Touchable'
import { getTestProperty } from './uiUtils'

const { colors, radii, shadows, spacing } = theme

interface CardProps {
  title?: string
  children?: ReactNode
  /** Makes the whole card one button; `label` then says what it opens. */
  onPress?: () => void
  label?: string
  style?: StyleProp<ViewStyle>
  testId?: string
}

/** What belongs together on a screen, on a ground of its own. */
export function Card({ title, children, onPress, label, style, testId }: CardProps) {
  const content = (
    <>
      {title && (
        <Text variant="subheading" heading={2}>
          {title}
        </Text>
      )}
      {children}
    </>
  )
  const test = testId && getTestProperty(testId)
  if (!onPress) {
    return (
      <View style={[styles.card, style]} {...test}>
        {content}
      </View>
    )
  }
  return (
    <Touchable
      onPress={onPress}
      aria-label={label}
      style={({ pressed, hovered }) => [styles.card, hovered && styles.hovered, pressed && styles.pressed, style]}
      {...test}
    >
      {content}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  card: {
    padding: spacing.md,
    gap: 12,
    borderRadius: radii.card,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
    ...shadows.low,
  },
  hovered: { borderColor: colors.borderStrong, ...shadows.middle },
  pressed: { backgroundColor: colors.sunken },
})
