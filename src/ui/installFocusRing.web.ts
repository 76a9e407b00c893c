import { theme } from './theme'

const RING = 2
const GAP = 2

function backgroundOf(element: Element) {
  const [red = 0, green = 0, blue = 0, opacity = 1] = (getComputedStyle(element).backgroundColor.match(/[\d.]+/g) ?? []).map(Number)
  const isOpaque = opacity > 0.5
  return { isOpaque, isDark: isOpaque && 0.3 * red + 0.6 * green + 0.1 * blue < 128 }
}

/** Whether an element ends where another one around it ends. */
function reachesEdge(element: Element, around: Element): boolean {
  const inner = element.getBoundingClientRect()
  const outer = around.getBoundingClientRect()
  const rooms = [inner.left - outer.left, inner.top - outer.top, outer.right - inner.right, outer.bottom - inner.bottom]
  return rooms.some((room) => room >= 0 && room < GAP + RING)
}

/** What cuts off whatever is drawn beyond its edges. */
function* framesOf(element: Element) {
  for (let frame = element.parentElement; frame; frame = frame.parentElement) {
    if (getComputedStyle(frame).overflow !== 'visible') yield frame
  }
}

/** A picture as large as its button lies over the ring drawn inside that. */
function isUnderPicture(element: Element): boolean {
  const { width, height } = element.getBoundingClientRect()
  return [...element.querySelectorAll('img')].some((picture) => picture.clientWidth > width - 2 * RING && picture.clientHeight > height - 2 * RING)
}

/** Only one element has the focus, so the page knows one ring. After a mouse press it shows with the first key. */
function fitRing({ target }: FocusEvent) {
  if (!(target instanceof Element)) return
  const { left, top, width, height } = target.getBoundingClientRect()
  // From the top: what has just closed may still lie over the target.
  const pile = document.elementsFromPoint(left + width / 2, top + height / 2)
  const groundFrom = (depth: number) => pile.slice(depth).find((element) => backgroundOf(element).isOpaque) ?? document.body
  // With an unseen plane for fingers the target is in it twice.
  const place = pile.lastIndexOf(target)
  const ground = groundFrom(place + 1)
  const isInside = [ground, ...framesOf(target)].some((around) => reachesEdge(target, around))
  const { isDark } = backgroundOf(isInside ? groundFrom(place) : ground)
  const { style } = document.documentElement
  style.setProperty('--ring-offset', `${isInside ? -RING : GAP}px`)
  style.setProperty('--ring-color', isDark ? theme.colors.onBrand : theme.colors.link)
  style.setProperty('--ring-over-picture', isInside && isUnderPicture(target) ? "''" : 'none')
}

/** One ring for everything that the keyboard reaches, in sight wherever that is; a mouse press shows none. */
export function installFocusRing(): void {
  const rules = document.createElement('style')
  rules.textContent = `
    :where(:focus-visible) { outline: ${RING}px solid var(--ring-color); outline-offset: var(--ring-offset) }
    /* With a white line, which parts it from any picture. */
    :focus-visible::before {
      content: var(--ring-over-picture); position: absolute; inset: 0; z-index: 1; border-radius: inherit; pointer-events: none;
      box-shadow: inset 0 0 0 ${RING}px var(--ring-color), inset 0 0 0 ${2 * RING}px ${theme.colors.surface}
    }
    /* Browsers know no hitSlop: what has one gets an unseen plane as large as a finger. */
    [data-roomy]::after { content: ''; position: absolute; inset: 50% auto auto 50%; width: max(100%, 44px); height: max(100%, 44px); transform: translate(-50%, -50%) }
  `
  document.head.append(rules)
  document.addEventListener('focusin', fitRing)
}
