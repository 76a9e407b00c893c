/** How a page outside is expected to lead back. */
export interface ExpectedReturn {
  /** A number that only this visit has. The page chooses the path, and may leave it out. */
  id: string
}

/**
 * `path` is what the page added to the return address; `isProven` where the visit's number is in it. `left`: it was
 * closed, or another one took its place.
 */
export type PageEnd = { end: 'returned' | 'cancelled'; path: string; isProven: boolean } | { end: 'left' }

/** Where other pages lead back to, which the application waits for by itself. */
const TAKEN = ['mydocuments', 'wallet']

const saysCancel = (text: string) => /^cancel/i.test(text)

/** What a return says; nothing for one that belongs to another visit. */
export function readReturn(address: string, { id }: ExpectedReturn): PageEnd | undefined {
  const path = address.replace(/^\/+/, '')
  const [place, query] = path.split('?')
  const steps = place.split('/')
  const answers = new URLSearchParams(query)
  const values = [...answers.values()]
  // The page may name its own order too.
  const reference = answers.get('clientRefId') ?? answers.get('ref')
  if (!place || steps.includes('..') || TAKEN.includes(steps[0].toLowerCase()) || (reference ?? id) !== id) return undefined
  return { end: [...steps, ...values].some(saysCancel) ? 'cancelled' : 'returned', path, isProven: reference === id }
}
