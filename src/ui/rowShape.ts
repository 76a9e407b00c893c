import { createContext, useContext } from 'react'
import { useWindowDimensions } from 'react-native'

/** How wide the rows of the list around are; a list beside a pane is narrower than the window. */
export const ListWidth = createContext<number | undefined>(undefined)

/** From here on the money of a row has room beside the words. */
const WIDE = 560
/** Below it, or when a browser enlarges its page to that, words need the room more than the picture. */
const NARROW = 340

/** What a row and the bones that stand in for it have in common. */
export function useRowShape() {
  const window = useWindowDimensions().width
  const width = useContext(ListWidth) ?? window
  return { isWide: width >= WIDE, pictureWidth: width < NARROW ? 104 : 144 }
}
