export interface ScreenArea {
  x: number
  y: number
  width: number
  height: number
}

/** Kept free between a popover, its field and the edges of the screen. */
const GAP = 8
const LEAST_WIDTH = 280
/** For a menu that scrolls: with 240 points free under its field it opens downwards, as one expects. */
const ENOUGH = 240 - 2 * GAP

/**
 * Under its field where it has enough room, else on the side with more; never beyond the edges of the screen. What cannot
 * be used with less than `enough` covers its field where neither side has that.
 */
export function placePopover(field: ScreenArea, screen: { width: number; height: number }, wantedHeight: number, enough = ENOUGH) {
  const below = screen.height - field.y - field.height - 2 * GAP
  // A keyboard may have covered the field.
  const above = Math.min(field.y, screen.height) - 2 * GAP
  const least = Math.min(wantedHeight, enough)
  const isBelow = below >= least || below >= above
  const height = Math.min(screen.height - 2 * GAP, Math.max(least, Math.min(wantedHeight, isBelow ? below : above)))
  const width = Math.max(field.width, LEAST_WIDTH)
  const top = isBelow ? field.y + field.height + GAP : field.y - GAP - height
  return {
    left: Math.max(GAP, Math.min(field.x, screen.width - width - GAP)),
    top: Math.max(GAP, Math.min(top, screen.height - GAP - height)),
    width,
    height,
  }
}
