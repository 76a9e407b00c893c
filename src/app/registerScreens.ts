import type { ComponentType } from 'react'
import { getScreenList, type ScreenComponent } from '../shell/screenList'
import { registerScreen } from '../shell/screenRegistry'
import { composeContent, composeFrame } from './composeScreen'
import { firstScreens } from './firstScreens'
import { screenComponents } from './screenComponents'

/** Each component fits the routes that lead to it; the layout passes on what they bring. */
const load = (name: ScreenComponent): Promise<ComponentType<any>> =>
  ({ ...screenComponents, ...firstScreens })[name]() as Promise<ComponentType<any>>

/** Registers every screen id anew; the titles and pairs of the screens follow the current language. */
export function registerScreens(): void {
  for (const registration of getScreenList()) {
    registerScreen(registration.screenId, () => composeContent(registration, load), composeFrame(registration), registration.component in screenComponents)
  }
}
