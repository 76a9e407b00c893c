const PHONE_WIDTH = 390

/** The whole earth at zoom 0, in points. */
const EARTH_WIDTH = 512

/** Points that a degree of longitude takes. */
export const pointsOfDegree = (zoom: number) => (EARTH_WIDTH * 2 ** zoom) / 360

/** Zoom at which so many degrees of longitude lie between the edges of a phone. */
export const zoomOfSpan = (span: number) => Math.log2((PHONE_WIDTH * 360) / (EARTH_WIDTH * span))

/** Degrees, as the equator has them, that are to lie between the edges of a map. */
export interface MapExtent {
  span: number
  /** From the lower edge to the upper one; left out where the width alone counts. */
  rise?: number
  /** Points along the upper and along the lower edge that lie below something else. */
  covered?: number
}

/** The nearest zoom at which a map of this size shows an extent. */
export function zoomToShow({ span, rise = 0, covered = 0 }: MapExtent, { width, height }: { width: number; height: number }) {
  const open = Math.max(height - 2 * covered, height / 4)
  return zoomOfSpan(PHONE_WIDTH * Math.max(span / width, rise / open))
}

export const spanOfZoom = (zoom: number) => PHONE_WIDTH / pointsOfDegree(zoom)
