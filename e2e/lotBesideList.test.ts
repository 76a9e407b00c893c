/*
 * Tests the wide layout, in which a list and the page of one lot stand side by side and must
 * agree. The tests press, type and scroll in the browser, then compare row, title and lot page.
 * Failures and held requests are arranged before the step that triggers the request, since they
 * have to be in place when it is made. Some tests also read or change the sandbox's world, and
 * look at the requests it received to see what was really sent.
 */
import { button, failNext, holdRequests, inSight, lotRows, requestsTo, searchFor, signIn, title } from './steps'
import { expect, test, watchErrors } from './test'

test.use({ viewport: { width: 1024, height: 768 } })

test('rows pressed quickly, also beyond the twentieth: list, title and page show the same lot', async ({ page }) => {
  const errors = watchErrors(page)
  await page.goto('/')
  await signIn(page)
  await searchFor(page, 'ford')
  await expect(title(page, /^1 of \d+$/)).toBeVisible()
  const list = (await inSight(page, 'searchResults').boundingBox())!
  // The wheel scrolls what is under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(list.x + 100, list.y + 300)
  // Acts and looks in one: each call turns the wheel a little further and then asks whether the
  // third page has been requested. The poll below repeats it until that is so.
  const asksForThirdPage = async () => {
    await page.mouse.wheel(0, 1500)
    return (await requestsTo(page.request, '/srch/')).some(({ pageNumber }) => pageNumber === 3)
  }
  await expect.poll(asksForThirdPage).toBe(true)
  // Each press comes before the lot of the one before is there. The list may give a row's place to another one afterwards.
  const pressed = await lotRows(page).evaluateAll((rows) =>
    (rows as HTMLElement[]).map((row) => {
      const lot = row.dataset.testid!.slice('lot_'.length)
      row.click()
      return lot
    }),
  )
  await expect(inSight(page, 'briefLotDetails')).toContainText(pressed.at(-1)!)
  // Matches 21 to 99: "20 of 57" fails, "21 of 57" passes. So the title has to count past the
  // twentieth row too.
  await expect(title(page, /^(2[1-9]|[3-9]\d) of \d+$/)).toBeVisible()
  expect(errors).toEqual([])
})

test('an offer is raised and accepted on the lot page: the list beside it follows at once', async ({ page, sandbox }) => {
  await page.goto('/')
  await signIn(page)
  await page.getByTestId('drawer').click()
  await page.getByTestId('home.my_offers').click()
  await expect(title(page, 'My Offers 5')).toBeVisible()
  const number = Number(/\d{8}/.exec(await inSight(page, 'briefLotDetails').innerText())![0])
  const row = page.getByTestId(`row_${number}`)
  const { offers } = sandbox.world().lot(number)!
  const anna = sandbox.world().members.find(({ user }) => user === 'anna')!
  // Read before anything is raised, so it is the member's present offer plus 100: 5000 becomes
  // 5100, which row and page then show as "5,100".
  const amount = offers.get(anna.number)!.amount + 100

  // In the list, for the lot that is open already, then beside it.
  await button(page, 'Raise Offer').first().click()
  await inSight(page, 'makeAnOfferPanelView').press('Escape')
  await inSight(page, 'raiseOfferButton').click()
  // \s also accepts a no-break space between amount and currency.
  await expect(inSight(page, 'makeAnOfferPanelView')).toContainText(/Seller Minimum: \$[\d,]+\sUSD/)
  await inSight(page, 'offerViewContainer').getByTestId('bidTextInputBox').fill(String(amount))
  await inSight(page, 'confirmCommitment').click()
  await inSight(page, 'closeOutcome').click()
  await expect(row).toContainText(amount.toLocaleString('en-US'))
  await expect(inSight(page, 'bidStatusText')).toContainText(amount.toLocaleString('en-US'))

  await inSight(page, 'acceptOfferButton').click()
  await inSight(page, 'confirmCommitment').click()
  await expect(inSight(page, 'bidSheet')).toContainText('Thanks for accepting')
  await inSight(page, 'closeOutcome').click()
  await expect(title(page, 'My Offers 4')).toBeVisible()
  // The row is looked up by its number, so another lot moving up into its place is not taken for
  // it.
  await expect(row).toHaveCount(0)
})

test('while a list loads, the bones of a lot stand beside it; not when it fails', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page)
  // Holds the answer back, so that the loading state lasts until letThrough and can be looked at
  // without haste.
  const search = await holdRequests(page, '/srch/')
  await searchFor(page, 'honda')
  await expect(inSight(page, 'lotSkeleton')).toBeVisible()
  await expect(lotRows(page)).toHaveCount(0)
  search.letThrough()
  await expect(inSight(page, 'lotDescription')).toBeVisible()
  await expect(inSight(page, 'lotSkeleton')).toHaveCount(0)

  await page.goto('/')
  // The request is to be held and then to fail. The skeleton has to be seen in between, as its
  // absence at the end would otherwise prove nothing.
  await failNext(request, { path: '/solrwatchlist/', status: 503 })
  const watchlist = await holdRequests(page, '/solrwatchlist/')
  await page.getByTestId('Dashboard_Watchlist').click()
  await expect(inSight(page, 'lotSkeleton')).toBeVisible()
  watchlist.letThrough()
  await expect(inSight(page, 'errorState')).toBeVisible()
  await expect(inSight(page, 'lotSkeleton')).toHaveCount(0)
})

test('without bids and pictures the lot stands; both are asked for again', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page)
  await failNext(request, { path: '/cad-api/v1/lot/details', status: 500 })
  await failNext(request, { path: '/solrlotimages/', status: 500 })
  await searchFor(page, 'honda')
  await expect(inSight(page, 'lotDescription')).toBeVisible()
  await expect(inSight(page, 'imageCarouselView')).toContainText('Error occurred while retrieving images.')
  await expect(page.getByText('Error occurred while retrieving current bid.')).toBeVisible()
  // Each failure was set for one request, so the repeated ones succeed. A single press has to
  // bring back the bids and the pictures.
  await page.getByRole('button', { name: 'Try Again' }).click()
  await expect(inSight(page, 'bidBar')).toBeVisible()
  await expect(inSight(page, 'imageCounter')).toHaveText(/^1\//)
  await inSight(page, 'picture_3').click()
  await expect(inSight(page, 'imageCounter')).toHaveText(/^3\//)
})

test('by keyboard a row leads to its lot; in the watch list the open lot stays until another one is chosen', async ({ page }) => {
  await page.goto('/')
  await signIn(page)
  await page.getByTestId('Dashboard_Watchlist').click()
  await expect(title(page, 'Watchlist')).toBeVisible()
  await lotRows(page).nth(1).focus()
  await page.keyboard.press('Enter')
  const lot = (await lotRows(page).nth(1).getAttribute('data-testid'))!.slice('lot_'.length)
  await expect(inSight(page, 'briefLotDetails')).toContainText(lot)
  await page.keyboard.press('Tab')
  // After Enter the next Tab leads to the buttons of the lot, not to the third row of the list.
  await expect(page.locator(':focus')).toHaveAccessibleName(/Calendar|Share|Watch/)

  const star = page.getByTestId('watchList').getByTestId('addToWatchlist').nth(1)
  // The lot starts out watched, so the presses take it off, put it on and take it off again. Its
  // row has to stay throughout, or the second star would belong to another lot. Only when another
  // row is chosen may it go.
  for (const isWatched of ['false', 'true', 'false']) {
    await star.click()
    await expect(star).toHaveAttribute('aria-pressed', isWatched)
    await expect(inSight(page, 'briefLotDetails')).toContainText(lot)
  }
  await lotRows(page).first().click()
  await expect(page.getByTestId(`lot_${lot}`)).toHaveCount(0)
})

test('a bid beside the list: the amount survives a refusal, the outcome a lost answer and a tablet that is turned', async ({ page, sandbox }) => {
  await page.goto('/')
  await signIn(page)
  await searchFor(page, 'honda')
  await expect(lotRows(page).nth(3)).toBeVisible()
  const world = sandbox.world()
  const listed = await lotRows(page).evaluateAll((rows) => rows.map((row) => Number((row as unknown as { dataset: { testid: string } }).dataset.testid.slice('lot_'.length))))
  // The first row is left out because its lot is opened without a press. Nobody may have a maximum
  // bid on the lot, so that the 24000 below leads.
  const lot = listed.slice(1).map((number) => world.lot(number)!).find((each) => world.stateOf(each) === 'open' && !each.maxBids.size && !each.sealed && !each.byOwner && each.title[0] !== 'B')!
  // Changes the world's own lot in place, before it is opened, so that its page offers all three
  // ways: bid, offer and purchase. The seller is copied with one field replaced.
  Object.assign(lot, { buyNow: 90_000, takesOffers: true, seller: { ...lot.seller, insurance: false } })
  await inSight(page, `lot_${lot.number}`).click()
  await expect(inSight(page, 'briefLotDetails')).toContainText(String(lot.number))
  // Who has only looked at another way may buy; who has typed a bid has to take it back.
  await inSight(page, 'makeAnOfferButton').click()
  await inSight(page, 'makeAnOfferPanelView').press('Escape')
  await inSight(page, 'buyItNowButton').click()
  await inSight(page, 'confirmPurchasePanelView').press('Escape')
  // The box for an offer has the same id, so the search is limited to the container of the maximum
  // bid.
  const amount = inSight(page, 'maxBidViewContainer').getByTestId('bidTextInputBox')
  await amount.fill('24000')
  await inSight(page, 'buyItNowButton').click()
  await expect(page.getByRole('alertdialog')).toContainText('please clear the text')
  await button(page, 'OK').click()
  // Applies to one request: the first bid is refused as a tie, the second goes through to the
  // sandbox.
  await failNext(page.request, { path: '/cad-api/v1/bidding/prelim-bid', status: 400, body: { code: 5008 } })
  const bid = async () => {
    await inSight(page, 'maxBidButton').click()
    await inSight(page, 'confirmCommitment').click()
  }
  await bid()
  await expect(inSight(page, 'bidSheet')).toContainText('Sorry, your bid tied the current maximum bid')
  await inSight(page, 'changeBid').click()
  await expect(amount).toHaveValue('24000')
  await expect(inSight(page, 'maxBidViewContainer')).toContainText('24,000')

  await inSight(page, 'deliveryCode').fill('75254')
  // The order matters: fetch lets the sandbox take the bid, then the tablet is turned, and only
  // then is the answer dropped. The page has to find out for itself that the bid was placed, and
  // show it in the other layout.
  await page.route('**/bidding/prelim-bid', async (route) => {
    await route.fetch()
    await page.setViewportSize({ width: 768, height: 1024 })
    await route.abort()
  })
  await bid()
  await expect(inSight(page, 'bidSheet')).toContainText('You have successfully placed your bid')
  await inSight(page, 'closeOutcome').click()
  await expect(inSight(page, 'bidStatusText')).toHaveText('Winning')
  await expect(inSight(page, 'deliveryCode')).toHaveValue('75254')
  // An array must match in length as well: the refused bid and the lost one, but no third. A page
  // that simply sent the lost bid again would fail here.
  expect(await requestsTo(page.request, '/bidding/prelim-bid')).toMatchObject([{ maxBid: 24000 }, { maxBid: 24000, auctionId: lot.sale!.id }])
})
