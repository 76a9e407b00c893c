import { useCallback, useState, type ReactNode, type Ref } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { FillPanes } from './fillPanes'
import { RoomWidth } from './roomWidth'
import { theme } from './theme'

/** A narrower screen leaves more of itself to what the list opens. */
const masterWidth = (window: number) => (window < 900 ? 320 : window < 1100 ? 360 : 400)

interface TwoPanesProps {
  master: ReactNode
  /** What the chosen row opens. */
  children: ReactNode
  /** A list that has nothing to show may take both sides to say so. */
  isNothingOpen?: boolean
  /** The side of the details. */
  detailRef?: Ref<View>
  /** Of a list whose rows need more room than others, where the window is not narrow. */
  listWidth?: number
  /** The keys reach the details before a long list. */
  startsWithDetail?: boolean
}

/** The two sides of a tablet screen: a list, and what its chosen row opens. */
export function TwoPanes({ master, children, isNothingOpen = !children, detailRef, listWidth, startsWithDetail }: TwoPanesProps) {
  const window = useWindowDimensions().width
  const [wantsAll, setWantsAll] = useState(false)
  const fillPanes = useCallback(() => {
    setWantsAll(true)
    return () => setWantsAll(false)
  }, [])
  const isAlone = wantsAll && isNothingOpen
  const width = isAlone ? window : listWidth && window >= 900 ? listWidth : masterWidth(window)
  const list = (
    <View key="list" style={[styles.master, !isAlone && styles.line, { width }]}>
      <FillPanes value={fillPanes}>
        <RoomWidth value={width}>{master}</RoomWidth>
      </FillPanes>
    </View>
  )
  const detail = !isAlone && (
    <View key="detail" ref={detailRef} style={styles.detail}>
      <RoomWidth value={window - width}>{children}</RoomWidth>
    </View>
  )
  return <View style={[styles.row, startsWithDetail && styles.reversed]}>{startsWithDetail ? [detail, list] : [list, detail]}</View>
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  reversed: { flexDirection: 'row-reverse' },
  master: { overflow: 'hidden', backgroundColor: theme.colors.surface },
  line: { borderRightWidth: 1, borderRightColor: theme.colors.border },
  detail: { flex: 1 },
})
