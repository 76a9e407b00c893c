import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { LotListItem } from '../../services/lotListRecords'
import { isTablet } from '../../site/buildSettings'
import { Skeleton } from '../../ui/Skeleton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { useLotShape } from './useLotShape'

const several = (count: number) => Array.from({ length: count }, (_, position) => position)

/** The page of a lot that is still loading, with what the list before it has told already. */
export function LotSkeleton({ row }: { row?: LotListItem }) {
  const { picture: slide } = useLotShape()
  return (
    <View style={styles.page} aria-busy testID="lotSkeleton">
      {row?.lotImageSmall ? (
        <Image source={row.lotImageSmall} accessibilityLabel="" contentFit="cover" style={[styles.picture, slide]} />
      ) : (
        <Skeleton style={[styles.picture, slide]} />
      )}
      {isTablet() && (
        <View style={styles.strip}>
          {several(6).map((picture) => (
            <Skeleton key={picture} style={styles.thumbnail} />
          ))}
        </View>
      )}
      <View style={styles.names}>
        {row?.lotDescription ? (
          <Text variant="title" heading={2}>
            {ordinaryLetters.vehicle(row.lotDescription)}
          </Text>
        ) : (
          <Skeleton style={styles.title} />
        )}
        <Skeleton style={styles.line} />
      </View>
      <View style={styles.chips}>
        {several(2).map((chip) => (
          <Skeleton key={chip} style={styles.chip} />
        ))}
      </View>
      <View style={[styles.card, styles.sale]}>
        <Skeleton style={styles.label} />
        <Skeleton style={styles.date} />
      </View>
      <View style={styles.card}>
        {several(6).map((fact) => (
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
  picture: { borderRadius: 0, backgroundColor: colors.sunken },
  strip: { flexDirection: 'row', gap: 6, overflow: 'hidden', paddingHorizontal: spacing.md, paddingTop: spacing.sm, backgroundColor: colors.surface },
  thumbnail: { width: 64, height: 48, borderRadius: 8 },
  names: { gap: 6, paddingHorizontal: spacing.md, paddingVertical: 12, backgroundColor: colors.surface },
  title: { width: '75%', height: 30 },
  line: { width: '50%', height: 16 },
  chips: { flexDirection: 'row', gap: spacing.sm, paddingHorizontal: spacing.md, paddingBottom: spacing.ms, backgroundColor: colors.surface },
  chip: { width: 112, height: 36, borderRadius: radii.round },
  card: { marginTop: spacing.sm, paddingHorizontal: spacing.md, backgroundColor: colors.surface },
  sale: { height: 92, justifyContent: 'center', gap: spacing.sm },
  date: { width: '40%', height: 20 },
  fact: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { width: '30%', height: 12 },
  value: { width: '35%', height: 12 },
})
