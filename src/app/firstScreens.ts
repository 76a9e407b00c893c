import { Home } from '../features/home/Home'
import { SplashScreen } from '../features/home/SplashScreen'
import type { ScreenComponents } from './screenComponents'

/** With these the application begins: their code does not come behind. */
export const firstScreens: ScreenComponents = {
  Home: async () => Home,
  SplashScreen: async () => SplashScreen,
}
