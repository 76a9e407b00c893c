import type { Navigator } from './Navigator'
import type { ComponentOf, RouteEntry, RouteKey, ScreenComponent, TableProperties } from './routes'

/** Every screen may be opened with these. */
interface SharedProperties {
  /** The screen from which this one was opened: filled in by the navigator, or by the route table where it is always the same. */
  backScreen?: RouteKey
  /** The screen was opened as a modal. */
  isModal?: boolean
}

/**
 * What each screen is opened with, by its route. A screen declares it beside its component, and whoever opens the screen
 * is checked against it:
 *
 *     declare module '../../shell/screenProperties' {
 *       interface ScreenProperties {
 *         LOTDETAILS: { id: number; loadMore?: () => void }
 *       }
 *     }
 *
 *     export function LotDetails({ navigator, id }: ScreenProps<'LOTDETAILS'>) { … }
 *
 *     navigator.push('LOTDETAILS', { id })
 *
 * A screen that declares nothing takes nothing.
 */
export interface ScreenProperties {}

type Declared<Key extends RouteKey> = Key extends keyof ScreenProperties ? ScreenProperties[Key] : {}

export type PropertiesOf<Key extends RouteKey> = Key extends RouteKey ? SharedProperties & Declared<Key> : never

/** What the component of a screen receives: how it was opened, what the route table adds, and its way to other screens. */
export type ScreenProps<Key extends RouteKey> = Key extends RouteKey
  ? { testID: string; navigator: Navigator } & PropertiesOf<Key> & TableProperties<Key>
  : never

type Demanding<Key extends RouteKey> = Key extends RouteKey ? ({} extends PropertiesOf<Key> ? never : Key) : never
/** Routes that open without properties. */
export type FreeRouteKey = Exclude<RouteKey, Demanding<RouteKey>>

interface OpeningOptions extends Pick<RouteEntry, 'title' | 'count' | 'navigatorButtons'> {
  /** Also right after another screen was opened or closed, when it would pass for a second tap. */
  immediate?: boolean
}

/** What opens a screen, behind its key. The options are for screens whose usual title bar does not fit. */
export type Opening<Key extends RouteKey> = Key extends FreeRouteKey
  ? [properties?: PropertiesOf<Key>, options?: OpeningOptions]
  : [properties: PropertiesOf<Key>, options?: OpeningOptions]

/** The routes that a component stands behind. */
export type RoutesTo<Component extends ScreenComponent> = {
  [Key in RouteKey]: Component extends ComponentOf<Key> ? Key : never
}[RouteKey]
