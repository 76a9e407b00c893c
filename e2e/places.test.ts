/*
 * Walks through the app's yards as a visitor would: in the list, on the map and around a position.
 * The tests share no state; each opens the app afresh and works through helpers that find buttons,
 * rows and titles. Map tests first bring the map close enough for a yard to have its own marker,
 * then open that yard and go on to its lots. The lot count in a marker's label is what the later
 * "n of count" titles are checked against.
 */
import type { Page } from '@playwright/test'
import { button, failNext, inSight, lotRows, rowAtRest, searchFor, title } from './steps'
import { expect, test, watchErrors } from './test'

/**
 * Keeps only buttons that themselves carry aria-pressed, so another button with the same name does
 * not match.
 */
const marker = (page: Page, name: RegExp) => button(page, name).filter({ has: page.locator(':scope[aria-pressed]') })

/** From afar yards that lie close together share a marker; a press on it brings the map closer. */
async function comeCloser(page: Page, yard: RegExp, shared: RegExp) {
  // The whole block is retried, as one press may not part the yards. Short timeouts inside make a
  // missed press end quickly, and the next round looks at the map anew.
  await expect(async () => {
    if (!(await marker(page, yard).isVisible())) await marker(page, shared).click({ timeout: 500 })
    await expect(marker(page, yard)).toBeVisible({ timeout: 1000 })
  }).toPass()
}

test('a visitor finds a yard in the list and on the map, its lots and the sale that runs there', async ({ page, request }) => {
  // Watching starts before the first page load, so that the check at the end covers the whole
  // visit.
  const errors = watchErrors(page)
  await page.goto('/')
  // Has to be set before the press that opens the locations, or there would be no failure to try
  // again from.
  await failNext(request, { path: '/yards/', status: 500 })
  await page.getByTestId('noAuthDashboard_Locations').click()
  await button(page, 'Try Again').click()

  await button(page, 'California').click()
  await button(page, /^Sacramento, Sales Held \w+day at/).click()
  await expect(title(page, 'Sacramento')).toBeVisible()
  await expect(button(page, /^Phone, \(214\) 555-\d{4}$/)).toBeVisible()
  await button(page, 'Preview Hours').click()
  // \s also matches the no-break spaces that time formatting may put before am and pm.
  await expect(page.getByText(/Wednesday - 8:00\sam - 12:00\spm, 1:30\spm - 6:00\spm\s+Thursday/)).toBeVisible()
  await button(page, 'OK').click()
  await button(page, 'View all lots at Sacramento').click()
  await expect(lotRows(page).first()).toContainText('CA - Sacramento')
  await page.goBack()
  await expect(title(page, 'Sacramento')).toBeVisible()
  await page.goBack()

  await button(page, 'Map').click()
  await comeCloser(page, /^Dallas$/, /Dallas/)
  await marker(page, /^Dallas$/).click()
  await expect(inSight(page, 'yardCard')).toContainText('Auction is in Progress')
  await inSight(page, 'yardCard').click()
  await inSight(page, 'sale_12').first().click()
  await expect(page.getByText('Sign In').filter({ visible: true }).first()).toBeVisible()
  expect(errors).toEqual([])
})

test('results stand on a map by yard, and the list has kept its place below', async ({ page }) => {
  await page.goto('/')
  await searchFor(page, 'ford')
  // The wheel acts on what lies under the mouse, so the pointer must be over the list first.
  await lotRows(page).first().hover()
  await page.mouse.wheel(0, 900)
  await expect(lotRows(page).first()).not.toBeInViewport()
  const { testId } = await rowAtRest(page, 150)

  await inSight(page, 'toggleMap').click()
  const yard = marker(page, /^Dallas, \d+$/)
  await comeCloser(page, /^Dallas, \d+$/, /Dallas/)
  // The label "Dallas, 12" gives 12; the marker's pattern guarantees digits after the comma.
  const count = Number((await yard.getAttribute('aria-label'))!.split(', ')[1])
  await yard.click()
  const lots = page.getByTestId('yardLots').locator('[data-testid^="lot_"]')
  await expect(lots.first()).toContainText('TX - Dallas')
  await lots.first().click()
  await expect(title(page, new RegExp(`^1 of ${count}$`))).toBeVisible()
  await inSight(page, 'next').click()
  await expect(title(page, new RegExp(`^2 of ${count}$`))).toBeVisible()
  await page.goBack()

  await inSight(page, 'closeYard').click()
  await inSight(page, 'toggleMap').click()
  // The same row as before the map, found by its test id: a list that had gone back to its top
  // would fail here.
  await expect(page.getByTestId(testId)).toBeInViewport()
})

test('from lot to lot, all that a yard has: also those that its list on the map has not loaded', async ({ page }) => {
  await page.goto('/')
  await searchFor(page, 'suv')
  await inSight(page, 'toggleMap').click()
  const yard = marker(page, /^Houston, \d+$/)
  await comeCloser(page, /^Houston, \d+$/, /Houston|Dallas/)
  const count = Number((await yard.getAttribute('aria-label'))!.split(', ')[1])
  expect(count).toBeGreaterThan(20)
  await yard.click()
  await page.getByTestId('yardLots').locator('[data-testid^="lot_"]').first().click()
  // With a count of 25 this presses next 24 times, and the last title is checked after the loop.
  // Waiting for each title keeps a press from coming before the previous one has taken effect.
  for (let place = 1; place < count; place += 1) {
    await expect(title(page, `${place} of ${count}`)).toBeVisible()
    await inSight(page, 'next').click()
  }
  await expect(title(page, `${count} of ${count}`)).toBeVisible()
})

async function openNearby(page: Page) {
  await page.goto('/')
  await button(page, 'Menu').click()
  await page.getByText('Vehicles Nearby').filter({ visible: true }).click()
}

test('vehicles nearby: without a position around the ZIP code that is told', async ({ page }) => {
  await openNearby(page)
  await expect(page.getByText("Your position could not be read. Default Zip Code '75201' is used.")).toBeVisible()
  await button(page, 'OK').click()
  await expect(lotRows(page).first()).toContainText('TX - Dallas')
})

test.describe('with a position', () => {
  // Holds only within this group, so the test above still runs without a position.
  test.use({ permissions: ['geolocation'], geolocation: { latitude: 38.5, longitude: -121.4 } })

  test('vehicles nearby: those of the nearest yard', async ({ page }) => {
    await openNearby(page)
    await expect(lotRows(page).first()).toContainText('CA - Sacramento')
  })
})
