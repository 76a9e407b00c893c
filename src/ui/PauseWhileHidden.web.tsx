import { Activity, useLayoutEffect, useRef, useState, type ReactNode } from 'react'
import { flushSync } from 'react-dom'
import { View } from 'react-native'

/**
 * A screen under another one has no size in the browser. A list that measured its rows then would find them all
 * without height, mount every one and lose its place. So it stands still until it can be seen again, and is drawn
 * one step after its screen, when it is known whether that screen shows.
 */
export function PauseWhileHidden({ children }: { children: ReactNode }) {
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
    const element = frame.current as unknown as HTMLElement
    let place: { list: Element; top: number } | undefined
    const remember = ({ target }: Event) => {
      const list = target as Element
      place = { list, top: list.scrollTop }
    }
    const observer = new ResizeObserver(() => {
      flushSync(draw)
      // Its rows had no height for a moment, which took it back to its start.
      if (place && element.offsetParent) place.list.scrollTop = place.top
    })
    observer.observe(element)
    element.addEventListener('scroll', remember, true)
    return () => {
      observer.disconnect()
      element.removeEventListener('scroll', remember, true)
    }
  }, [])

  return (
    <View ref={frame} style={{ flex: 1 }}>
      <Activity mode={drawn.seen ? 'visible' : 'hidden'}>{drawn.children}</Activity>
    </View>
  )
}
