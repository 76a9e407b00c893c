/*
 * Plays live sales in the browser against the sandbox, with the test itself as auctioneer and as
 * rival. Events are posted to the sandbox, the page is left to hear of them over its own line, and
 * the expectations then wait for what it shows. The sandbox's world is also open to the tests
 * directly, to look up the lot on the block or to change a member. Most tests sign in and enter
 * through one shared step that brings the sale to a standstill, so that what follows is caused by
 * the test. Events and failures have to be set in the order given, since the page reacts to them
 * while the test goes on.
 */
import type { Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/startSandbox'
import { siteOf, type SiteCode } from '../sandbox/data/sites'
import { button, fail, failNext, fillInSignIn, inSight, message, pressTwice, reachByKeys, signIn, title } from './steps'
import { expect, test, watchErrors } from './test'

/**
 * Locators look for their element anew at each use, so a test may take these once and keep them
 * while the sale changes. The bid button goes by two ids: after the plus button has raised the
 * amount it is found as monsterBid.
 */
const dock = (page: Page) => ({
  standing: inSight(page, 'LiveAuction_bidStatus'),
  price: inSight(page, 'LiveAuction_currentBid'),
  bid: inSight(page, /^(bidEligible|monsterBid)$/),
  note: inSight(page, 'LiveAuction_note'),
})

/**
 * A site in the wish replaces QXVLUS, because it is spread last. The promise ends with the
 * sandbox's answer, not with the page having heard the event, so an expectation on the page has to
 * follow before the next step builds on it.
 */
const tell = (page: Page, wish: object) => page.request.post('/sandbox/sale', { data: { site: 'QXVLUS', ...wish } })

/** Whoever presses sooner after a rival's bid has not seen it. */
const TIME_TO_READ = 300

/** The lot on the block, or the first of a sale that nobody has watched yet. */
const liveLot = (sandbox: Sandbox, site: SiteCode) => {
  // Looked up again at each call, since another lot is live once this one is sold. If none is
  // live, the caller fails at the first property it reads.
  const world = sandbox.world()
  return world.lotsOf(siteOf(site)!).find((lot) => world.stateOf(lot) === 'live')!
}
const saleRow = (page: Page, sandbox: Sandbox, site: SiteCode = 'QXVLUS') => inSight(page, `sale_${liveLot(sandbox, site).yard.number}`)

/** Enters the sale under way from the list of auctions; from then on nothing happens there by itself. */
async function joinSale(page: Page, sandbox: Sandbox, site: SiteCode = 'QXVLUS') {
  await inSight(page, /_Auctions$/).click()
  await saleRow(page, sandbox, site).click()
  await expect(dock(page).standing).toBeVisible()
  // Speed and bid go in one post: the sale stands still, and there is a fresh price to wait for.
  // The price is read from the world once, after the post has been answered; only the text of the
  // page is looked at repeatedly. A current bid of 1050 is looked for as "1,050". Once it is
  // there, the page has heard the event and the test may go on.
  await tell(page, { site, speed: 0, event: 'rival' })
  await expect(dock(page).price).toContainText(liveLot(sandbox, site).currentBid.toLocaleString('en-US'))
  await expect(dock(page).bid).toBeEnabled()
}

test('a member bids, is outbid, bids again and wins; the lot is among those won', async ({ page, sandbox }) => {
  // Set up before the first page is opened, so that errors during loading count as well.
  const errors = watchErrors(page)
  await page.goto('/')
  await signIn(page)
  await joinSale(page, sandbox)
  const { standing, price, bid } = dock(page)
  // Kept now, because the block shows another lot after the sale of this one, and the number is
  // needed at the end to find it among those won.
  const lot = (await inSight(page, 'LiveAuction_lotNumber').textContent())!.match(/\d{8}/)![0]
  await expect(standing).toHaveText('You have not bid.')

  // The button names the amount it would send: "Bid $1,050" leaves " $1,050". The space in front
  // does no harm, as toHaveText evens out white space when it compares with a string.
  const asked = (await bid.textContent())!.replace('Bid', '')
  const place = await bid.boundingBox()
  await bid.click()
  await expect(standing).toHaveText("You're winning!")
  await expect(price).toHaveText(asked)
  await tell(page, { event: 'rival' })
  await expect(standing).toHaveText('Outbid!')
  // Position and size must be the same as before the first bid, or a finger on its way to the
  // button could miss it when the standing changes. This comparison looks once and does not wait,
  // so it comes after "Outbid!" is there.
  expect(await bid.boundingBox()).toEqual(place)
  await page.waitForTimeout(TIME_TO_READ)
  await bid.click()
  await expect(standing).toHaveText("You're winning!")
  await tell(page, { event: 'sold' })
  await expect(standing).toHaveText('You won!')

  await inSight(page, 'leaveAuctions').click()
  await expect(page.getByRole('alertdialog')).toContainText('leave this auction')
  await button(page, 'Yes').click()
  await expect(title(page, 'Auctions')).toBeVisible()
  await page.goBack()
  await inSight(page, /_Won Lots$/).click()
  // The number may stand in several places of the document. Exactly one of them may be visible,
  // since toBeVisible fails on a locator with several matches.
  await expect(page.getByText(lot).filter({ visible: true })).toBeVisible()
  expect(errors).toEqual([])
})

test('a finger that is down while a rival bids sends what it has seen, and nothing more', async ({ page, sandbox }) => {
  await page.goto('/')
  await signIn(page)
  await joinSale(page, sandbox)
  const { bid, note, standing } = dock(page)
  const seen = (await bid.textContent())!.replace('Bid', '')
  // The press is taken apart into down and up, because click() would leave no room for the rival's
  // bid between them.
  await bid.hover()
  await page.mouse.down()
  await tell(page, { event: 'rival' })
  // The finger is lifted only after the button shows another amount. Sooner, the release could
  // overtake the rival's bid and pass as an ordinary one.
  await expect(bid).not.toContainText(seen)
  await page.mouse.up()
  await expect(note).toHaveText(`Your bid of ${seen} was not taken.`)
  // The note names the old amount, and this line makes sure that the new one was not bid in its
  // place.
  await expect(standing).toHaveText('You have not bid.')
})

test('Ved4U answers rivals up to the amount in the box, then goes off', async ({ page, sandbox }) => {
  await page.goto('/')
  await signIn(page)
  await joinSale(page, sandbox)
  const { standing, note } = dock(page)
  // Four steps up put the amount in the box above the one asked for, which leaves room to answer a
  // rival.
  for (let step = 0; step < 4; step += 1) await inSight(page, 'liveAuction_plus_button').click()
  await expect(inSight(page, 'monsterBid')).toBeVisible()
  await inSight(page, 'disableVed4U').click()
  await expect(standing).toHaveText("You're winning!")
  // Taken from the world while the page says that the member leads, so the test need not know how
  // the sandbox names him.
  const leader = liveLot(sandbox, 'QXVLUS').highBidder
  await tell(page, { event: 'rival' })
  // Polled, because the answer to the rival is given by way of the page and takes a moment to
  // reach the world.
  await expect.poll(() => liveLot(sandbox, 'QXVLUS').highBidder).toBe(leader)
  await expect(standing).toHaveText("You're winning!")
  await expect(note).toContainText(/^My Max Bid \$/)
  // Unlike 'rival', this bid is not answered: the member stays outbid, and the switch is found
  // again under the id it had before it was pressed.
  await tell(page, { event: 'monster' })
  await expect(standing).toHaveText('Outbid!')
  await expect(inSight(page, 'disableVed4U')).toBeVisible()
})

test('without a line nobody bids; once it is back the sale has caught up', async ({ page, context, sandbox }) => {
  await page.goto('/')
  await signIn(page)
  await joinSale(page, sandbox)
  const { standing, price, bid } = dock(page)
  const before = await price.textContent()
  // The refusal is set before the line is cut and stays until it is deleted. In the other order
  // the page could be connected again before anyone saw the words.
  await fail(page.request, { path: '/live', status: 503 })
  await tell(page, { event: 'drop' })
  await expect(standing).toHaveText('No network connection.')
  // Without a line the button is gone altogether, not just disabled.
  await expect(bid).toHaveCount(0)
  await page.request.delete('/sandbox/failures')
  await tell(page, { event: 'rival' })
  await expect(standing).toHaveText('You have not bid.')
  // The rival's bid came after the cut, so a price that differs from the one before shows that the
  // page has caught up and does not go on with what it knew.
  await expect(price).not.toHaveText(before!)
  await expect(bid).toBeEnabled()

  // A line that came back at once could do so between two looks.
  await fail(page.request, { path: '/live', status: 503 })
  await tell(page, { event: 'silence' })
  await expect(standing).toHaveText('No network connection.')
  await page.request.delete('/sandbox/failures')
  await expect(bid).toBeEnabled()

  await context.setOffline(true)
  await expect(standing).toHaveText('No network connection.')
  // A message would come now, and say it once more.
  await page.waitForTimeout(300)
  // This is content with the first look that finds no message, so it proves something only after
  // the pause above.
  await expect(message(page)).toHaveCount(0)
  await context.setOffline(false)
  await expect(bid).toBeEnabled()
})

test('a maximum bid on a coming lot leads, until a rival allows more', async ({ page, sandbox }) => {
  await page.goto('/')
  await signIn(page)
  await joinSale(page, sandbox)
  await inSight(page, 'showRemainingLots').click()
  // The locator means the fourth row, whichever lot is there. It stays the same lot because the
  // sale stands still, and its number comes out of the row's id. It is made a number since it is
  // sent as JSON later.
  const row = inSight(page, /^upcomingLot_/).nth(3)
  const lot = Number((await row.getAttribute('data-testid'))!.split('_')[1])
  // The bid button may come up under the finger: a second tap does not bid the amount that is proposed.
  await row.getByTestId('placeMaxBidButton').evaluate(async (open: HTMLElement) => {
    // Looked up anew in every frame until the button is there, and pressed at once from within the
    // page. A click by Playwright would first wait for the button to stand still, and come too
    // late to be such a second tap.
    const bid = () => document.querySelector<HTMLElement>('[data-testid=sendMaxBid]')
    open.click()
    while (!bid()) await new Promise(requestAnimationFrame)
    bid()!.click()
  })
  await inSight(page, 'bidTextInputBox').fill('1030')
  // 1030 is not offered as typed: the button comes down to $1,000, and that is the amount the row
  // shows afterwards. Pressed twice, it has to end like a single bid, with no message about a
  // second one.
  await expect(inSight(page, 'sendMaxBid')).toHaveText('Bid $1,000')
  await pressTwice(page, 'sendMaxBid')
  await expect(row.getByRole('img', { name: 'Winning' })).toBeVisible()
  await expect(row).toContainText('$1,000')
  await expect(message(page)).toHaveCount(0)
  await tell(page, { event: 'prebid', lot })
  await expect(row.getByRole('img', { name: 'Outbid' })).toBeVisible()
  await page.goBack()
  await inSight(page, 'showRemainingLots').click()
  // The list was closed and opened again, so the member's own maximum has to be there without the
  // sheet in which it was typed.
  await expect(row.getByTestId('placeMaxBidButton')).toContainText('Max Bid: $')

  await row.getByTestId('lotDescription').click()
  await button(page, 'View Lot on the Block').click()
  await expect(dock(page).standing).toBeVisible()
})

test('a guest is asked to sign in; who owes membership fees is signed out, and another member signs in over the sale', async ({ page, sandbox }) => {
  // Whoever comes in after three bids is not told that he has not bid.
  await tell(page, { speed: 0, event: 'rival' })
  await page.goto('/')
  await inSight(page, /_Auctions$/).click()
  await saleRow(page, sandbox).click()
  await expect(page.getByRole('dialog')).toContainText('Please sign in to your account to view auctions.')
  await page.getByTestId('auctionSignIn').click()
  await fillInSignIn(page, 'fees')
  await saleRow(page, sandbox).click()
  await expect(dock(page).standing).toContainText('Membership fees are due.')
  await inSight(page, 'liveAuctionSignIn').click()
  await fillInSignIn(page, 'anna')
  await expect(dock(page).bid).toBeVisible()
  // The second member signed in without going back to the list: the same sale now offers the bid
  // button in place of the sign-in.
  await expect(inSight(page, 'liveAuctionSignIn')).toHaveCount(0)
  await expect(dock(page).standing).toHaveText('You have not bid.')
})

test('the auctioneer hears which bids come from the yard', async ({ page, context, sandbox }) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation(liveLot(sandbox, 'WRKHUS').yard)
  const sent: string[] = []
  // A page reports only those sockets that are opened after the listener is there, so this comes
  // before goto. A payload may be text or bytes; String makes text of both.
  page.on('websocket', (line) => line.on('framesent', ({ payload }) => sent.push(String(payload))))
  await page.goto('/?brand=WRKHUS')
  await signIn(page)
  // A sign-out forgets where the member was.
  await page.getByTestId('signout').click()
  await fillInSignIn(page, 'anna')
  // The wait begins before the sale is entered, because the answer comes on the way in and would
  // be missed afterwards. It is awaited before the bid, so that the yard is known by then.
  const place = page.waitForResponse(/\/yards\//)
  await joinSale(page, sandbox, 'WRKHUS')
  await place
  await dock(page).bid.click()
  await expect(dock(page).standing).toHaveText("You're winning!")
  // The list must have exactly one entry, so a bid that was sent twice fails here too.
  expect(sent.filter((frame) => frame.includes('"tag":"bid"'))).toEqual([expect.stringContaining('IPADDRESS')])
})

test('the sale ends, and says so', async ({ page, sandbox }) => {
  await page.goto('/')
  await signIn(page)
  await joinSale(page, sandbox)
  await inSight(page, 'showRemainingLots').click()
  // The buttons must have been seen once; that they are gone after the end would mean nothing
  // otherwise.
  await expect(inSight(page, 'placeMaxBidButton').first()).toBeVisible()
  await tell(page, { event: 'end' })
  await expect(page.getByRole('alertdialog')).toContainText('Auction has ended')
  await expect(inSight(page, 'placeMaxBidButton')).toHaveCount(0)
  await button(page, 'OK').click()
  await expect(page.getByText('Auction Ended').filter({ visible: true })).toBeVisible()
  await button(page, 'OK').click()
  await expect(title(page, 'Auctions')).toBeVisible()
})

test('after a reload the member is back in the sale; a login that fails once shuts him out of nothing', async ({ page, sandbox }) => {
  await page.goto('/')
  await signIn(page)
  await joinSale(page, sandbox)
  // Set after the sign-in, so that the failure meets the login made by the reload. The page has to
  // get over one failure without help; two in a row are the case of a later test.
  await failNext(page.request, { path: '/g2/api/v1/buyer/login/', status: 503 })
  await page.reload()
  await expect(dock(page).bid).toBeEnabled()
  await dock(page).bid.click()
  await expect(dock(page).standing).toHaveText("You're winning!")

  // Whoever comes in hears three bids, and nobody tells him that he has not bid.
  for (let rival = 0; rival < 3; rival += 1) await tell(page, { event: 'rival' })
  await page.reload()
  await expect(dock(page).standing).toHaveText('On the Block')
})

test('who has not accepted the terms does it in the sale; once his allowance is spent elsewhere he reads why no bid is taken', async ({ page, sandbox }) => {
  await page.goto('/')
  await signIn(page)
  // This is the sandbox's own object: what is changed on it counts from the next request on. The
  // terms are opened after the sign-in, so that the question comes up in the sale.
  const anna = sandbox.world().members.find(({ user }) => user === 'anna')!
  anna.termsOpen = true
  await inSight(page, /_Auctions$/).click()
  await saleRow(page, sandbox).click()
  await inSight(page, 'acceptTerms').click()
  await expect(dock(page).bid).toBeEnabled()
  await tell(page, { speed: 0 })
  // Changed once the button is enabled, so that the refusal comes as the answer to a bid.
  anna.allowance = { lots: 0, amount: 100000 }
  await dock(page).bid.click()
  await expect(dock(page).note).toHaveText('This bid exceeds your bid limits')
})

test('nobody gets into a sale whose login fails, until he tries again', async ({ page, sandbox }) => {
  await page.goto('/')
  await signIn(page)
  await inSight(page, /_Auctions$/).click()
  // Two failures are one more than the page gets over by itself: it gives up and says so, and the
  // third login, made by "Try Again", succeeds.
  await fail(page.request, { path: '/g2/api/v1/buyer/login/', status: 503, times: 2 })
  await saleRow(page, sandbox).click()
  await expect(page.getByText('Unable to join the auction. Please try reloading.')).toBeVisible()
  await button(page, 'Try Again').click()
  await expect(dock(page).bid).toBeVisible()
})

test('going back closes what lies over the lot, and asks only then whether to leave', async ({ page, sandbox }) => {
  await page.goto('/')
  await signIn(page)
  await joinSale(page, sandbox)
  const leaving = page.getByRole('alertdialog')
  const facts = page.getByRole('heading', { name: 'Lot Details' }).filter({ visible: true })
  await inSight(page, 'LiveAuction_lotInfoIcon').click()
  await expect(facts).toBeVisible()
  await page.goBack()
  await expect(facts).toHaveCount(0)
  await inSight(page, 'sound').click()
  await expect(inSight(page, 'soundCues')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(inSight(page, 'soundCues')).toHaveCount(0)
  await expect(leaving).toHaveCount(0)
  // Nothing lies over the lot any more, so the same step back that closed the details now asks.
  await page.goBack()
  await expect(leaving).toContainText('leave this auction')
})

test.describe('on a tablet', () => {
  test.use({ viewport: { width: 1024, height: 768 } })

  test('the page of the next lot takes the keys from the sale below, and gives way when that lot is called', async ({ page, sandbox }) => {
    await page.goto('/')
    await signIn(page)
    await joinSale(page, sandbox)
    // At this width the coming lots are in sight without being opened first. The second one is
    // taken, and its number kept, to recognise it when it is called.
    const next = inSight(page, /^upcomingLot_/).nth(1)
    const number = (await next.getAttribute('data-testid'))!.split('_')[1]!
    await reachByKeys(page, dock(page).bid)
    await next.press('Enter')
    await expect(page.getByTestId('lotOverSale').filter({ visible: true })).toBeVisible()
    await page.keyboard.press('Tab')
    await expect(page.getByTestId('lotOverSale').locator(':focus')).toHaveCount(1)
    // Focus given by script must not reach the sale either, while the lot's page lies over it. The
    // same call succeeds below, once that page is closed.
    await dock(page).bid.focus()
    await expect(dock(page).bid).not.toBeFocused()
    await inSight(page, 'sound').click()
    await expect(inSight(page, 'soundCues')).toBeVisible()
    await page.keyboard.press('Escape')
    await expect(inSight(page, 'soundCues')).toHaveCount(0)
    // One Escape closes one layer: the first took the sound menu, this one takes the lot's page.
    await page.keyboard.press('Escape')
    await expect(page.getByTestId('lotOverSale')).toHaveCount(0)
    await dock(page).bid.focus()
    await expect(dock(page).bid).toBeFocused()

    await next.press('Enter')
    await page.keyboard.press('Tab')
    await expect(page.getByTestId('lotOverSale').locator(':focus')).toHaveCount(1)
    // The speed is needed as well as the event: at 0 the sale would stand still after this lot,
    // and the next would not be called.
    await tell(page, { event: 'sold', speed: 4 })
    await expect(inSight(page, 'LiveAuction_lotNumber')).toContainText(number)
    await expect(page.getByTestId('lotOverSale').filter({ visible: true })).toHaveCount(0)
    await page.keyboard.press('Tab')
    // The focus was inside the page that has just gone. The next Tab has to go on in the sale, to
    // the right of the list: if a row starts at 16 and is 344 wide, the focused element must start
    // at 360 or beyond.
    const listEnds = await next.boundingBox().then((row) => row!.x + row!.width)
    expect((await page.locator(':focus').boundingBox())!.x).toBeGreaterThanOrEqual(listEnds)
  })
})
