import type { ReactNode } from 'react'
import { watchedValue } from '../platform/watchedValue'

/** What lies over the screens, from the bottom up. A sliding panel belongs to its screen and so lies under all of these. */
const ORDER = ['prompt', 'picker', 'toast', 'busy', 'alert'] as const

export type LayerKind = (typeof ORDER)[number]

export interface OpenLayer {
  id: number
  kind: LayerKind
  content: ReactNode
  /** The back key of the device, the browser's back button or the escape key. */
  onBack?: () => void
  /** It comes into sight in its own way; the others fade in. */
  movesItself?: boolean
  /** What it shows now. A keyboard whose control has gone with the last step begins at the first one of the next. */
  step?: string
}

/** Keeps presses and keys from everything below it; a toast lets them through. */
export const isDialog = ({ kind }: OpenLayer) => kind !== 'toast'

/** Of two layers of one kind the newer one lies above; a layer that changes keeps its place. */
export function withLayer(open: readonly OpenLayer[], layer: OpenLayer): readonly OpenLayer[] {
  if (open.some(({ id }) => id === layer.id)) return open.map((other) => (other.id === layer.id ? layer : other))
  return [...open, layer].sort((one, other) => ORDER.indexOf(one.kind) - ORDER.indexOf(other.kind))
}

/** Where the reach of fingers and keys begins, counted in layers; -1 when the screens themselves are in reach. */
export const lowestInReach = (open: readonly OpenLayer[]) => open.findLastIndex(isDialog)

const open = watchedValue<readonly OpenLayer[]>([])
const dialogInFront = () => open.read().findLast(isDialog)
/** What closes the panels that stand open within the screen in sight, or goes back a step in them. */
const panels = watchedValue<readonly (() => void)[]>([])

/** The text field that has the keys. */
const typedIn = watchedValue<object | undefined>(undefined)

/** How often the application was touched, wherever that was. */
const touches = watchedValue(0)

/** What goes on by itself and is being followed. */
const followed = watchedValue(0)

/** Whoever touches nothing for so long is not in the middle of something. */
const MILLISECONDS_OF_REST = 3000

/** What is open over the screens. `Layer` fills it, `LayerHost` draws it. */
export const layers = {
  read: open.read,
  subscribe(watcher: () => void) {
    const stops = [open, panels, typedIn].map((value) => value.subscribe(watcher))
    return () => stops.forEach((stop) => stop())
  },
  put: (layer: OpenLayer) => open.replace(withLayer(open.read(), layer)),
  remove: (id: number) => open.replace(open.read().filter((layer) => layer.id !== id)),

  /** Until the panel is taken out again, going back means what it says, and not to leave its screen. */
  putPanel(goBack: () => void) {
    panels.replace([...panels.read(), goBack])
    return () => panels.replace(panels.read().filter((other) => other !== goBack))
  },

  /** Somebody types, until the field has lost the keys or is gone. */
  holdKeys() {
    const field = {}
    typedIn.replace(field)
    return () => {
      if (typedIn.read() === field) typedIn.replace(undefined)
    }
  },

  /** Something is open that somebody may be busy with. */
  isCovered: () => !!dialogInFront() || panels.read().length > 0,
  /** Nobody is busy with a dialog or a panel, and nothing is being typed. */
  isFree: () => !layers.isCovered() && !typedIn.read(),
  /** Sees every touch before what it is meant for, and leaves it to that. */
  noteTouch() {
    touches.replace(touches.read() + 1)
    return false
  },
  /** Until what it gives is called, somebody follows a thing that may want him at any moment, and is not at rest. */
  follow() {
    followed.replace(followed.read() + 1)
    return () => followed.replace(followed.read() - 1)
  },
  /** Nothing has been open, typed, touched or followed for a while. */
  untilAtRest: () =>
    new Promise<void>((resolve) => {
      let timer: ReturnType<typeof setTimeout>
      function waitAnew() {
        clearTimeout(timer)
        if (layers.isFree() && !followed.read()) timer = setTimeout(end, MILLISECONDS_OF_REST)
      }
      const stops = [layers, touches, followed].map(({ subscribe }) => subscribe(waitAnew))
      function end() {
        stops.forEach((stop) => stop())
        resolve()
      }
      waitAnew()
    }),

  canGoBack: () => !!dialogInFront()?.onBack,
  /** Tells the dialog in front, else an open panel; false when there is neither. A dialog that needs an answer stays. */
  goBack() {
    const dialog = dialogInFront()
    const goBack = dialog ? dialog.onBack : panels.read().at(-1)
    goBack?.()
    return !!(dialog || goBack)
  },
}
