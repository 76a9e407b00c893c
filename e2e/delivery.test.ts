/*
 * Orders, moves and cancels deliveries on the British site, and saves the settings of the
 * automatic delivery. The tests work through the page, while the request fixture arranges failures
 * and reads back what the app has sent. A failure has to be arranged before the click that sends
 * the request, and times: 1 lets the following try through. The point throughout is that an
 * unclear or refused answer leads neither to a second order nor to a lost one.
 */
import type { Page } from '@playwright/test'
import { button, fail, inSight, message, requestsTo, signIn } from './steps'
import { expect, test } from './test'

test.use({ site: { siteCode: 'QXVLUK', languageCode: 'en-uk' } })

const sheet = (page: Page) => page.getByTestId('deliverySheet')
const place = (page: Page, name: string) => sheet(page).getByRole('radio', { name })

async function openLotsWon(page: Page) {
  await page.goto('/')
  await signIn(page)
  await page.getByTestId('Dashboard_Won Lots').click()
}

test('a delivery is ordered, and moves to another address whatever happens to the requests', async ({ page, request }) => {
  await openLotsWon(page)
  // The delivery of a lot that has been paid stays where it is.
  const unpaid = page.locator('div:has(> [data-testid^=delivery_]):has([data-testid=payNow])').first()
  // The locator is looked up anew at each use, so it still finds this lot after its text has
  // changed to "Delivery Ordered".
  await unpaid.getByText('Add Delivery').click()
  // \s also matches a space that does not break, which may stand between the amount and the
  // currency.
  await expect(sheet(page).getByTestId('deliveryPrice')).toHaveText(/Quote \(Excl VAT\)£\d+\sGBP/)
  await page.getByTestId('orderDelivery').click()
  await expect(place(page, 'Becker Motors')).toBeChecked()
  await page.getByTestId('addDelivery').click()
  await expect(sheet(page)).toContainText('Delivery Successfully Added')
  await button(page, 'Close').last().click()

  // Moves the ordered delivery and stops after the confirming click. The outcome is left to the
  // caller, because it depends on the failure arranged before.
  const moveTo = async (name: string) => {
    await unpaid.getByText('Delivery Ordered').click()
    await page.getByTestId('changeAddress').click()
    await place(page, name).click()
    await page.getByTestId('addDelivery').click()
  }
  // It was ordered, though nobody said so.
  await fail(request, { path: '/member-payments-api/v1/order-delivery', lost: true, times: 1 })
  await moveTo('Workshop')
  await expect(sheet(page)).toContainText('Delivery Successfully Added')
  await button(page, 'Close').last().click()

  // The earlier one is taken back, and the new one refused.
  await fail(request, { path: '/member-payments-api/v1/order-delivery', body: { successful: false }, status: 200, times: 1 })
  // The refusal comes with status 200 and successful: false, so the app has to read the body to
  // notice it.
  await moveTo('Becker Motors')
  await expect(page.getByTestId('deliveryFault')).toContainText('Your earlier delivery is cancelled')
  // The sheet stays open with the address chosen, so one press is enough to order again.
  await page.getByTestId('addDelivery').click()
  await expect(sheet(page)).toContainText('Delivery Successfully Added')
  // One cancellation belongs to each of the two moves. The first order had nothing to cancel, and
  // the last press must not cancel again what is already cancelled.
  expect(await requestsTo(request, 'cancel-delivery')).toHaveLength(2)
})

test('an address that may have been saved is not saved again, and a delivery is taken back', async ({ page, request }) => {
  await openLotsWon(page)
  await button(page, 'Add Delivery').first().click()
  await page.getByTestId('orderDelivery').click()
  await page.getByTestId('newDeliveryLocation').click()
  // The keys are the test ids of the fields, which the loop below fills in turn.
  const answers = { companyLocationName: 'Yard 5', addressLine1: '18 Park Row', city: 'Leeds', postCode: 'ls1 4dy', phoneNumber: '07911 123456' }
  for (const [name, answer] of Object.entries(answers)) await page.getByTestId(name).fill(answer)
  await page.getByTestId('submitLocation').click()
  await expect(sheet(page)).toContainText('Delivery Cost')
  // Arranged only now, because the same button first leads to the cost and sends the address at
  // the second press. A 502 leaves open whether the address was saved.
  await fail(request, { path: '/member-payment-api/v1/delivery-address', status: 502, times: 1 })
  await page.getByTestId('submitLocation').click()
  await expect(page.getByTestId('deliveryFault')).toContainText('choose it')
  // With no address chosen, nothing can be ordered to one that may not exist, and the member has
  // to pick it from the list.
  await expect(sheet(page).getByRole('radio', { checked: true })).toHaveCount(0)
  expect(await requestsTo(request, 'order-delivery')).toHaveLength(0)
  await page.getByTestId('sheetClose').click()

  await button(page, 'Delivery Ordered').first().click()
  await page.getByTestId('openCancellation').click()
  await page.getByTestId('cancelDelivery').click()
  await expect(message(page)).toContainText('Delivery Cancelled')
  // The sheet has to be gone from the page, not just out of sight.
  await expect(sheet(page)).toHaveCount(0)
})

test('yards and directions of the automatic delivery are saved, at the second try, and found again', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page)
  const open = async () => {
    await inSight(page, 'drawer').click()
    await page.getByRole('navigation').getByTestId('global.myAccount').click()
    await inSight(page, 'account_automaticDeliveryUK').click()
  }
  await open()
  await page.getByTestId('editDelivery').click()
  await page.getByTestId('deliveryYards').click()
  await page.getByTestId('option_407').click()
  await page.getByTestId('option_404').click()
  await page.getByTestId('deliveryDirections').fill('Ring at the gate')
  await fail(request, { path: '/mds-api/v1/member/auto-delivery', method: 'PUT', status: 500, times: 1 })
  await page.getByTestId('saveDelivery').click()
  await expect(message(page)).toContainText('Please try again')
  // Nothing is filled in again before the second press, so the form must have kept its values
  // through the failure.
  await page.getByTestId('saveDelivery').click()
  await expect(message(page)).toContainText('Automatic Delivery Saved')

  // A fresh visit drops what the page held in memory, so the settings must come from the server.
  // The member is still signed in.
  await page.goto('/?visit=2')
  await open()
  // The s flag lets the dot run across line breaks between the directions and the yards.
  await expect(page.getByTestId('automaticDelivery')).toContainText(/Ring at the gate.*Bristol, York/s)
})
