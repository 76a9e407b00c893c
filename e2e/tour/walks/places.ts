import type { Walk } from '../Tour'

/** Yards, and what is found in them. */
export const walk: Walk = {
  async go(t) {
    await t.home()
    await t.step('list', () => t.tap('noAuthDashboard_Locations'))
    const closed = t.control('yardList').locator('[aria-expanded=false]').first()
    if (await closed.isVisible()) await t.step('section', () => closed.click())
    if (!t.isTablet) await t.step('map', () => t.tap('maps'))
    // A marker with a number stands for several yards.
    await t.step('map-yard', () => t.page.locator('.maplibregl-marker button').filter({ hasNotText: /\d/ }).first().click())
    await t.step('yard', () => t.tap('yardCard'))
    await t.scroll(900)
    await t.step('yard-sales')
    await t.home()
    await t.search('*')
    await t.step('results-map', () => t.tap('toggleMap'))
    // Several yards have a name with a comma.
    await t.step('results-yard', () => t.page.getByRole('button', { name: /^[^,]+, \d+$/ }).first().click())
    await t.home()
    await t.press(t.says('global.menu'))
    await t.step('nearby', () => t.page.getByText(t.says('sidebar.vehiclesNearby')).filter({ visible: true }).first().click())
  },
}
