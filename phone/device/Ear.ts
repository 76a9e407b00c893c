type Listener = (event: unknown) => void

/** The phone's speech recognition. */
export class Ear {
  /** What somebody says as soon as it listens. */
  hears = ''
  private listeners = new Map<string, Set<Listener>>()

  private emit(event: string, payload: unknown = null) {
    for (const listener of this.listeners.get(event) ?? []) listener(payload)
  }

  /** What the application's library asks the platform for. */
  readonly module = {
    addListener: (event: string, listener: Listener) => {
      this.listeners.set(event, (this.listeners.get(event) ?? new Set()).add(listener))
      return { remove: () => this.listeners.get(event)?.delete(listener) }
    },
    start: () =>
      void setTimeout(() => {
        if (this.hears) this.emit('result', { isFinal: true, results: [{ transcript: this.hears }] })
        this.emit('end')
      }),
    stop() {},
    abort() {},
  }
}
