/** A phone's own typeface; browsers get one that looks the same on every system. */
export const typeface = {}
