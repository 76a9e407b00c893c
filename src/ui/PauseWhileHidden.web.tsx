import { Activity, useContext, useLayoutEffect, useRef, useState, type ReactNode } from 'react'
import { flushSync } from 'react-dom'
import { View } from 'react-native'
import { ScreenOnTop } from './screenOnTop'

/**
 * A screen under another one has no size in the browser. A list that measured its rows then would find them all
 * without height, mount every one and lose its place. So it stands still from the moment at which another screen comes
 * on top until it can be seen again.
 */
export function PauseWhileHidden({ children }: { children: ReactNode }) {
  const isOnTop = useContext(ScreenOnTop)
  const frame = useRef<View>(null)
  const newest = useRef(children)
  const [drawn, setDrawn] = useState({ children, seen: true })

  function draw() {
    const element = frame.current as unknown as HTMLElement
    setDrawn({ children: newest.current, seen: element.offsetParent !== null })
  }

  useLayoutEffect(() => {
    if (newest.current === children) return
    newest.current = children
    draw()
  }, [children])

  useLayoutEffect(() => {
    const observer = new ResizeObserver(() => flushSync(draw))
    observer.observe(frame.current as unknown as HTMLElement)
    return () => observer.disconnect()
  }, [])

  return (
    <View ref={frame} style={{ flex: 1 }}>
      <Activity mode={isOnTop && drawn.seen ? 'visible' : 'hidden'}>{drawn.children}</Activity>
    </View>
  )
}
