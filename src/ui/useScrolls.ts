import { useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'

/** Whether there is more in a scrolling area than its room shows, so that a line parts it from what stands below. */
export function useScrolls() {
  const [room, setRoom] = useState(0)
  const [length, setLength] = useState(0)
  return {
    scrolls: length > room + 1,
    measure: {
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setRoom(nativeEvent.layout.height),
      onContentSizeChange: (_width: number, height: number) => setLength(height),
    },
  }
}
