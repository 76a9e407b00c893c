interface BusyEntry {
  message?: string
}

let entries: readonly BusyEntry[] = []
const listeners = new Set<() => void>()

function replaceEntries(next: readonly BusyEntry[]) {
  entries = next
  for (const listener of listeners) listener()
}

/** Covers the whole application with a busy sign, until the returned function is called. */
export function showBusy(message?: string): () => void {
  const entry = { message }
  replaceEntries([...entries, entry])
  return () => replaceEntries(entries.filter((other) => other !== entry))
}

/** What the busy overlay's host reads; fits `useSyncExternalStore`. */
export const busyOverlay = {
  read: () => entries,
  subscribe(listener: () => void) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}
