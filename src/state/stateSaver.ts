import type { AppState } from './appState'
import { isStoredAlike, toStoredState } from './storedState'

/** A burst of actions ends in one write; whoever closes the application sooner calls `save` first. */
const DELAY = 500

export function createStateSaver(readState: () => AppState, write: (text: string) => Promise<void>) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let saved: AppState | undefined
  let memberId = readState().auth.user?.memberId

  function save(): void {
    clearTimeout(timer)
    timer = undefined
    const state = readState()
    memberId = state.auth.user?.memberId
    if (saved && isStoredAlike(state, saved)) return
    saved = state
    write(JSON.stringify(toStoredState(state))).catch(() => {
      saved = undefined
    })
  }

  return {
    save,
    saveSoon(): void {
      // Another tab, opened right after a sign-in, begins with what is stored.
      if (readState().auth.user?.memberId !== memberId) void Promise.resolve().then(save)
      else timer ??= setTimeout(save, DELAY)
    },
  }
}
