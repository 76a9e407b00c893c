import type { BrowserSession } from './browserSession'

const KEY = 'session'

export const browserSession = {
  read(): BrowserSession | undefined {
    try {
      return JSON.parse(localStorage.getItem(KEY) ?? 'null') ?? undefined
    } catch {
      return undefined
    }
  },
  write(session: BrowserSession): void {
    try {
      localStorage.setItem(KEY, JSON.stringify(session))
    } catch {
      // A browser that stores nothing has no second tab that could read it.
    }
  },
  watch(onChange: () => void): void {
    globalThis.addEventListener?.('storage', ({ key }) => key === KEY && onChange())
  },
}
