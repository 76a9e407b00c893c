/*
 * Draws grey shapes in place of a sale that is still loading, using the same arrangement as the
 * sale itself, so that parts do not jump when the lots arrive. The arrangement's flags move the
 * bones of the facts beside the stage, drop the picture on a low screen and set the two halves of
 * the dock side by side. To a screen reader the whole is one status that says it is loading.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { Skeleton } from '../../ui/Skeleton'
import { theme } from '../../ui/theme'
import type { SaleArrangement } from './arrangeSale'

/** The outline of a sale while its lots are loaded: every part stands where it will stay. */
export const LiveSaleSkeleton = ({ arrangement: { stageWidth, factsBeside, picture, isLow, hasWideDock, dockHeight } }: { arrangement: SaleArrangement }) => (
  <View style={styles.sale} role="status" aria-label={i18n.translate('global.loading')}>
    <View style={{ width: stageWidth }}>
      {!isLow && <Skeleton style={[styles.picture, picture]} />}
      {factsBeside ? <View style={styles.fill} /> : <FactBones />}
      <View style={[styles.dock, { height: dockHeight }]}>
        <Skeleton style={styles.news} />
        <View style={hasWideDock && styles.halves}>
          <View style={[styles.meter, hasWideDock && styles.fill]}>
            <Skeleton style={styles.ring} />
            <Skeleton style={styles.price} />
          </View>
          <View style={hasWideDock && styles.act}>
            <Skeleton style={styles.steps} />
            <Skeleton style={styles.button} />
          </View>
        </View>
      </View>
    </View>
    {factsBeside && <FactBones />}
  </View>
)

/**
 * Stands either under the picture or beside the stage. In the second case an empty filler takes
 * its place in the stage and holds the dock at the bottom.
 */
const FactBones = () => (
  <View style={styles.facts}>
    <Skeleton style={styles.name} />
    <Skeleton style={styles.line} />
  </View>
)

const { spacing, radii } = theme

/**
 * Stacked, the bars of the dock need 44 + 124 + 64 + 82 = 314 in height, margins included. Side by
 * side the taller half counts, 64 + 82 = 146, which makes 190 with the news.
 */
const styles = StyleSheet.create({
  sale: { flex: 1, flexDirection: 'row' },
  fill: { flex: 1 },
  picture: { borderRadius: 0 },
  facts: { flex: 1, gap: spacing.sm, padding: spacing.md, overflow: 'hidden' },
  name: { height: 24, width: '80%' },
  line: { height: 16, width: '50%' },
  dock: { ...theme.shadows.middle },
  news: { height: 44, borderRadius: 0 },
  halves: { flexDirection: 'row' },
  meter: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, height: 124, paddingHorizontal: spacing.md },
  ring: { width: 100, height: 100, borderRadius: 50 },
  price: { height: 44, width: 160 },
  act: { width: 304 },
  steps: { height: 52, marginHorizontal: spacing.md, marginTop: 12, borderRadius: radii.control },
  button: { height: 68, marginHorizontal: spacing.md, marginTop: 14, borderRadius: radii.control },
})
