/**
 * Every load of a list or a record takes a ticket; its answer counts only while no newer load has begun.
 *
 *     const isNewest = tickets.take()
 *     const answer = await load()
 *     if (!isNewest()) return
 */
export function createRequestTickets() {
  let newest = 0
  return {
    take(): () => boolean {
      newest += 1
      const own = newest
      return () => own === newest
    },
    /** Makes every answer still under way stale, for example at sign-out. */
    invalidate(): void {
      newest += 1
    },
  }
}
