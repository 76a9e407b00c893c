/** Neighbours show at both sides: there is more to see. A low screen still shows a whole one. */
export function slideSize(screen: { width: number; height: number }) {
  const width = Math.round(Math.min(screen.width * 0.85, screen.height * 0.65))
  return { width, height: Math.round(width * 0.75) }
}
