/*
 * Starts the application by a first visit, a link, a reload or with a lost connection, moves
 * through its history, and checks which screen stands in front afterwards. The title of the
 * visible screen is the usual sign that a start is through. What disturbs a start, such as a
 * blocked route or a failing service, is set up before the step that is to meet it, and is taken
 * away before the step that is to succeed. Waits for network events likewise begin before the
 * action that causes them.
 */
import type { Page } from '@playwright/test'
import { button, fail, inSight, lotRows, pageInReach, searchFor, title } from './steps'
import { expect, test, watchErrors } from './test'

/**
 * Takes the language that the chooser proposes for the region, and returns right after Apply:
 * callers wait for the screen that follows.
 */
async function chooseRegion(page: Page, region: string) {
  await page.getByTestId('vehicleRegion').click()
  await page.getByRole('dialog').getByText(region, { exact: true }).click()
  await page.getByTestId('applyRegion').click()
}

test.describe('first start', () => {
  test.use({ site: null })

  test('introduction, home, region and language; the choice stays', async ({ page }) => {
    const errors = watchErrors(page)
    await page.goto('/')
    await page.getByText('Skip all and view App').click()
    await expect(page.getByText('Select vehicle region and language')).toBeVisible()
    // Nothing has been chosen yet that the member could go back to, so the chooser offers no way
    // to cancel.
    await expect(page.getByTestId('cancelRegion')).toHaveCount(0)

    // What has been chosen counts before its texts are there.
    await page.route(/\/de-de-/, async (route) => {
      await new Promise((resolve) => setTimeout(resolve, 700))
      await route.continue()
    })
    await chooseRegion(page, 'Germany')
    await expect(title(page, 'Start | DE')).toBeVisible()
    await expect(page.locator('html')).toHaveAttribute('lang', 'de')
    await expect(page).toHaveTitle('Start | DE – Qarvel')
    await page.reload()
    await expect(title(page, 'Start | DE')).toBeVisible()
    expect(errors).toEqual([])
  })

  test('a link to a lot waits until a region has been chosen', async ({ page }) => {
    await page.goto('/?link=vyrdaapp://LOTDETAILS/41200111')
    await page.getByText('Skip all and view App').click()
    await chooseRegion(page, 'Canada')
    await expect(title(page, 'Lot Details')).toBeVisible()
    await expect(page.getByText('41200111').first()).toBeVisible()
  })

  test('the Brazilian site is its web page alone; a link there leads back into the application', async ({ page }) => {
    await page.goto('/')
    await page.getByText('Skip all and view App').click()
    await chooseRegion(page, 'Brazil')
    await expect(page.getByText('Home')).toHaveCount(0)
    await (await pageInReach(page)).getByRole('link', { name: /United Kingdom|Reino Unido/ }).click()
    await expect(title(page, 'Home | UK')).toBeVisible()
  })
})

test.describe('with texts that have to be loaded first', () => {
  test.use({ site: { siteCode: 'QXVLDE', languageCode: 'de-de' } })

  test('maintenance: the host’s page, and a way out through the region chooser', async ({ page, request }) => {
    // No `times` here, so the service keeps failing until the failures are deleted. That has to
    // happen before Apply, which must find the service working.
    await fail(request, { path: '/latestVersion/', status: 503 })
    await page.goto('/')
    await expect(page.getByTestId('selectRegion')).toBeVisible()
    await request.delete('/sandbox/failures')
    await page.getByTestId('selectRegion').click()
    await page.getByTestId('applyRegion').click()
    await expect(title(page, 'Start | DE')).toBeVisible()
  })
})

test('the browser’s back button goes through the screens, then out of the application, after a reload too', async ({ page }) => {
  const signIn = page.getByRole('button', { name: 'Sign In' }).first()
  await page.goto('/')
  await signIn.click()
  await expect(page.getByTestId('usernameField')).toBeVisible()
  await page.goBack()
  await expect(title(page, 'Home | US')).toBeVisible()
  await page.goForward()
  await signIn.click()
  await expect(page.getByTestId('usernameField')).toBeVisible()
  await page.reload()
  await expect(title(page, 'Home | US')).toBeVisible()
  // The tab stood at about:blank before `goto`. One step back reaches it, so neither the sign-in
  // screen nor the reload has left an entry of its own behind.
  await page.goBack()
  expect(page.url()).toBe('about:blank')
})

test('a reload comes back to the lot that was open, and back leads through its search; a new visit begins at home', async ({ page }) => {
  await page.goto('/')
  await searchFor(page, 'ford')
  const found = await title(page, /^1 of|Vehicles?$/).textContent()
  await lotRows(page).nth(1).click()
  const lot = (await inSight(page, 'briefLotDetails').textContent())!
  // The second reload shows that the first one has kept what it restored from.
  for (const _reload of [1, 2]) {
    await page.reload()
    await expect(inSight(page, 'briefLotDetails')).toHaveText(lot)
  }
  // Two steps lead from the lot to its search and from there home, so the reloads have added none.
  await page.goBack()
  await expect(title(page, found!)).toBeVisible()
  await page.goBack()
  await expect(title(page, 'Home | US')).toBeVisible()
  await searchFor(page, 'ford')
  await expect(title(page, found!)).toBeVisible()
  // Loading the address anew is a new visit, unlike a reload: the open search is dropped.
  await page.goto('/')
  await expect(title(page, 'Home | US')).toBeVisible()
})

test('the keyboard stays with what lies in front; Escape leads back to where it was', async ({ page }) => {
  await page.goto('/')
  const [white, blue] = ['rgb(255, 255, 255)', 'rgb(0, 90, 188)']
  // Each row holds what is opened, what gets the focus then, and the colour of the opener's
  // outline once Escape has given the focus back.
  for (const [opener, first, ring] of [['drawer', 'countryANDlanguage', white], ['dashboardSearchBar', 'searchBarAutoComplete', blue]]) {
    await page.getByTestId(opener).press('Enter')
    await expect(page.getByTestId(first).first()).toBeFocused()
    await page.keyboard.press('Escape')
    await expect(page.getByTestId(first)).toHaveCount(0)
    await expect(page.getByTestId(opener)).toBeFocused()
    // One stands on the brand's band, the other on a white field in it.
    await expect(page.getByTestId(opener)).toHaveCSS('outline-color', ring)
  }
  await page.getByTestId('homeSignIn').press('Enter')
  await expect(page.getByTestId('usernameField')).toBeVisible()
  await page.goBack()
  await expect(page.getByTestId('homeSignIn')).toBeFocused()
})

test('pictures that failed without a connection load when it is back', async ({ page, context }) => {
  const failed = page.waitForEvent('requestfailed', (request) => request.url().includes('/pictures/'))
  await page.route('**/pictures/**', (route) => route.abort('internetdisconnected'))
  await page.goto('/')
  await failed
  await context.setOffline(true)
  await expect(page.getByText('No network connection.')).toBeVisible()
  // Lifted while the page is still offline, so that the return of the connection is what makes the
  // pictures load.
  await page.unroute('**/pictures/**')
  const loaded = page.waitForResponse((response) => response.url().includes('/pictures/') && response.ok())
  await context.setOffline(false)
  await loaded
})

test('without a connection: told, and a screen that cannot be loaded opens later', async ({ page, context }) => {
  // A screen that was left may still be on its way out.
  const front = page.getByRole('main')
  // Home loads what most people open next.
  const theirCode = /\/(SignIn|Finder)-\w+\.js$/
  // Blocked before the first load: going offline later would leave the code that Home had fetched
  // in advance at hand, and the screens would open.
  await page.route(theirCode, (route) => route.abort('internetdisconnected'))
  await page.goto('/')
  await expect(title(page, 'Home | US')).toBeVisible()
  await context.setOffline(true)
  await expect(page.getByText('No network connection.')).toBeVisible()
  await page.getByRole('button', { name: 'Sign In' }).first().click()
  await expect(front.getByText('This page could not be opened.')).toBeVisible()
  await page.goBack()
  await expect(title(page, 'Home | US')).toBeVisible()
  // This one decides itself what going back means, as soon as it is there.
  await page.getByTestId(/Dashboard_Vehicle Finder$/i).first().click()
  await expect(front.getByText('This page could not be opened.')).toBeVisible()
  await button(page, 'Home').click()
  await expect(title(page, 'Home | US')).toBeVisible()
  await page.getByRole('button', { name: 'Sign In' }).first().click()
  // Both the blocked route and the missing connection have to be gone before Try Again is pressed.
  // The screen was opened before that, so it stands there with its error.
  await page.unroute(theirCode)
  await context.setOffline(false)
  await expect(page.getByText('No network connection.')).toBeHidden()
  await front.getByRole('button', { name: 'Try Again' }).click()
  await expect(page.getByTestId('usernameField')).toBeVisible()
})

test.describe('on a device that is set to Spanish', () => {
  test.use({ locale: 'es-MX' })

  for (const brand of ['WRKHUS', 'DEZUVI']) {
    test(`${brand} starts on its home screen, in Spanish until another language is chosen`, async ({ page }) => {
      await page.goto(`/?brand=${brand}`)
      // The device sets the language but not the region: es-MX gives Spanish texts and still the
      // US site.
      await expect(title(page, 'Inicio | US')).toBeVisible()
      const storedKeys = () => page.evaluate(() => Object.keys(localStorage))
      // The brand ends the key, so each brand keeps its settings apart. The key may be written
      // after the title shows, hence the poll.
      await expect.poll(storedKeys).toContain(`qarvel-member-mobile-native_vs_5_4_${brand}`)

      await page.getByTestId('drawer').click()
      await page.getByTestId('countryANDlanguage').nth(1).click()
      await page.getByTestId('English').click()
      await page.getByTestId('regionApply').click()
      await expect(title(page, 'Home | US')).toBeVisible()
      // The device still says Spanish, so English after this reload can come from the stored
      // choice alone.
      await page.reload()
      await expect(title(page, 'Home | US')).toBeVisible()
    })
  }
})
