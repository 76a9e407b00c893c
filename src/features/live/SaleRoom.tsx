import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { sizeInSight } from '../../ui/sizeInSight'
import { theme } from '../../ui/theme'
import { arrangeSale, type SaleArrangement } from './arrangeSale'

/** Measures the room that a sale has, in which its parts are arranged from left to right. */
export function SaleRoom({ children }: { children: (arrangement: SaleArrangement) => ReactNode }) {
  const [arrangement, setArrangement] = useState<SaleArrangement>()
  return (
    <View style={styles.room} onLayout={sizeInSight((size) => setArrangement(arrangeSale(size)))}>
      {arrangement && children(arrangement)}
    </View>
  )
}

const styles = StyleSheet.create({ room: { flex: 1, flexDirection: 'row', backgroundColor: theme.colors.surface } })
