import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { theme } from './theme'

/** The two sides of a tablet screen. */
export function TwoPanes({ master, children }: { master: ReactNode; children: ReactNode }) {
  return (
    <View style={styles.row}>
      <View style={styles.master}>{master}</View>
      <View style={styles.detail}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  master: { width: 375, borderRightWidth: 1, borderRightColor: theme.colors.border },
  detail: { flex: 1 },
})
