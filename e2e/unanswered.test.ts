/*
 * Tests what a member is told when the page is left after a commitment was confirmed but before
 * its answer came. Each entry of COMMITMENTS leads up to the confirming press and names the
 * request and the two possible messages. The loop below makes two tests of an entry, one where the
 * request reaches the sandbox and one where it does not. The page gets no answer in either, so it
 * can learn the outcome only at its next start. The last test does the same for a delivery, across
 * two tabs and two members.
 */
import type { Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/startSandbox'
import { button, inSight, signIn } from './steps'
import { expect, test } from './test'

interface Commitment {
  /**
   * Passed on to signIn as it is; left out, signIn picks the member.
   */
  user?: string
  /** Up to the press that commits the member. */
  open: (page: Page, sandbox: Sandbox) => Promise<void>
  /** What commits: a name where an alert asks. */
  press: string
  /**
   * Glob of the request that carries the commitment, which the test intercepts.
   */
  path: string
  done: string | RegExp
  /**
   * Part of the alert when the request never arrived. For some payments it says only that the
   * outcome is not known yet.
   */
  notDone: string | RegExp
}

const alert = (page: Page) => page.getByRole('alertdialog')

const COMMITMENTS: Record<string, Commitment> = {
  'a bid': {
    async open(page, sandbox) {
      const world = sandbox.world()
      // Nobody has set a maximum bid on this lot yet, so no rival can outbid the 24000 entered
      // below. The sandbox's data must hold such a lot, or the test breaks here.
      const lot = world.lots.find((each) => each.site.code === 'QXVLUS' && world.stateOf(each) === 'open' && each.maxBids.size === 0 && !each.sealed && !each.byOwner)!
      await page.goto(`/?link=vyrdaapp://LOTDETAILS/${lot.number}`)
      await inSight(page, 'bidBarButton').click()
      await inSight(page, 'maxBidViewContainer').getByTestId('bidTextInputBox').fill('24000')
      await inSight(page, 'maxBidButton').click()
    },
    press: 'confirmCommitment', path: '**/bidding/prelim-bid', done: 'You have successfully placed your bid', notDone: 'could not be placed',
  },
  'a bid that is kept': {
    async open(page, sandbox) {
      const world = sandbox.world()
      const anna = world.members.find(({ user }) => user === 'anna')!
      // Keeping a bid needs a sale that ended in a counter-offer with this very member as the
      // buyer.
      const lot = world.lots.find(({ site, outcome }) => site.code === 'QXVLUS' && outcome?.buyer === anna.number && outcome.stage === 'countered')!
      await page.goto(`/?link=vyrdaapp://LOTDETAILS/${lot.number}`)
      await inSight(page, 'bidBarButton').click()
      await inSight(page, 'keepCurrentBid').click()
    },
    press: 'confirmCommitment', path: '**/bidding/keep-current-bid', done: 'You have successfully placed your bid', notDone: 'not carried out',
  },
  'an offer’s acceptance': {
    async open(page) {
      await inSight(page, 'drawer').click()
      await inSight(page, 'home.my_offers').click()
      // The button's name goes on with the amount, so only its beginning is matched.
      await page.getByRole('button', { name: /^Accept Offer \$/ }).first().click()
    },
    press: 'Confirm', path: '**/offer/accept', done: 'Thanks for accepting', notDone: 'not carried out',
  },
  'a refund': {
    user: 'deposit',
    async open(page) {
      await button(page, 'Payments').click()
      await page.getByRole('tab', { name: 'Deposits' }).click()
      await inSight(page, 'askForRefund').click()
      await inSight(page, 'refundAmount').fill('100.50')
    },
    press: 'requestRefund', path: '**/payment_refund', done: 'Refunded Amount: $100.50', notDone: 'not carried out',
  },
  'the refund of a membership that a guest has paid for': {
    user: 'refund',
    async open(page) {
      await inSight(page, 'drawer').click()
      await inSight(page, 'global.myAccount').click()
      await inSight(page, 'account_Membership').click()
      await inSight(page, 'refundMembership').click()
      await inSight(page, 'reason').click()
      await page.getByRole('radio', { name: 'I did not find a vehicle' }).click()
    },
    press: 'submitRefund', path: '**/submit-refund', done: 'successfully submitted', notDone: 'cannot tell whether',
  },
  'a deposit': {
    user: 'owing',
    async open(page) {
      await button(page, 'Payments').click()
      await page.getByRole('tab', { name: 'Deposits' }).click()
      await inSight(page, 'addDeposit').click()
      // A wish for 7000 leads to the $200 that the message in "done" names; change one and the
      // other must follow.
      await inSight(page, 'wantedPower').fill('7000')
      await inSight(page, 'continueDeposit').click()
      await inSight(page, 'reviewAndPay').click()
    },
    press: 'confirmAndPay', path: '**/payment/submit', done: /\$200\sUSD has been Submitted/, notDone: 'do not know yet',
  },
  'a membership': {
    user: 'owing',
    async open(page) {
      await inSight(page, 'drawer').click()
      await page.getByText('Upgrade Membership').click()
      await inSight(page, 'goToPayment').click()
    },
    press: 'payMembership', path: '**/submit-payment', done: 'Your Payment of $599.00', notDone: 'do not know yet',
  },
  'an invoice': {
    user: 'owing',
    async open(page) {
      await button(page, 'Payments').click()
      await page.locator('[data-testid^="invoice_"]:visible').first().click()
      await inSight(page, 'payChosen').click()
      await page.getByRole('radio', { name: /Visa ending in 4242/ }).click()
      await inSight(page, 'reviewAndPay').click()
    },
    press: 'confirmAndPay', path: '**/payment/submit', done: 'has been marked paid', notDone: 'do not know yet',
  },
}

// Eight commitments with two outcomes each make sixteen tests.
for (const [name, { user, open, press, path, done, notDone }] of Object.entries(COMMITMENTS)) {
  for (const hasArrived of [true, false]) {
    test(`a reload after confirming ${name}: the next start tells that it ${hasArrived ? 'was carried out' : 'was not'}, once`, async ({ page, sandbox }) => {
      await page.goto('/')
      await signIn(page, user)
      await open(page, sandbox)
      // Set up before the press, or the request could slip past. The handler neither fulfils nor
      // aborts the route, so the page stays without an answer; the promise tells the test that the
      // request has got this far.
      const isOut = new Promise<void>((resolve) =>
        page.route(path, async (route) => {
          // Sends the request to the sandbox, while its answer ends here and never reaches the
          // page.
          if (hasArrived) await route.fetch()
          resolve()
        }))
      // The value of press is either a test id or the name of a button in an alert:
      // "confirmAndPay" is found the first way, "Confirm" for an offer the second.
      await inSight(page, press).or(alert(page).getByRole('button', { name: press })).click()
      await isOut
      // By then a service has carried out what has reached it.
      if (!hasArrived) await page.clock.install({ time: Date.now() + 11_000 })
      // Loading the page is the next start. If nothing arrived, the browser's clock is 11 seconds
      // ahead by now.
      await page.goto('/?visit=2')
      await expect(alert(page)).toContainText(hasArrived ? done : notDone)
      await button(page, 'OK').click()
      // Once the alert is closed, a third start must stay silent. The visible sign-out button
      // shows that the member is still signed in, and the second of waiting gives a late alert its
      // chance, without which a count of 0 would prove little.
      if (hasArrived) {
        await page.goto('/?visit=3')
        await expect(page.getByTestId('signout')).toBeVisible()
        await page.waitForTimeout(1000)
        await expect(alert(page)).toHaveCount(0)
      }
    })
  }
}

test.describe('in the United Kingdom', () => {
  test.use({ site: { siteCode: 'QXVLUK', languageCode: 'en-uk' } })

  test('a delivery that was ordered, and signed out of in another tab, waits for its own member', async ({ page, context }) => {
    await page.goto('/')
    await signIn(page)
    await page.getByTestId('Dashboard_Won Lots').click()
    await button(page, 'Add Delivery').first().click()
    await page.getByTestId('orderDelivery').click()
    const isOut = new Promise<void>((resolve) =>
      page.route('**/order-delivery', async (route) => {
        await route.fetch()
        resolve()
      }))
    await page.getByTestId('addDelivery').click()
    await isOut
    const other = await context.newPage()
    await other.goto('/')
    // The tab that ordered goes without having seen an answer. The other one, opened before,
    // shares its session and is left to tell the outcome.
    await page.close()
    await other.getByTestId('signout').click()
    await signIn(other, 'ben')
    // Time for an alert that would wrongly greet the second member.
    await other.waitForTimeout(2000)
    await expect(alert(other)).toHaveCount(0)
    await other.getByTestId('signout').click()
    await signIn(other)
    await expect(alert(other)).toContainText('Delivery Successfully Added')
  })
})
