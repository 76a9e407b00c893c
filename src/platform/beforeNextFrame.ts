const LONGEST_WAIT = 100

/** Runs once before the next picture is drawn, or soon after where none are: what is hidden has no frames. Gives the way to call it off. */
export function beforeNextFrame(run: () => void): () => void {
  const cancel = () => {
    globalThis.cancelAnimationFrame?.(frame)
    clearTimeout(timer)
  }
  const once = () => {
    cancel()
    run()
  }
  const frame = globalThis.requestAnimationFrame?.(once)
  const timer = setTimeout(once, LONGEST_WAIT)
  return cancel
}
