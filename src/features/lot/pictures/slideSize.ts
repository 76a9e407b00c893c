/** From edge to edge; a low screen still shows a whole picture. */
export function slideSize(screen: { width: number; height: number }) {
  const height = Math.round(Math.min(screen.width * 0.75, screen.height * 0.5))
  return { width: screen.width, height }
}
