import { useEffect } from 'react'
import { lockOrientation } from '../platform/orientation'
import { isTablet } from '../site/buildSettings'

/** For screens that a phone shows on its side; every other one stands upright, and a tablet never turns. */
export function useOrientation(orientation: 'any' | 'landscape') {
  useEffect(() => {
    if (isTablet()) return
    void lockOrientation(orientation)
    return () => void lockOrientation('portrait')
  }, [orientation])
}
