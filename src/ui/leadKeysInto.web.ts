import type { RefObject } from 'react'
import type { View } from 'react-native'

/** Whoever has opened a part of the screen by keyboard goes on in there, and not behind the rest of the list. */
export function leadKeysInto({ current }: RefObject<View | null>): void {
  const press = window.event
  // A click without a mouse: a key has made it.
  if (press?.type !== 'click' || (press as UIEvent).detail !== 0) return
  const part = current as unknown as HTMLElement
  part.tabIndex = -1
  part.style.outline = 'none'
  part.focus({ preventScroll: true })
}
