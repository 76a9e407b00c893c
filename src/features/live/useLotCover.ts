import { useContext, useEffect } from 'react'
import { layers } from '../../ui/layers'
import { ScreenInSight } from '../../ui/screenInSight'
import { useNewest } from '../../ui/useNewest'

/** Going back, by whatever key, closes what lies over the lot on the block before it leaves the sale. */
export function useLotCover(close: (() => void) | false): void {
  const isInSight = useContext(ScreenInSight)
  const isOpen = !!close
  const goBack = useNewest(() => {
    if (close) close()
  })
  // A screen that lies over both is left first.
  useEffect(() => (isOpen && isInSight ? layers.putPanel(goBack) : undefined), [isOpen, isInSight, goBack])
}
