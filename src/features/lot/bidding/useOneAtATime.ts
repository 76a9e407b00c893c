import { useEffect, useRef, useState } from 'react'
import { watchSession } from '../../../state/member/memberSession'

/**
 * Lets a press start its action only when no earlier one is under way. The action is told whether its owner is still on
 * the screen, and the member still signed in: an answer that comes after a cancel must not lead on to a purchase, and
 * whoever reads that the session has ended needs no second message.
 */
export function useOneAtATime<Args extends unknown[]>(
  action: (isShown: () => boolean, ...args: Args) => Promise<void>,
): [run: (...args: Args) => void, isRunning: boolean] {
  const shown = useRef(true)
  const running = useRef(false)
  const [isRunning, setRunning] = useState(false)

  useEffect(() => {
    shown.current = true
    return () => void (shown.current = false)
  }, [])

  async function run(...args: Args) {
    if (running.current) return
    running.current = true
    setRunning(true)
    const isSameSession = watchSession()
    try {
      await action(() => shown.current && isSameSession(), ...args)
    } finally {
      running.current = false
      if (shown.current) setRunning(false)
    }
  }
  return [(...args) => void run(...args), isRunning]
}
