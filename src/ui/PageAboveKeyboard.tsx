import { useRef, useState, useSyncExternalStore } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'
import { AboveKeyboard } from './AboveKeyboard'
import { layers } from './layers'

/** A page with fields at its foot. It may begin anywhere on the screen: below a title bar, or in a pane. */
export function PageAboveKeyboard(props: ViewProps) {
  const page = useRef<View>(null)
  const [top, setTop] = useState(0)
  // What is typed over the page has room of its own.
  const isCovered = useSyncExternalStore(layers.subscribe, layers.isCovered)
  return (
    <View ref={page} style={styles.fill} onLayout={() => page.current?.measureInWindow((_x, y) => setTop(y))}>
      <AboveKeyboard enabled={!isCovered} keyboardVerticalOffset={top} {...props} />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
