export interface ScreenArea {
  x: number
  y: number
  width: number
  height: number
}

/** Kept free between a popover, its field and the edges of the screen. */
const GAP = 8
const LEAST_WIDTH = 280
/** Room for a menu that scrolls: with so much it opens downwards, as one expects. */
const ENOUGH = 240

/** Under its field where it has enough room, else on the side with more; never beyond the edges of the screen. */
export function placePopover(field: ScreenArea, screen: { width: number; height: number }, wantedHeight: number) {
  const below = screen.height - field.y - field.height - 2 * GAP
  const above = field.y - 2 * GAP
  const isBelow = below >= Math.min(wantedHeight, ENOUGH) || below >= above
  const height = Math.min(wantedHeight, isBelow ? below : above)
  const width = Math.max(field.width, LEAST_WIDTH)
  return {
    left: Math.max(GAP, Math.min(field.x, screen.width - width - GAP)),
    top: isBelow ? field.y + field.height + GAP : field.y - GAP - height,
    width,
    height,
  }
}
