/*
 * Draws the brand's mark and a title in one colour. The mark is hidden from screen readers, which
 * get the title as heading; a long title is cut to one line.
 */
import { StyleSheet, View } from 'react-native'
import { BrandLogo } from '../ui/BrandLogo'
import { Text } from '../ui/Text'
import { theme } from '../ui/theme'

export const BrandTitle = ({ title, color, logoSize = 22 }: { title: string; color: string; logoSize?: number }) => (
  <View style={styles.title}>
    <View aria-hidden>
      <BrandLogo markOnly size={logoSize} color={color} />
    </View>
    <Text variant="subheading" heading={1} numberOfLines={1} style={{ color }}>
      {title}
    </Text>
  </View>
)

const styles = StyleSheet.create({ title: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.sm } })
