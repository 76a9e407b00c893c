import type { ComponentType } from 'react'
import { Home } from '../features/home/Home'
import { SplashScreen } from '../features/home/SplashScreen'
import type { ScreenComponent } from '../shell/routes'
import { getScreenList } from '../shell/screenList'
import { registerScreen } from '../shell/screenRegistry'
import { composeContent, composeFrame } from './composeScreen'
import { screenComponents, type FirstScreen, type ScreenComponents } from './screenComponents'

/** With these the application begins: their code does not come behind. */
const firstScreens: ScreenComponents<FirstScreen> = {
  Home: async () => Home,
  SplashScreen: async () => SplashScreen,
}

/** Each component fits the routes that lead to it; the layout passes on what they bring. */
const load = (name: ScreenComponent): Promise<ComponentType<any>> =>
  ({ ...screenComponents, ...firstScreens })[name]() as Promise<ComponentType<any>>

/** Registers every screen id anew; the titles and pairs of the screens follow the current language. */
export function registerScreens(): void {
  for (const registration of getScreenList()) {
    registerScreen(registration.screenId, () => composeContent(registration, load), composeFrame(registration))
  }
}
