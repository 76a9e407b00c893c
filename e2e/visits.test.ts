/*
 * Tests the queue of a yard in the browser: one request from the blank form to its cancellation,
 * and one whose answer is lost. The helpers open the queue and fill in fields, while requestsTo
 * reads what the sandbox has received, so the tests check what was sent as well as what is shown.
 * Both depend on order: the first delays the phone's position until the form is half filled, the
 * second loses an answer before it presses again.
 */
import type { Page } from '@playwright/test'
import { button, fail, inSight, message, requestsTo, signIn, title } from './steps'
import { expect, test } from './test'

const SAVE = '/ycs-api/v1/virtual-q/save-walk-in-request'
const HISTORY = '/ycs-api/v1/virtual-q/member/'

async function openQueue(page: Page) {
  await page.getByTestId('drawer').click()
  await page.getByRole('navigation').getByTestId('virtualQ.virtualQueue').click()
  await expect(title(page, 'Request History')).toBeVisible()
}

/**
 * Without exact, "CA" would match any option that contains these letters, in capitals or not.
 */
async function choose(page: Page, field: string, option: string) {
  await inSight(page, field).click()
  await page.getByRole('radio', { name: option, exact: true }).click()
}

async function tick(page: Page, field: string, ...reasons: string[]) {
  for (const reason of reasons) await inSight(page, field).getByRole('button', { name: reason }).click()
}

const visits = (page: Page) => page.locator('[data-testid^="visit_"]:visible')
const reserve = (page: Page) => inSight(page, 'reservePlace').click()

test('a place for two won lots, each with its own reasons, moves up in the queue and is given back', async ({ page, context }) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 34, longitude: -118 })
  await page.goto('/')
  // Replaces the browser's position lookup with one that waits for a promise before it asks the
  // real one. What comes back is a handle to the promise's resolve, with which the test releases
  // the position later. It has to follow goto, since loading a page would undo the replacement.
  const findPosition = await page.evaluateHandle(() => {
    const { promise, resolve } = Promise.withResolvers<void>()
    // Bound, because the browser's method fails when it is called without its object.
    const read = navigator.geolocation.getCurrentPosition.bind(navigator.geolocation)
    navigator.geolocation.getCurrentPosition = (...request) => void promise.then(() => read(...request))
    return resolve
  })
  await signIn(page)
  await openQueue(page)
  // A list of patterns checks the number and the order of the entries too.
  await expect(visits(page)).toHaveText([/Open.*View/s, /Processing.*View/s, /Completed.*View/s, /Cancelled/, /Closed/])
  await inSight(page, 'createRequest').click()
  await expect(inSight(page, 'fullName')).toHaveValue('Anna Becker')

  await reserve(page)
  await expect(page.getByText('Please select a Qarvel Location')).toBeVisible()
  await expect(page.getByText('Please select your reason for visit')).toBeVisible()
  await choose(page, 'state', 'CA')
  // It comes late, while the form is filled in.
  await findPosition.evaluate((find) => find())
  await choose(page, 'yard', '217 - CA - Los Angeles Night Desk')
  await tick(page, 'visitReasons', 'Pick up a vehicle')
  // A number typed by hand, which must outlast the choice of a won lot as the second one.
  await inSight(page, 'lotNumber1').fill('41')
  await inSight(page, 'selectLots').click()
  await page.getByTestId('wonLots').getByRole('checkbox').first().click()
  await inSight(page, 'closeWonLots').click()
  await expect(inSight(page, 'lotNumber1')).toHaveValue('41')
  // A queue elsewhere would lead to a car that is not there.
  await expect(inSight(page, /^chosenLot_/)).toContainText(/Lot # \d+ · [A-Z]{2} - [A-Z][a-z]+/)
  const second = (await inSight(page, /^chosenLot_/).getAttribute('data-testid'))!.replace('chosenLot_', '')
  // For the second lot alone. The reason chosen for the visit counts for both, so the first is
  // sent with PICKUP and the second with PICKUP and PAPERS.
  await tick(page, 'lotReasons2', 'Title or other papers')

  await reserve(page)
  await expect(message(page)).toContainText('Yard is closed')
  await choose(page, 'yard', '210 - CA - Los Angeles')
  await reserve(page)
  await expect(title(page, 'Review Confirmation')).toBeVisible()
  // The first request is the one that the closed yard refused; the second has the open yard.
  const [, request] = await requestsTo(page.request, SAVE)
  expect(request).toMatchObject({
    latitude: 34, longitude: -118, firstName: 'Anna ', lastName: 'Becker', phoneNumber: expect.stringMatching(/^1214555\d{4}$/), yardNumber: 210, isTextAllowed: 'Y',
    lots: [{ lot_number: '41', reasons: ['PICKUP'] }, { lot_number: second, reasons: ['PICKUP', 'PAPERS'] }],
  })

  const progress = inSight(page, 'visitProgress')
  await expect(page.getByText('You are being prioritised in the queue')).toBeVisible()
  await expect(progress).toContainText(/position is:\s*3.*18\sminutes/s)
  await inSight(page, 'refreshPosition').click()
  await expect(progress).toContainText(/position is:\s*2/)
  // Fails once only, so that leaving the queue afterwards finds the service working.
  await fail(page.request, { path: '/ycs-api/v1/virtual-q/request-summary/', status: 503, times: 1 })
  await inSight(page, 'refreshPosition').click()
  await expect(message(page)).toContainText('An error occurred')
  await inSight(page, 'leaveQueue').click()
  await button(page, 'Yes').click()
  await expect(message(page)).toContainText('Successfully removed from the queue')
  await expect(visits(page).first()).toContainText('Cancelled')
})

test('a lost answer reserves one place, whether the member hears of it at once or by the next press', async ({ page }) => {
  // With a working history the application can find the place by itself at once. With a failing
  // one it has to say that it does not know, and finds the place at the next press.
  for (const historyFails of [false, true]) {
    await page.request.post('/sandbox/reset')
    await page.context().clearCookies()
    await page.goto('/')
    await signIn(page, 'ben')
    await openQueue(page)
    await expect(page.getByText('No active Requests')).toBeVisible()
    await button(page, 'Create new request').click()
    await choose(page, 'yard', '120 - TX - Dallas')
    await tick(page, 'visitReasons', 'Pick up a vehicle')
    // In the second round the handler of the first is still registered, but Playwright asks the
    // latest one first.
    await page.route(`**${SAVE}`, async (route) => {
      // The sandbox reserves the place; the abort below then loses its answer.
      await route.fetch()
      if (historyFails) await fail(page.request, { path: HISTORY, status: 503 })
      await route.abort()
    })
    await reserve(page)
    if (historyFails) {
      await expect(inSight(page, 'visitUnknown')).toContainText('We do not know yet')
      await page.request.delete('/sandbox/failures')
      await reserve(page)
    }
    await expect(title(page, 'Review Confirmation')).toBeVisible()
    // One request even after the second press, which therefore did not reserve again.
    expect(await requestsTo(page.request, SAVE)).toHaveLength(1)
    await page.goBack()
    await expect(visits(page)).toHaveCount(1)
  }
})
