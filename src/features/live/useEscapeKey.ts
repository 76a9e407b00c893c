import { useContext, useEffect } from 'react'
import { catchEscapeKey } from '../../platform/backKey'
import { ScreenInSight } from '../../ui/screenInSight'
import { useNewest } from '../../ui/useNewest'

/** Escape closes what lies over the sale; what lies over the whole screen has the key for itself. */
export function useEscapeKey(close: (() => void) | false | undefined): void {
  const isInSight = useContext(ScreenInSight)
  const isOpen = !!close
  const goBack = useNewest(() => {
    if (close) close()
    return true
  })
  useEffect(() => (isOpen && isInSight ? catchEscapeKey(goBack) : undefined), [isOpen, isInSight, goBack])
}
