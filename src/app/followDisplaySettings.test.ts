import { expect, test } from 'vitest'
import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { siteRegistry } from '../site/siteRegistry'
import { ACTION_TYPES } from '../state/actionTypes'
import { appStateStore } from '../state/appStateStore'
import { followDisplaySettings } from './followDisplaySettings'

const { US, UK, IE, MEA, GERMANY } = siteRegistry.siteCodes

test.each([
  [US, '06/30/2026 03:00 pm CDT'],
  [UK, '30/06/2026 03:00 pm CDT'],
  [IE, '30/06/2026 03:00 pm CDT'],
  [MEA, '30/06/2026 03:00 pm CDT'],
  [GERMANY, '30.06.2026 15:00 CDT'],
])('times on $siteCode are written as people there write them', (site, text) => {
  const stop = followDisplaySettings()
  appStateStore.dispatch({ type: ACTION_TYPES.RESET_STATE, response: site })
  stop()
  expect(dateTimeUtils.getLocalDateTimeByFormat('', '2026-06-30T20:00:00Z')).toBe(text)
})
