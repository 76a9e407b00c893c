import { createElement, lazy, useState, type ComponentType } from 'react'

/** React may take a third of a second to throw a failure. Asked anew before, it would wait on and never throw it. */
const MILLISECONDS_TO_FAIL = 1000

/**
 * A part of the application whose code comes with its first use, or before it with `prepare`. React's own `lazy` remembers
 * a failure for good: what was opened once without a connection would not open again before the next start. It also hides
 * code that is there already for a third of a second.
 */
export function laterPart<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let loaded: ComponentType<Props> | undefined
  const loadAndKeep = async () => (loaded = await load())
  const begin = () =>
    lazy(async () => {
      try {
        return { default: await loadAndKeep() }
      } catch (failure) {
        setTimeout(() => void (part = begin()), MILLISECONDS_TO_FAIL)
        throw failure
      }
    })
  let part = begin()
  function LaterPart(props: Props) {
    // What is open stays what it is when its code has come.
    const [Part] = useState(() => loaded ?? (part as ComponentType<Props>))
    return createElement(Part, props)
  }
  LaterPart.prepare = () => void loadAndKeep().catch(() => {})
  return LaterPart
}
