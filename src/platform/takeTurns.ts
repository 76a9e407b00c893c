const last = new Map<string, Promise<unknown>>()

/** Work of one name runs piece by piece, in the order in which it was asked for. */
export function takeTurns<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
  const own = (last.get(name) ?? Promise.resolve()).then(work)
  last.set(name, own.catch(() => {}))
  return own
}
