const { locks } = globalThis.navigator ?? {}

/** A browser without locks, or a page without encryption, knows only its own tab. */
export async function unlessElsewhere<Result>(names: readonly string[], work: () => Promise<Result>, elsewhere: () => void): Promise<Result | undefined> {
  // In one order everywhere: of two tabs that begin at the same time one goes on.
  const [name, ...rest] = [...names].sort()
  if (!name || !locks) return work()
  let begun: Promise<Result | undefined> | undefined
  // The browser gives it back when the page goes, whatever ends it.
  const held = locks.request(name, { ifAvailable: true }, (lock) => (begun = lock ? unlessElsewhere(rest, work, elsewhere) : Promise.resolve(elsewhere() as undefined)))
  await held.catch(() => {})
  return begun ?? work()
}
