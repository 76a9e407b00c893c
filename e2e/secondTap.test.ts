/*
 * Taps a control twice in quick succession, or taps once just after something new has come up, and
 * checks that the surplus tap does not act on what now stands there. A test walks through the
 * application to the step in question, taps, and then looks at the screen or at the requests that
 * the sandbox has received. The fixed waits after the taps matter: a Playwright expectation passes
 * as soon as it holds, so without them a stray tap might not have shown its effect yet. Where the
 * exact moment counts, the page's clock is stopped before the tap.
 */
import type { Locator } from '@playwright/test'
import { PASSWORD } from '../sandbox/data/members'
import { button, holdRequests, inSight, requestsTo, searchFor, signIn, stopClock, tapTwice, title, typeNewCard } from './steps'
import { expect, test } from './test'

/** A tap as a busy browser hands it on: made a while ago, when something else stood there. */
async function tapLate(target: Locator) {
  // A trial click waits until the target is visible, steady and enabled, but does not press it.
  // The dispatch below makes no such checks of its own.
  await target.click({ trial: true })
  await target.evaluate((button) => {
    // Without bubbling, a listener on an ancestor of the button would not hear of the tap.
    const tap = new MouseEvent('click', { bubbles: true })
    // The time stamp is a read-only getter of the event's prototype, so an own property has to
    // cover it. It counts from the same start as performance.now(): a tap made at 12000 claims to
    // be from 7000.
    Object.defineProperty(tap, 'timeStamp', { value: performance.now() - 5000 })
    button.dispatchEvent(tap)
  })
}

test('opens no sale', async ({ page }) => {
  await page.goto('/')
  await tapTwice(page, inSight(page, 'noAuthDashboard_Auctions'))
  await page.waitForTimeout(1000)
  await expect(title(page, 'Auctions')).toBeVisible()
})

test('closes no sheet that the first one has opened', async ({ page }) => {
  await page.goto('/')
  await searchFor(page, 'ford')
  await tapTwice(page, inSight(page, 'sortChip'))
  await page.waitForTimeout(500)
  await expect(page.getByTestId('sortSheet')).toBeVisible()
})

// The narrow and the wide layout reach the picture by different controls and leave it by different
// buttons, so each row brings its own pair. The const assertion keeps the rows as tuples, which
// gives width the type of a number and not of a mixture.
for (const [width, opens, closes] of [[390, 'LiveAuction_lotInfoIcon', 'Close'], [1024, /^upcomingLot_/, 'View Lot on the Block']] as const) {
  test(`opens no picture over the live sale to which the first one has led back, ${width} points wide`, async ({ page }) => {
    await page.setViewportSize({ width, height: 768 })
    await page.goto('/')
    await signIn(page)
    await inSight(page, /_Auctions$/).click()
    await page.getByRole('link', { name: /Auction is in Progress$/ }).first().click()
    await inSight(page, opens).last().click()
    await tapTwice(page, button(page, closes).first(), 200)
    await page.waitForTimeout(1000)
    await expect(inSight(page, 'LiveAuction_bidStatus')).toBeVisible()
  })
}

test('skips no choice of a membership', async ({ page }) => {
  await page.goto('/')
  await inSight(page, 'RegisterNowButton').click()
  // The keys serve as the test ids of the fields, so a renamed field has to be renamed here too.
  for (const [field, answer] of Object.entries({ firstName: 'Nora', lastName: 'West', emailId: 'nora@example.com' })) {
    await inSight(page, field).fill(answer)
  }
  await inSight(page, 'latestTermsAccepted').check()
  await tapTwice(page, inSight(page, 'createAccount'))
  await page.waitForTimeout(500)
  await expect(inSight(page, 'membershipChoice')).toBeVisible()
})

test('opens no lot below the filters or the order that the first one has chosen', async ({ page }) => {
  await page.goto('/')
  await searchFor(page, 'ford')
  await inSight(page, 'filterChip').click()
  await tapTwice(page, inSight(page, 'applyFilters'), 200)
  await page.waitForTimeout(1000)
  await expect(title(page, /Vehicles$/)).toBeVisible()
  await inSight(page, 'sortChip').click()
  // Keeps the tap on the chip well apart from the pair that follows, so that the quick second tap
  // is the one under test.
  await page.waitForTimeout(700)
  await tapTwice(page, page.getByTestId('sortSheet').getByText('Current Bid'), 200)
  await page.waitForTimeout(1000)
  await expect(title(page, /Vehicles$/)).toBeVisible()
})

// The bid bar takes the pause capped at 300, so the three rounds tap it 60, 300 and 300 ms apart.
// The later buttons get the full 60, 300 and 600.
for (const pause of [60, 300, 600]) {
  test(`neither passes over the amount of a bid nor closes the news of it, after ${pause} ms`, async ({ page, request, sandbox }) => {
    const world = sandbox.world()
    // Picks an open lot on which nobody has set a maximum yet, so that the bid below is the first.
    // If the sandbox has no such lot, reading its number throws and the test fails.
    const lot = world.lots.find((each) => each.site.code === 'QXVLUS' && world.stateOf(each) === 'open' && !each.maxBids.size && !each.sealed && !each.byOwner)!
    await page.goto('/')
    await signIn(page)
    await page.goto(`/?link=vyrdaapp://LOTDETAILS/${lot.number}`)
    // A slower tap passes over the amount, and the next step still names it.
    await tapTwice(page, inSight(page, 'bidBarButton'), Math.min(pause, 300))
    await page.waitForTimeout(500)
    await expect(inSight(page, 'maxBidViewContainer')).toBeVisible()
    await tapTwice(page, inSight(page, 'maxBidButton'), pause)
    // A click with an old time stamp reaches the confirmation before the real pair does. The
    // button must still be there afterwards, and the count at the end leaves room for one bid in
    // all.
    await tapLate(inSight(page, 'confirmCommitment'))
    await tapTwice(page, inSight(page, 'confirmCommitment'), pause)
    await page.waitForTimeout(500)
    await expect(inSight(page, 'bidSheet')).toContainText('You have successfully placed your bid')
    // No request would mean that the real tap was swallowed too, and two would mean that the
    // member has bid twice.
    expect(await requestsTo(request, '/bidding/prelim-bid')).toHaveLength(1)
  })
}

test('buys no vehicle with a password that the browser has filled in', async ({ page, request, sandbox }) => {
  const world = sandbox.world()
  const lot = world.lots.find((each) => each.site.code === 'QXVLUS' && world.stateOf(each) === 'open' && each.buyNow > 0 && !each.maxBids.size && !each.sealed && !each.byOwner)!
  await page.setViewportSize({ width: 1024, height: 800 })
  await page.goto('/')
  await signIn(page, 'ben')
  await page.goto(`/?link=vyrdaapp://LOTDETAILS/${lot.number}`)
  await inSight(page, 'buyItNowButton').click()
  // Waits for the button to be ready while the clock still runs; once it stands still, whatever
  // depends on a timer would not get any further.
  await inSight(page, 'confirmCommitment').click({ trial: true })
  await stopClock(page)
  await inSight(page, 'confirmCommitment').click()
  const password = page.getByRole('dialog').getByTestId('passwordField')
  await password.fill(PASSWORD)
  // The place is measured beforehand because the tap goes to bare coordinates. Twenty pixels in
  // from the top left corner lie within the button.
  const { x, y } = (await inSight(page, 'signInSubmit').boundingBox())!
  // Moves the stopped clock on by exactly 600 ms, so the moment of the tap does not depend on how
  // fast the machine is.
  await page.clock.runFor(600)
  await page.mouse.click(x + 20, y + 20)
  await page.clock.resume()
  await page.waitForTimeout(1000)
  // The filled field is still there, so the tap has not sent the form; the log below confirms that
  // nothing was bought.
  await expect(password).toHaveValue(PASSWORD)
  expect(await requestsTo(request, '/bidding/buy-it-now')).toEqual([])
})

for (const width of [390, 1024]) {
  test(`leaves the news of a refund in sight, ${width} points wide`, async ({ page }) => {
    await page.setViewportSize({ width, height: 800 })
    await page.goto('/')
    await signIn(page, 'deposit')
    await button(page, 'Payments').click()
    await page.getByRole('tab', { name: 'Deposits' }).click()
    await inSight(page, 'askForRefund').click()
    await inSight(page, 'refundAmount').fill('100.50')
    await tapTwice(page, inSight(page, 'requestRefund'), 300)
    await page.waitForTimeout(500)
    await expect(inSight(page, 'refundSheet')).toContainText('Refunded Amount: $100.50')
  })
}

test('begins no second payment method where the first one was saved', async ({ page }) => {
  await page.goto('/')
  await signIn(page)
  await typeNewCard(page)
  await tapTwice(page, inSight(page, 'saveMethod'), 300)
  // The first look waits until the card is saved. The second, a second later, shows that the
  // surplus tap has not led away from the list.
  await expect(title(page, 'Manage Payments')).toBeVisible()
  await page.waitForTimeout(1000)
  await expect(title(page, 'Manage Payments')).toBeVisible()
})

test('neither upgrades nor pays', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'owing')
  await inSight(page, 'drawer').click()
  await page.getByText('Upgrade Membership').click()
  await tapTwice(page, inSight(page, 'goToPayment'))
  await expect(inSight(page, 'payMembership')).toBeVisible()

  await page.goto('/?visit=2')
  await button(page, 'Payments').click()
  // Elements that are present but hidden can carry the same prefix, and first() would take one of
  // those without the visible filter.
  await page.locator('[data-testid^="invoice_"]:visible').first().click()
  await inSight(page, 'payChosen').click()
  await page.getByRole('radio', { name: /Visa ending in 4242/ }).click()
  await tapTwice(page, inSight(page, 'reviewAndPay'))
  await expect(inSight(page, 'confirmAndPay')).toBeVisible()
  // What is not sent within this time was not begun.
  await page.waitForTimeout(1000)
  expect(await requestsTo(request, '/submit')).toEqual([])
})

test('presses nothing in a checkout whose wheel has just given way to the choice', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'owing')
  await button(page, 'Payments').click()
  await page.locator('[data-testid^="invoice_"]:visible').first().click()
  const { isOut, letThrough } = await holdRequests(page, '/payment-modes')
  await inSight(page, 'payChosen').click()
  await isOut
  // Longer than the wheel itself takes no tap.
  await page.waitForTimeout(600)
  await stopClock(page)
  letThrough()
  // Reading the box waits for the button to appear. As the clock stands still, no time has passed
  // for the page between its appearance and the tap.
  const { x, y } = (await inSight(page, 'reviewAndPay').boundingBox())!
  // The bare mouse clicks at once, whereas a click by locator would first wait for the button to
  // be ready.
  await page.mouse.click(x + 20, y + 20)
  await page.clock.resume()
  await page.waitForTimeout(600)
  await expect(inSight(page, 'checkoutFault')).toHaveCount(0)
  // The counter-check: an ordinary tap on the same button does bring up the fault, so its absence
  // above means that the early tap was ignored.
  await inSight(page, 'reviewAndPay').click()
  await expect(inSight(page, 'checkoutFault')).toBeVisible()
})

test.describe('in the United Kingdom', () => {
  test.use({ site: { siteCode: 'QXVLUK', languageCode: 'en-uk' } })

  test('leaves the automatic delivery open for changes', async ({ page }) => {
    await page.goto('/')
    await signIn(page)
    await inSight(page, 'drawer').click()
    await inSight(page, 'global.myAccount').click()
    await inSight(page, 'account_automaticDeliveryUK').click()
    await tapTwice(page, inSight(page, 'editDelivery'), 300)
    await page.waitForTimeout(500)
    await expect(inSight(page, 'deliveryDirections')).toBeVisible()
  })

  test('orders no delivery', async ({ page, request }) => {
    await page.goto('/')
    await signIn(page)
    await page.getByTestId('Dashboard_Won Lots').click()
    await button(page, 'Add Delivery').first().click()
    await tapTwice(page, inSight(page, 'orderDelivery'))
    await expect(inSight(page, 'addDelivery')).toBeVisible()
    // Gives an order begun by the second tap time to reach the sandbox before its log is read.
    await page.waitForTimeout(1000)
    expect(await requestsTo(request, 'order-delivery')).toEqual([])
  })
})
