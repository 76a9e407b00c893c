import { useRoomWidth } from './roomWidth'

/** From here on the money of a row has room beside the words. */
const WIDE = 560
/** Below it, or when a browser enlarges its page to that, words need the room more than the picture and the air around it. */
const NARROW = 340

const SHAPES = {
  usual: { pictureWidth: 144, billPictureWidth: 80, padding: 14, edge: 16 },
  narrow: { pictureWidth: 104, billPictureWidth: 64, padding: 12, edge: 12 },
}

/** What a row and the bones that stand in for it have in common. `edge` is the distance from the right edge of the list. */
export function useRowShape() {
  const width = useRoomWidth()
  return { isWide: width >= WIDE, ...SHAPES[width < NARROW ? 'narrow' : 'usual'] }
}
