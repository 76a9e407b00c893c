/*
 * Draws the rows of facts in two layouts: wrapping columns with the label above the values, or
 * ruled lines with the label and the values at opposite edges. Both layouts hand each row to the
 * same list of values, which passes the press handler down unchanged. Nothing here sorts, hides or
 * remembers anything, so the rows appear just as they are handed in. The row id is both the React
 * key and a part of the test property, and has to be unique within a list.
 */
import { StyleSheet, View } from 'react-native'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { getTestProperty } from '../../ui/uiUtils'
import { LotFactValue } from './LotFactValue'
import type { LotInfoAction, LotInfoRow } from './lotInfoRows'

interface LotFactsProps {
  rows: readonly LotInfoRow[]
  onPress: (action: LotInfoAction, text: string) => void
}

/** A number of seventeen signs has no room in half a phone. */
const isLong = ({ values }: LotInfoRow) => values.some(({ text }) => /[^\s/]{16}/.test(text))

/** Facts side by side, each under its name; three in a line where there is room. */
export const LotFactPairs = ({ rows, onPress, isWide, isClose }: LotFactsProps & { isWide?: boolean; isClose?: boolean }) => (
  <View style={[styles.pairs, isClose && styles.closePairs]}>
    {rows.map((row) => (
      <View key={row.id} style={[styles.pair, isWide ? styles.third : isLong(row) && styles.wholeLine]} {...getTestProperty(`lotInfo${row.id}`)}>
        <Text variant="note" color="textMuted">
          {row.label}
        </Text>
        <FactValues row={row} onPress={onPress} />
      </View>
    ))}
  </View>
)

/** Facts under each other, each with its name at the other edge. */
export const LotFactLines = ({ rows, onPress, isClose }: LotFactsProps & { isClose?: boolean }) => (
  <View>
    {rows.map((row, position) => (
      <View key={row.id} style={[styles.line, isClose && styles.closeLine, position > 0 && styles.ruled]} {...getTestProperty(`lotInfo${row.id}`)}>
        <Text variant="small" color="textMuted" style={styles.name}>
          {row.label}
        </Text>
        <View style={styles.atEdge}>
          <FactValues row={row} onPress={onPress} isAtEdge />
        </View>
      </View>
    ))}
  </View>
)

/**
 * Values are keyed by their text, so the texts within one row have to differ.
 */
interface FactValuesProps extends Pick<LotFactsProps, 'onPress'> {
  row: LotInfoRow
  isAtEdge?: boolean
}

/** What is known, without its name. */
export const FactValues = ({ row: { label, values, isMissing }, onPress, isAtEdge }: FactValuesProps) =>
  values.map((value) => <LotFactValue key={value.text} value={value} label={label} isMissing={isMissing} isAtEdge={isAtEdge} onPress={onPress} />)

const { colors, spacing } = theme

/**
 * In a style array the later entry wins, so third and wholeLine replace nothing but the flexBasis
 * of pair. At 40% two pairs fit a line, as three would need 120%; at 28% three take 84% and a
 * fourth would make 112%. Gaps come on top, and flexGrow shares out the rest.
 */
const styles = StyleSheet.create({
  pairs: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.md, rowGap: 14 },
  closePairs: { columnGap: spacing.ms, rowGap: spacing.ms },
  pair: { flexGrow: 1, flexShrink: 1, flexBasis: '40%', minWidth: 0 },
  third: { flexBasis: '28%' },
  wholeLine: { flexBasis: '100%' },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.ms, paddingVertical: 10 },
  closeLine: { paddingVertical: spacing.sm },
  ruled: { borderTopWidth: 1, borderTopColor: colors.border },
  name: { flexShrink: 1, maxWidth: '50%' },
  atEdge: { flex: 1, alignItems: 'flex-end' },
})
