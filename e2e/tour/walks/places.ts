/*
 * Goes from the list of yards to the map, to one yard and its sales, then looks at search results
 * on a map and at vehicles nearby. The yard is one with a live lot if the sandbox has any, so that
 * its sales have something to show. Names on the page are written by ordinaryLetters.yard, and the
 * walk has to use the same function to find them.
 */
import { siteOf } from '../../../sandbox/data/sites'
import { ordinaryLetters } from '../../../src/i18n/ordinaryLetters'
import type { Walk } from '../Tour'

/** Yards, and what is found in them. */
export const walk: Walk = {
  async go(t) {
    await t.home()
    await t.step('list', () => t.tap('noAuthDashboard_Locations'))
    const closed = t.control('yardList').locator('[aria-expanded=false]').first()
    // Sections may all be open already, or the site may have none.
    if (await closed.isVisible()) await t.step('section', () => closed.click())
    if (!t.isTablet) await t.step('map', () => t.tap('maps'))
    await t.step('map-yard', async () => {
      const world = t.sandbox.world()
      const live = world.lotsOf(siteOf(t.profile.site)!).find((lot) => world.stateOf(lot) === 'live')
      const markers = t.page.locator('.maplibregl-marker button')
      // A marker with a number stands for several yards; a press on it comes closer.
      const shared = markers.filter({ hasText: /\d/ }).and(t.page.getByRole('button', { name: live && ordinaryLetters.yard(live.yard.name) }))
      // Stops as soon as no shared marker has the yard, and after three presses at the latest.
      // Without a live lot it does not run at all.
      for (let tries = 0; live && tries < 3 && (await shared.count()); tries += 1) {
        await shared.first().click()
        await t.settle()
      }
      // By default a name matches in part, so exact keeps out a shared marker that names this yard
      // among others. Without a live lot any marker without a number will do.
      const alone = live ? t.page.getByRole('button', { name: ordinaryLetters.yard(live.yard.name), exact: true }) : markers.filter({ hasNotText: /\d/ })
      await alone.last().click()
    })
    await t.step('yard', () => t.tap('yardCard'))
    await t.scroll(900)
    // The scroll was done outside, so this step only shows where it ended.
    await t.step('yard-sales')
    await t.home()
    await t.search('*')
    await t.step('results-map', () => t.tap('toggleMap'))
    // Several yards have a name with a comma.
    await t.step('results-yard', () => t.page.getByRole('button', { name: /^[^,]+, \d+$/ }).first().click())
    // Without postcodes nobody is near.
    if (t.profile.site === 'QXVLMEA') return
    await t.home()
    await t.press(t.says('global.menu'))
    await t.step('nearby', () => t.tap('sidebar.vehiclesNearby'))
  },
}
