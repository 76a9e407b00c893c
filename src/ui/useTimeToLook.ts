import { useEffect, useState } from 'react'

const MILLISECONDS_TO_LOOK = 700

/**
 * Whether there was time to look at what is offered since it is there, or has become something else. It may have come up
 * under the finger: the second tap of a double tap must not buy a vehicle.
 */
export function useTimeToLook(offered: string | undefined): boolean {
  const [seen, setSeen] = useState<string>()
  useEffect(() => {
    if (offered === undefined) return
    const timer = setTimeout(() => setSeen(offered), MILLISECONDS_TO_LOOK)
    return () => {
      clearTimeout(timer)
      setSeen(undefined)
    }
  }, [offered])
  return seen === offered
}
