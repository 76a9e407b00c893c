/** Tells whether there is a connection, now and whenever that changes; returns the way to stop. */
export function watchReachability(onChange: (connected: boolean) => void): () => void {
  let isWatching = true
  const tell = () => isWatching && onChange(navigator.onLine)
  queueMicrotask(tell)
  window.addEventListener('online', tell)
  window.addEventListener('offline', tell)
  return () => {
    isWatching = false
    window.removeEventListener('online', tell)
    window.removeEventListener('offline', tell)
  }
}
