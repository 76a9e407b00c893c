import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { RoomWidth } from './roomWidth'
import { theme } from './theme'

/** A narrower screen leaves more of itself to what the list opens. */
const masterWidth = (window: number) => (window < 900 ? 320 : window < 1100 ? 360 : 400)

/** The two sides of a tablet screen: a list, and what its chosen row opens. */
export function TwoPanes({ master, children }: { master: ReactNode; children: ReactNode }) {
  const window = useWindowDimensions().width
  const width = masterWidth(window)
  return (
    <View style={styles.row}>
      <View style={[styles.master, { width }]}>
        <RoomWidth value={width}>{master}</RoomWidth>
      </View>
      <View style={styles.detail}>
        <RoomWidth value={window - width}>{children}</RoomWidth>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  master: { borderRightWidth: 1, borderRightColor: theme.colors.border },
  detail: { flex: 1 },
})
