import { StyleSheet, View } from 'react-native'
import { FactValues, LotFactPairs } from '../../../lots/facts/LotFacts'
import type { LotInfoAction, LotInfoRow } from '../../../lots/facts/lotInfoRows'
import { theme } from '../../../ui/theme'

/** When the lot is sold and on what terms, in one line where the date has room for its time. */
export const SaleDay = ({ rows, follow }: { rows: readonly LotInfoRow[]; follow: (action: LotInfoAction) => void }) =>
  rows.length > 0 && (
    <View style={styles.day}>
      <View style={styles.date}>
        <LotFactPairs rows={rows.slice(0, 1)} onPress={follow} />
      </View>
      {rows.slice(1).map((terms) => <FactValues key={terms.id} row={terms} onPress={follow} />)}
    </View>
  )

const styles = StyleSheet.create({
  day: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', columnGap: theme.spacing.ms, rowGap: theme.spacing.xs },
  date: { flexGrow: 1 },
})
