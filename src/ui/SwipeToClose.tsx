import { useMemo, type ReactNode } from 'react'
import { PanResponder, View } from 'react-native'
import { device } from '../platform/device'

interface SwipeToCloseProps {
  /** Without one the content stays where it is. */
  onSwipe?: () => void
  children: ReactNode
}

/** Lets a quick swipe down close what floats over a screen, on phones without a back key. */
export function SwipeToClose({ onSwipe, children }: SwipeToCloseProps) {
  const responder = useMemo(() => {
    if (!onSwipe || device.platformName !== 'ios') return undefined
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => dy > 10 && dy > Math.abs(dx),
      onPanResponderRelease: (_, { vy, dx }) => {
        if (vy > 0.3 && Math.abs(dx) < 80) onSwipe()
      },
    })
  }, [onSwipe])
  return responder ? <View {...responder.panHandlers}>{children}</View> : children
}
