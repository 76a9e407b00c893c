/*
 * Draws the outline of a lot's page from blocks, so that little moves when the lot itself arrives.
 * Measures and arrangement come from `useLotShape`. The small picture and the description of the
 * list's row take the place of their blocks where the row has them; an empty value counts as none.
 */
import { StyleSheet, View } from 'react-native'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { LotListItem } from '../../services/lotListRecords'
import { isTablet } from '../../site/buildSettings'
import { Picture } from '../../ui/Picture'
import { pictureFit } from '../../ui/pictureFit'
import { SIGN_SIZE } from '../../ui/RoundSign'
import { Skeleton } from '../../ui/Skeleton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { useLotShape } from './useLotShape'

/**
 * Positions to map over, which serve as keys too: `several(3)` gives [0, 1, 2]. The blocks never
 * change order, so a position is key enough.
 */
const several = (count: number) => Array.from({ length: count }, (_, position) => position)

/** The page of a lot that is still loading, with what the list before it has told already. */
export function LotSkeleton({ row }: { row?: LotListItem }) {
  // `isBeside` decides more than the direction: beside the picture stand 12 facts, one to a line,
  // 12 × 41 = 492 high; below it 8 facts stand in pairs, which makes four rows.
  const { isBeside, nameVariant, picture } = useLotShape()
  return (
    <View style={[styles.page, isBeside && styles.beside]} aria-busy testID="lotSkeleton">
      <View style={{ width: picture.width }}>
        {row?.lotImageSmall ? (
          <Picture source={undefined} placeholder={row.lotImageSmall} accessibilityLabel="" contentFit={pictureFit(picture)} style={[styles.picture, picture]} />
        ) : (
          <Skeleton style={[styles.picture, picture]} />
        )}
        {isTablet() && (
          <View style={[styles.strip, isBeside && styles.toTheEdge]}>
            {several(6).map((thumbnail) => (
              <Skeleton key={thumbnail} style={styles.thumbnail} />
            ))}
          </View>
        )}
      </View>
      <View style={[styles.words, isBeside ? styles.wordsBeside : isTablet() && styles.wordsOfPane]}>
        {row?.lotDescription ? (
          <Text variant={nameVariant} heading={2} style={styles.vehicle}>
            {ordinaryLetters.vehicle(row.lotDescription)}
          </Text>
        ) : (
          <Skeleton style={styles.title} />
        )}
        <Skeleton style={styles.line} />
        <View style={isBeside ? styles.lines : [styles.pairs, isTablet() && styles.widePairs]}>
          {several(isBeside ? 12 : 8).map((fact) => (
            <View key={fact} style={isBeside ? styles.fact : styles.pair}>
              <Skeleton style={isBeside ? styles.name : styles.nameOfPair} />
              <Skeleton style={isBeside ? styles.value : styles.valueOfPair} />
            </View>
          ))}
        </View>
      </View>
    </View>
  )
}

/**
 * Must come before the styles, which read both while the module loads; the component above reads
 * them only when it renders.
 */
const { colors, spacing } = theme

/**
 * Pairs come from `flexBasis: '40%'`: two take 80% of a row and grow into the rest, a third would
 * need 120% and wraps. In a line of facts, name and value take 30% and 35%, and `space-between`
 * leaves the remaining 35% between them. `toTheEdge` works because `paddingRight` goes before
 * `paddingHorizontal`. Whoever changes a height here should compare it with the loaded page, or
 * the content jumps.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: colors.surface },
  beside: { flexDirection: 'row' },
  picture: { borderRadius: 0, backgroundColor: colors.sunken },
  strip: { flexDirection: 'row', gap: 6, paddingHorizontal: spacing.md, paddingTop: spacing.sm },
  toTheEdge: { paddingRight: 0 },
  thumbnail: { flex: 1, aspectRatio: 4 / 3, borderRadius: 8 },
  // Everything stands where the lot's own words will.
  words: { flexGrow: 1, flexShrink: 1, gap: 2, paddingTop: 14, paddingHorizontal: spacing.md },
  wordsOfPane: { paddingTop: spacing.ms },
  wordsBeside: { gap: 4, paddingTop: spacing.md },
  // Beside it most lots have one or two letters.
  vehicle: { paddingEnd: 2 * SIGN_SIZE + 10 },
  title: { width: '75%', height: 30 },
  line: { width: '50%', height: 16, marginVertical: 2 },
  lines: { marginTop: spacing.sm },
  pairs: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.ms, marginTop: spacing.ms },
  widePairs: { columnGap: spacing.md, rowGap: 14 },
  pair: { flexGrow: 1, flexBasis: '40%', height: 38, gap: spacing.xs },
  nameOfPair: { width: '50%', height: 14 },
  valueOfPair: { width: '80%', height: 16 },
  fact: { height: 41, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { width: '30%', height: 14 },
  value: { width: '35%', height: 14 },
})
