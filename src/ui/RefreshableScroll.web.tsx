/*
 * Turns a pull at the upper end into a call of `onRefresh`. A touch notes where it starts, its
 * moves open the indicator above the content, and its end compares the distance with `ENOUGH`.
 */
import { useRef, useState } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, View, type GestureResponderEvent } from 'react-native'
import type { RefreshableScrollProps } from './RefreshableScroll'
import { theme } from './theme'

const PULL_LIMIT = 80
/**
 * Compared with half the finger's way: 96 are needed to load anew, and from 160 on the indicator
 * grows no more.
 */
const ENOUGH = 48

/** A browser has no control of its own for this: the finger is followed here. */
export function RefreshableScroll({ refreshing, onRefresh, children, style, ...rest }: RefreshableScrollProps) {
  const scroll = useRef<ScrollView>(null)
  const start = useRef<number>(undefined)
  const [pull, setPull] = useState(0)
  /** The finger may leave before its last way is drawn. */
  const lastPull = useRef(0)

  const pullTo = (distance: number) => {
    lastPull.current = distance
    setPull(distance)
  }
  const isAtTop = () => !(scroll.current?.getScrollableNode() as HTMLElement | undefined)?.scrollTop
  const touch = {
    onTouchStart: ({ nativeEvent }: GestureResponderEvent) => {
      // Without a start the moves are ignored, so a touch that begins further down never becomes a
      // pull.
      start.current = isAtTop() && !refreshing ? nativeEvent.touches[0].pageY : undefined
    },
    onTouchMove: ({ nativeEvent }: GestureResponderEvent) => {
      if (start.current === undefined) return
      const distance = (nativeEvent.touches[0].pageY - start.current) / 2
      pullTo(isAtTop() ? Math.min(Math.max(distance, 0), PULL_LIMIT) : 0)
    },
    onTouchEnd: () => {
      if (lastPull.current >= ENOUGH) onRefresh()
      // Back to nothing, or a mere tap afterwards would count as another pull.
      pullTo(0)
    },
    onTouchCancel: () => pullTo(0),
  }

  // `rest` comes after `touch`: a touch handler among the props replaces the one here.
  return (
    <ScrollView ref={scroll} {...touch} {...rest} style={[styles.scroll, style]}>
      {(refreshing || pull > 0) && (
        <View style={[styles.indicator, { height: refreshing ? ENOUGH : pull }]} testID="refreshing">
          <ActivityIndicator color={theme.colors.chosen} animating={refreshing || pull >= ENOUGH} hidesWhenStopped={false} aria-hidden />
        </View>
      )}
      {children}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  // The browser's own pull would load the whole page anew.
  scroll: { overscrollBehavior: 'contain' } as object,
  indicator: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
})
