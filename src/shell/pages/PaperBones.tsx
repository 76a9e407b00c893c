/*
 * Draws a placeholder page out of skeleton bars and announces it to screen readers as a loading
 * status. It takes no properties and keeps no state, so `PdfPage` can show the same drawing while
 * the address is fetched and again while the viewer prepares the pages.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { Skeleton } from '../../ui/Skeleton'
import { theme } from '../../ui/theme'

/**
 * One entry for each row; the numbers serve merely as React keys.
 */
const LINES = [0, 1, 2, 3, 4, 5]

/** Stands in for the first page of a paper that is still on its way: sender, address, lines with their amounts. */
export const PaperBones = () => (
  <View role="status" aria-label={i18n.translate('global.loading')} style={styles.page}>
    <Skeleton style={styles.sender} />
    <View style={styles.address}>
      <Skeleton style={styles.name} />
      <Skeleton style={styles.street} />
    </View>
    {LINES.map((line) => (
      <View key={line} style={styles.line}>
        <Skeleton style={styles.thing} />
        <Skeleton style={styles.amount} />
      </View>
    ))}
  </View>
)

/**
 * Widths are shares of the page, so the proportions hold in a narrow pane; `overflow` cuts off
 * rows that a low one has no room for.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: 'stretch', gap: theme.spacing.lg, overflow: 'hidden', padding: '8%', backgroundColor: theme.colors.surface },
  sender: { width: '40%', height: 24 },
  address: { gap: theme.spacing.sm, marginBottom: theme.spacing.md },
  name: { width: '45%', height: 14 },
  street: { width: '35%', height: 14 },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  thing: { width: '50%', height: 14 },
  amount: { width: '15%', height: 14 },
})
