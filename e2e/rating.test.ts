/*
 * Places bids and watches lots in the app, and checks when the rating form comes up and when it
 * has to stay away. The first and the last test install a page clock, so that the app's waiting
 * time is run through with runFor instead of being sat out; the test that types an amount uses
 * real time. Lots to bid on are picked from the sandbox's world, in a state that lets a first bid
 * through.
 */
import type { Page } from '@playwright/test'
import { button, failNext, fillInSignIn, inSight, message, requestsTo, signIn, stopClock } from './steps'
import { expect, test } from './test'

const press = (page: Page, testId: string | RegExp) => inSight(page, testId).click()

test('after a first bid the member is asked for a rating, but not in the middle of something else; what went wrong goes to the business, and nobody is asked again soon', async ({ page, sandbox, request }) => {
  // Two of these are needed, one for each bid below. A lot with a maximum bid on it is left out.
  const lots = sandbox.world().lots.filter((lot) => lot.site.code === 'QXVLUS' && !lot.maxBids.size && !lot.sealed && !lot.byOwner && sandbox.world().stateOf(lot) === 'open')
  const bid = async (number: number) => {
    await page.goto(`/?link=vyrdaapp://LOTDETAILS/${number}`)
    await press(page, 'bidBarButton')
    await press(page, 'maxBidButton')
    await press(page, 'confirmCommitment')
    await expect(page.getByText('You have successfully placed your bid')).toBeVisible()
    await press(page, 'closeOutcome')
  }
  await page.clock.install()
  await page.goto('/')
  await signIn(page)

  await bid(lots[0]!.number)
  const form = page.getByTestId('ratingForm')
  await press(page, 'deliveryEstimateIcon')
  await page.clock.runFor(4000)
  await expect(page.getByTestId('deliveryCode')).toBeVisible()
  await expect(form).toHaveCount(0)
  await page.keyboard.press('Escape')
  await expect(page.getByTestId('deliveryCode')).toHaveCount(0)
  // Who still looks around is left alone too.
  await stopClock(page)
  // The clock moves on by 1.2 seconds after each touch, 3.6 in all, so the total is well above any
  // single pause, and still no form may come.
  for (let touches = 0; touches < 3; touches += 1) {
    await press(page, 'lotDescription')
    await page.clock.runFor(1200)
  }
  await expect(form).toHaveCount(0)
  await page.clock.resume()
  await form.getByTestId('ratingStar2').click()
  await form.getByTestId('ratingFeedback').fill('The pictures load slowly.')
  await form.getByTestId('ratingSubmit').click()
  await expect(form).toHaveCount(0)
  // The form can close before its request is logged, hence the polling. Equality with a list of
  // one also shows that nothing was sent twice.
  await expect.poll(() => requestsTo(request, 'review')).toEqual([{ rating: 2, review: 'The pictures load slowly.' }])

  await bid(lots[1]!.number)
  await page.clock.runFor(4000)
  await expect(form).toHaveCount(0)
})

test.describe('on a tablet', () => {
  test.use({ viewport: { width: 1024, height: 768 } })

  test('the request waits until no amount is being typed', async ({ page, sandbox }) => {
    const lot = sandbox.world().lots.find((each) => each.site.code === 'QXVLUS' && !each.maxBids.size && !each.sealed && !each.byOwner && sandbox.world().stateOf(each) === 'open')!
    await page.goto('/')
    await signIn(page)
    await page.goto(`/?link=vyrdaapp://LOTDETAILS/${lot.number}`)
    await press(page, 'maxBidButton')
    await press(page, 'confirmCommitment')
    await press(page, 'closeOutcome')
    const amount = inSight(page, 'bidTextInputBox')
    await amount.fill('')
    // Five digits at 700 milliseconds each take about 3.5 seconds. A form that opened meanwhile
    // could take the focus, and the value checked next would lack digits.
    await amount.pressSequentially('25000', { delay: 700 })
    await expect(amount).toHaveValue('25000')
    await amount.blur()
    await expect(page.getByTestId('ratingForm')).toBeVisible()
  })

  test('it waits as long as a live sale goes on, and is taken back when the session ends', async ({ page }) => {
    await page.clock.install()
    await page.goto('/')
    await signIn(page)
    const form = page.getByTestId('ratingForm')
    await press(page, /_Auctions$/)
    for (const hasEnded of [true, false]) {
      await page.locator('[data-testid^="sale_"]:visible').first().click()
      // The second round takes the next lot, so that its press does not meet the one marked in the
      // first round.
      await inSight(page, /^upcomingLot_/).nth(hasEnded ? 8 : 9).click()
      await press(page, 'watchIcon')
      await expect(inSight(page, 'watchIcon')).toHaveAttribute('aria-pressed', 'true')
      await press(page, 'returnToSale')
      await page.clock.runFor(4000)
      await expect(form).toHaveCount(0)
      // Set before leaving the sale, so that the next request for the auctions is answered with
      // 401 and the first round ends the session.
      if (hasEnded) await failNext(page.request, { path: '/cad-api/v1/auctions', status: 401 })
      await press(page, 'leaveAuctions')
      await button(page, 'Yes').click()
      if (!hasEnded) continue
      await expect(message(page)).toContainText('Your session has expired')
      await page.clock.runFor(4000)
      await expect(form).toHaveCount(0)
      await page.locator('[data-testid^="sale_"]:visible').first().click()
      await page.getByTestId('auctionSignIn').click()
      await fillInSignIn(page, 'anna')
    }
    // An installed clock goes on at its normal pace, so the form comes here without runFor.
    await expect(form).toBeVisible()
  })
})
