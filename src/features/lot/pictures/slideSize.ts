import { theme } from '../../../ui/theme'

/** As wide as the text below, with an edge of the neighbours at both sides. A low screen still shows a whole one. */
export function slideSize(screen: { width: number; height: number }) {
  const width = Math.round(Math.min(screen.width - 2 * theme.spacing.md, screen.height * 0.65))
  return { width, height: Math.round(width * 0.75) }
}
