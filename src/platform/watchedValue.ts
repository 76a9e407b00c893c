/** A value that the application draws: `read` and `subscribe` fit `useSyncExternalStore`. */
export function watchedValue<Value>(first: Value) {
  let value = first
  const watchers = new Set<() => void>()
  return {
    read: () => value,
    replace(next: Value) {
      value = next
      for (const watcher of watchers) watcher()
    },
    subscribe(watcher: () => void) {
      watchers.add(watcher)
      return () => void watchers.delete(watcher)
    },
  }
}
