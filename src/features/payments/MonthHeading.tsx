import { StyleSheet, View } from 'react-native'
import { isTablet } from '../../site/buildSettings'
import { CardHeading } from '../../ui/CardHeading'
import { SectionHeader } from '../../ui/SectionHeader'
import { theme } from '../../ui/theme'
import { monthText } from './dayText'

/** Over the money that moved in one month. */
export const MonthHeading = ({ month }: { month: string }) =>
  isTablet() ? (
    <SectionHeader headerText={monthText(month)} />
  ) : (
    <View style={styles.heading}>
      <CardHeading text={monthText(month)} />
    </View>
  )

const styles = StyleSheet.create({ heading: { paddingHorizontal: theme.spacing.md, paddingTop: theme.spacing.ms, paddingBottom: theme.spacing.sm } })
