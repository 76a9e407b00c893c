/*
 * Searches by words first, with filters and orders, then by the vehicle finder and the quick
 * picks. No member signs in. Many steps go on from the sheet or list the last one left open, so
 * their order is part of the walk; those that start with t.home can stand alone. In the finder
 * each step first closes what the step before had opened.
 */
import type { Walk } from '../Tour'

/** Results, filters and orders, then the finder and the quick picks. */
export const walk: Walk = {
  async go(t) {
    await t.step('open', async () => {
      await t.home()
      await t.tap('dashboardSearchBar')
    })
    // Typed without Enter, so that suggestions show instead of results.
    await t.step('suggestions', () => t.control('searchBarAutoComplete').fill('for'))
    await t.step('results', async () => {
      // Filling replaces the "for" from before, so the search is for "ford" and not "forford".
      await t.control('searchBarAutoComplete').fill('ford')
      await t.page.keyboard.press('Enter')
    })
    await t.step('results-below', () => t.scroll(1500, 0.2))
    await t.step('filter', () => t.tap('filterChip'))
    // Looks only inside the filters, since the page behind may have buttons with the same words.
    await t.step('filter-make', () => t.page.getByTestId('filters').getByRole('button', { name: t.says('finder.form.make') }).click())
    await t.step('filter-model', () => t.page.getByTestId('filters').getByRole('button', { name: t.says('finder.form.model') }).click())
    // The second box, as positions count from zero. It is only ticked here and takes effect with
    // the next step.
    await t.step('filter-chosen', () => t.page.getByRole('checkbox').nth(1).click())
    await t.step('results-narrowed', () => t.tap('applyFilters'))
    await t.step('sort', () => t.tap('sortChip'))
    await t.step('no-results', async () => {
      await t.home()
      await t.search('zzzz')
    })
    await t.step('all', async () => {
      await t.home()
      await t.search('')
    })
    await t.step('home-last-search', async () => {
      await t.home()
      await t.search('toyota')
      // Lets the search finish before leaving, so that home and the search bar opened after it can
      // show it.
      await t.settle()
      await t.home()
    })
    await t.step('open-again', () => t.tap('dashboardSearchBar'))
    await t.home()
    await t.step('finder', () => t.tap('noAuthDashboard_Vehicle Finder'))
    await t.step('finder-makes', () => t.tap('finder_makes'))
    await t.step('finder-make-chosen', () => t.page.getByRole('dialog').getByRole('radio').nth(1).click())
    await t.step('finder-models', () => t.tap('finder_models'))
    await t.step('finder-years', async () => {
      // The list of models is still open and covers the field for the year.
      await t.back()
      await t.settle()
      await t.tap('finder_yearFrom')
    })
    await t.step('finder-place', async () => {
      await t.back()
      await t.settle()
      await t.tap('finder_facilities')
    })
    // The choice between ways to give a place is not on all sites; without tabs the list just
    // stays open for the next step to close.
    if (await t.page.getByRole('tab').count()) await t.step('finder-place-zip', () => t.page.getByRole('tab').nth(1).click())
    await t.step('finder-results', async () => {
      await t.back()
      await t.settle()
      await t.tap('searchSubmitButton')
    })
    await t.step('finder-results-sort', () => t.tap('sortChip'))
    await t.step('quick-picks', async () => {
      await t.home()
      await t.tap('noAuthDashboard_Vehicle Finder')
      await t.settle()
      // A tablet needs no press to get to the quick picks.
      if (!t.isTablet) await t.press(t.says('quickpicks.title', 'home.quick_picks'))
    })
    await t.step('quick-pick-results', () => t.tap('quickPick'))
  },
}
