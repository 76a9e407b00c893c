/*
 * Plays through the side drawer in a browser: which rows it shows before and after sign-in, where
 * they lead, and how a country or language is changed from it. The tests start at the root page
 * and open the drawer with the shared helper, then judge by what is shown. Where two loads could
 * race, requests are held or delayed so that the order of arrival is fixed by the test. Events are
 * awaited in two steps: the wait is set up before the action that causes them.
 */
import type { Page } from '@playwright/test'
import { holdRequests, signIn, title } from './steps'
import { expect, test, watchErrors } from './test'

/**
 * A locator is looked up anew at each use, so this one function serves both for finding rows in
 * the open drawer and for checking with a count of 0 that the closed one has left the page.
 */
const drawer = (page: Page) => page.getByRole('navigation')
const openDrawer = (page: Page) => page.getByTestId('drawer').click()

test('rows follow the member, open their screens, and leave nothing behind when the drawer is closed', async ({ page }) => {
  // Watching starts before the first load, so errors raised while the page starts up also reach
  // the list that is compared with an empty one at the end.
  const errors = watchErrors(page)
  await page.goto('/')
  await openDrawer(page)
  await expect(drawer(page).getByTestId('global.signIn')).toBeVisible()
  await expect(drawer(page).getByTestId('sidebar.myBids')).toHaveCount(0)
  await page.getByTestId('countryANDlanguage').last().click()
  await expect(drawer(page)).toHaveCount(0)
  await page.goBack()
  // Closed over its languages, it opens with the menu.
  await expect(page.getByTestId('regionApply')).toHaveCount(0)
  await openDrawer(page)
  await expect(drawer(page)).toBeVisible()
  await page.goBack()
  await expect(drawer(page)).toHaveCount(0)

  await signIn(page, 'anna')
  await openDrawer(page)
  await expect(drawer(page).getByTestId('global.signIn')).toHaveCount(0)
  await drawer(page).getByTestId('sidebar.contactUs').click()
  await expect(title(page, 'Contact Us')).toBeVisible()
  await page.goBack()

  await openDrawer(page)
  await drawer(page).getByTestId('sidebar.signOut').click()
  await expect(page.getByTestId('signin')).toBeVisible()
  expect(errors).toEqual([])
})

test.describe('Finland in English', () => {
  test.use({ site: { siteCode: 'QXVLFI', languageCode: 'en-fi' } })

  test('the drawer names the country and the language that are in use', async ({ page }) => {
    await page.goto('/')
    await openDrawer(page)
    // Given an array, toHaveText demands exactly these two elements in this order. The other tests
    // rely on that order when they take first() for the country and nth(1) for the language.
    await expect(page.getByTestId('countryANDlanguage')).toHaveText(['Qarvel Finland', 'English'])
    await expect(drawer(page).getByTestId('global.tires')).toBeVisible()
  })
})

test('pages of the web site open in the browser', async ({ page, context }) => {
  await page.goto('/')
  await openDrawer(page)
  // The wait must exist before the click; a page that opened earlier than the listener would be
  // missed.
  const opened = context.waitForEvent('page')
  await drawer(page).getByTestId('sidebar.helpCenter').click()
  expect((await opened).url()).toContain('/help')
})

test('another language keeps the member signed in; another country signs out', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'anna')
  await openDrawer(page)
  await page.getByTestId('countryANDlanguage').nth(1).click()
  await page.getByTestId('Español').click()
  await page.getByTestId('regionApply').click()
  await expect(page.getByTestId('signout')).toBeVisible()
  // Polled, because the stored language may be written a moment after the sign-out button is seen.
  await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage))).toContain('es-ES')

  await openDrawer(page)
  await page.getByTestId('countryANDlanguage').first().click()
  await page.getByTestId('Qarvel Germany').click()
  // The buttons speak the language that is about to come.
  await expect(page.getByTestId('regionApply')).toHaveText('Anwenden')
  // Nothing has been applied yet, so stepping back leaves the country to be chosen again before
  // the apply button is pressed.
  await page.getByTestId('regionBack').click()
  await page.getByTestId('Qarvel Germany').click()
  await page.getByTestId('regionApply').click()
  await expect(title(page, 'Start | DE')).toBeVisible()
  await expect(page.getByTestId('signin')).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Registrieren Sie sich bei Qarvel Deutschland' })).toBeVisible()
})

test('of two choices made quickly the last one stays, and nothing of the former site is shown', async ({ page }) => {
  const polishTexts = await holdRequests(page, '/pl-')
  // The German scripts come 1.5 seconds late, which widens the gap in which pictures of the former
  // site could still be seen.
  await page.route(/\/de-[^/]*\.js/, async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 1500))
    await route.continue()
  })
  const pictures = page.getByTestId('noAuthDashboard_Auctions').locator('img')
  const sources = () => pictures.evaluateAll((images) => images.map((image) => (image as HTMLImageElement).src))
  await page.goto('/')
  await expect(pictures).not.toHaveCount(0)
  const american = await sources()

  await openDrawer(page)
  // Set up before the choices are made and awaited only after the held texts are released, so the
  // Polish answer is known to have arrived.
  const polish = page.waitForEvent('requestfinished', (request) => /\/pl-/.test(request.url()))
  for (const language of ['Polski', 'Русский']) {
    await page.getByTestId('countryANDlanguage').nth(1).click()
    await page.getByTestId(language).click()
    await page.getByTestId('regionApply').click()
  }
  await expect(title(page, 'Главная | US')).toBeVisible()
  polishTexts.letThrough()
  await polish
  // There is nothing visible to wait for when a late answer is rightly ignored, so a fixed pause
  // gives it time to do harm before the language is checked.
  await page.waitForTimeout(300)
  await expect(page.locator('html')).toHaveAttribute('lang', 'ru')

  await openDrawer(page)
  await page.getByTestId('countryANDlanguage').first().click()
  await page.getByTestId('Qarvel Germany').click()
  await page.getByTestId('regionApply').click()
  await expect(title(page, 'Start | DE')).toBeVisible()
  await expect(pictures).not.toHaveCount(0)
  // Read once, without retrying: an American picture still standing first at this moment fails the
  // test.
  expect(american).not.toContain((await sources())[0])
})
