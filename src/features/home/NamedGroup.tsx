/*
 * Draws a titled block of a screen: an optional heading row, then the children in a column with a
 * small gap between them. The row switches to a horizontal layout when something stands beside the
 * name.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'

interface NamedGroupProps {
  /**
   * Without a name the whole heading row is left out, and `headEnd` goes with it.
   */
  name?: string
  /** Beside the name. */
  headEnd?: ReactNode
  children: ReactNode
  style?: StyleProp<ViewStyle>
}

/** What people come for belongs together on the home screen, under one name. */
export const NamedGroup = ({ name, headEnd, children, style }: NamedGroupProps) => (
  <View style={[styles.group, style]}>
    {name && (
      <View style={headEnd ? styles.head : undefined}>
        <Text variant="subheading" heading={2} style={headEnd ? styles.name : undefined}>
          {name}
        </Text>
        {headEnd}
      </View>
    )}
    {children}
  </View>
)

const { spacing } = theme

const styles = StyleSheet.create({
  group: { gap: spacing.sm },
  head: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  name: { flex: 1 },
})
