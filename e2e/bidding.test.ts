/*
 * Plays bids, purchases, offers and counter-offers through the sheet of a lot, in a browser
 * against the sandbox. A test picks a lot by its state from the sandbox's world, opens it and goes
 * from an amount to a confirmation and its outcome. Page and world are two sides of the same run:
 * tests change lots or members between two presses to play other bidders, the seller or the
 * service, and read there or in the recorded requests what has arrived. The order of these changes
 * matters, since the page must have seen the old state first.
 */
import type { Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/startSandbox'
import type { Lot } from '../sandbox/data/lots'
import { PASSWORD } from '../sandbox/data/members'
import {
  answerTo, failNext, fillInSignIn, findLot, holdRequests, inSight, leaveAndReturn, openLot, pressTwice, requestsTo, searchFor, signIn, tapTwice,
} from './steps'
import { expect, test, watchErrors } from './test'

const bar = (page: Page) => inSight(page, 'bidBar')
const press = (page: Page, testId: string) => inSight(page, testId).click()
const sheet = (page: Page) => inSight(page, 'bidSheet')
/**
 * The sheet may hold several amount fields with one test id, so the field is found by its
 * container: the row maxBid leads to maxBidViewContainer.
 */
const typeAmount = (page: Page, row: string, amount: number | string) =>
  inSight(page, `${row}ViewContainer`).getByTestId('bidTextInputBox').fill(String(amount))

/**
 * Gives the member's own record in the sandbox, not a copy for reading: tests set its flags to
 * change how the service treats him. An unknown user gives undefined, and the test fails where it
 * is first used.
 */
const memberOf = (sandbox: Sandbox, user: string) => sandbox.world().members.find((member) => member.user === user)!

/**
 * A lot on which no member has set a maximum, neither sealed nor sold by its owner. It may still
 * have a high bidder, for which some tests ask separately.
 */
const isNew = (lot: Lot, state: string) => state === 'open' && lot.maxBids.size === 0 && !lot.sealed && !lot.byOwner

test('a bid: too low, then confirmed once by two presses, and it leads', async ({ page, sandbox }) => {
  const errors = watchErrors(page)
  // The range makes the amounts below certain: 100 is too low, 9,000 is high enough, and the least
  // bid lies 50 above the current one.
  const lot = findLot(sandbox, 'QXVLUS', (each, state) => isNew(each, state) && each.currentBid > 1000 && each.currentBid < 3000)
  await page.goto('/')
  await signIn(page)
  await openLot(page, lot)
  // The field takes the focus while its sheet still lies below the window.
  const leaps = await page.evaluateHandle(() => {
    // The array lives in the page and goes on filling. The handle keeps hold of it, and its
    // content is fetched after the sheet has opened.
    const places: number[] = []
    addEventListener('scroll', () => places.push(scrollY))
    return places
  })
  await press(page, 'bidBarButton')
  await expect(inSight(page, 'bidTextInputBox')).toBeFocused()
  await expect(inSight(page, 'maxBidButton')).toBeInViewport({ ratio: 1 })
  // Opening the sheet and focusing its field must not have scrolled the page even once.
  expect(await leaps.jsonValue()).toEqual([])
  // Going back closes the sheet and stays on the lot, so the button that opens it can be pressed
  // again.
  await page.goBack()
  await expect(sheet(page)).toHaveCount(0)
  await press(page, 'bidBarButton')
  await typeAmount(page, 'maxBid', 100)
  await press(page, 'maxBidButton')
  // With a current bid of 2,000 the message names $2,050.
  await expect(page.getByRole('alert')).toHaveText(`Please enter a bid that is at least $${(lot.currentBid + 50).toLocaleString('en-US')}.`)

  // Typed with sign, comma and decimals to show that they are understood; one increment of 100
  // then makes it 9,100.
  await typeAmount(page, 'maxBid', '$9,000.00')
  await inSight(page, 'maxBidViewContainer').getByTestId('bidIncrement').click()
  await press(page, 'maxBidButton')
  // Back is one step, and the amount stays.
  for (const goBack of [() => page.goBack(), () => page.keyboard.press('Escape')]) {
    // Both ways back are tried in turn. The amount must read the same after each, without being
    // typed again.
    await expect(inSight(page, 'confirmBidPanelView')).toContainText('$9,100 USD')
    await goBack()
    await press(page, 'maxBidButton')
  }
  await expect(inSight(page, 'confirmBidPanelView')).toContainText('$9,100 USD')
  await press(page, 'bidIncrementInfo')
  await expect(inSight(page, 'bidIncGuideLineView')).toContainText('5,000 - 25,000')
  await expect(inSight(page, 'bidIncGuideLineView')).toContainText('The bid increment checkbox is selected by default.')
  // Leads from the table of increments back to the confirmation, where the commitment is then
  // pressed.
  await press(page, 'sheetBack')
  await pressTwice(page, 'confirmCommitment')
  await expect(sheet(page)).toContainText('You have successfully placed your bid')
  await press(page, 'closeOutcome')
  await expect(inSight(page, 'bidBarButton')).toHaveText('Increase Bid')
  await expect(inSight(page, 'bidStatusText')).toHaveText('Winning')

  // Matching a list with one entry also checks its length: two presses must have sent one bid.
  expect(await requestsTo(page.request, '/bidding/prelim-bid')).toMatchObject([{ lotNumber: lot.number, maxBid: 9100 }])
  expect(sandbox.world().openBids(memberOf(sandbox, 'anna'), lot.site)).toContain(sandbox.world().lot(lot.number))
  expect(errors).toEqual([])
})

test('a lost answer to a bid: the lot, read again, tells what became of it', async ({ page, sandbox }) => {
  const lot = findLot(sandbox, 'QXVLUS', isNew)
  await page.goto('/')
  await signIn(page)
  await openLot(page, lot)
  await press(page, 'bidBarButton')
  await typeAmount(page, 'maxBid', 24000)
  await press(page, 'maxBidButton')
  // The bid does reach the service through the fetch; dropping the route afterwards takes the
  // answer from the page, which sees a broken connection.
  await page.route('**/bidding/prelim-bid', async (route) => {
    await route.fetch()
    await route.abort()
  })
  await press(page, 'confirmCommitment')
  // First nobody knows; then the lot, read again, shows that the bid has arrived.
  await expect(sheet(page)).toContainText('You have successfully placed your bid')
  await expect(inSight(page, 'bidStatusText')).toHaveText('Winning')

  // Outbid, he bids more, and the lot cannot be read: how he stood before is no answer to that.
  sandbox.world().placeBid(lot, memberOf(sandbox, 'ben'), 30_000)
  await leaveAndReturn(page)
  await press(page, 'changeBid')
  await typeAmount(page, 'maxBid', 40_000)
  await press(page, 'maxBidButton')
  // From here the bid and its answer pass again, and the reading of the lot fails instead. The
  // page knows that the bid was taken but not how it stands.
  await page.unroute('**/bidding/prelim-bid')
  await page.route('**/lot-details', (route) => route.abort())
  await press(page, 'confirmCommitment')
  await expect(page.getByText('The latest bids could not be loaded')).toBeVisible()
  await expect(sheet(page)).toContainText('You have successfully placed your bid')
  // Whatever was known before the new bid, such as being outbid at 30,000, must not be shown as
  // its result.
  await expect(sheet(page)).not.toContainText(/outbid|Your Max Bid|Increase Bid/)
  await page.unroute('**/lot-details')
  // Now the lot can be read again, and 40,000 leads over the other member's 30,000.
  await leaveAndReturn(page)
  await expect(sheet(page)).toContainText(/Winning.*Your Max Bid.*40,000/)
})

test('a bid that never went out: where nobody knew, the sheet says in the end that it was not placed', async ({ page, sandbox }) => {
  await page.goto('/')
  await signIn(page)
  await openLot(page, findLot(sandbox, 'QXVLUS', isNew))
  await press(page, 'bidBarButton')
  await typeAmount(page, 'maxBid', 24000)
  await press(page, 'maxBidButton')
  // Dropped without a fetch, so unlike a lost answer the service hears nothing of this bid.
  await page.route('**/bidding/prelim-bid', (route) => route.abort())
  await press(page, 'confirmCommitment')
  // The two texts follow one another: first the result is open, then the lot, which shows no such
  // bid, settles it.
  await expect(sheet(page)).toContainText('We could not confirm your request')
  await expect(sheet(page)).toContainText('Your bid could not be placed')
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
  await press(page, 'changeBid')
  // The typed amount is still there, so the member can send it again without entering it anew.
  await expect(inSight(page, 'maxBidViewContainer').getByTestId('bidTextInputBox')).toHaveValue('24000')
})

test('a sealed bid is taken; how it stands stays a secret', async ({ page, sandbox }) => {
  const lot = findLot(sandbox, 'QXVLUS', (each, state) => state === 'open' && each.sealed && each.maxBids.size === 0)
  await page.goto('/')
  await signIn(page)
  await openLot(page, lot)
  await press(page, 'bidBarButton')
  await typeAmount(page, 'maxBid', 24000)
  await press(page, 'maxBidButton')
  await press(page, 'confirmCommitment')
  await expect(sheet(page)).toContainText('You have successfully placed your bid')
  await expect(sheet(page)).toContainText('Your Max Bid')
  // Judged after the success is shown, when a standing would already have had its place beside the
  // maximum.
  await expect(sheet(page)).not.toContainText(/Winning|Current Bid/)
})

test('buying at once takes the right password, and only one purchase', async ({ page, sandbox }) => {
  const lot = findLot(sandbox, 'QXVLUS', (each, state) => isNew(each, state) && each.buyNow > 0)
  await page.goto('/')
  await signIn(page)
  await openLot(page, lot)
  // Built from the lot in the form in which the page writes it: 12500 becomes $12,500 USD.
  const price = `$${lot.buyNow.toLocaleString('en-US')} USD`
  await expect(bar(page)).toContainText(price)
  await press(page, 'bidBarButton')
  await press(page, 'buyItNowButton')
  await expect(inSight(page, 'confirmPurchasePanelView')).toContainText(price)
  await press(page, 'confirmCommitment')

  const password = page.getByRole('dialog').getByTestId('passwordField')
  await password.fill('not this one')
  await press(page, 'signInSubmit')
  await expect(page.getByText('Incorrect Password')).toBeVisible()

  // Some services refuse in an answer that succeeds.
  await failNext(page.request, { path: '/mds-api/v1/member/login', status: 200, body: { code: 'BAD_CREDENTIALS' } })
  await password.fill('nor this one')
  // Listens before the press, so a quick answer is not missed. The message of the first refusal
  // may still be on the screen, so its text alone would not prove that the second answer has come.
  const refusal = answerTo(page, '/mds-api/v1/member/login')
  await press(page, 'signInSubmit')
  await refusal
  await expect(page.getByText('Incorrect Password')).toBeVisible()
  // Neither of the two refusals may have let a purchase through.
  expect(await requestsTo(page.request, '/bidding/buy-it-now')).toEqual([])

  // A service that fails is not a wrong password: the same entry is sent again and must bring a
  // different message.
  await failNext(page.request, { path: '/mds-api/v1/member/login', status: 503 })
  await press(page, 'signInSubmit')
  await expect(page.getByRole('dialog').getByRole('alert')).toHaveText(/^An error occurred/)

  // Whoever closes the dialog while the password is checked has changed his mind.
  const { isOut, letThrough } = await holdRequests(page, '/mds-api/v1/member/login', 1)
  await password.fill(PASSWORD)
  // Has to listen before the held request is let through, or the late answer could pass unnoticed.
  const lateAnswer = answerTo(page, '/mds-api/v1/member/login')
  await press(page, 'signInSubmit')
  // The dialog may be closed only once the request is on its way; closed sooner, there would be no
  // check to give up.
  await isOut
  await press(page, 'closeDialog')
  letThrough()
  // The empty list below counts for something only after the answer has come, since a purchase
  // would follow from it.
  await lateAnswer
  expect(await requestsTo(page.request, '/bidding/buy-it-now')).toEqual([])

  await press(page, 'confirmCommitment')
  await password.fill(PASSWORD)
  // The two presses fall on the step that both checks the password and buys; one purchase must
  // come of them.
  await pressTwice(page, 'signInSubmit')
  await expect(sheet(page)).toContainText('Purchase Successful!')
  await press(page, 'closeOutcome')
  await expect(inSight(page, 'bidBarButton')).toHaveText('Pay Now')
  expect(await requestsTo(page.request, '/bidding/buy-it-now')).toMatchObject([{ lotNumber: lot.number, bidAmount: lot.buyNow }])
})

test('an offer: above the minimum refused, made, raised, and the seller’s accepted', async ({ page, sandbox }) => {
  const anna = memberOf(sandbox, 'anna')
  // The gap of more than 1,000 keeps the offers below between bid and price. With a bid of 4,000
  // and a price of 6,000, 6,100 is refused, and 5,500 and then 5,800 are taken.
  const lot = findLot(sandbox, 'QXVLUS', (each, state) => state === 'open' && each.byOwner && each.buyNow > each.currentBid + 1000 && !each.offers.has(anna.number))
  await page.goto('/')
  await signIn(page)
  await openLot(page, lot)
  await press(page, 'bidBarButton')
  await press(page, 'makeAnOfferButton')
  await typeAmount(page, 'offer', lot.buyNow + 100)
  await press(page, 'confirmCommitment')
  await expect(page.getByRole('alert')).toHaveText('Your current offer is more than the minimum bid.')
  await typeAmount(page, 'offer', lot.buyNow - 500)
  await press(page, 'confirmCommitment')
  await expect(sheet(page)).toContainText('Success! Your offer has been made!')
  await press(page, 'closeOutcome')

  await press(page, 'bidBarButton')
  await press(page, 'raiseOfferButton')
  await typeAmount(page, 'offer', lot.buyNow - 200)
  await press(page, 'confirmCommitment')
  // Offers are kept by member number, so the raised one replaces the first. The sandbox is asked
  // until the new amount has arrived.
  await expect.poll(() => sandbox.world().lot(lot.number)!.offers.get(anna.number)?.amount).toBe(lot.buyNow - 200)
  await press(page, 'closeOutcome')

  // It binds, though it is no bid: lists tell it too.
  await page.goto('/')
  // Searches by make, model and year, to reach the lot through a list and not by its own page.
  await searchFor(page, `${lot.model.make} ${lot.model.model} ${lot.year}`)
  await expect(inSight(page, `lot_${lot.number}`)).toContainText(`Your Offer: $${(lot.buyNow - 200).toLocaleString('en-US')}`)
  await inSight(page, `lot_${lot.number}`).click()

  await press(page, 'bidBarButton')
  // Takes the seller's price in place of the member's own offer, which is why payment is due at
  // once.
  await press(page, 'acceptOfferButton')
  await press(page, 'confirmCommitment')
  await expect(sheet(page)).toContainText('Thanks for accepting Make an offer for this lot.')
  await press(page, 'closeOutcome')
  await expect(inSight(page, 'bidBarButton')).toHaveText('Pay Now')
})

// The same course runs once for each site, with the texts that its language shows.
for (const { site, accepted, waiting } of [
  { site: { siteCode: 'QXVLUS', languageCode: 'en-US' }, accepted: 'Payment Due', waiting: 'Awaiting Seller Response' },
  { site: { siteCode: 'QXVLDE', languageCode: 'de-de' }, accepted: 'Zahlung fällig', waiting: 'Antwort des Verkäufers ausstehend' },
]) {
  test.describe(site.siteCode, () => {
    test.use({ site })

    test('a seller’s counter-offer: stay, raise, accept', async ({ page, sandbox }) => {
      const anna = memberOf(sandbox, 'anna')
      // True for lots on which the seller has answered this member's winning bid with a higher
      // demand.
      const isCountered = ({ outcome }: Lot) => outcome?.buyer === anna.number && outcome.stage === 'countered'
      const first = findLot(sandbox, site.siteCode, isCountered)
      // Another lot than the first, told apart by identity. The site needs two such lots, or the
      // search finds none.
      const second = findLot(sandbox, site.siteCode, (lot) => isCountered(lot) && lot !== first)
      await page.goto('/')
      await signIn(page)
      await openLot(page, first)
      await press(page, 'bidBarButton')
      // Staying with the bid is an answer too: it goes to the seller, and the status then waits
      // for him.
      await press(page, 'keepCurrentBid')
      await press(page, 'confirmCommitment')
      await press(page, 'closeOutcome')
      await expect(inSight(page, 'bidStatusText')).toHaveText(waiting)

      await openLot(page, second)
      await press(page, 'bidBarButton')
      await press(page, 'counterBidButton')
      // Stepping back from the raise leads to the choice, from which the same way can be taken
      // again.
      await press(page, 'sheetBack')
      await press(page, 'counterBidButton')
      await press(page, 'confirmCommitment')
      await press(page, 'closeOutcome')
      await expect(inSight(page, 'bidStatusText')).toHaveText(waiting)

      // The lot on which the member stayed is opened once more: having answered the seller does
      // not keep him from accepting later.
      await openLot(page, first)
      await press(page, 'bidBarButton')
      await press(page, 'acceptCounterBid')
      // The seller asks for more while the member reads: he buys at no price that he has not seen.
      first.reserve += 20_000
      // Coming back brings the raised demand to a confirmation opened at the old price, so its
      // button is locked.
      await leaveAndReturn(page)
      await expect(inSight(page, 'confirmCommitment')).toBeDisabled()
      // Choosing to accept anew opens the confirmation with the present price, and that one can be
      // pressed.
      await press(page, 'sheetBack')
      await press(page, 'acceptCounterBid')
      await press(page, 'confirmCommitment')
      await press(page, 'closeOutcome')
      await expect(inSight(page, 'bidStatusText')).toHaveText(accepted)
    })
  })
}

test('a member without a licence reads why, and what to do', async ({ page, sandbox }) => {
  await page.goto('/')
  await signIn(page, 'licence')
  // Any lot open to bids serves here, since it is the member and not the lot that stands in the
  // way.
  await openLot(page, findLot(sandbox, 'QXVLUS', isNew))
  await press(page, 'bidEligibility')
  await expect(page.getByRole('dialog')).toContainText('you don’t have the proper business license')
  await press(page, 'closeDialog')

  // The sheet says it before anybody types.
  await press(page, 'bidBarButton')
  await expect(inSight(page, 'mayNotBid')).toContainText('you don’t have the proper business license')
  // There is no bid button at all, so no amount can be sent in vain.
  await expect(inSight(page, 'maxBidButton')).toHaveCount(0)
  await inSight(page, 'mayNotBid').getByRole('button').first().click()
  await expect(page.getByRole('heading', { name: 'My Documents' })).toBeVisible()

  // Whoever has put it right bids when he comes back.
  memberOf(sandbox, 'licence').noLicence = false
  // Returns from the documents to the lot. The flag was cleared in the meantime, so the sheet must
  // ask anew and not repeat the old reason.
  await page.goBack()
  await press(page, 'bidBarButton')
  await expect(inSight(page, 'maxBidButton')).toBeVisible()
})

test('a suspended member is sent to Member Services, by the refusal of a bid too', async ({ page, sandbox }) => {
  await page.goto('/')
  await signIn(page, 'suspended')
  const lot = findLot(sandbox, 'QXVLUS', isNew)
  await openLot(page, lot)
  await press(page, 'bidEligibility')
  await expect(page.getByRole('dialog')).toContainText('There may be an issue with your Membership account')
  await press(page, 'closeDialog')
  await press(page, 'bidBarButton')
  await expect(inSight(page, 'mayNotBid').getByRole('button', { name: 'Contact Member Services' })).toBeVisible()

  // Who was suspended a moment ago hears it from the service.
  const member = memberOf(sandbox, 'suspended')
  member.suspended = false
  // The reload lets the page see a member in good standing, without which it would offer no bid.
  await page.reload()
  await openLot(page, lot)
  await press(page, 'bidBarButton')
  // No amount is typed: the one that the field suggests is enough to reach the confirmation.
  await press(page, 'maxBidButton')
  // Falls between the opened confirmation and its press, so the page cannot know and the service
  // has to refuse.
  member.suspended = true
  await press(page, 'confirmCommitment')
  await expect(sheet(page)).toContainText('contact Member Services')
})

test('who has not accepted the terms does it where he confirms his bid', async ({ page, sandbox }) => {
  const lot = findLot(sandbox, 'QXVLUS', isNew)
  const member = memberOf(sandbox, 'ben')
  await page.goto('/')
  await signIn(page, 'ben')
  member.termsOpen = true
  // Loads the application anew and straight at the lot, now that the terms are open; they were set
  // open after the sign-in so as not to disturb it.
  await page.goto(`/?link=vyrdaapp://LOTDETAILS/${lot.number}`)
  await press(page, 'bidBarButton')
  await press(page, 'maxBidButton')
  // This press does not place the bid yet but brings up the terms. After they are accepted, the
  // second press sends it.
  await press(page, 'confirmCommitment')
  await press(page, 'acceptTerms')
  await press(page, 'confirmCommitment')
  await expect(sheet(page)).toContainText('You have successfully placed your bid')
  // Asks the lot itself, as the bid must have reached the service and not just the screen.
  expect(lot.maxBids.has(member.number)).toBe(true)
})

test('a bid on a lot that was sold in the meantime is refused, and nothing more is offered; who wants to buy one reads the same', async ({ page, sandbox }) => {
  // A high bidder is asked for so that there is somebody to whom the lot can be awarded below.
  const lot = findLot(sandbox, 'QXVLUS', (each, state) => isNew(each, state) && each.highBidder > 0)
  await page.goto('/')
  await signIn(page)
  await openLot(page, lot)
  await press(page, 'bidBarButton')
  await typeAmount(page, 'maxBid', 24000)
  await press(page, 'maxBidButton')
  // Sold after the confirmation has opened: the page still offers the bid, and the refusal comes
  // from the service.
  sandbox.world().award(lot, 'sold')
  await press(page, 'confirmCommitment')
  await expect(sheet(page)).toContainText('Lot is already sold')
  await expect(inSight(page, 'changeBid')).toHaveCount(0)
  await press(page, 'closeOutcome')
  await expect(sheet(page)).toHaveCount(0)

  const priced = findLot(sandbox, 'QXVLUS', (each, state) => isNew(each, state) && each.highBidder > 0 && each.buyNow > 0)
  await openLot(page, priced)
  await press(page, 'bidBarButton')
  await press(page, 'buyItNowButton')
  // The same moment for a purchase, between the opened confirmation and its press.
  sandbox.world().award(priced, 'sold')
  await press(page, 'confirmCommitment')
  await expect(sheet(page)).toContainText('This Lot is Sold')
})

test('a lot that was lost leads to others like it', async ({ page, sandbox }) => {
  const anna = memberOf(sandbox, 'anna')
  await page.goto('/')
  await signIn(page)
  // The member has bid, the lot is decided, and somebody else is the buyer: the three together
  // make it lost for her.
  await openLot(page, findLot(sandbox, 'QXVLUS', (lot) => lot.maxBids.has(anna.number) && Boolean(lot.outcome) && lot.outcome?.buyer !== anna.number))
  await expect(inSight(page, 'bidStatusView')).toContainText(/Sold.*Last Bid \$[\d,]+/)
  await expect(bar(page)).toContainText('All bidding for this vehicle has ended')
  await press(page, 'bidBarButton')
  // Takes a row that can be seen, since rows of a screen lying behind may still be in the
  // document.
  await expect(page.locator('[data-testid^="lot_"]:visible').first()).toBeVisible()
})

test.describe('in Germany', () => {
  test.use({ site: { siteCode: 'QXVLDE', languageCode: 'de-de' } })

  test('the first bid names a maximum alone: nobody confirms a start that the service never hears of', async ({ page, sandbox }) => {
    // With no bid so far, this is the case in which a starting bid could be asked for.
    const lot = findLot(sandbox, 'QXVLDE', (each, state) => isNew(each, state) && each.currentBid === 0)
    await page.goto('/')
    await signIn(page)
    await openLot(page, lot)
    await press(page, 'bidBarButton')
    // The field must suggest an amount that can be bid, although the current bid is 0.
    await expect(inSight(page, 'maxBidViewContainer').getByTestId('bidTextInputBox')).not.toHaveValue('0')
    await expect(inSight(page, 'startingBidViewContainer')).toHaveCount(0)
    await typeAmount(page, 'maxBid', 1500)
    await press(page, 'maxBidButton')
    // Here the full stop parts the thousands: 1500 is written €1.500 EUR.
    await expect(inSight(page, 'confirmBidPanelView')).toContainText('€1.500 EUR')
    await press(page, 'confirmCommitment')
    await expect(inSight(page, 'closeOutcome')).toBeVisible()
    expect(lot.maxBids.get(memberOf(sandbox, 'anna').number)).toBe(1500)
  })

  test('buying at once takes no password', async ({ page, sandbox }) => {
    const lot = findLot(sandbox, 'QXVLDE', (each, state) => isNew(each, state) && each.buyNow > 0)
    await page.goto('/')
    await signIn(page)
    await openLot(page, lot)
    await press(page, 'bidBarButton')
    // The next button comes up under the finger: a double tap only leads there.
    await tapTwice(page, inSight(page, 'buyItNowButton'), 250)
    await expect(inSight(page, 'confirmPurchasePanelView')).toContainText(`€${lot.buyNow.toLocaleString('de-DE')} EUR`)
    // The second tap has landed on the confirmation that took the button's place, and must not
    // have bought the lot.
    expect(await requestsTo(page.request, '/lot/buyitnow')).toEqual([])
    await pressTwice(page, 'confirmCommitment')
    await expect(sheet(page)).toContainText('Kauf erfolgreich!')
    // Two quick presses on the confirmation itself still make one purchase.
    expect(await requestsTo(page.request, '/lot/buyitnow')).toHaveLength(1)
  })

  test('an offer goes to the owner of a lot', async ({ page, sandbox }) => {
    const lot = findLot(sandbox, 'QXVLDE', (each, state) => isNew(each, state) && !each.seller.insurance && each.buyNow > each.currentBid + 1000)
    // The search above leaves out lots sold by their owner, so a new one is turned into such a
    // lot. That has to happen before the page reads it.
    Object.assign(lot, { byOwner: true, takesOffers: true })
    await page.goto('/')
    await signIn(page)
    await openLot(page, lot)
    await press(page, 'bidBarButton')
    await press(page, 'makeAnOfferButton')
    await typeAmount(page, 'offer', lot.buyNow - 500)
    await expect(inSight(page, 'makeAnOfferPanelView')).toContainText('anna@example.com')
    await press(page, 'confirmCommitment')
    await expect(sheet(page)).toContainText('Ihr Angebot wurde abgegeben!')
    expect(lot.offers.get(memberOf(sandbox, 'anna').number)?.amount).toBe(lot.buyNow - 500)
  })
})

test.describe('in Britain', () => {
  test.use({ site: { siteCode: 'QXVLUK', languageCode: 'en-UK' } })

  test('a bid names the tax that comes on top; a visitor signs in first', async ({ page, sandbox }) => {
    const lot = findLot(sandbox, 'QXVLUK', (each, state) => isNew(each, state) && each.number % 4 === 0)
    await page.goto('/')
    // Opened without signing in: the lot can be read, and the sign-in is asked for when the bid
    // button is pressed.
    await openLot(page, lot)
    await press(page, 'bidBarButton')
    await fillInSignIn(page, 'anna')
    // Pressed again because the sign-in led back to the lot and not into the sheet.
    await press(page, 'bidBarButton')
    await press(page, 'maxBidButton')
    // The amount is the suggested one and so left open. The \s also matches a space that does not
    // break, which formatted prices may hold.
    await expect(inSight(page, 'confirmBidPanelView')).toContainText(/£[\d,]+\sGBP \+VAT/)
  })
})
