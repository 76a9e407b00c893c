import type { AppState } from './appState'
import { storedBranches, toStoredState } from './storedState'

/** A burst of actions ends in one write; whoever closes the application sooner calls `save` first. */
const DELAY = 500

export function createStateSaver(readState: () => AppState, write: (text: string) => Promise<void>) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let saved: AppState | undefined

  function save(): void {
    clearTimeout(timer)
    timer = undefined
    const state = readState()
    if (storedBranches.every((name) => state[name] === saved?.[name])) return
    saved = state
    write(JSON.stringify(toStoredState(state))).catch(() => {
      saved = undefined
    })
  }

  return {
    save,
    saveSoon(): void {
      timer ??= setTimeout(save, DELAY)
    },
  }
}
