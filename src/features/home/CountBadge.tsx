/*
 * Shows a count as a badge whose tone follows from its kind; without a kind nothing is drawn
 * either.
 */
import { StyleSheet } from 'react-native'
import { Badge } from '../../ui/Badge'
import { COUNT_TONES, type HomeCount } from './dashboardTiles'

/** Nothing to count shows no badge. */
export const CountBadge = ({ kind, count }: { kind?: HomeCount; count: number }) =>
  kind && count > 0 ? <Badge tone={COUNT_TONES[kind]} text={String(count)} style={styles.badge} /> : null

const styles = StyleSheet.create({ badge: { alignSelf: 'center' } })
