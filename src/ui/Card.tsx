import { Children, isValidElement, type ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Text } from './Text'
import { theme } from './theme'
import { getTestProperty } from './uiUtils'

const { colors, radii, shadows, spacing } = theme

interface CardProps {
  title?: string
  children?: ReactNode
  /** Its children are lines from edge to edge, with a thin rule between them. */
  lines?: boolean
  /** On a white ground, which no shadow parts it from. */
  outlined?: boolean
  style?: StyleProp<ViewStyle>
  testId?: string
}

/** What belongs together on a screen, on a ground of its own. */
export const Card = ({ title, children, lines, outlined, style, testId }: CardProps) => (
  <View style={[styles.card, lines ? styles.lined : styles.padded, outlined && styles.outlined, style]} {...(testId && getTestProperty(testId))}>
    {title && (
      <Text variant="subheading" heading={2} style={lines && styles.title}>
        {title}
      </Text>
    )}
    {lines ? Children.toArray(children).map(withRule) : children}
  </View>
)

const withRule = (line: ReactNode, index: number) => (
  <View key={isValidElement(line) ? line.key : index} style={index > 0 && styles.rule}>
    {line}
  </View>
)

const styles = StyleSheet.create({
  card: { borderRadius: radii.card, backgroundColor: colors.surface, ...shadows.low },
  padded: { padding: spacing.md, gap: spacing.ms },
  // What a pressed line shows ends at the card's round corners.
  lined: { overflow: 'hidden' },
  outlined: { borderWidth: 1, borderColor: colors.border, boxShadow: 'none' },
  title: { padding: spacing.md, paddingBottom: spacing.xs },
  // It lies on the edge of the line above: lines keep their height.
  rule: { marginTop: -1, borderTopWidth: 1, borderTopColor: colors.border },
})
