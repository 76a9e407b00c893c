/** How a page outside is expected to lead back: with a number that only this visit has. */
export interface ExpectedReturn {
  id: string
  /** To this path of ours alone. Without one the page chooses the path, and may leave out the number. */
  returnPath?: string
}

/** `path` is what the page added to the return address. `left`: it was closed, or another one took its place. */
export type PageEnd = { end: 'returned' | 'cancelled'; path: string } | { end: 'left' }

/** Where other pages lead back to, which the application waits for by itself. */
const TAKEN = ['mydocuments', 'wallet']

const saysCancel = (text: string) => /^cancel/i.test(text)

/** What a return says; nothing for one that somebody else has made up, or that belongs to another visit. */
export function readReturn(address: string, { returnPath, id }: ExpectedReturn): PageEnd | undefined {
  const path = address.replace(/^\/+/, '')
  const [place, query] = path.split('?')
  const steps = place.split('/')
  const answers = new URLSearchParams(query)
  const values = [...answers.values()]
  // The page may name its own order too.
  const reference = answers.get('clientRefId') ?? answers.get('ref')
  const isExpected = returnPath
    ? place === returnPath && values.includes(id)
    : !!place && !steps.includes('..') && !TAKEN.includes(steps[0].toLowerCase()) && (reference ?? id) === id
  if (!isExpected) return undefined
  return { end: [...steps, ...values].some(saysCancel) ? 'cancelled' : 'returned', path }
}
