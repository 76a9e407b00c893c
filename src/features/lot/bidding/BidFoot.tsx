import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useRoomWidth } from '../../../ui/roomWidth'
import { useScreenFoot } from '../../../ui/screenFoot'
import { theme } from '../../../ui/theme'

/** From this width on a foot has price, field and button in one line. */
const ONE_LINE_FROM = 640
/** Below this width, as in a tablet's window beside another, the field has a line of its own. */
const BESIDE_PRICE_FROM = 410

export const useHasLongFoot = () => useRoomWidth() >= ONE_LINE_FROM
export const useHasNarrowFoot = () => useRoomWidth() < BESIDE_PRICE_FROM

/** Bidding that stays in reach at the lower edge while the page scrolls. */
export function BidFoot({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets()
  const [height, setHeight] = useState(0)
  useScreenFoot(height)
  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={[styles.foot, { paddingBottom: bottom }]}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  foot: { zIndex: 1, backgroundColor: theme.colors.surface, ...theme.shadows.middle },
})
