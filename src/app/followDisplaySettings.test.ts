/*
 * Checks one moment, 20:00 UTC on a summer day, as each site should show it.
 */
import { expect, test } from 'vitest'
import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { siteRegistry } from '../site/siteRegistry'
import { ACTION_TYPES } from '../state/actionTypes'
import { appStateStore } from '../state/appStateStore'
import { followDisplaySettings } from './followDisplaySettings'

const { US, UK, IE, MEA, GERMANY } = siteRegistry.siteCodes

// Summer offsets apply: 20:00 UTC is 15:00 at -5, 21:00 at +1 and 22:00 at +2, while +4 reaches
// midnight and so the next date.
test.each([
  [US, '06/30/2026 03:00 pm CDT'],
  [UK, '30/06/2026 09:00 pm BST'],
  [IE, '30/06/2026 09:00 pm IST'],
  [MEA, '01/07/2026 12:00 am GST'],
  [GERMANY, '30.06.2026 22:00 CEST'],
])('times on $siteCode go by its clocks, as people there write them', (site, text) => {
  const stop = followDisplaySettings()
  // Following has already begun, so this change arrives through the subscription.
  appStateStore.dispatch({ type: ACTION_TYPES.RESET_STATE, response: site })
  stop()
  expect(dateTimeUtils.getLocalDateTimeByFormat('', '2026-06-30T20:00:00Z')).toBe(text)
})
