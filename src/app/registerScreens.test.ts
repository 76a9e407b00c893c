import { expect, it } from 'vitest'
import { getScreenList } from '../shell/screenList'
import { screenComponents } from './screenComponents'

/** Lower this with the screens that are built: nobody forgets one. */
const STILL_TO_BUILD = 3

/** `firstScreens`, which draw too much for a test without a screen. */
const FIRST = ['Home', 'SplashScreen']

it('lists the components that are still to be built', () => {
  const missing = [...new Set(getScreenList().map(({ component }) => component))].filter((name) => !screenComponents[name] && !FIRST.includes(name))
  console.log(`${missing.length} components are still to be built: ${missing.join(', ')}`)
  expect(missing.length).toBeLessThanOrEqual(STILL_TO_BUILD)
})
