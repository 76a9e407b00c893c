import { useEffect, useState } from 'react'

const MILLISECONDS_TO_LOOK = 700

/**
 * Whether there was time to look at what is offered since it is there, or has become something else. It may have come up
 * under the finger: the second tap of a double tap must not buy a vehicle.
 */
export function useTimeToLook(offered: string | undefined, milliseconds = MILLISECONDS_TO_LOOK): boolean {
  const [seen, setSeen] = useState<string>()
  useEffect(() => {
    if (offered === undefined) return
    const timer = setTimeout(() => setSeen(offered), milliseconds)
    return () => {
      clearTimeout(timer)
      setSeen(undefined)
    }
  }, [offered, milliseconds])
  return seen === offered
}
