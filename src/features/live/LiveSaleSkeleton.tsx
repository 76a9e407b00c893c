import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { Skeleton } from '../../ui/Skeleton'
import { theme } from '../../ui/theme'
import { DOCK_HEIGHT } from './dock/Dock'

/** The outline of a sale while its lots are loaded: the dock stands where it will stay. */
export const LiveSaleSkeleton = () => (
  <View style={styles.sale} role="status" aria-label={i18n.translate('global.loading')}>
    <Skeleton style={styles.picture} />
    <View style={styles.facts}>
      <Skeleton style={styles.name} />
      <Skeleton style={styles.line} />
    </View>
    <View style={styles.dock}>
      <Skeleton style={styles.news} />
      <View style={styles.meter}>
        <Skeleton style={styles.ring} />
        <Skeleton style={styles.price} />
      </View>
      <Skeleton style={styles.steps} />
      <Skeleton style={styles.button} />
    </View>
  </View>
)

const { spacing, radii } = theme

const styles = StyleSheet.create({
  sale: { flex: 1, backgroundColor: theme.colors.surface },
  picture: { flexShrink: 1, flexBasis: 224, minHeight: 72, borderRadius: 0 },
  facts: { flexGrow: 1, flexBasis: 84, gap: spacing.sm, padding: spacing.md },
  name: { height: 24, width: '80%' },
  line: { height: 16, width: '50%' },
  dock: { height: DOCK_HEIGHT, ...theme.shadows.middle },
  news: { height: 44, borderRadius: 0 },
  meter: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, height: 124, paddingHorizontal: spacing.md },
  ring: { width: 100, height: 100, borderRadius: 50 },
  price: { height: 44, width: 160 },
  steps: { height: 52, marginHorizontal: spacing.md, marginTop: 12, borderRadius: radii.control },
  button: { height: 68, marginHorizontal: spacing.md, marginTop: 14, borderRadius: radii.control },
})
