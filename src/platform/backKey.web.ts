/*
 * The browser's back button. While there is something to go back to, the page keeps one extra
 * history entry; going back uses it up, and it is laid down again if there is still a way back.
 */
const isOurEntry = (state: unknown) => (state as { inApplication?: boolean } | null)?.inApplication === true

let wanted = false
// A reload keeps the entries of the page, but starts the application anew.
let laid = isOurEntry(window.history.state)
let removing = false

function settle() {
  if (removing) return
  if (wanted && !laid) {
    window.history.pushState({ inApplication: true }, '')
    laid = true
  } else if (!wanted && laid) {
    removing = true
    window.history.back()
  }
}

export function setCanGoBack(possible: boolean): void {
  wanted = possible
  // One step may close a screen and open another.
  queueMicrotask(settle)
}

export function catchBackKey(goBack: () => void): () => void {
  const onPopState = ({ state }: PopStateEvent) => {
    const isBackPress = laid && !isOurEntry(state) && !removing
    removing = false
    laid = isOurEntry(state)
    if (isBackPress) goBack()
    settle()
  }
  window.addEventListener('popstate', onPopState)
  return () => window.removeEventListener('popstate', onPopState)
}

/** Closes a dialog, as the back key of a phone does. */
export function catchEscapeKey(goBack: () => void): () => void {
  const onKeyDown = ({ key }: KeyboardEvent) => key === 'Escape' && goBack()
  // Text fields keep their keys to themselves.
  window.addEventListener('keydown', onKeyDown, { capture: true })
  return () => window.removeEventListener('keydown', onKeyDown, { capture: true })
}
