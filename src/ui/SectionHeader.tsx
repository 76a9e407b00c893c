/*
 * Draws the bar that heads a group of content: one muted label, passed to Text as a second-level
 * heading, on the background colour with a thin line below it.
 */
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native'
import { Text } from './Text'
import { theme } from './theme'

interface SectionHeaderProps {
  headerText: string
  /**
   * Reaches the words alone; the bar around them takes no style from outside.
   */
  titleStyle?: StyleProp<TextStyle>
}

export function SectionHeader({ headerText, titleStyle }: SectionHeaderProps) {
  return (
    <View style={styles.bar}>
      <Text variant="label" color="textMuted" heading={2} style={titleStyle}>
        {headerText}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    paddingHorizontal: theme.spacing.md,
    paddingVertical: theme.spacing.sm,
    backgroundColor: theme.colors.background,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.border,
  },
})
