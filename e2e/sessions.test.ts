/*
 * Checks what becomes of a member's session when tabs share it, when it ends in unusual ways and
 * when answers come late or not at all. Tabs opened from one browser context share cookies and
 * localStorage, so a sign-in or sign-out in one reaches the others. The tests hold back, delay or
 * fail chosen requests to bring about an awkward order of events, then let them go and look at the
 * tabs. Where the screen cannot tell, they read the sandbox's log, which names the user of each
 * request. Faults have to be set before the step that is to meet them.
 */
import type { APIRequestContext, Page } from '@playwright/test'
import { PASSWORD } from '../sandbox/data/members'
import { button, fail, failNext, fillInSignIn, holdRequests, inSight, lotRows, message, pageInReach, requestsTo, searchFor, signIn, typeNewCard } from './steps'
import { expect, test } from './test'

const LOGOUT = '/mds-api/v1/member/logout'
const WATCHLIST = '/mds-api/v1/member/watchlist'

/** A sign-in asks for the watched lots by itself. */
const starsRead = (request: APIRequestContext) => expect.poll(() => requestsTo(request, WATCHLIST)).not.toHaveLength(0)

test('another member in another tab: the first tab no longer shows, nor stores, who was there', async ({ page, context }) => {
  await page.goto('/')
  await signIn(page, 'anna')
  const other = await context.newPage()
  await other.goto('/')
  // The first tab is not touched here: it has to learn of the sign-out by itself.
  await other.getByTestId('signout').click()
  await expect(page.getByTestId('signin')).toBeVisible()
  await expect(message(page)).toContainText('Your session has expired')

  // Signing in here signs the other tab out, where nobody is shown any more.
  await signIn(page, 'anna')
  await other.getByTestId('signin').click()
  await fillInSignIn(other, 'ben')
  await expect(other.getByTestId('signout')).toBeVisible()
  await expect(page.getByTestId('signin')).toBeVisible()
  // With the first tab gone, the reload shows that the second member's session stands on its own,
  // and no other tab is left to write to the storage.
  await page.close()
  await other.reload()
  await expect(other.getByTestId('signout')).toBeVisible()
  // Reads the whole storage as one text, so the name would be found under whichever key it was
  // kept.
  expect(await other.evaluate(() => JSON.stringify(localStorage))).not.toContain('Becker')
})

test('a tab that is opened right after a sign-in knows the member', async ({ page, context }) => {
  await page.goto('/')
  await page.getByTestId('signin').click()
  // The shared session tells other tabs of the sign-in: nobody can open one sooner.
  await page.evaluate(() => {
    // The original is kept and called with the same receiver, since the prototype serves both
    // localStorage and sessionStorage.
    const { setItem } = Storage.prototype
    Storage.prototype.setItem = function (key, value) {
      setItem.call(this, key, value)
      // The timer lets the code that wrote the session run to its end first. The snapshot then
      // holds what a tab opened at that moment would find; a later write of the same key replaces
      // it.
      if (key === 'session') setTimeout(() => Object.assign(window, { atSignIn: JSON.stringify(localStorage) }))
    }
  })
  await fillInSignIn(page, 'anna')
  await expect(page.getByTestId('signout')).toBeVisible()
  // If the session was never written there is no snapshot, and the call on undefined fails the
  // test instead of passing it by.
  expect(await page.evaluate(() => (window as unknown as { atSignIn: string }).atSignIn.includes('isAuthenticated'))).toBe(true)
  const other = await context.newPage()
  await other.goto('/')
  await expect(other.getByTestId('signout')).toBeVisible()
})

test('a member who signs in to two tabs at once is in both', async ({ page, context }) => {
  const other = await context.newPage()
  for (const tab of [page, other]) {
    await tab.goto('/')
    await tab.getByTestId('signin').click()
  }
  // The login of the first tab is held on its way, so the second one is certain to sign in while
  // the first is still waiting for its answer.
  const { isOut, letThrough } = await holdRequests(page, '/member/login')
  await fillInSignIn(page, 'anna')
  await isOut
  await fillInSignIn(other, 'anna')
  // Makes sure that the second sign-in is under way before the first is let go; otherwise the two
  // might simply follow one another.
  await expect(other.getByRole('progressbar')).toBeVisible()
  letThrough()
  for (const tab of [other, page]) await expect(tab.getByTestId('signout')).toBeVisible()
})

test('a tab that falls asleep while it signs in holds up no other one for long, nor mixes up two members', async ({ page, context }) => {
  // One clock for both tabs: the answer that the first one waits for may still come.
  await page.clock.install()
  await page.goto('/')
  const other = await context.newPage()
  await other.goto('/')
  for (const tab of [page, other]) await tab.getByTestId('signin').click()
  const { isOut, letThrough } = await holdRequests(page, '/member/login')
  await fillInSignIn(page, 'anna')
  await isOut
  await fillInSignIn(other, 'ben')
  await expect(other.getByRole('progressbar')).toBeVisible()
  // Jumps 20 seconds ahead without waiting for them. The answer for the first tab is still held,
  // so the second gets in by no longer waiting for it.
  await other.clock.fastForward(20_000)
  await expect(other.getByTestId('signout')).toBeVisible()

  // The late answer now arrives for a member whose place has been taken. Neither tab may go on
  // under a mixed session: the second one is signed out, and the first shows a refusal.
  letThrough()
  await expect(other.getByTestId('signin')).toBeVisible()
  await expect(inSight(page, 'signInRefusal')).toBeVisible()
})

/** Ways out of a session, each from the home screen of a guest. */
const WAYS_OUT: Record<string, (page: Page) => Promise<void>> = {
  // The fault is used up by one request, so a repeated sign-out can succeed. In the next entry it
  // stays, and the application has to do without the server's consent.
  async 'though the sign-out fails once'(page) {
    await signIn(page, 'anna')
    await failNext(page.request, { path: LOGOUT, status: 503 })
    await page.getByTestId('signout').click()
  },
  async 'though the sign-out fails for good'(page) {
    await signIn(page, 'anna')
    await fail(page.request, { path: LOGOUT, status: 503 })
    await page.getByTestId('signout').click()
  },
  // Nobody presses the sign-out here: opening the live sale is what ends the session.
  async 'by the way of a live sale, since fees are due'(page) {
    await signIn(page, 'fees')
    await inSight(page, /_Auctions$/).click()
    await inSight(page, /^sale_/).first().click()
    await expect(inSight(page, 'LiveAuction_bidStatus')).toContainText('Membership fees are due.')
  },
  async 'when one service alone knows him no more'(page) {
    await signIn(page, 'anna')
    // The sign-in reads the watchlist too. Unless that read is over, it would use up the single
    // 401 that is meant for the tap on the tile.
    await starsRead(page.request)
    await failNext(page.request, { path: WATCHLIST, status: 401 })
    await page.getByTestId('Dashboard_Watchlist').click()
    await expect(message(page)).toContainText('Your session has expired')
  },
  // The sign-in stops at the dialog for a new password, and the caller then loads the page afresh
  // without an answer to it.
  async 'before he has chosen a new password'(page) {
    await page.getByTestId('signin').click()
    await fillInSignIn(page, 'password')
    await expect(page.getByRole('dialog', { name: 'Update Password' })).toBeVisible()
  },
}

for (const [way, leave] of Object.entries(WAYS_OUT)) {
  test(`nothing is asked with the session of who has left, ${way}`, async ({ page, context, request }) => {
    await page.goto('/')
    await leave(page)
    await page.goto('/?visit=2')
    await expect(page.getByTestId('signin')).toBeVisible()
    const other = await context.newPage()
    await other.goto('/')
    await expect(other.getByTestId('signin')).toBeVisible()
    await searchFor(other, 'bmw')
    await expect(lotRows(other).first()).toBeVisible()
    await other.close()
    const received: { path: string; user: string | null }[] = await (await request.get('/sandbox/requests')).json()
    // Keeps the log from the first sign-out on. Without any sign-out findIndex gives -1, slice(-1)
    // leaves one entry at most, and the next expectation fails rather than passing on an empty
    // search.
    const afterwards = received.slice(received.findIndex(({ path }) => path.endsWith('/logout')))
    expect(afterwards.length).toBeGreaterThan(1)
    // Requests without a user are a guest's and may follow. A repeated sign-out may still carry
    // the old user, so it is left out of the count.
    expect(afterwards.filter(({ path, user }) => user && !path.endsWith('/logout'))).toEqual([])

    // Whoever signs in next is served.
    await signIn(page, 'ben')
    await page.getByTestId('Dashboard_Watchlist').click()
    // The text for an empty list appears once the service has answered the new member, so it also
    // shows that he is not turned away.
    await expect(page.getByText("You currently don't have any items on your watchlist")).toBeVisible()
  })
}

test('a password that is still being checked neither keeps its member signed in, nor throws the next one out', async ({ page, context, request, sandbox }) => {
  const world = sandbox.world()
  const lot = world.lots.find((each) => each.site.code === 'QXVLUS' && world.stateOf(each) === 'open' && each.buyNow > 0 && !each.maxBids.size && !each.sealed && !each.byOwner)!
  const other = await context.newPage()
  await page.goto('/')
  await signIn(page, 'anna')
  await other.goto('/')
  await page.goto(`/?link=vyrdaapp://LOTDETAILS/${lot.number}`)
  await inSight(page, 'bidBarButton').click()
  await inSight(page, 'buyItNowButton').click()
  await inSight(page, 'confirmCommitment').click()
  // Set after the first sign-in, so that the four seconds fall on the password check of the
  // purchase and not on that sign-in.
  await failNext(request, { path: '/mds-api/v1/member/login', delay: 4000 })
  // The wait begins before the click, since a request sent in between would be missed. It is
  // awaited below, so the members change while the check is under way.
  const check = page.waitForRequest('**/member/login')
  await page.getByRole('dialog').getByTestId('passwordField').fill(PASSWORD)
  await inSight(page, 'signInSubmit').click()
  await check

  await other.getByTestId('signout').click()
  await signIn(other, 'ben')
  await other.getByTestId('Dashboard_Watchlist').click()
  await expect(other.getByText("You currently don't have any items on your watchlist")).toBeVisible()
  const received: { path: string; user: string | null }[] = await (await request.get('/sandbox/requests')).json()
  // The last reading counts, as earlier ones in the log belong to the first member. If there is
  // none, the user is undefined and the test fails.
  expect(received.findLast(({ path }) => path.endsWith('/watchlist'))?.user).toBe('ben')
  // The password was right, yet the purchase it was meant for must not go out once its member has
  // left.
  expect(await requestsTo(request, '/bidding/buy-it-now')).toEqual([])
})

test('two tabs, two members: a typed card is put on nobody’s account', async ({ page, context, request }) => {
  await page.goto('/')
  await signIn(page, 'anna')
  await typeNewCard(page)
  // The processor takes its time: the card is on its way while the members change.
  const { isOut, letThrough } = await holdRequests(page, '/card-tokens')
  await inSight(page, 'saveMethod').click()
  await isOut

  const other = await context.newPage()
  await other.goto('/')
  await other.getByTestId('signout').click()
  await signIn(other, 'ben')
  // The tab has noticed the change of members, and the typed card number has gone from the page
  // with the form.
  await expect(inSight(page, 'signInInvitation')).toBeVisible()
  await expect(inSight(page, 'cardNumber')).toHaveCount(0)

  // The second member is in this tab, too, when the card is ready.
  await inSight(page, 'signInInvitation').getByRole('button').click()
  await fillInSignIn(page, 'ben')
  await expect(inSight(page, 'saveMethod')).toBeVisible()
  letThrough()
  await page.waitForTimeout(1000)
  // Other requests to this path are allowed. What may not occur is one that adds a card, whichever
  // of the two members it would go to.
  expect(await requestsTo(request, '/payment-methods')).not.toContainEqual(expect.objectContaining({ paymentMethod: 'CRDCARD' }))
})

test('a question that would commit the member goes with the session', async ({ page, context }) => {
  await page.goto('/')
  await signIn(page, 'anna')
  await inSight(page, 'drawer').click()
  await inSight(page, 'home.my_offers').click()
  await page.getByRole('button', { name: /^Accept Offer \$/ }).first().click()
  await expect(page.getByRole('alertdialog')).toBeVisible()
  const other = await context.newPage()
  await other.goto('/')
  await other.getByTestId('signout').click()
  // Once the invitation stands there, the tab knows that the session is over, and the open
  // question has to be gone as well.
  await expect(inSight(page, 'signInInvitation')).toBeVisible()
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
})

test('another region is there at once, though the services of the old one are silent', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'anna')
  // A handler that neither answers, continues nor aborts leaves the request pending for good. It
  // is set after the sign-in, which needs its answers.
  await page.route(/\/api\//, () => {})
  await page.getByTestId('drawer').click()
  await page.getByTestId('countryANDlanguage').first().click()
  await page.getByTestId('Qarvel Germany').click()
  await page.getByTestId('regionApply').click()
  // At least one picture has to appear, which shows the new region's start page filled although
  // nothing has answered.
  await expect(page.getByTestId('noAuthDashboard_Auctions').locator('img')).not.toHaveCount(0)
})

test('a sign-out without a connection is made up for before anything else is asked', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'anna')
  await page.route('**/logout', (route) => route.abort())
  // Begun before the tap, so that a failure that comes at once is not missed.
  const lost = page.waitForEvent('requestfailed', (sent) => sent.url().endsWith('/logout'))
  await page.getByTestId('signout').click()
  await expect(page.getByTestId('signin')).toBeVisible()
  // The attempt has to have failed before the route is lifted, or the sign-out could still get
  // through and nothing would be left to make up for.
  await lost
  await page.unroute('**/logout')
  // The first entry of the log is examined below, so the log is cleared before the reload begins
  // to fill it.
  await request.post('/sandbox/reset')
  await page.reload()
  await expect(page.getByTestId('signin')).toBeVisible()
  // Requests come in one by one after the reload, so the log is fetched and judged again until it
  // satisfies both expectations.
  await expect(async () => {
    const received: { path: string }[] = await (await request.get('/sandbox/requests')).json()
    // Leaves out the application's own files, which have to load before it can ask for anything.
    const services = received.map(({ path }) => path).filter((path) => /api|logout|sprocs|latestVersion/.test(path))
    expect(services[0]).toMatch(/logout$/)
    expect(services.length).toBeGreaterThan(1)
  }).toPass()
})

// Each row brings its own way to find the entries, since lots and saved searches are marked up
// differently.
for (const { tile, path, entries } of [
  { tile: 'Watchlist', path: WATCHLIST, entries: lotRows },
  { tile: 'Saved Searches', path: '/mds-api/v1/member/saved-searches', entries: (page: Page) => inSight(page, /^savedSearch_/) },
]) {
  test(`${tile}: an ended session is no empty list, and signing in again brings the list back`, async ({ page, request }) => {
    await page.goto('/')
    await signIn(page, 'anna')
    // The read that goes with the sign-in must be over, or it would meet the expired answer in
    // place of the tile's own request.
    await starsRead(request)
    await failNext(request, { path, expired: true })
    await page.getByTestId(`Dashboard_${tile}`).click()
    await expect(message(page)).toContainText('Your session has expired')
    await inSight(page, 'signInInvitation').getByRole('button').click()
    await fillInSignIn(page, 'anna')
    await expect(entries(page).first()).toBeVisible()
  })
}

test('whoever asks "May I bid?" after the session has ended hears of the session alone', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'anna')
  await searchFor(page, 'bmw')
  await lotRows(page).first().click()
  await expect(inSight(page, 'bidEligibility')).toBeEnabled()
  await page.waitForTimeout(500)
  await failNext(request, { path: '/bid-eligibility', expired: true })
  await inSight(page, 'bidEligibility').click()
  await expect(message(page)).toContainText('Your session has expired')
  // An absence is confirmed at once, so a second message gets 300 ms to show itself first.
  await page.waitForTimeout(300)
  await expect(button(page, 'OK')).toHaveCount(0)
})

test.describe('in the United Kingdom', () => {
  test.use({ site: { siteCode: 'QXVLUK', languageCode: 'en-UK' } })

  test('whoever has typed the password on a page of the member web site is signed out there too', async ({ page }) => {
    await page.goto('/')
    await signIn(page, 'anna')
    // A browser keeps no password, so the page asks for it.
    await page.reload()
    await page.getByTestId('Dashboard_Payments Due').click()
    const site = await pageInReach(page)
    await site.getByLabel('Username').fill('anna')
    await site.getByLabel('Password').fill(PASSWORD)
    await site.getByRole('button', { name: 'Sign in' }).click()
    await expect(site.getByText('Payments due')).toBeVisible()

    // The application loads anew while the web site has its own sign-in, which the next sign-out
    // has to end as well.
    await page.goto('/?visit=2')
    await page.getByTestId('signout').click()
    await signIn(page, 'ben')
    await page.goto('/?visit=3')
    await page.getByTestId('Dashboard_Payments Due').click()
    // Had the first member's session on the web site survived, his payments would show here in
    // place of the question for a user name.
    await expect(site.getByLabel('Username')).toBeVisible()
  })
})
