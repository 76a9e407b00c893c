/** Whether the last press was one of the keyboard. */
let hasKeys = false
for (const type of ['keydown', 'pointerdown']) {
  window.addEventListener(type, () => (hasKeys = type === 'keydown'), { capture: true })
}

/** Leads the keyboard to what has opened by itself, without the ring of a keyboard that nobody uses. */
export function focusQuietly(element: unknown): void {
  const control = element as HTMLElement
  control.focus({ preventScroll: true })
  if (hasKeys) return
  control.style.outline = 'none'
  const end = new AbortController()
  const showRing = () => {
    control.style.outline = ''
    end.abort()
  }
  for (const type of ['keydown', 'blur']) control.addEventListener(type, showRing, { signal: end.signal })
}
