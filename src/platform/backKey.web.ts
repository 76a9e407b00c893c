/*
 * The browser's back button. While there is something to go back to, the page keeps one extra
 * history entry; going back uses it up, and it is laid down again if there is still a way back.
 */
const isOurEntry = (state: unknown) => (state as { inApplication?: boolean } | null)?.inApplication === true

let wanted = false
// A reload keeps the entries of the page, but starts the application anew.
let laid = isOurEntry(window.history.state)
let removing = false

/** Goes back over the page's own entries; older browsers count the steps inside frames as well. */
const { navigation: ownEntries = window.history } = window as { navigation?: { back(): unknown } }

function remove() {
  removing = true
  ownEntries.back()
}

function settle() {
  if (removing) return
  if (wanted && !laid) {
    window.history.pushState({ inApplication: true }, '')
    laid = true
  } else if (!wanted && laid) {
    remove()
  }
}

/** Each step inside a frame is an entry, on which the button would do nothing once the frame is gone. */
export function dropFrameEntries(): void {
  if (laid && !removing && ownEntries !== window.history) remove()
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

/** Closes what lies in front, as the back key of a phone does. Whoever answers with false leaves the key to the next. */
export function catchEscapeKey(goBack: () => boolean): () => void {
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.defaultPrevented && goBack()) event.preventDefault()
  }
  // Text fields keep their keys to themselves.
  window.addEventListener('keydown', onKeyDown, { capture: true })
  return () => window.removeEventListener('keydown', onKeyDown, { capture: true })
}
