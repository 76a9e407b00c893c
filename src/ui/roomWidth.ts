import { createContext, useContext } from 'react'
import { useWindowDimensions } from 'react-native'

/** How wide the part of the screen is in which something stands: one of two panes is narrower than the window. */
export const RoomWidth = createContext<number | undefined>(undefined)

export function useRoomWidth(): number {
  const window = useWindowDimensions().width
  return useContext(RoomWidth) ?? window
}
