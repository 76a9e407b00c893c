import type { RefObject } from 'react'
import type { View } from 'react-native'

/** A click without a mouse was made by a key; links are pressed by the key itself. */
const isPressedByKey = (press: Event | undefined) =>
  press?.type === 'click' ? (press as UIEvent).detail === 0 : press?.type === 'keydown' && (press.target as Element).role === 'link'

/** Whoever has opened a part of the screen by keyboard goes on in there, and not behind the rest of the list. */
export function leadKeysInto({ current }: RefObject<View | null>, changes?: 'changes'): void {
  const part = current as unknown as HTMLElement
  if (!isPressedByKey(window.event) && !(changes && part.contains(document.activeElement))) return
  part.tabIndex = -1
  part.style.outline = 'none'
  part.focus({ preventScroll: true })
}
