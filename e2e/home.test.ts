/*
 * Drives the home screen in a browser as guest and as member, on several screen sizes and for
 * several countries. The tests talk to a sandbox whose answers can be held back, made to fail or
 * counted, and a hold or failure is set before the load or press that sends the request. A check
 * that something is absent mostly follows a sign that the page has got far enough, because on a
 * page still loading it would pass for nothing.
 */
import type { Page } from '@playwright/test'
import { answerTo, button, fail, failNext, fillInSignIn, holdRequests, requestsTo, searchFor, signIn, title } from './steps'
import { expect, test, watchErrors } from './test'

const GERMANY = { siteCode: 'QXVLDE', languageCode: 'de-de' }

/**
 * Matches a heading such as '48 Vehicles', so waiting for it means that the count has arrived.
 */
const results = (page: Page) => page.getByRole('heading', { name: /^\d+\sVehicles$/ })

/**
 * The name is part of the test id and stays English where the label does not: in Germany 'Payments
 * Due' finds the tile labelled 'Fällige Zahlungen'.
 */
const tile = (page: Page, name: string) => page.getByTestId(`Dashboard_${name}`)

async function search(page: Page, words: string) {
  await searchFor(page, words)
  await expect(results(page)).toBeVisible()
}

/** From where to where parts of the page have jumped since it began. */
const movesOf = (page: Page) =>
  page.evaluate(
    () =>
      new Promise((done) => {
        // An entry holds the text of the part and its vertical place before and after, such as 'My
        // Bids 300 340', so a failing test shows what moved and how far.
        const moves: string[] = []
        const observer = new PerformanceObserver((list) => {
          for (const { sources } of list.getEntries() as unknown as { sources: { node?: Node; previousRect: DOMRect; currentRect: DOMRect }[] }[]) {
            for (const { node, previousRect, currentRect } of sources) moves.push(`${node?.textContent} ${previousRect.y} ${currentRect.y}`)
          }
        })
        // Buffered also delivers shifts from before the observer existed, so this can be called at
        // the end of a test.
        observer.observe({ type: 'layout-shift', buffered: true })
        // The observer is called back asynchronously; an immediate answer would be an empty list
        // even after a shift.
        setTimeout(() => done(moves), 100)
      }),
  )

// After signing out the test fills in the password alone, so it passes only if the form still
// knows the user. Errors are watched from before the first load to the end.
test('a guest finds the way in, and after a visit as a member the sign-in form itself', async ({ page }) => {
  const errors = watchErrors(page)
  await page.goto('/')
  await expect(page.getByRole('heading', { name: 'Register with Qarvel' })).toBeVisible()
  await expect(page.getByTestId('noAuthDashboard_Auctions')).toHaveAccessibleName(/^Auctions, \d+$/)
  await page.getByTestId('noAuthDashboard_Locations').click()
  await expect(page.getByRole('heading', { name: 'Locations' })).toBeVisible()
  await page.goBack()

  await signIn(page, 'anna')
  await expect(tile(page, 'My Bids')).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Register with Qarvel' })).toHaveCount(0)
  await page.getByTestId('signout').click()
  await page.getByTestId('passwordField').fill('sandbox1')
  await page.getByTestId('signInSubmit').click()
  await expect(tile(page, 'My Bids')).toBeVisible()
  expect(errors).toEqual([])
})

// Screen size is set per group of tests, so each device gets a group of its own around the same
// test.
for (const [device, viewport] of Object.entries({ phone: { width: 390, height: 844 }, tablet: { width: 1024, height: 768 } })) {
  test.describe(`on a ${device}`, () => {
    test.use({ viewport })

    test('pictures and sales arrive late, and nothing moves from the first frame on', async ({ page }) => {
      await page.goto('/')
      await signIn(page, 'anna')
      // This first visit leaves a last search behind, which the second visit must show while its
      // pictures are still held back.
      await search(page, 'toyota')
      await page.goBack()
      await expect(page.getByTestId('auctionForYou').first()).toBeAttached()
      const picture = page.getByTestId('auctionPictures').locator('img').first()

      // Both holds are in place before the page loads again, so no early answer can slip through.
      const pictures = await holdRequests(page, '/srch/')
      const sales = await holdRequests(page, '/recommendations/')
      // A full load starts a new document, and with it a new record of shifts: what moved during
      // the first visit does not count.
      await page.goto('/?visit=2')
      await expect(tile(page, 'My Bids')).toBeVisible()
      await expect(page.getByTestId('lastSearch')).toBeVisible()
      // Shows that the holds work. If pictures or sales were here already, the check for movement
      // would not test a late arrival.
      await expect(picture).toHaveCount(0)
      await expect(page.getByTestId('auctionForYou')).toHaveCount(0)
      pictures.letThrough()
      sales.letThrough()
      // Full opacity, not mere presence, so the shifts are read once the picture is really on
      // show.
      await expect(picture).toHaveCSS('opacity', '1')
      await expect(page.getByTestId('auctionForYou').first()).toBeAttached()
      expect(await movesOf(page)).toEqual([])
    })
  })
}

test.describe('Germany', () => {
  test.use({ site: GERMANY, viewport: { width: 1024, height: 768 } })

  test('newcomers register on the web site', async ({ page }) => {
    await page.goto('/')
    // The wait for the popup starts together with the press; started afterwards, it could miss a
    // window that opens at once.
    const [webPage] = await Promise.all([page.waitForEvent('popup'), page.getByTestId('RegisterNowButton').click()])
    await expect(webPage).toHaveURL(/doRegistration\?cid=mobileapp_\w+_webview_newregistration$/)
  })

  test('tiles carry their counts; a refresh brings new ones, a failing service takes none away', async ({ page, request }) => {
    await page.goto('/')
    await signIn(page, 'anna')
    await expect(tile(page, 'Payments Due')).toHaveAccessibleName(/^Fällige Zahlungen, \d+$/)
    // The label includes the count, so comparing it whole after the failed refresh shows that the
    // number stayed too.
    const before = await tile(page, 'Payments Due').getAttribute('aria-label')

    await fail(request, { path: '/data/gs/payments-due', status: 500 })
    await page.getByTestId('refresh').click()
    // The sign must first appear and then go. Without the first check the second would pass before
    // the refresh had begun, and the old count would prove nothing.
    await expect(page.getByTestId('refreshing')).toBeVisible()
    await expect(page.getByTestId('refreshing')).toHaveCount(0)
    await expect(tile(page, 'Payments Due')).toHaveAccessibleName(before!)
  })
})

test.describe('by touch', () => {
  test.use({ hasTouch: true })

  test('pulling the page down counts anew', async ({ page, request }) => {
    await page.goto('/')
    await expect(page.getByTestId('noAuthDashboard_Auctions')).toBeVisible()
    // Counts what the sandbox has received, so a refresh is proved by a new request and not by a
    // changed screen.
    const auctionLoads = async () =>
      (await requestsTo(request, 'auctions')).length
    const before = await auctionLoads()

    const client = await page.context().newCDPSession(page)
    // Without a y the list of touch points is empty, which is what the protocol expects for
    // touchEnd.
    const touch = (type: string, y?: number) =>
      client.send('Input.dispatchTouchEvent', { type: type as 'touchStart', touchPoints: y ? [{ x: 200, y }] : [] })
    await touch('touchStart', 300)
    // Nine moves of 20 take the finger from 300 to 480, a pull of 180 in small steps as a hand
    // would make it.
    for (let y = 320; y <= 480; y += 20) await touch('touchMove', y)
    await touch('touchEnd')
    await expect(page.getByTestId('refreshing')).toBeVisible()
    await expect.poll(auctionLoads).toBeGreaterThan(before)
  })
})

test('the last search comes back with one press, and goes with a swipe to the right', async ({ page }) => {
  await page.goto('/')
  await search(page, 'toyota')
  await page.goBack()
  const row = page.getByTestId('lastSearch')
  await expect(row).toContainText('Toyota')
  await row.click()
  await expect(results(page)).toBeVisible()
  await page.goBack()

  // Hovering scrolls the row into view first, so the box measured next gives coordinates that the
  // mouse events can hit.
  await row.hover()
  const { x, y } = (await row.boundingBox())!
  const client = await page.context().newCDPSession(page)
  // The protocol counts in seconds, while Date.now gives milliseconds.
  const began = Date.now() / 1000
  // A slow hand changes its mind: each event says when it was, however long a busy machine takes for it.
  for (const [step, type] of (['mousePressed', 'mouseMoved', 'mouseMoved', 'mouseReleased'] as const).entries()) {
    // Steps 0 to 3 lie 20, 120, 220 and 220 from the row's left edge: the button is released where
    // the last move ended.
    const place = { x: x + 20 + Math.min(step, 2) * 100, y: y + 20 }
    // The stamps are 20 ms apart, so the 200 pixels are covered in 40 ms by the events' own clock,
    // whatever the real delay between the calls.
    await client.send('Input.dispatchMouseEvent', { type, ...place, button: 'left', buttons: 1, clickCount: 1, timestamp: began + step * 0.02 })
  }
  await expect(row).toHaveCount(0)
  // The row must stay away after a reload too, so the removal has to be stored and not just shown.
  await page.reload()
  await expect(page.getByTestId('noAuthDashboard_Auctions')).toBeVisible()
  await expect(row).toHaveCount(0)

  // Dismissing one search does not turn the row off: the next search brings it back.
  await search(page, 'honda')
  await page.goBack()
  await expect(row).toContainText('Honda')
})

test.describe('members with something to settle', () => {
  for (const [user, banner, words] of [
    ['suspended', 'suspended', /Your account is suspended/],
    ['expiring', 'expiry', /will expire in 12 day/],
    ['ended', 'renewal', /has expired/],
    ['unfinished', 'registration', /Select and pay for your membership/],
  ] as const) {
    // The tiles must be there beside the banner: these four members are warned, not kept out.
    test(user, async ({ page }) => {
      await page.goto('/')
      await signIn(page, user)
      await expect(page.getByTestId(`banner_${banner}`)).toHaveText(words)
      await expect(tile(page, 'Auctions')).toBeVisible()
    })
  }

  test('pending: the documents first, or later', async ({ page }) => {
    await page.goto('/')
    await signIn(page, 'pending')
    await expect(page.getByRole('heading', { name: 'Registration Pending' })).toBeVisible()
    // Unlike the banners above, a pending registration takes the place of the tiles until the
    // upload is put off; the banner then leads back to the documents.
    await expect(tile(page, 'Auctions')).toHaveCount(0)
    await page.getByTestId('cancelUpload').click()
    await expect(tile(page, 'Auctions')).toBeVisible()
    await page.getByTestId('banner_pending').click()
    await expect(page.getByRole('heading', { name: 'My Documents' })).toBeVisible()
  })
})

test('a link from outside opens its lot each time it is pressed; a reload does not press it again', async ({ page, sandbox }) => {
  // Takes a lot of the US site that has no outcome yet. The lookup must find one, or the test
  // stops here with an error.
  const lot = sandbox.world().lots.find(({ site, outcome }) => site.code === 'QXVLUS' && !outcome)!.number
  const bar = page.getByRole('heading', { name: 'Lot Details' })
  // The same link is opened in two separate loads, because having followed it once must not keep
  // it from working again.
  for (const visit of [1, 2]) {
    await page.goto(`/?visit=${visit}&link=vyrdaapp://LOTDETAILS/${lot}`)
    await expect(bar).toBeVisible()
  }
  await page.reload()
  await expect(bar).toBeVisible()
  // One step back must reach home. Had the reload followed the link again, a second lot page could
  // lie in between.
  await page.goBack()
  await expect(page.getByTestId('noAuthDashboard_Auctions')).toBeVisible()
  // With a 9 appended the number becomes another one, ten times larger and more, and the link is
  // expected to end at home without a lot page.
  await page.goto(`/?link=vyrdaapp://LOTDETAILS/${lot}9`)
  await expect(page.getByTestId('noAuthDashboard_Auctions')).toBeVisible()
  await expect(bar).toHaveCount(0)
})

test('an outdated version: told once, or insisted on', async ({ page, request }) => {
  // The two numbers tell the cases apart: need 999 with must 0 gives an alert that can be
  // cancelled, while 999 for both, further down, gives one that cannot.
  await fail(request, { path: '/latestVersion/', status: 200, body: [{ need: 999, must: 0 }] })
  await page.goto('/')
  const alert = page.getByRole('alertdialog')
  await expect(alert).toContainText('Your current version is outdated')
  await alert.getByText('Cancel').click()
  await expect(alert).toHaveCount(0)
  // The wait is set up before the reload and awaited after it, so the missing alert is checked
  // once the version answer has arrived, not before.
  const versions = answerTo(page, '/latestVersion/')
  await page.reload()
  await versions
  await expect(page.getByTestId('noAuthDashboard_Auctions')).toBeVisible()
  await expect(alert).toHaveCount(0)

  // The earlier answer is removed first, so that the stricter one is the one served at the next
  // load.
  await request.delete('/sandbox/failures')
  await fail(request, { path: '/latestVersion/', status: 200, body: [{ need: 999, must: 999 }] })
  await page.reload()
  // The press does not close this alert; the text is looked for afterwards, in the same alert.
  await alert.getByRole('button').click()
  await expect(alert).toContainText('Click Ok to Update')
})

test.describe('recommended', () => {
  const card = (page: Page) => page.getByTestId(/^popularLot_/).first()

  test('popular lots are those near the chosen place; running sales are joined', async ({ page, request }) => {
    const errors = watchErrors(page)
    // Set before signing in, so it meets the first request for popular lots; the retry further
    // down then gets a real answer, without the failure being lifted.
    await failNext(request, { path: '/popular-lots', status: 500, body: { errorId: 'E7' } })
    await page.goto('/')
    await signIn(page, 'anna')
    await page.getByRole('tab', { name: 'Recommended' }).click()
    await expect(page.getByTestId('errorState')).toContainText(/processing your request\..*E7/)
    await page.getByRole('button', { name: 'Try again' }).click()
    await expect(card(page)).toContainText('TX - Dallas')

    await page.getByTestId('editLocation').click()
    await page.getByTestId('zipCode').fill('90001')
    await page.getByTestId('zipSubmit').click()
    await expect(card(page)).toContainText('CA - Los Angeles')
    await card(page).click()
    // The title gives the place among the lots, so the card has opened the first of a list of
    // twelve and not a lone lot.
    await expect(title(page, '1 of 12')).toBeVisible()
    await page.goBack()

    await page.getByTestId('auctionForYou').first().click()
    await expect(button(page, /^Bid \$/)).toBeVisible()
    expect(errors).toEqual([])
  })

  test('popular lots go with the device, unless a place was chosen, until that is reset', async ({ page, context }) => {
    const open = () => page.getByRole('tab', { name: 'Recommended' }).click()
    await context.grantPermissions(['geolocation'])
    // Permission and position are set before the first load, so the first request can already use
    // them. The lots expected are those of the yard nearest this point, Sacramento.
    await context.setGeolocation({ latitude: 38.5, longitude: -121.4 })
    await page.goto('/')
    await signIn(page, 'anna')
    await open()
    await expect(card(page)).toContainText('CA - Sacramento')
    // The device moves and no place has been chosen, so after a reload the lots follow it to
    // Houston.
    await context.setGeolocation({ latitude: 30, longitude: -95.4 })
    await page.reload()
    await open()
    await expect(card(page)).toContainText('TX - Houston')

    await page.getByTestId('editLocation').click()
    await page.getByTestId('zipCode').fill('33054')
    await page.getByTestId('zipSubmit').click()
    await expect(card(page)).toContainText('FL - Miami')
    // The chosen place must outlast a reload and win over the device, which is still near Houston.
    await page.reload()
    await open()
    await expect(card(page)).toContainText('FL - Miami')
    // The device is moved before the reset, so Denver can only come from a position read afresh,
    // not from the one remembered near Houston.
    await context.setGeolocation({ latitude: 40, longitude: -104.8 })
    await page.getByTestId('editLocation').click()
    await page.getByTestId('resetLocation').click()
    await button(page, 'Yes').click()
    await expect(card(page)).toContainText('CO - Denver')
  })
})

test('what the content service sends is read, and never run; what comes late moves nothing until home is seen anew', async ({ page }) => {
  // The notice is held until the invitation is on screen, which makes it arrive late for certain.
  const notices = await holdRequests(page, 'User/Notifications.html')
  await page.goto('/')
  const [notice, invitation] = [page.getByTestId('banner_notices'), page.getByRole('heading', { name: 'Register with Qarvel' })]
  // Compares the upper edges, and a smaller y is higher. Both parts must be visible, since a
  // hidden one has no box.
  const isNoticeOnTop = async () => (await notice.boundingBox())!.y < (await invitation.boundingBox())!.y
  await expect(invitation).toBeVisible()
  notices.letThrough()
  await expect(notice).toContainText('public holidays')
  // The late notice has to stand below what was there already; after leaving home and coming back
  // it may take its place on top.
  expect(await isNoticeOnTop()).toBe(false)
  await page.getByTestId('noAuthDashboard_Locations').click()
  await expect(title(page, /^Locations/)).toBeVisible()
  await page.goBack()
  await expect(invitation).toBeVisible()
  expect(await isNoticeOnTop()).toBe(true)

  const promotion = page.getByTestId('promotions')
  await expect(promotion).toContainText('Today only.')
  // Given as a list, the text also fixes the number: exactly one link may be left in the
  // promotion.
  await expect(promotion.getByRole('link')).toHaveText(['How it works'])
  await expect(page.locator('iframe')).toHaveCount(0)
  // The title still begins with Home, so the content has not replaced it.
  await expect(page).toHaveTitle(/^Home/)
})

test.describe('United Kingdom', () => {
  test.use({ site: { siteCode: 'QXVLUK', languageCode: 'en-UK' } })

  test('advertisements are agreed to once, each way by itself', async ({ page, request }) => {
    await page.goto('/')
    await signIn(page, 'marketing')
    // Saving with nothing ticked must be refused, and the request count at the end shows that this
    // press sent nothing.
    await page.getByTestId('saveConsent').click()
    await expect(page.getByRole('alert')).toHaveText('Please select minimum one option')
    await page.getByTestId('consent_all').click()
    // Ticking all and then pressing phone takes phone away, and with it the mark for all: the
    // request carries false for both and true for the other three ways.
    await page.getByTestId('consent_phone').click()
    await page.getByTestId('saveConsent').click()
    await expect(page.getByTestId('signout')).toBeVisible()
    // The whole list is compared, so a second request would fail the test as surely as a wrong
    // field. Polling allows for one that arrives a little late.
    await expect.poll(() => requestsTo(request, '/subscriptions/marketing')).toEqual([
      {
        emailSubscriptionStatus: true, textSubscriptionStatus: true, phoneSubscriptionStatus: false, targetedAdsSubscriptionStatus: true,
        selectAllSubscriptions: false, subscriptionStatus: 'SUBSCRIBED',
      },
    ])
    await page.getByTestId('signout').click()
    await fillInSignIn(page, 'marketing')
    await expect(page.getByTestId('signout')).toBeVisible()
    // There is no event for a form that stays away, so it is given a second to appear before its
    // absence counts.
    await page.waitForTimeout(1000)
    await expect(page.getByTestId('saveConsent')).toHaveCount(0)
  })
})
