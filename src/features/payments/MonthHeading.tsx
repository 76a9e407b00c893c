import { StyleSheet } from 'react-native'
import { isTablet } from '../../site/buildSettings'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { monthText } from './dayText'

/** Over the money that moved in one month. It stays in sight while its rows pass below it. */
export const MonthHeading = ({ month }: { month: string }) => (
  <Text variant="label" color="textMuted" heading={2} style={[styles.heading, isTablet() && styles.inPane]}>
    {monthText(month)}
  </Text>
)

const { colors, spacing } = theme

const styles = StyleSheet.create({
  heading: { paddingTop: 20, paddingBottom: spacing.sm, paddingHorizontal: spacing.md, backgroundColor: colors.background },
  inPane: { paddingTop: spacing.md, backgroundColor: colors.surface, borderBottomWidth: 1, borderBottomColor: colors.border },
})
