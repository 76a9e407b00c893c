import { pageMemory } from '../platform/pageMemory'
import { navigation } from './navigation'
import { getRoutes } from './routes'
import { readScreens, writeScreens } from './screensAfterReload'

let isFirstTime = true

/** Opens the home screen with the drawer beside it, and over it what was open before the browser loaded the page anew. */
export function openHome(): void {
  const { HOME, DRAWER } = getRoutes()
  const above = isFirstTime ? readScreens(pageMemory.read()) : []
  if (isFirstTime) pageMemory.keep(() => writeScreens(navigation.read().stacks))
  isFirstTime = false
  navigation.startSingleScreenApp({ screen: HOME, above, drawer: DRAWER })
}
