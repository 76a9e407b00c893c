import { getRoutes, type RouteEntry, type RouteKey } from './routes'
import { getScreenList } from './screenList'
import type { ScreenStacks } from './screenStacks'

interface KeptScreen {
  key: RouteKey
  properties?: object
}

/** What a text can hold whole. The rest, such as ways back to the opener, is gone with the page. */
const isPlain = (value: unknown): boolean =>
  typeof value === 'object' && value ? Object.values(value).every(isPlain) : typeof value !== 'function'

const plainPart = (properties: object) => Object.fromEntries(Object.entries(properties).filter(([, value]) => isPlain(value)))

const opensAgain = (key: RouteKey | undefined) => getScreenList().some(({ route, reopens }) => route === key && reopens)

/**
 * The screens over the first one, as far as each opens again after a reload. Nobody finds himself in the middle of a form
 * or of a payment.
 */
export function writeScreens([main]: ScreenStacks): string {
  const screens = main?.screens.slice(1) ?? []
  const end = screens.findIndex(({ route }) => !opensAgain(route.key))
  const kept = (end < 0 ? screens : screens.slice(0, end)).map(({ route: { key, passProps }, reopening }) => ({
    key,
    properties: plainPart({ ...passProps, ...reopening }),
  }))
  return JSON.stringify(kept)
}

/** Whatever stands in the text, an older build's screens included, leads to screens that there are. */
export function readScreens(text: string | null): RouteEntry[] {
  try {
    const kept: KeptScreen[] = JSON.parse(text ?? '[]')
    const end = kept.findIndex(({ key }) => !opensAgain(key))
    return (end < 0 ? kept : kept.slice(0, end)).map(({ key, properties }) => {
      const entry = getRoutes()[key]
      return { ...entry, passProps: { ...entry.passProps, ...properties } }
    })
  } catch {
    return []
  }
}
