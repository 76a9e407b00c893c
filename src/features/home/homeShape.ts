export interface Collage {
  /** How many pictures stand over the way to the auctions. */
  count: number
  /** Of each. */
  height: number
  isOneLine: boolean
}

interface HomeShape {
  /** What changes from day to day has a column of its own. */
  hasSide: boolean
  /** The column of what is for sale and of the member's own lists has room for the other ways below them. */
  hasWaysBelow: boolean
  collage: Collage
  /** How many cards of popular lots stand beside each other. */
  lotsInLine: number
}

export const SIDE_WIDTH = 320
/** A window with it has room for a side column, a column with it for three pictures in a line. */
const WIDE = 900
const WIDEST = 1200
const EDGES = 2 * 24
/** Of the whole screen; a wider window leaves white at both sides. */
export const HOME_WIDTH = 1440
/** Between the cards of a column. */
export const homeGap = (isTablet: boolean) => (isTablet ? 16 : 12)

/** The least width of a popular lot's card, and the gap between two. */
const LOT_CARD = 190
export const LOT_GAP = 12
/** Of a phone or a low window that is wider than high. */
const LYING = 600

const inOneLine = (count: number, height: number): Collage => ({ count, height, isOneLine: true })

interface Occasion {
  isTablet: boolean
  /** Guests have nothing that would fill a side column. */
  isMember: boolean
  /** How many banners stand over the pictures. */
  news?: number
}

/** Beside a side column: as many pictures as leave the member's own lists in sight on a tablet in landscape. */
const collageUnder = (news: number): Collage => (news > 1 ? inOneLine(2, 206) : { count: 4, height: news ? 176 : 206, isOneLine: false })

/** How the home screen uses its width. */
export function homeShape(width: number, { isTablet, isMember, news = 0 }: Occasion): HomeShape {
  if (!isTablet) return { hasSide: false, hasWaysBelow: true, collage: inOneLine(width < LYING ? 2 : 4, 110), lotsInLine: 2 }
  const hasSide = isMember && width >= WIDE
  const room = Math.min(width, HOME_WIDTH) - EDGES - (hasSide ? SIDE_WIDTH + 24 : 0)
  return {
    hasSide,
    hasWaysBelow: !hasSide || room >= WIDE,
    // On a tablet in landscape an invitation stands over them.
    collage: room >= WIDE ? inOneLine(3, isMember || room >= WIDEST ? 270 : 176) : hasSide ? collageUnder(news) : inOneLine(2, 240),
    lotsInLine: Math.max(2, Math.floor((room + LOT_GAP) / (LOT_CARD + LOT_GAP))),
  }
}
