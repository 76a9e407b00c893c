/*
 * The browser's back button. While there is something to go back to, the page keeps one extra
 * history entry; going back uses it up, and it is laid down again if there is still a way back.
 * A frame stands on a second one, so that none of its own steps belongs to the first. Each page that
 * opens inside it gets another one on top: the button would else go back inside the frame, where a
 * page that was opened by a form cannot be shown again.
 */
const entryNumber = (state: unknown) => Number((state as { inApplication?: number } | null)?.inApplication ?? 0)

let wanted = false
// A reload keeps the entries of the page, but starts the application anew.
let laid = entryNumber(window.history.state)
let removing = false
let frames = 0

interface OwnEntries {
  currentEntry: { index: number }
  entries(): { key: string }[]
  traverseTo(key: string): unknown
}

/** The page's entries without the steps inside frames, which older browsers cannot tell apart. */
const { navigation: ownEntries } = window as { navigation?: OwnEntries }

function lay() {
  laid += 1
  window.history.pushState({ inApplication: laid }, '')
}

function removeAbove(kept: number) {
  removing = true
  const target = ownEntries?.entries()[ownEntries.currentEntry.index - (laid - kept)]
  if (target) ownEntries!.traverseTo(target.key)
  else window.history.back()
}

function settle() {
  if (removing) return
  if (wanted) while (laid < (frames ? 2 : 1)) lay()
  else if (laid) removeAbove(0)
}

/** For each page that a frame has loaded. */
export function coverFrameEntry(): void {
  if (laid && !removing) lay()
}

/**
 * For each frame, before it loads anything. Once it is gone, the button would do nothing on the entries of its steps: they go,
 * down to the page's first own one. Whoever pressed the button on less than that would leave the application.
 */
export function enterFrame(): () => void {
  frames += 1
  queueMicrotask(settle)
  return () => {
    frames -= 1
    if (laid > 1 && !removing && ownEntries) removeAbove(1)
  }
}

export function setCanGoBack(possible: boolean): void {
  wanted = possible
  // One step may close a screen and open another.
  queueMicrotask(settle)
}

export function catchBackKey(goBack: () => void): () => void {
  const onPopState = ({ state }: PopStateEvent) => {
    const entry = entryNumber(state)
    const isBackPress = entry < laid && !removing
    removing = false
    laid = entry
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
