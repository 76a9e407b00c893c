import { Home } from '../features/home/Home'
import { SplashScreen } from '../features/home/SplashScreen'
import type { FirstScreen, ScreenComponents } from './screenComponents'

/** With these the application begins: their code does not come behind. */
export const firstScreens: ScreenComponents<FirstScreen> = {
  Home: async () => Home,
  SplashScreen: async () => SplashScreen,
}
