/*
 * Tests the watchlist and the saved searches. The first two tests run for each entry of SITES,
 * since sites differ in their services' paths and in their language; the others cover the list's
 * second page, the limit of saved searches and a change made in another tab. Failures are prepared
 * before the action that meets them: a status makes the service refuse, while "lost" lets it do
 * the work and drops the answer. The first must leave things as they were, the second must count
 * as done.
 */
import type { Page } from '@playwright/test'
import { button, failNext, holdRequests, inSight, leaveAndReturn, lotRows, message, searchFor, signIn, title } from './steps'
import { expect, test, watchErrors } from './test'

/** From top to bottom; the list draws its rows in any order. */
const lotsShown = (page: Page) =>
  lotRows(page).evaluateAll((all) => {
    // Runs inside the browser, so it can use nothing from the test around it.
    const topOf = (row: Element) => row.getBoundingClientRect().top
    return all.sort((one, other) => topOf(one) - topOf(other)).map((row) => row.dataset.testid)
  })
/**
 * Counts from 0. Pressing it on the watchlist takes the lot off and moves the others up.
 */
const star = (page: Page, position: number) => inSight(page, 'addToWatchlist').nth(position)

const openTile = (page: Page, name: string) => page.getByTestId(`Dashboard_${name}`).click()

const ENGLISH = {
  watchlist: 'Watchlist', savedSearches: 'Saved Searches', failure: /An error occurred/, sortByNumber: 'Lot Number',
  none: "You currently don't have any items on your saved search list.",
}
const GERMAN = {
  watchlist: 'Merkliste', savedSearches: 'Gespeicherte Suchen', failure: /Fehler/, sortByNumber: 'Losnummer',
  none: 'Sie haben derzeit keine gespeicherten Suchen.',
}

/**
 * Paths are those of the requests that the tests hold or fail; words are what the screens say in
 * the site's language.
 */
const SITES = [
  {
    site: { siteCode: 'QXVLUS', languageCode: 'en-US' }, words: ENGLISH,
    unwatch: '/mds-api/v1/member/watchlist', saveSearch: '/mds-api/v1/member/saved-searches', deleteSearch: '/mds-api/v1/member/saved-searches/',
  },
  {
    site: { siteCode: 'QXVLMEA', languageCode: 'en-MEA' }, words: ENGLISH,
    unwatch: '/sprocs/WB949SQL', saveSearch: '/sprocs/MBRWBCRSDSSQL', deleteSearch: '/sprocs/MBRWBDLSSRSQL',
  },
  {
    site: { siteCode: 'QXVLDE', languageCode: 'de-de' }, words: GERMAN,
    unwatch: '/secure/mcs/api/v1/member/remove', saveSearch: '/secure/mcs/api/v1/member/save-search', deleteSearch: '/secure/mcs/api/v1/member/delete',
  },
]

for (const { site, words, unwatch, saveSearch, deleteSearch } of SITES) {
  test.describe(site.siteCode, () => {
    test.use({ site })

    test('two starred lots are watched; a removal that fails takes itself back', async ({ page, request }) => {
      const errors = watchErrors(page)
      await page.goto('/')
      await signIn(page, 'ben')
      await openTile(page, 'Watchlist')
      // An empty list offers the way to the finder instead, in either language.
      await expect(page.getByTestId('watchList')).toHaveText(/Vehicle Finder|Fahrzeugsuche/)
      await page.goBack()

      await searchFor(page, 'bmw')
      for (const position of [0, 1]) {
        await star(page, position).click()
        // Waits until the first star has taken before the second is pressed.
        await expect(star(page, position)).toHaveAttribute('aria-pressed', 'true')
      }
      await page.goBack()
      await openTile(page, 'Watchlist')
      await expect(title(page, `${words.watchlist} 2`)).toBeVisible()
      await expect(lotRows(page)).toHaveCount(2)
      // Compares the rows' test ids as text. With lots 41 and 57 this gives 41, 57; choosing the
      // sort by number must show 57, 41, and reversing it 41, 57 again.
      const byNumber = (await lotsShown(page)).toSorted()
      await page.getByTestId('sortChip').click()
      await page.getByRole('dialog').getByRole('button', { name: words.sortByNumber, exact: true }).click()
      await expect.poll(() => lotsShown(page)).toEqual(byNumber.toReversed())
      await page.getByTestId('sortChip').click()
      await page.getByTestId('sortReverse').click()
      await expect.poll(() => lotsShown(page)).toEqual(byNumber)

      await failNext(request, { path: unwatch, status: 500 })
      // Holds the failing request back, so that the test can see the row gone before the failure
      // is known. Let through at once, the row could return before the count of 1 is checked.
      const { letThrough } = await holdRequests(page, unwatch, 1)
      await star(page, 0).click()
      await expect(lotRows(page)).toHaveCount(1)
      letThrough()
      await expect(message(page)).toHaveText(words.failure)
      await expect(lotRows(page)).toHaveCount(2)
      // The prepared failure is used up, so this removal holds, and the reload shows that the
      // service knows of it too.
      await star(page, 0).click()
      await expect(title(page, `${words.watchlist} 1`)).toBeVisible()
      await page.reload()
      await expect(title(page, `${words.watchlist} 1`)).toBeVisible()
      expect(errors).toEqual([])
    })

    test('a search is saved, run again and deleted', async ({ page, request }) => {
      // A locator looks anew at each use, so the same one serves for the first results and for
      // those of the saved search.
      const resultsTitle = title(page, /^\d+\s(Vehicles|Fahrzeuge)$/)
      await page.goto('/')
      await signIn(page, 'ben')
      await searchFor(page, 'bmw')
      const found = await resultsTitle.innerText()
      await page.getByTestId('saveSearch').click()
      // The & has a meaning of its own in query strings, so the name shows whether it is kept
      // whole.
      await page.getByTestId('savedSearchName').fill('All & every BMW')
      // It was saved, though nobody said so.
      await failNext(request, { path: saveSearch, lost: true })
      await page.keyboard.press('Enter')
      await expect(page.getByTestId('savedSearchName')).toBeHidden()
      await page.goBack()

      await openTile(page, 'Saved Searches')
      await expect(title(page, `${words.savedSearches} 1`)).toBeVisible()
      await button(page, 'All & every BMW').click()
      await expect(resultsTitle).toHaveText(found)
      await page.goBack()

      const erase = async () => {
        await page.getByTestId('saveSearchDelete').click()
        await button(page, /^(Delete|Löschen)$/).click()
      }
      // A refusal leaves the search in the list. The lost answer further down comes from a
      // deletion that was carried out, so there the search has to go.
      await failNext(request, { path: deleteSearch, status: 500 })
      await erase()
      await expect(message(page)).toHaveText(words.failure)
      await expect(button(page, 'All & every BMW')).toBeVisible()
      await failNext(request, { path: deleteSearch, lost: true })
      await erase()
      await expect(page.getByText(words.none)).toBeVisible()
      await expect(title(page, words.savedSearches)).toBeVisible()
    })
  })
}

/** Goes through the whole list from its top. */
async function seeAll(page: Page, count: number) {
  await page.mouse.wheel(0, -5000)
  // Only some of the rows may be drawn at a time, so the lots are gathered over many scrolls. The
  // block repeats until their number is exactly the one expected; the set ignores those met twice.
  const seen = new Set<string | undefined>()
  await expect(async () => {
    for (const lot of await lotsShown(page)) seen.add(lot)
    await page.mouse.wheel(0, 400)
    expect(seen.size).toBe(count)
  }).toPass()
}

test('neither a failure nor lots that are taken off the list hide its second page', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'anna')
  // The first page of the list fails here, the second one further down; each has its own way back.
  await failNext(request, { path: '/solrwatchlist/', status: 503 })
  await openTile(page, 'Watchlist')
  await button(page, 'Try Again').click()
  await expect(title(page, 'Watchlist 27')).toBeVisible()
  // The wheel acts where the pointer is, so it has to be over the list.
  await page.mouse.move(200, 500)
  await failNext(request, { path: '/solrwatchlist/', status: 503 })
  // Scrolls again until the end of the list comes near enough for the second page to be asked for,
  // and to fail.
  await expect(async () => {
    await page.mouse.wheel(0, 2000)
    await expect(button(page, 'Try Again')).toBeVisible({ timeout: 500 })
  }).toPass()
  // Whoever comes back to the application finds the list read anew, and its end no longer missing.
  await leaveAndReturn(page)
  await expect(button(page, 'Try Again')).toHaveCount(0)
  await seeAll(page, 27)
  // Each removal shifts the lots behind it forward, across the border of the pages. All 24 that
  // are left must still be reachable.
  for (const count of [26, 25, 24]) {
    await star(page, 0).click()
    await expect(title(page, `Watchlist ${count}`)).toBeVisible()
  }
  await seeAll(page, 24)
})

test('the twenty-first saved search is refused with the reason', async ({ page }) => {
  await page.goto('/')
  // This member has to come with twenty saved searches from the sandbox's data.
  await signIn(page, 'collector')
  await searchFor(page, 'bmw')
  await page.getByTestId('saveSearch').click()
  await page.getByTestId('savedSearchName').fill('One more')
  await page.keyboard.press('Enter')
  await expect(message(page)).toHaveText(/more than twenty searches/)
})

test('back online, the list shows what was changed elsewhere', async ({ page, context }) => {
  await page.goto('/')
  await signIn(page, 'ben')
  await searchFor(page, 'bmw')
  for (const position of [0, 1]) {
    await star(page, position).click()
    await expect(star(page, position)).toHaveAttribute('aria-pressed', 'true')
  }
  await page.goBack()
  await openTile(page, 'Watchlist')
  await expect(lotRows(page)).toHaveCount(2)

  // A second tab of the same context shares the session, so it needs no sign-in.
  const elsewhere = await context.newPage()
  await elsewhere.goto('/')
  await openTile(elsewhere, 'Watchlist')
  await star(elsewhere, 0).click()
  await expect(lotRows(elsewhere)).toHaveCount(1)

  await context.setOffline(true)
  // The page must have noticed the loss of the connection first, as it is the return that makes it
  // read the list again.
  await expect(message(page)).toBeVisible()
  await context.setOffline(false)
  await expect(lotRows(page)).toHaveCount(1)
})
