/** How a page outside is expected to lead back: to a path of ours, with a number that only this visit has. */
export interface ExpectedReturn {
  returnPath: string
  id: string
}

/** `path` is what the page added to the return address. `left`: it was closed, or another one took its place. */
export type PageEnd = { end: 'returned' | 'cancelled'; path: string } | { end: 'left' }

/** What a return says; nothing for one that somebody else has made up, or that belongs to another visit. */
export function readReturn(path: string, { returnPath, id }: ExpectedReturn): PageEnd | undefined {
  const [place, query] = path.replace(/^\/+/, '').split('?')
  const answers = [...new URLSearchParams(query).values()]
  if (place !== returnPath || !answers.includes(id)) return undefined
  return { end: answers.some((answer) => /^cancel/i.test(answer)) ? 'cancelled' : 'returned', path: path.replace(/^\/+/, '') }
}
