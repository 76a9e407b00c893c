import { watchedValue } from '../platform/watchedValue'

/** What keeps the application busy; the busy overlay's host draws it. */
export const busyEntries = watchedValue<readonly { message?: string }[]>([])

/** Covers the whole application with a busy sign, until the returned function is called. */
export function showBusy(message?: string): () => void {
  const entry = { message }
  busyEntries.replace([...busyEntries.read(), entry])
  return () => busyEntries.replace(busyEntries.read().filter((other) => other !== entry))
}
