import { isTablet } from '../site/buildSettings'
import { screenIdOf, screenRows, type RouteKey, type ScreenComponent, type ScreenTraits } from './routes'

export interface ScreenRegistration extends ScreenTraits<RouteKey, ScreenComponent> {
  screenId: string
  component: ScreenComponent
  /** The route as which the screen counts. */
  route?: RouteKey
}

/** Every screen of the application, as this device shows it. */
export const getScreenList = (): ScreenRegistration[] =>
  Object.entries(screenRows).map(([key, { name, component = name, layout }]) => {
    const { tablet, countsAs = key, ...traits } = { ...layout, ...(isTablet() && layout?.tablet) }
    return { ...traits, screenId: screenIdOf(name), component, route: countsAs ?? undefined } as ScreenRegistration
  })
