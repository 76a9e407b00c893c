import { expect, it } from 'vitest'
import { getScreenList } from '../shell/screenList'
import { screenComponents } from './screenComponents'

/** `firstScreens`, which draw too much for a test without a screen. */
const FIRST = ['Home', 'SplashScreen']

/** They have names, but no way leads there. */
const NEVER_OPENED = ['ThankYou', 'WonLostFilter', 'CodePushUpdate']

it('every screen that can be opened has a component', () => {
  const components = new Set(getScreenList().map(({ component }) => component))
  const missing = [...components].filter((name) => !screenComponents[name] && !FIRST.includes(name))
  expect(missing).toEqual(NEVER_OPENED)
})
