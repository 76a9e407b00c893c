import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { theme } from '../../ui/theme'
import { arrangeSale, type SaleArrangement } from './arrangeSale'

/** Measures the room that a sale has, in which its parts are arranged from left to right. */
export function SaleRoom({ children }: { children: (arrangement: SaleArrangement) => ReactNode }) {
  const [room, setRoom] = useState<{ width: number; height: number }>()
  return (
    <View style={styles.room} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}>
      {room && children(arrangeSale(room))}
    </View>
  )
}

const styles = StyleSheet.create({ room: { flex: 1, flexDirection: 'row', backgroundColor: theme.colors.surface } })
