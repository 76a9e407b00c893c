import { Activity, useContext, useLayoutEffect, useRef, useState, type ReactNode } from 'react'
import { flushSync } from 'react-dom'
import { View } from 'react-native'
import { ScreenInSight } from './screenInSight'

/**
 * A screen under another one has no size in the browser. A list that measured its rows then would find them all
 * without height, mount every one and lose its place. So it stands still from the moment at which another screen covers
 * it until it can be seen again.
 */
export function PauseWhileHidden({ children }: { children: ReactNode }) {
  const isInSight = useContext(ScreenInSight)
  const frame = useRef<View>(null)
  const newest = useRef(children)
  const observer = useRef<ResizeObserver>(null)
  const [drawn, setDrawn] = useState({ children, seen: true })

  function draw() {
    const seen = (frame.current as unknown as HTMLElement).offsetParent !== null
    setDrawn({ children: newest.current, seen })
    return seen
  }

  useLayoutEffect(() => {
    if (newest.current === children) return
    newest.current = children
    if (draw()) return
    // It may be back before the observer has looked, at its old size: observed anew, every size is news.
    const element = frame.current as unknown as HTMLElement
    observer.current?.unobserve(element)
    observer.current?.observe(element)
  }, [children])

  useLayoutEffect(() => {
    const sizes = new ResizeObserver(() => flushSync(draw))
    observer.current = sizes
    sizes.observe(frame.current as unknown as HTMLElement)
    return () => sizes.disconnect()
  }, [])

  return (
    <View ref={frame} style={{ flex: 1 }}>
      <Activity mode={isInSight && drawn.seen ? 'visible' : 'hidden'}>{drawn.children}</Activity>
    </View>
  )
}
