/*
 * Orders the shipping of a paid lot abroad, from the comparison of quotes to the shipper's page
 * and back. The shared helper brings a member to the quotes for Hamburg; from there each test
 * opens the shipper's page as a popup and answers it. The popup and the application are separate
 * pages, so the tests check the message in one after a step in the other, and count the requests
 * in between.
 */
import type { Page } from '@playwright/test'
import { siteOf } from '../sandbox/data/sites'
import type { Sandbox } from '../sandbox/startSandbox'
import { fail, inSight, leaveAndReturn, message, requestsTo, signIn } from './steps'
import { expect, test } from './test'

/**
 * Sets the choice without asking for quotes; that takes a press on the button for quotes or for an
 * update. The radio buttons are sought on the whole page, so the two lists are opened one after
 * the other.
 */
async function choosePort(page: Page, country: string, port: string) {
  await inSight(page, 'shippingCountry').click()
  await page.getByRole('radio', { name: country }).click()
  await inSight(page, 'shippingPort').click()
  await page.getByRole('radio', { name: port }).click()
}

/** Signs in, and asks what it costs to ship a paid lot to Hamburg. */
async function compareShippers(page: Page, sandbox: Sandbox) {
  const world = sandbox.world()
  const anna = world.members.find(({ user }) => user === 'anna')!
  // Takes a lot that the member has won and paid for. If none fits, the test stops here with an
  // error.
  const lot = world.won(anna, siteOf('QXVLUS')!).find(({ outcome, highlights, model }) => outcome!.paidAt && !highlights.includes('OFS') && model.body === 'sedan')!
  await page.goto('/')
  await signIn(page)
  await page.goto(`/?visit=2&link=vyrdaapp://LOTDETAILS/${lot.number}`)
  await inSight(page, 'deliveryEstimateIcon').click()
  await inSight(page, 'shipAbroad').click()
  await choosePort(page, 'Germany', 'Hamburg')
  await inSight(page, 'shippingQuotes').click()

  // Returns once the prices are there, so that callers can order at once.
  await expect(inSight(page, 'shippingQuote').first()).toContainText('Subtotal')
}

test("a paid lot is shipped: it is ordered on the shipper's page, and noted here", async ({ page, request, sandbox }) => {
  await compareShippers(page, sandbox)
  // The wait for the popup starts together with the click, which may open it at once. The exact
  // name keeps "Order" from matching a longer link.
  const order = async (answer: string) => {
    const [shipper] = await Promise.all([page.waitForEvent('popup'), inSight(page, 'orderShipping').first().click()])
    await shipper.getByRole('link', { name: answer, exact: true }).click()
  }
  // Fails once, so the first order opens a window that has nowhere to go and must be closed again,
  // while the orders below succeed.
  await fail(request, { path: '/mds-api/v1/member/store-quote', status: 500, times: 1 })
  const [empty] = await Promise.all([page.waitForEvent('popup'), inSight(page, 'orderShipping').first().click()])
  await expect(message(page)).toContainText('An error occurred')
  await expect.poll(() => empty.isClosed()).toBe(true)
  const second = inSight(page, 'shippingQuote').nth(1)
  await second.click()
  await order('Cancel')
  await expect.poll(() => requestsTo(request, '/shipping/return')).toHaveLength(1)

  await leaveAndReturn(page)
  await choosePort(page, 'Lithuania', 'Klaipeda')
  // Whoever comes back finds the same quotes, and the mark where it was.
  expect(await requestsTo(request, '/getQuote')).toHaveLength(1)
  // The new port is chosen but not yet asked for, so the quotes, the mark and the heading still
  // belong to Hamburg.
  await expect(second).toBeChecked()
  await expect(inSight(page, 'shippingOptions')).toContainText('→ Hamburg')
  await inSight(page, 'updateShipping').click()
  await expect(inSight(page, 'shippingOptions')).toContainText(/There are no providers .* from .* to Klaipeda/)
  // Pressed twice for the same port: with the first quotes, the update above and this one, three
  // requests are due, so an empty result is asked for again.
  await inSight(page, 'updateShipping').click()
  await expect.poll(() => requestsTo(request, '/getQuote')).toHaveLength(3)
  await choosePort(page, 'Germany', 'Hamburg')
  await inSight(page, 'updateShipping').click()
  await order('Order')
  await expect(message(page)).toContainText('Your shipping order is noted')
  await expect(inSight(page, 'deliveryEstimateIcon')).toBeVisible()
})

test("no other page ends a visit to a shipper, and an order without its number is the shipper's to confirm", async ({ page, context, request, sandbox }) => {
  await compareShippers(page, sandbox)
  await inSight(page, 'shippingQuote').filter({ hasText: 'HaulMatch' }).click()
  const [shipper] = await Promise.all([page.waitForEvent('popup'), inSight(page, 'orderShipping').click()])
  // Hovering waits until the shipper's page has loaded and its link can be reached, without
  // following it.
  await shipper.getByRole('link', { name: 'Order', exact: true }).hover()
  const stranger = await context.newPage()
  // Another tab opens the page for returning visitors with a different purpose. The visit to the
  // shipper must outlast it, and the member must stay signed in.
  await stranger.goto('/returned.html?logout')
  await stranger.close()
  await shipper.getByRole('link', { name: 'Order', exact: true }).click()
  await expect(message(page)).toContainText('The shipper will confirm your order')
  await expect(inSight(page, 'deliveryEstimateIcon')).toBeVisible()
  expect(await requestsTo(request, '/logout')).toEqual([])
})

test('whoever reloads the application while the page of a shipper is open hears of the order on the way back', async ({ page, sandbox }) => {
  await compareShippers(page, sandbox)
  const [shipper] = await Promise.all([page.waitForEvent('popup'), inSight(page, 'orderShipping').click()])
  await shipper.getByRole('link', { name: 'Order', exact: true }).hover()
  // What the application held in memory is lost here, so the open order has to be known from
  // elsewhere.
  await page.reload()
  await expect(inSight(page, 'deliveryEstimateIcon')).toBeVisible()
  // The shipper's window closes as a result of the click, so the wait for it begins beforehand.
  // Only then does the member come back to the application.
  await Promise.all([shipper.waitForEvent('close'), shipper.getByRole('link', { name: 'Order', exact: true }).click()])
  await leaveAndReturn(page)
  await expect(message(page)).toContainText('Your shipping order is noted')
})
