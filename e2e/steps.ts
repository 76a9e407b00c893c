import { expect, type APIRequestContext, type FrameLocator, type Locator, type Page, type Route } from '@playwright/test'
import { NEXT_YEAR } from '../sandbox/data/clock'
import type { Lot } from '../sandbox/data/lots'
import { PASSWORD } from '../sandbox/data/members'
import type { Failure } from '../sandbox/server/failures'
import type { Sandbox } from '../sandbox/startSandbox'

/** Screens below the one in front stay in the page. */
export const inSight = (page: Page, testId: string | RegExp) => page.getByTestId(testId).filter({ visible: true })

export const title = (page: Page, text: string | RegExp) =>
  page.getByRole('heading', { name: text, level: 1 }).filter({ visible: true })

/** A row that lies below `top` once the list has come to rest. */
export async function rowAtRest(page: Page, top: number) {
  const look = () =>
    lotRows(page).evaluateAll((rows, above) => {
      const row = rows.find((each) => each.getBoundingClientRect().top > above)!
      return { testId: row.getAttribute('data-testid')!, y: row.getBoundingClientRect().top }
    }, top)
  let place = await look()
  await expect(async () => {
    const before = place
    await page.waitForTimeout(500)
    place = await look()
    expect(place).toEqual(before)
  }).toPass()
  return place
}

/** Two presses as fast as a finger makes them: the second may find the button gone. */
export async function pressTwice(page: Page, testId: string) {
  await inSight(page, testId).click({ trial: true })
  await inSight(page, testId).evaluate((button) => [1, 2].forEach(() => (button as unknown as { click(): void }).click()))
}

/** The page's clock stands still from now on: what passes by soon stays to be seen on a busy machine, too. */
export async function stopClock(page: Page) {
  await page.clock.install()
  const pause = async () => page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000)
  // The clock of a page that is busy for longer has passed that time, and stands now.
  await pause().catch(pause)
}

/**
 * Two taps on one spot, as slow as a double tap can be unless told otherwise: the second meets whatever came up there. The
 * page's own clock tells the time between them, on a busy machine too. It stands while something comes up, so that half a
 * second would end with the time for which that takes no tap.
 */
export async function tapTwice(page: Page, target: Locator, pause = 490) {
  await target.click({ trial: true })
  const { x, y, width, height } = (await target.boundingBox())!
  const tap = () => page.mouse.click(x + width / 2, y + height / 2)
  await stopClock(page)
  await tap()
  // What the first one asks for may come from a service.
  await page.waitForTimeout(pause)
  await page.clock.runFor(pause)
  await tap()
  await page.clock.resume()
}

/** What decides is no more than fifteen tabs from the top of its page. */
export async function reachByKeys(page: Page, target: Locator) {
  await inSight(page, /^(backPress|leaveAuctions)$/).focus()
  for (let tabs = 0; tabs < 15 && !(await target.evaluate((each) => each.matches(':focus'))); tabs += 1) await page.keyboard.press('Tab')
  await expect(target).toBeFocused()
}

/** A button by its whole name. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true })

export const lotRows = (page: Page) => page.locator('[data-testid^="lot_"]:visible')

/** The first lot of a site that fits; every state has some. What stands first in a list changes with the day and the hour. */
export function findLot(sandbox: Sandbox, siteCode: string, fits: (lot: Lot, state: string) => boolean): Lot {
  const world = sandbox.world()
  return world.lots.find((lot) => lot.site.code === siteCode && fits(lot, world.stateOf(lot)))!
}

export async function openLot(page: Page, lot: Lot) {
  await page.goto(`/?link=vyrdaapp://LOTDETAILS/${lot.number}`)
  await expect(inSight(page, 'briefLotDetails')).toContainText(String(lot.number))
}

/** The member looks at something else, and comes back to the application. */
export const leaveAndReturn = (page: Page) =>
  page.evaluate(() => {
    const tell = () => document.dispatchEvent(new Event('visibilitychange', { bubbles: true }))
    Object.defineProperty(document, 'visibilityState', { value: 'hidden', configurable: true })
    tell()
    Reflect.deleteProperty(document, 'visibilityState')
    tell()
  })

export const message = (page: Page) => page.getByTestId('snackBarMessage')

/** A page inside the application, once nothing lies over it: in its first moment it takes no press, and the frame does not tell. */
export async function pageInReach(page: Page): Promise<FrameLocator> {
  const isOnTop = (frame: Element) => {
    const { x, y, width, height } = frame.getBoundingClientRect()
    return document.elementFromPoint(x + width / 2, y + height / 2) === frame
  }
  await expect.poll(() => page.locator('iframe').evaluate(isOnTop)).toBe(true)
  return page.frameLocator('iframe')
}

export async function fillInSignIn(page: Page, user: string, password = PASSWORD) {
  await inSight(page, 'usernameField').fill(user)
  await inSight(page, 'passwordField').fill(password)
  await inSight(page, 'signInSubmit').click()
}

/** Signs in from the home screen. */
export async function signIn(page: Page, user = 'anna') {
  await page.getByTestId('signin').click()
  await fillInSignIn(page, user)
  await expect(page.getByTestId('signout')).toBeVisible()
}

export async function typeCard(page: Page, nameOnCard: string, cardNumber = '4242424242424242') {
  const card = { cardNumber, cardExpiry: `12${NEXT_YEAR.slice(-2)}`, cardCode: '739', nameOnCard }
  for (const [field, answer] of Object.entries(card)) await inSight(page, field).fill(answer)
}

/** From a screen with the menu to a card that could be put on file. */
export async function typeNewCard(page: Page, nameOnCard = 'Anna Becker') {
  await inSight(page, 'drawer').click()
  await inSight(page, 'global.myAccount').click()
  await inSight(page, 'account_paymentMethods').click()
  await inSight(page, 'addPaymentMethod').click()
  await typeCard(page, nameOnCard)
}

export async function searchFor(page: Page, words: string) {
  await inSight(page, 'dashboardSearchBar').click()
  await page.getByTestId('searchBarAutoComplete').fill(words)
  await page.keyboard.press('Enter')
}

/** Makes requests fail from now on, or as many as `times` says. */
export const fail = (request: APIRequestContext, failure: Failure) => request.post('/sandbox/failures', { data: failure })

export const failNext: typeof fail = (request, failure) => fail(request, { times: 1, ...failure })

/** Keeps requests, as many as `times` says, on their way until `letThrough` is called; the first of them `isOut` by then. */
export async function holdRequests(page: Page, path: string, times?: number) {
  let [tellOut, letThrough] = [() => {}, () => {}]
  const isOut = new Promise<void>((resolve) => (tellOut = resolve))
  const isLetThrough = new Promise<void>((resolve) => (letThrough = resolve))
  const hold = async (route: Route) => {
    tellOut()
    await isLetThrough
    await route.continue()
  }
  await page.route((url) => url.pathname.includes(path), hold, { times })
  return { isOut, letThrough }
}

/** Waits for the answer to the next request, and as long again as the application may take to act on it; gives its status. */
export async function answerTo(page: Page, path: string) {
  const request = await page.waitForRequest((sent) => sent.url().includes(path))
  const response = await request.response()
  await page.waitForTimeout(300)
  return response?.status()
}

/** A picture of a few points, which any browser can read. */
export const picture = {
  name: 'id.png',
  mimeType: 'image/png',
  buffer: Buffer.from('iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==', 'base64'),
}

/** Bodies of the requests that reached a service. */
export async function requestsTo(request: APIRequestContext, path: string): Promise<any[]> {
  const received: { path: string; body?: unknown }[] = await (await request.get('/sandbox/requests')).json()
  return received.filter((each) => each.path.includes(path)).map(({ body }) => body)
}
