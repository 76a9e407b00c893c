/*
 * Switches the tips on in the general settings as a signed-in member, then opens screen after
 * screen as a step of its own.
 */
import type { Walk } from '../Tour'

/** The tips of the screens, which members switch on and each screen shows once. */
export const walk: Walk = {
  async go(t) {
    await t.signIn('anna')
    await t.search('ford')
    await t.settle()
    await t.home()
    await t.tap('drawer')
    await t.settle()
    // On a tablet the general settings lie one level deeper.
    if (t.isTablet) await t.tap('sidebar.appSettings')
    await t.tap('settings.general')
    await t.tap('tooltips')
    await t.step('home', t.home)
    await t.tap('tooltipOverlay')
    await t.step('results', () => t.search('ford'))
    await t.home()
    await t.step('finder', () => t.tap('Dashboard_Vehicle Finder'))
    await t.home()
    await t.step('watch-list', () => t.tap('Dashboard_Watchlist'))
    await t.home()
    await t.step('auctions', () => t.tap(/_Auctions$/))
    await t.tap('tooltipOverlay')
    await t.step('live-sale', async () => {
      await t.tap(/^sale_/)
      // Waits for the overlay itself, so that the step does not end on a sale still without its
      // tip.
      await t.control('tooltipOverlay').waitFor()
    })
  },
}
