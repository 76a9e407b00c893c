import { useRef, useState } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'
import { AboveKeyboard } from './AboveKeyboard'

/** A page with fields at its foot. It may begin anywhere on the screen: below a title bar, or in a pane. */
export function PageAboveKeyboard(props: ViewProps) {
  const page = useRef<View>(null)
  const [top, setTop] = useState(0)
  return (
    <View ref={page} style={styles.fill} onLayout={() => page.current?.measureInWindow((_x, y) => setTop(y))}>
      <AboveKeyboard keyboardVerticalOffset={top} {...props} />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
