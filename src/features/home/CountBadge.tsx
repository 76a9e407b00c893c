import { StyleSheet } from 'react-native'
import { Badge } from '../../ui/Badge'
import { theme } from '../../ui/theme'
import { COUNT_TONES, type HomeCount } from './dashboardTiles'

/** Nothing to count shows no badge. */
export const CountBadge = ({ kind, count }: { kind?: HomeCount; count: number }) =>
  kind && count > 0 ? <Badge solid tone={COUNT_TONES[kind]} text={String(count)} style={styles.badge} /> : null

const styles = StyleSheet.create({
  badge: { minWidth: 32, alignSelf: 'auto', justifyContent: 'center', borderRadius: theme.radii.round },
})
