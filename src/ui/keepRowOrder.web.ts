import type { View } from 'react-native'

/**
 * A list draws the rows that come into sight in the views of those that left it. In a browser the tab key and screen
 * readers follow the order of the page, not the places on the screen: so each view goes where its new row belongs.
 */
export function keepRowOrder(row: View | null | undefined, index: number): void {
  const element = row as unknown as HTMLElement | null
  if (!element?.parentElement) return
  element.dataset.row = String(index)
  const rows = ([...element.parentElement.children] as HTMLElement[]).sort((one, other) => Number(one.dataset.row) - Number(other.dataset.row))
  // The others move around the row in use: it would lose the focus.
  const inUse = rows.findIndex((each) => each.contains(document.activeElement))
  const fixed = inUse < 0 ? Math.floor(rows.length / 2) : inUse
  for (let at = fixed - 1; at >= 0; at -= 1) if (rows[at].nextSibling !== rows[at + 1]) rows[at + 1].before(rows[at])
  for (let at = fixed + 1; at < rows.length; at += 1) if (rows[at].previousSibling !== rows[at - 1]) rows[at - 1].after(rows[at])
}
