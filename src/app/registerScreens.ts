import { getScreenList, type ScreenComponent } from '../shell/screenList'
import { registerScreen } from '../shell/screenRegistry'
import { composeScreen } from './composeScreen'
import { rootStore } from './RootStore'
import { screenComponents } from './screenComponents'

const load = async (name: ScreenComponent) =>
  (await screenComponents[name]?.()) ?? (await import('./NotBuiltYet')).NotBuiltYet

/** Registers every screen id anew; the titles and pairs of the screens follow the current language. */
export function registerScreens(): void {
  for (const registration of getScreenList()) {
    registerScreen(registration.screenId, () => composeScreen(registration, load, rootStore))
  }
}
