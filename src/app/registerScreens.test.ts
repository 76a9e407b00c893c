import { expect, it } from 'vitest'
import { getScreenList } from '../shell/screenList'
import { screenComponents } from './screenComponents'

/** Lower this with each screen that is built: nobody forgets one. */
const STILL_TO_BUILD = 0

it('knows which components are still to be built', () => {
  const missing = [...new Set(getScreenList().map(({ component }) => component))].filter((name) => !screenComponents[name])
  expect(missing, missing.join(', ')).toHaveLength(STILL_TO_BUILD)
})
