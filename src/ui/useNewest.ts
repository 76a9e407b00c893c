import { useCallback, useInsertionEffect, useRef } from 'react'

/**
 * Always the same function, which does what the newest drawing would do: for effects and listeners that must not begin anew
 * with each. React's own `useEffectEvent` does that in plain components alone, and neither in an observer nor in `memo`.
 */
export function useNewest<Given extends unknown[], Answer>(call: (...given: Given) => Answer): (...given: Given) => Answer {
  const newest = useRef(call)
  useInsertionEffect(() => void (newest.current = call))
  return useCallback((...given) => newest.current(...given), [])
}
