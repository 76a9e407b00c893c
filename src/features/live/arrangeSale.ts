/** The dock never changes its height: the rest of a sale takes what it leaves. */
const DOCK_HEIGHT = 355
/** With price and buttons side by side. */
const WIDE_DOCK_HEIGHT = 230
const WIDE_DOCK_FROM = 600

/** From this room on all facts stand beside the bidding. */
const FACTS_BESIDE_FROM = 916
/** The narrowest column of facts. */
const FACTS_WIDTH = 272
const STAGE_WIDTHS = [640, 960] as const

/** Of the facts below the picture: two lines of the name and two rows; at least the name. */
const FACTS_HEIGHT = 209
const LEAST_FACTS_HEIGHT = 90
/** With what stands above its first line. */
const NAME_HEIGHT = 42
const PICTURE_HEIGHT = 224
const LEAST_PICTURE_HEIGHT = 72
/** A lower one has no room for small pictures beside it. */
const LEAST_HEIGHT_BESIDE = 150
/** Of small pictures in a row below the large one. */
export const SMALL_PICTURES_HEIGHT = 82

/** A car is four to three. */
const SHAPE = 4 / 3

/** Of the lots to come, beside the sale: with all facts on the screen they leave them some of their room. */
export const lotsWidth = (window: number) => (window < 1300 ? 384 : 376)

export interface SaleArrangement {
  hasWideDock: boolean
  dockHeight: number
  /** Of the pictures and the dock below them. What is left of the room has the facts. */
  stageWidth: number
  factsBeside: boolean
  picture: { width: number; height: number }
  smallPictures: 'beside' | 'below' | 'none'
  /** There is room for the name of the lot alone: the picture is reached by scrolling. */
  isLow?: boolean
}

const between = (low: number, value: number, high: number) => Math.round(Math.max(low, Math.min(value, high)))

/** How large each part of a sale is in the room that it has. Windows get shorter at the picture, never at the dock. */
export function arrangeSale(room: { width: number; height: number }): SaleArrangement {
  const hasWideDock = room.width >= WIDE_DOCK_FROM
  const dockHeight = hasWideDock ? WIDE_DOCK_HEIGHT : DOCK_HEIGHT
  const above = room.height - dockHeight
  const dock = { hasWideDock, dockHeight }

  if (room.width >= FACTS_BESIDE_FROM) {
    const [narrowest, widest] = STAGE_WIDTHS
    const stageWidth = between(narrowest, (above - SMALL_PICTURES_HEIGHT) * SHAPE, Math.min(widest, room.width - FACTS_WIDTH))
    const hasSmallPictures = above - SMALL_PICTURES_HEIGHT >= Math.floor(stageWidth / SHAPE)
    const height = hasSmallPictures ? above - SMALL_PICTURES_HEIGHT : above
    return { ...dock, stageWidth, factsBeside: true, picture: { width: stageWidth, height }, smallPictures: hasSmallPictures ? 'below' : 'none' }
  }
  const below = { ...dock, stageWidth: room.width, factsBeside: false }
  if (hasWideDock) {
    const height = between(0, (room.width * 0.6) / SHAPE, above - LEAST_FACTS_HEIGHT)
    if (height >= LEAST_HEIGHT_BESIDE) return { ...below, picture: { width: Math.round(height * SHAPE), height }, smallPictures: 'beside' }
  }
  const least = Math.min(PICTURE_HEIGHT, above - LEAST_FACTS_HEIGHT)
  const whole = room.width / SHAPE
  if (above < LEAST_PICTURE_HEIGHT + NAME_HEIGHT) {
    // In a wide room, scrolling would never bring a car as wide as that into sight as a whole.
    const height = hasWideDock ? Math.max(LEAST_PICTURE_HEIGHT, above) : Math.round(whole)
    return { ...below, picture: { width: room.width, height }, smallPictures: 'none', isLow: true }
  }
  const height = between(LEAST_PICTURE_HEIGHT, Math.max(least, above - FACTS_HEIGHT), whole)
  return { ...below, picture: { width: room.width, height }, smallPictures: 'none' }
}
