import { StyleSheet } from 'react-native'
import { Text } from './Text'
import { theme } from './theme'

/** Names the cards below it, on the ground of the page. */
export const CardHeading = ({ text }: { text: string }) => (
  <Text variant="label" color="textMuted" heading={2} style={styles.heading}>
    {text}
  </Text>
)

const styles = StyleSheet.create({ heading: { marginTop: theme.spacing.xs } })
