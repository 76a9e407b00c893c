/** How a page outside is expected to lead back. */
export interface ExpectedReturn {
  /** The number of the page's order, which it may leave out. Empty where it has named none: then it may name any. */
  id: string
}

/**
 * `path` is what the page added to the return address; `isProven` where the visit's number is in it. `left`: it was
 * closed, or another one took its place.
 */
export type PageEnd = { end: 'returned' | 'cancelled'; path: string; isProven: boolean } | { end: 'left' }

/** Where other pages lead back to, which the application waits for by itself. */
const TAKEN = ['mydocuments', 'wallet']

/** The visitor has turned back, or was refused: either way there is no order. */
const saysNo = (text: string) => /^(cancel|fail|error|declin|refus|reject|denied)/i.test(text)

/** What a return says; nothing for one that belongs to another visit. */
export function readReturn(address: string, { id }: ExpectedReturn): PageEnd | undefined {
  const path = address.replace(/^\/+/, '')
  const [place, query] = path.split('?')
  // As a browser reads an address.
  const steps = place.replace(/%2e/gi, '.').split(/[/\\]/)
  const answers = new URLSearchParams(query)
  const values = [...answers.values()]
  // The page may name its own order too.
  const reference = id && (answers.get('clientRefId') ?? answers.get('ref'))
  if (!place || steps.includes('..') || TAKEN.includes(steps[0].toLowerCase()) || (reference ?? id) !== id) return undefined
  return { end: [...steps, ...values].some(saysNo) ? 'cancelled' : 'returned', path, isProven: !!id && reference === id }
}
