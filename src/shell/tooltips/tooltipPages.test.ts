/*
 * Checks how many hints the home page shows for different settings; the rows assume a last search,
 * so two is the full number.
 */
import { expect, test } from 'vitest'
import { visibleTooltips } from './tooltipPages'

test.each([
  ['a fresh installation', {}, 0],
  ['switched off', { userTooltips: false, tooltipHiddenPages: [] }, 0],
  ['switched on', { userTooltips: true, tooltipHiddenPages: [] }, 2],
  ['another page has been read', { userTooltips: true, tooltipHiddenPages: ['search'] }, 2],
  ['this page has been read', { userTooltips: true, tooltipHiddenPages: ['search', 'home'] }, 0],
])('%s', (_, settings, count) => {
  expect(visibleTooltips('home', settings, true)).toHaveLength(count)
})

test('nothing points at a last search that there is not', () => {
  // The drawer's hint remains, from the list that replaces the usual one.
  expect(visibleTooltips('home', { userTooltips: true, tooltipHiddenPages: [] }, false)).toHaveLength(1)
})
