import { useEffect, useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import { focusQuietly } from './focusQuietly'
import type { PlaneProps } from './Plane'

const CONTROLS = ['button', 'input', 'textarea', 'a[href]', '[tabindex="0"]']
  .map((control) => `${control}:not(:disabled, [tabindex="-1"])`)
  .join()

/** A browser has one word for all that a covered plane must not do; what remains is to lead the keyboard. */
export function Plane({ inReach, takesFocus = false, step, style, children }: PlaneProps) {
  const plane = useRef<View>(null)
  const focused = useRef<Element | null>(null)

  useLayoutEffect(() => {
    const element = plane.current as unknown as HTMLElement
    if (!inReach) focused.current = element.contains(document.activeElement) ? document.activeElement : null
    element.inert = !inReach
  }, [inReach])

  // Later, when everybody has noted where the keyboard was, and a screen that was hidden is shown again.
  useEffect(() => {
    if (!inReach) return
    const element = plane.current as unknown as HTMLElement
    function focusFirst() {
      // A field that has come meanwhile takes what is being typed.
      if (element.contains(document.activeElement)) return content.disconnect()
      const control = element.querySelector<HTMLElement>(CONTROLS)
      if (control) focusQuietly(control)
      if (control) content.disconnect()
      else content.observe(element, { childList: true, subtree: true })
    }
    // What the plane shows may still be on its way.
    const content = new MutationObserver(focusFirst)
    const timer = setTimeout(() => {
      if (element.contains(document.activeElement)) return
      if (focused.current instanceof HTMLElement && focused.current.isConnected) focused.current.focus({ preventScroll: true })
      else if (takesFocus) focusFirst()
    })
    return () => {
      clearTimeout(timer)
      content.disconnect()
    }
  }, [inReach, takesFocus, step])

  useEffect(() => {
    if (!takesFocus) return
    function staysInside(event: KeyboardEvent) {
      if (event.key !== 'Tab') return
      const controls = [...(plane.current as unknown as HTMLElement).querySelectorAll<HTMLElement>(CONTROLS)]
      const [end, next] = event.shiftKey ? [controls[0], controls.at(-1)] : [controls.at(-1), controls[0]]
      if (document.activeElement !== end && document.activeElement !== document.body) return
      event.preventDefault()
      next?.focus()
    }
    // Text fields keep their keys to themselves.
    window.addEventListener('keydown', staysInside, { capture: true })
    return () => window.removeEventListener('keydown', staysInside, { capture: true })
  }, [takesFocus])

  return (
    <View ref={plane} style={style}>
      {children}
    </View>
  )
}
