import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { ListWidth } from './rowShape'
import { theme } from './theme'

/** Below this width, as on a tablet held upright, the list leaves more room to what it opens. */
const WIDE = 900

/** The two sides of a tablet screen: a list, and what its chosen row opens. */
export function TwoPanes({ master, children }: { master: ReactNode; children: ReactNode }) {
  const width = useWindowDimensions().width < WIDE ? 320 : 400
  return (
    <View style={styles.row}>
      <View style={[styles.master, { width }]}>
        <ListWidth value={width}>{master}</ListWidth>
      </View>
      <View style={styles.detail}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  master: { borderRightWidth: 1, borderRightColor: theme.colors.border },
  detail: { flex: 1 },
})
