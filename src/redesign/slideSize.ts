/** Neighbours show at both sides: there is more to see. */
export function slideSize(screenWidth: number) {
  const width = Math.round(screenWidth * 0.85)
  return { width, height: Math.round(width * 0.75) }
}
