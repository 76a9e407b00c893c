import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import type { PagingStep } from './lotPaging'

/** A shorter move is no swipe. */
const LEAST_TRAVEL = 80

/** Turns to the next lot by a swipe to the left, and back by one to the right; without `onTurn` there is nothing to turn. */
export function LotSwipeArea({ onTurn, children }: { onTurn?: (step: PagingStep) => void; children: ReactNode }) {
  const swipe = Gesture.Pan()
    .activeOffsetX([-24, 24])
    .failOffsetY([-16, 16])
    .enabled(onTurn !== undefined)
    .runOnJS(true)
    .onEnd(({ translationX }) => {
      if (Math.abs(translationX) > LEAST_TRAVEL) onTurn?.(translationX < 0 ? 'next' : 'prev')
    })
  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View testID="lotSwipeArea">{children}</View>
    </GestureDetector>
  )
}
