const id = `run ${Date.now()} ${Math.random()}`

// The browser gives it back when the page goes, whatever ends it.
const { locks } = globalThis.navigator ?? {}
void locks?.request(id, () => new Promise(() => {}))

export const ownRun = {
  id,
  async isAlive(other: string): Promise<boolean> {
    if (other === id) return true
    const { held = [] } = (await locks?.query()) ?? {}
    return held.some(({ name }) => name === other)
  },
}
