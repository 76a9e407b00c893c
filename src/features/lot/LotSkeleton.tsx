import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import type { LotListItem } from '../../services/lotListRecords'
import { Skeleton } from '../../ui/Skeleton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { useSlideSize } from './pictures/useSlideSize'

const ROWS = [0, 1, 2, 3, 4, 5]

/** The page of a lot that is still loading, with what the list before it has told already. */
export function LotSkeleton({ row }: { row?: LotListItem }) {
  const slide = useSlideSize()
  return (
    <View style={styles.page} aria-busy testID="lotSkeleton">
      <View style={styles.strip}>
        {row?.lotImageSmall ? (
          <Image source={row.lotImageSmall} accessibilityLabel="" contentFit="cover" style={[styles.picture, slide]} />
        ) : (
          <Skeleton style={[styles.picture, slide]} />
        )}
      </View>
      <View style={styles.actions}>
        {ROWS.slice(0, 5).map((action) => (
          <Skeleton key={action} style={styles.action} />
        ))}
      </View>
      <View style={styles.names}>
        {row?.lotDescription ? (
          <Text variant="heading" heading={2}>
            {row.lotDescription}
          </Text>
        ) : (
          <Skeleton style={styles.title} />
        )}
        <Skeleton style={styles.line} />
      </View>
      <View style={[styles.card, styles.sale]}>
        <Skeleton style={styles.label} />
        <Skeleton style={styles.date} />
      </View>
      <View style={styles.card}>
        {ROWS.map((fact) => (
          <View key={fact} style={styles.fact}>
            <Skeleton style={styles.label} />
            <Skeleton style={styles.value} />
          </View>
        ))}
      </View>
    </View>
  )
}

const { colors, radii, spacing } = theme

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  strip: { alignItems: 'center', paddingVertical: spacing.sm, backgroundColor: colors.surface },
  picture: { backgroundColor: colors.sunken },
  actions: { height: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around', backgroundColor: colors.surface },
  action: { width: 32, height: 32, borderRadius: radii.round },
  names: { gap: spacing.sm, paddingHorizontal: spacing.md, paddingVertical: 12, backgroundColor: colors.surface },
  title: { width: '75%', height: 28 },
  line: { width: '50%', height: 14 },
  card: { marginTop: spacing.sm, paddingHorizontal: spacing.md, backgroundColor: colors.surface },
  sale: { height: 92, justifyContent: 'center', gap: spacing.sm },
  date: { width: '40%', height: 20 },
  fact: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { width: '30%', height: 12 },
  value: { width: '35%', height: 12 },
})
