import type { APIRequestContext, Page } from '@playwright/test'
import { expect, test, watchErrors } from './test'

const title = (page: Page, text: string | RegExp) => page.getByRole('heading', { name: text, level: 1 })
const rows = (page: Page) => page.locator('[data-testid^="lot_"]:visible')
/** From top to bottom; the list draws its rows in any order. */
const lotsShown = (page: Page) =>
  rows(page).evaluateAll((all) => {
    const topOf = (row: Element) => row.getBoundingClientRect().top
    return all.sort((one, other) => topOf(one) - topOf(other)).map((row) => row.dataset.testid)
  })
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true })
const star = (page: Page, position: number) => page.getByTestId('addToWatchlist').filter({ visible: true }).nth(position)
const message = (page: Page) => page.getByTestId('snackBarMessage')

const failNext = (request: APIRequestContext, failure: object) => request.post('/sandbox/failures', { data: { times: 1, ...failure } })

async function signIn(page: Page, user: string) {
  await page.goto('/')
  await button(page, /^(Sign In|Anmelden)$/).first().click()
  await page.getByTestId('usernameField').fill(user)
  await page.getByTestId('passwordField').fill('sandbox1')
  await page.getByTestId('signInSubmit').click()
}

const openTile = (page: Page, name: string) => page.getByTestId(`Dashboard_${name}`).click()

async function searchFor(page: Page, text: string) {
  await page.getByTestId('dashboardSearchBar').filter({ visible: true }).click()
  await page.getByTestId('searchBarAutoComplete').fill(text)
  await page.keyboard.press('Enter')
}

const ENGLISH = { name: 'Watchlist', failure: /An error occurred/, sortByNumber: 'Lot Number - Low to High' }
const GERMAN = { name: 'Merkliste', failure: /Fehler/, sortByNumber: 'Losnummer - Niedrigste zuerst' }

for (const { site, remove, words } of [
  { site: { siteCode: 'QXVLUS', languageCode: 'en-US' }, remove: '/mds-api/v1/member/watchlist', words: ENGLISH },
  { site: { siteCode: 'QXVLMEA', languageCode: 'en-MEA' }, remove: '/sprocs/WB949SQL', words: ENGLISH },
  { site: { siteCode: 'QXVLDE', languageCode: 'de-de' }, remove: '/secure/mcs/api/v1/member/remove', words: GERMAN },
]) {
  const { name, failure, sortByNumber } = words
  test.describe(site.siteCode, () => {
    test.use({ site })

    test('two starred lots are watched; a removal that fails takes itself back', async ({ page, request }) => {
      const errors = watchErrors(page)
      await signIn(page, 'ben')
      await openTile(page, 'Watchlist')
      await expect(page.getByTestId('watchList')).toHaveText(/Vehicle Finder|Fahrzeugsuche/)
      await page.goBack()

      await searchFor(page, 'bmw')
      for (const position of [0, 1]) {
        await star(page, position).click()
        await expect(star(page, position)).toHaveAttribute('aria-pressed', 'true')
      }
      await page.goBack()
      await openTile(page, 'Watchlist')
      await expect(title(page, `${name} (2)`)).toBeVisible()
      await expect(rows(page)).toHaveCount(2)
      const byNumber = (await lotsShown(page)).toSorted()
      await page.getByTestId('toolbar_sort').click()
      await button(page, sortByNumber).click()
      await expect.poll(() => lotsShown(page)).toEqual(byNumber)
      await page.getByTestId('sortDescription').click()
      await expect.poll(() => lotsShown(page)).toEqual(byNumber.toReversed())

      await failNext(request, { path: remove, status: 500, delay: 500 })
      await star(page, 0).click()
      await expect(rows(page)).toHaveCount(1)
      await expect(message(page)).toHaveText(failure)
      await expect(rows(page)).toHaveCount(2)
      await star(page, 0).click()
      await expect(title(page, `${name} (1)`)).toBeVisible()
      await page.reload()
      await openTile(page, 'Watchlist')
      await expect(title(page, `${name} (1)`)).toBeVisible()
      expect(errors).toEqual([])
    })
  })
}

test('lots that are taken off the list hide none of its second page', async ({ page, request }) => {
  await signIn(page, 'anna')
  await failNext(request, { path: '/solrwatchlist/', status: 503 })
  await openTile(page, 'Watchlist')
  await button(page, 'Try Again').click()
  await expect(title(page, 'Watchlist (27)')).toBeVisible()
  for (const count of [26, 25, 24]) {
    await star(page, 0).click()
    await expect(title(page, `Watchlist (${count})`)).toBeVisible()
  }
  await page.mouse.move(200, 500)
  await page.mouse.wheel(0, -5000)
  const seen = new Set<string | undefined>()
  await expect(async () => {
    for (const lot of await lotsShown(page)) seen.add(lot)
    await page.mouse.wheel(0, 400)
    expect(seen.size).toBe(24)
  }).toPass()
})

test('a search is saved, run again and deleted', async ({ page, request }) => {
  await signIn(page, 'ben')
  await searchFor(page, 'bmw')
  await expect(title(page, /Vehicles$/)).toBeVisible()
  const found = await title(page, /Vehicles$/).innerText()
  await page.getByTestId('toolbar_save').click()
  await page.getByTestId('savedSearchName').fill('All & every BMW')
  await page.keyboard.press('Enter')
  await expect(message(page)).toHaveText(/saved/i)
  await page.goBack()

  await openTile(page, 'Saved Searches')
  await expect(title(page, 'Saved Searches (1)')).toBeVisible()
  await button(page, 'All & every BMW').click()
  await expect(title(page, found)).toBeVisible()
  await page.goBack()

  const erase = async () => {
    await page.getByTestId('saveSearchDelete').click()
    await button(page, 'OK').click()
  }
  await failNext(request, { path: '/mds-api/v1/member/saved-searches/', status: 500 })
  await erase()
  await expect(message(page)).toHaveText(/An error occurred/)
  await expect(button(page, 'All & every BMW')).toBeVisible()
  await erase()
  await expect(page.getByText("You currently don't have any items on your saved search list.")).toBeVisible()
  await expect(title(page, 'Saved Searches')).toBeVisible()
})

test('the twenty-first saved search is refused with the reason', async ({ page }) => {
  await signIn(page, 'collector')
  await searchFor(page, 'bmw')
  await page.getByTestId('toolbar_save').click()
  await page.getByTestId('savedSearchName').fill('One more')
  await page.keyboard.press('Enter')
  await expect(message(page)).toHaveText(/more than twenty searches/)
})
