/** A wide map shows more, not the same larger: what is asked for lies between the edges of a phone. */
const PHONE_WIDTH = 390

/** The whole earth at zoom 0, in points. */
const EARTH_WIDTH = 512

/** Points that a degree of longitude takes. */
export const pointsOfDegree = (zoom: number) => (EARTH_WIDTH * 2 ** zoom) / 360

/** Zoom at which so many degrees of longitude lie between the edges of a phone. */
export const zoomOfSpan = (span: number) => Math.log2((PHONE_WIDTH * 360) / (EARTH_WIDTH * span))

export const spanOfZoom = (zoom: number) => PHONE_WIDTH / pointsOfDegree(zoom)
