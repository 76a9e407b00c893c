import { createContext, useContext, useLayoutEffect } from 'react'
import { useWindowDimensions } from 'react-native'
import { useRoomWidth } from './roomWidth'

/** Takes the line under the title bar away until the answer is called. The shell provides it. */
export const JoinBar = createContext<() => () => void>(() => () => {})

/** For what stands right under the title bar and has a line of its own: the two look like one head. */
export function useJoinBar(joins = true): void {
  const join = useContext(JoinBar)
  const isAcross = useRoomWidth() >= useWindowDimensions().width
  useLayoutEffect(() => (joins && isAcross ? join() : undefined), [join, joins, isAcross])
}
