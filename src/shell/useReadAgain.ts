import { focusManager, onlineManager } from '@tanstack/react-query'
import { useContext, useEffect } from 'react'
import { ScreenInSight } from '../ui/screenInSight'
import { useNewest } from '../ui/useNewest'

/**
 * For lists that are no queries: calls `load` when the application is back on the screen or online. Whoever has read on
 * past the first page passes nothing, and keeps the place.
 */
export function useReadAgain(load: (() => void) | undefined): void {
  const isInSight = useContext(ScreenInSight)
  const readAgain = useNewest((isBack: boolean) => {
    if (isBack && isInSight) load?.()
  })
  useEffect(() => {
    const stops = [focusManager, onlineManager].map((manager) => manager.subscribe((isBack) => readAgain(isBack)))
    return () => stops.forEach((stop) => stop())
  }, [readAgain])
}
