const KEY = 'pageMemory'

const wasLoadedAnew = () => {
  const [load] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
  return load?.type === 'reload' || load?.type === 'back_forward'
}

/** A text that outlives a reload of the page, and the way back to it from another one, but no new visit. */
export const pageMemory = {
  /** Asked for the text when the page goes. */
  keep(write: () => string): void {
    window.addEventListener('pagehide', () => {
      try {
        sessionStorage.setItem(KEY, write())
      } catch {
        // A browser without room for it opens the home screen.
      }
    })
  },
  read(): string | null {
    try {
      return wasLoadedAnew() ? sessionStorage.getItem(KEY) : null
    } catch {
      return null
    }
  },
}
