import { useRoomWidth } from './roomWidth'

/** From here on the money of a row has room beside the words. */
const WIDE = 560
/** Below it, or when a browser enlarges its page to that, words need the room more than the picture. */
const NARROW = 340

/** What a row and the bones that stand in for it have in common. */
export function useRowShape() {
  const width = useRoomWidth()
  return { isWide: width >= WIDE, pictureWidth: width < NARROW ? 104 : 144 }
}
