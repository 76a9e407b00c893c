import { createElement, lazy, type ComponentType } from 'react'

/** React may take a third of a second to throw a failure. Asked anew before, it would wait on and never throw it. */
const MILLISECONDS_TO_FAIL = 1000

/**
 * A part of the application whose code comes with its first use. React's own `lazy` remembers a failure for good: what was
 * opened once without a connection would not open again before the next start.
 */
export function laterPart<Props extends object>(load: () => Promise<ComponentType<Props>>): ComponentType<Props> {
  const begin = () =>
    lazy(async () => {
      try {
        return { default: await load() }
      } catch (failure) {
        setTimeout(() => void (part = begin()), MILLISECONDS_TO_FAIL)
        throw failure
      }
    })
  let part = begin()
  return (props) => createElement(part as ComponentType<Props>, props)
}
