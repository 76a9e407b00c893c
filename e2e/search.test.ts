/*
 * Searches by typing, suggestion, filter, speech and picture, and checks the list, its title and
 * the requests that were sent for it. Many expected values are not written down but read from the
 * page or the sandbox's world first, and compared after the next action. read takes values out of
 * the rows in sight, prices and timesLeft make numbers of them, and isRising judges their order.
 * searches leaves out the first logged request, so tests that compare pages from the beginning
 * wait for picturesOfHome before they search.
 */
import type { APIRequestContext, Page } from '@playwright/test'
import { modelsOf } from '../sandbox/data/catalogue'
import { siteOf } from '../sandbox/data/sites'
import { answerTo, button, failNext, fillInSignIn, holdRequests, inSight, lotRows, message, requestsTo, rowAtRest, searchFor, signIn, title } from './steps'
import { expect, test, watchErrors } from './test'

/** The home screen has searched for them by then. */
const picturesOfHome = (page: Page) => expect(inSight(page, 'auctionPictures').locator('img').first()).toBeVisible()

/** Without the first one, for the pictures on the home screen. */
const searches = async (request: APIRequestContext) => (await requestsTo(request, '/srch/')).slice(1)

test('a suggestion, three pages, a lot, and back at the same place', async ({ page, request }) => {
  // Starts to collect before the first page is loaded, so that errors during the start are caught
  // too.
  const errors = watchErrors(page)
  await page.goto('/')
  await picturesOfHome(page)
  await page.getByTestId('dashboardSearchBar').click()
  await page.getByTestId('searchBarAutoComplete').fill('for')
  await button(page, 'Ford').first().click()
  await expect(title(page, /^\d+\sVehicles$/)).toBeVisible()
  // The title matched above has digits alone before the space, so "57 Vehicles" gives 57. A
  // thousands comma would make this NaN.
  const count = Number((await title(page, /Vehicles/).innerText()).split(/\s/)[0])
  // A guard for what follows: with too few vehicles there would be no third page to scroll to.
  expect(count).toBeGreaterThan(40)

  // The first page is asked for without a number, which is why the expected list starts with
  // undefined.
  const requestedPages = async () => (await searches(request)).map(({ pageNumber }) => pageNumber)
  // One turn of the wheel may end where the loaded rows end, so it is repeated until the third
  // page has been asked for. The pointer has to be over the list, because the wheel acts on what
  // lies under it.
  await expect(async () => {
    await page.mouse.move(200, 500)
    await page.mouse.wheel(0, 3000)
    expect((await requestedPages()).slice(0, 3)).toEqual([undefined, 2, 3])
  }).toPass()
  const row = await rowAtRest(page, 250)
  await page.getByTestId(row.testId).click()
  await expect(title(page, /Vehicles/)).toBeHidden()
  await page.goBack()
  await expect(title(page, `${count} Vehicles`)).toBeVisible()
  // The browser's list now and then measures the rows above anew, and is then off by the height of one.
  const wayMoved = async () => Math.abs((await page.getByTestId(row.testId).boundingBox())!.y - row.y)
  await expect.poll(wayMoved).toBeLessThan(170)
  expect(errors).toEqual([])
})

test('what is typed while the search opens late is searched for', async ({ page }) => {
  // The empty function is replaced at once, since a promise runs its executor while it is being
  // made. By the time arrive is called it is the real resolver.
  let arrive = () => {}
  const isOpened = new Promise<void>((resolve) => (arrive = resolve))
  // Holds back the script of the search page until arrive is called, so the press on the search
  // bar comes well before the field exists.
  await page.route(/\/AutoComplete-\w+\.js$/, async (route) => {
    await isOpened
    await route.continue()
  })
  await page.goto('/')
  await page.getByTestId('dashboardSearchBar').click()
  await expect(page.getByTestId('searchBarAutoComplete')).toBeHidden()
  arrive()
  // Keys sent with page.keyboard go to whatever has the focus, so the typing has to wait for it.
  await expect(page.getByTestId('searchBarAutoComplete')).toBeFocused()
  await page.keyboard.type('ford')
  await page.keyboard.press('Enter')
  await expect(title(page, /^\d+\sVehicles$/)).toBeVisible()
})

/** What the rows in sight say, by a pattern with one group. */
const read = async (page: Page, pattern: RegExp) =>
  (await lotRows(page).allInnerTexts()).flatMap((text) => pattern.exec(text)?.[1] ?? [])
/**
 * A row with "$12,500" gives the group "12,500" and then 12500. A row without a price drops out in
 * read, so there can be fewer prices than rows.
 */
const prices = async (page: Page) => (await read(page, /\$([\d,]+)/)).map((price) => Number(price.replaceAll(',', '')))
/** Until each sale, in minutes. */
const timesLeft = async (page: Page) =>
  (await read(page, /((?:\d+[dhm] ?)+)$/)).map((time) => {
    // A unit that does not occur counts as 0: "2d 5h" gives 2, 5 and 0, and then (2 * 24 + 5) * 60
    // = 3180 minutes.
    const [days, hours, minutes] = ['d', 'h', 'm'].map((unit) => Number(new RegExp(`(\\d+)${unit}`).exec(time)?.[1] ?? 0))
    return (days * 24 + hours) * 60 + minutes
  })

/**
 * Fewer than three values are refused, so a list that is still empty cannot pass as sorted. Equal
 * neighbours are allowed. For a falling order the callers reverse the values first: 900, 900, 400
 * becomes 400, 900, 900.
 */
const isRising = (values: number[]) => values.length > 2 && values.every((value, index) => index === 0 || values[index - 1] <= value)

/** In the direction that people mean by it; with `reverse`, in the other one. */
async function sortBy(page: Page, order: string, { reverse = false } = {}) {
  await inSight(page, 'sortChip').click()
  await page.getByRole('dialog').getByRole('button', { name: order, exact: true }).click()
  if (!reverse) return
  // The choice of an order closes the sheet, so it is opened again for the switch that turns the
  // direction round.
  await inSight(page, 'sortChip').click()
  await page.getByTestId('sortReverse').click()
}

/** Ticks a value in the filters, and looks at the list that it leaves. */
async function narrow(page: Page, group: string | RegExp, value: string | RegExp) {
  // Returns right after the press on apply. The caller waits for the new list by what it expects
  // to see there.
  await inSight(page, 'filterChip').click()
  const filters = page.getByTestId('filters')
  await filters.getByRole('button', { name: group }).click()
  await filters.getByRole('checkbox', { name: value }).click()
  await inSight(page, 'applyFilters').click()
}

test('narrowed by make, model and year, cleared, and sorted', async ({ page }) => {
  await page.goto('/')
  await searchFor(page, '')
  await expect(title(page, /^[\d,]+\sVehicles$/)).toBeVisible()
  // Kept as the whole text, number and word, because the apply button and the title both have to
  // show it again after the clearing.
  const all = await title(page, /Vehicles/).innerText()

  const year = String(new Date().getFullYear() - 8)
  // The model comes after its make, so each value is picked from a list that the ones before have
  // already narrowed.
  for (const [group, value] of [['Make', 'Toyota'], ['Model', 'Camry'], ['Year', year]]) {
    await narrow(page, new RegExp(`^${group}`), value)
    await expect(button(page, `Remove: ${value}`)).toBeVisible()
  }
  await expect(lotRows(page).first()).toContainText(`${year} Toyota Camry`)
  await button(page, `Remove: ${year}`).click()
  // Waits until the removal has taken effect before the filters are opened again.
  await expect(button(page, `Remove: ${year}`)).toHaveCount(0)
  await inSight(page, 'filterChip').click()
  await button(page, 'Clear All').click()
  // The number of lots is there before the list is.
  await expect(inSight(page, 'applyFilters')).toHaveText(`Apply · ${all}`)
  await inSight(page, 'applyFilters').click()
  await expect(title(page, all)).toBeVisible()

  await sortBy(page, 'Current Bid')
  // Polled, because the old rows stay readable until the new order has arrived. Reversed, because
  // the highest bid is expected first.
  await expect.poll(async () => isRising((await prices(page)).reverse())).toBe(true)
  await sortBy(page, 'Current Bid', { reverse: true })
  await expect.poll(async () => isRising(await prices(page))).toBe(true)
  await sortBy(page, 'Sale Date')
  await expect.poll(async () => isRising(await timesLeft(page))).toBe(true)
  // Read before the direction changes. Afterwards the first row has to be further away than the
  // soonest sale was.
  const soonest = await timesLeft(page)
  await sortBy(page, 'Sale Date', { reverse: true })
  await expect.poll(async () => (await timesLeft(page))[0]).toBeGreaterThan(soonest[0])

  await inSight(page, 'sortChip').click()
  // The wrong code leaves the sheet open with its message, so the right one can be typed into the
  // same field.
  await page.getByTestId('zipCode').fill('1')
  await page.getByTestId('zipSubmit').click()
  await expect(page.getByText(/ZIP code you entered was invalid/)).toBeVisible()
  await page.getByTestId('zipCode').fill('98101')
  await page.getByTestId('zipSubmit').click()
  await expect(lotRows(page).first()).toContainText('WA - Seattle')
})

/**
 * Worked out while the tests are being collected, since the pattern in the table below needs the
 * model names.
 */
const pickups = modelsOf(siteOf('QXVLUS')!).filter(({ body }) => body === 'pickup')

for (const [typed, found] of [
  ['pickup truck', new RegExp(pickups.map(({ model }) => model).join('|'), 'i')],
  ['R&D', null],
  ['a?b=c', null],
  ['شاحنة بيضاء', null],
] as const) {
  // What is typed is part of the title, and Playwright wants titles in a file to differ, so a new
  // row in the table needs a text of its own. A null for found stands for a search without
  // results, whose message quotes the typed text unchanged.
  test(`searching for ${typed}`, async ({ page }) => {
    await page.goto('/')
    await searchFor(page, typed)
    if (found) await expect(lotRows(page).first()).toContainText(found)
    else await expect(page.getByText(`unable to find any vehicles for "${typed}"`)).toBeVisible()
    await expect(inSight(page, 'dashboardSearchBar')).toContainText(typed)
  })
}

test('a search for similar vehicles leaves the one below it as it was', async ({ page, sandbox }) => {
  const world = sandbox.world()
  const anna = world.members.find(({ user }) => user === 'anna')!
  // A lot that this member bid on and did not get, which is where similar vehicles are offered.
  const [lost] = world.lost(anna, siteOf('QXVLUS')!)
  await page.goto('/')
  await signIn(page)

  await searchFor(page, 'ford')
  await expect(title(page, /^\d+\sVehicles$/)).toBeVisible()
  // Three searches are stacked from here on: ford, the lost lot, and the similar ones. Going back
  // twice has to show this very title again.
  const found = await title(page, /Vehicles/).innerText()
  await searchFor(page, String(lost.number))
  await button(page, 'Find Similar Vehicles').first().click()
  await expect(title(page, /Vehicle|Search/)).toBeVisible()
  await page.goBack()
  // Waits for the page in between, so that the second step back does not start before the first
  // has ended.
  await expect(button(page, 'Find Similar Vehicles').first()).toBeVisible()
  await page.goBack()
  await expect(title(page, found)).toBeVisible()
  await expect(lotRows(page).first()).toContainText('Ford')
})

for (const isCovered of [false, true]) {
  test(`who signs in over a list${isCovered ? ' and another one above it' : ''} sees on it how the own bids stand`, async ({ page, sandbox }) => {
    const world = sandbox.world()
    const anna = world.members.find(({ user }) => user === 'anna')!
    // An open bid whose highest bidder is somebody else, so a row that knows the member has to say
    // "Outbid".
    const outbid = world.openBids(anna, siteOf('QXVLUS')!).find(({ highBidder }) => highBidder !== anna.number)!
    await page.goto('/')
    await searchFor(page, outbid.vin)
    await expect(lotRows(page)).toHaveCount(1)
    // Nobody is signed in yet, so the mark that is looked for at the end is not there from the
    // start.
    await expect(lotRows(page)).not.toContainText('Outbid')
    if (isCovered) {
      // The page of a lot tells its own row how the bids stand.
      await searchFor(page, String(world.lost(anna, siteOf('QXVLUS')!)[0].number))
      // From the lot to its yard and on to the yard's list, which leaves three more pages above
      // the first list.
      for (const way of ['yardLink', 'viewAllLots']) await inSight(page, way).click()
      await expect(lotRows(page)).not.toHaveCount(0)
    }
    // Saving a search needs a member, so this press brings up the sign-in over the list.
    await inSight(page, 'saveSearch').click()
    await fillInSignIn(page, 'anna')
    if (isCovered) {
      // Earlier the press would leave the sign-in, and that would end it.
      await expect(page.getByTestId('signInSubmit')).toHaveCount(0)
      // The same pages in the opposite order: the first step back shows the yard, the second the
      // lot, and the one after the loop the list at the bottom.
      for (const way of ['viewAllLots', 'yardLink']) {
        await page.goBack()
        await expect(inSight(page, way)).toBeVisible()
      }
      await page.goBack()
    }
    // The list was not searched again, so its row has to learn of the bids from the sign-in.
    await expect(lotRows(page)).toContainText('Outbid')
  })
}

test('a search under another one shows the next member nothing of how the last one had bid', async ({ page, request, sandbox }) => {
  const world = sandbox.world()
  const anna = world.members.find(({ user }) => user === 'anna')!
  const outbid = world.openBids(anna, siteOf('QXVLUS')!).find(({ highBidder }) => highBidder !== anna.number)!
  await page.goto('/')
  await signIn(page, 'anna')
  await searchFor(page, outbid.vin)
  // Shows that the mark is there for the first member. Without this, its absence for the next one
  // would prove nothing.
  await expect(lotRows(page)).toContainText('Outbid')
  await searchFor(page, String(world.lost(anna, siteOf('QXVLUS')!)[0].number))
  for (const way of ['yardLink', 'viewAllLots']) await inSight(page, way).click()
  await expect(lotRows(page)).not.toHaveCount(0)

  // Sorting makes the list ask again, and the watch list's answer then ends the session while the
  // older search still lies underneath.
  await failNext(request, { path: '/mds-api/v1/member/watchlist', expired: true })
  await sortBy(page, 'Current Bid')
  await expect(message(page)).toContainText('Your session has expired')
  // Set up before the second member signs in, so that the question about his bids is caught and
  // its answer kept waiting.
  const { isOut, letThrough } = await holdRequests(page, '/bids/lots-list')
  await inSight(page, 'saveSearch').click()
  await fillInSignIn(page, 'ben')
  await expect(page.getByTestId('signInSubmit')).toHaveCount(0)
  for (const way of ['viewAllLots', 'yardLink']) {
    await page.goBack()
    await expect(inSight(page, way)).toBeVisible()
  }
  await page.goBack()
  // Now the question is out and unanswered. The row may not say "Outbid" in this gap, when a mark
  // left from the member before would show, nor after the answer is let through.
  await isOut
  await expect(lotRows(page)).toHaveCount(1)
  await expect(lotRows(page)).not.toContainText('Outbid')
  letThrough()
  await expect(lotRows(page)).not.toContainText('Outbid')
})

test('a search around a place goes on when the session ends', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page)
  await searchFor(page, '')
  await expect(lotRows(page).first()).toBeVisible()
  // The watch list fails during the search by ZIP code, so the session ends in the middle of it.
  await failNext(request, { path: '/mds-api/v1/member/watchlist', expired: true })
  await inSight(page, 'sortChip').click()
  await page.getByTestId('zipCode').fill('98101')
  await page.getByTestId('zipSubmit').click()
  await expect(message(page)).toContainText('Your session has expired')
  await expect(lotRows(page).first()).toContainText('WA - Seattle')
  await expect(async () => {
    await page.mouse.move(200, 500)
    await page.mouse.wheel(0, 2000)
    // The next page has to carry the place as well. If it were lost with the session, page 2 would
    // continue another list than the one in sight.
    expect((await searches(request)).at(-1)).toMatchObject({ latlng: expect.any(String), pageNumber: 2 })
  }).toPass()
})

test('a lot number opens its lot, a VIN finds its vehicle', async ({ page, sandbox }) => {
  await page.goto('/')
  await searchFor(page, 'ford')
  const row = lotRows(page).first()
  const name = (await row.innerText()).split('\n')[0]
  // The test id is "lot_" and the number, so "lot_48213" leaves "48213".
  const lotNumber = (await row.getAttribute('data-testid'))!.replace('lot_', '')

  // A VIN leads to a list, even of one, while the lot number further down opens the lot itself.
  // Going back from there has to show this list again.
  await searchFor(page, sandbox.world().lot(lotNumber)!.vin)
  await expect(title(page, '1 Vehicle')).toBeVisible()
  await expect(lotRows(page)).toContainText([name])
  await searchFor(page, lotNumber)
  await expect(inSight(page, 'briefLotDetails')).toContainText(lotNumber)
  await page.goBack()
  await expect(lotRows(page)).toHaveCount(1)
})

test('a failed page is asked for again, a lost search offers another try, and slow answers mix nothing', async ({ page, request }) => {
  await page.goto('/')
  await picturesOfHome(page)
  // Set after the home screen has done its own search, which would otherwise use up the one
  // request that is broken off.
  await page.route('**/srch/', (route) => route.abort(), { times: 1 })
  await searchFor(page, 'ford')
  await expect(page.getByText('No network connection.')).toBeVisible()
  await button(page, 'Try Again').click()
  await expect(lotRows(page).first()).toContainText('Ford')

  await failNext(request, { path: '/srch/', status: 503 })
  const scrollDown = async () => {
    await page.mouse.move(200, 500)
    await page.mouse.wheel(0, 2000)
  }
  // Scrolls until the second page is asked for and fails. The short limit of 300 milliseconds ends
  // a try early, so that the next one can scroll further.
  await expect(async () => {
    await scrollDown()
    await expect(button(page, 'Try Again')).toBeVisible({ timeout: 300 })
  }).toPass()
  await button(page, 'Try Again').click()
  await expect(button(page, 'Try Again')).toHaveCount(0)
  const pages = (await searches(request)).map(({ pageNumber }) => pageNumber)
  // Page 2 stands there twice, once failed and once repeated, and page 3 was not asked for in its
  // place. The search broken off in the browser never reached the sandbox and is not in its log.
  expect(pages.slice(0, 3)).toEqual([undefined, 2, 2])

  const { isOut, letThrough } = await holdRequests(page, '/srch/', 1)
  // Starts to listen before the search, because the answer is awaited much later.
  const lateAnswer = answerTo(page, '/srch/')
  await searchFor(page, 'toyota')
  await expect(page.getByRole('progressbar')).toBeVisible()
  // The first search has to be on its way before the second is typed, or there would be no late
  // answer to mix in.
  await isOut
  await searchFor(page, 'honda')
  await expect(lotRows(page).first()).toContainText('Honda')
  letThrough()
  // The list is looked at once more only after the late answer has arrived. It has to be ignored,
  // since a newer search has taken its place.
  await lateAnswer
  await expect(lotRows(page).first()).toContainText('Honda')
})

for (const { siteCode, languageCode, suggestions, make, vehicles } of [
  { siteCode: 'QXVLMEA', languageCode: 'en-MEA', suggestions: true, make: /^Make/, vehicles: /Vehicles/ },
  { siteCode: 'QXVLDE', languageCode: 'de-de', suggestions: false, make: /^Marke/, vehicles: /Fahrzeuge/ },
]) {
  test.describe(siteCode, () => {
    // The site is set for a whole group, which is why each row of the table has a describe of its
    // own.
    test.use({ site: { siteCode, languageCode } })
    test('search, narrow and sort, without ZIP codes', async ({ page }) => {
      await page.goto('/')
      await page.getByTestId('dashboardSearchBar').click()
      await page.getByTestId('searchBarAutoComplete').fill('toy')
      await expect(button(page, /Toyota/)).toHaveCount(suggestions ? 15 : 0)
      // An empty field with Enter searches for everything, which gives the filters something to
      // narrow.
      await page.getByTestId('searchBarAutoComplete').fill('')
      await page.keyboard.press('Enter')
      await expect(title(page, vehicles)).toBeVisible()

      await narrow(page, make, 'Toyota')
      await expect(lotRows(page).first()).toContainText('Toyota')
      await page.getByTestId('sortChip').click()
      await expect(page.getByTestId('zipCode')).toHaveCount(0)
      await page.getByRole('dialog').getByRole('button', { name: /^(Year|Baujahr)$/ }).click()
      // A row starts with its year, so the four digits at its beginning are enough. The newest
      // comes first, hence the reversal.
      await expect.poll(async () => isRising((await read(page, /^(\d{4}) /)).map(Number).reverse())).toBe(true)
    })
  })
}

test.describe('on a tablet', () => {
  test.use({ viewport: { width: 1024, height: 768 } })
  test('the chosen lot stands beside the list, and the list below a sheet', async ({ page }) => {
    await page.goto('/')
    await searchFor(page, 'ford')
    // The first lot of a list is chosen without a press, and the title counts from one, so nth(2)
    // further down is "3 of".
    await expect(title(page, /^1 of \d+$/)).toBeVisible()
    await inSight(page, 'filterChip').click()
    // With a sheet open, going back closes the sheet and leaves the list where it is.
    await page.goBack()
    await expect(page.getByTestId('applyFilters')).toBeHidden()
    await lotRows(page).nth(2).click()
    await expect(title(page, /^3 of \d+$/)).toBeVisible()
    await searchFor(page, 'toyota')
    await expect(title(page, /^1 of \d+$/)).toBeVisible()
    await expect(lotRows(page).first()).toContainText('Toyota')
  })
})

test.describe('a search without typing', () => {
  /** Stands behind the browser's speech interface: it hears what the page holds for it. */
  const giveEars = (page: Page) =>
    page.addInitScript(() => {
      // Put in place before the page's own scripts run, so it has to be registered ahead of
      // page.goto. The events are sent with dispatchEvent, so they reach listeners that were added
      // with addEventListener.
      class Recognition extends EventTarget {
        start() {
          // Read at each start, so a test can change between two presses what will be heard.
          const { heard, refused } = window as unknown as { heard?: string; refused?: boolean }
          const tell = (type: string, facts = {}) => this.dispatchEvent(Object.assign(new Event(type), facts))
          setTimeout(() => {
            if (refused) tell('error', { error: 'not-allowed' })
            // Shaped like the browser's own event: a list of results, each a list of alternatives
            // that also carries isFinal.
            if (heard) tell('result', { resultIndex: 0, results: [Object.assign([{ transcript: heard, confidence: 1 }], { isFinal: true })] })
            tell('end')
          }, 300)
        }
        abort() {}
      }
      Object.assign(window, { webkitSpeechRecognition: Recognition })
    })
  // Has to follow page.goto, since a new page starts with a new window. The void keeps the window
  // itself from being sent back as the result.
  const hear = (page: Page, facts: object) => page.evaluate((known) => void Object.assign(window, known), facts)

  test('is spoken: refused, not understood, then a lot number digit by digit', async ({ page, sandbox }) => {
    await giveEars(page)
    await page.goto('/')
    await hear(page, { refused: true })
    await page.getByTestId('voiceSearch').click()
    await expect(page.getByRole('alertdialog')).toContainText('Mic Access Required')
    await button(page, 'OK').click()

    // Neither refused nor heard is set now, so the listening ends without a result.
    await hear(page, { refused: false })
    await page.getByTestId('voiceSearch').click()
    await expect(page.getByText('“2015 Ford F150”')).toBeVisible()
    await expect(title(page, 'Sorry, I did not understand that')).toBeVisible()
    const lot = sandbox.world().lots.find(({ site, outcome }) => site.code === 'QXVLUS' && !outcome)!
    // A number such as 48213 is heard as "4 8 2 1 3", and the app has to put the digits together
    // again.
    await hear(page, { heard: [...String(lot.number)].join(' ') })
    await page.getByTestId('listenAgain').click()
    await expect(title(page, 'Lot Details')).toBeVisible()
    await expect(page.getByText(String(lot.number)).filter({ visible: true }).first()).toBeVisible()
  })

  test('is read from a picture, without a camera and without another address', async ({ page, request }) => {
    const strange: string[] = []
    // Listens from before the first load. Addresses such as data: and blob: do not start with http
    // and are passed over, so what is collected went to another host.
    page.on('request', (sent) => /^https?:/.test(sent.url()) && !sent.url().includes('127.0.0.1') && strange.push(sent.url()))
    await page.goto('/')
    await page.getByTestId('CameraForBarcode').click()
    await expect(page.getByText('Camera Access required')).toBeVisible()

    async function show(buffer: Buffer) {
      const asked = page.waitForEvent('filechooser')
      await page.getByTestId('scanPicture').click()
      await (await asked).setFiles({ name: 'label.png', mimeType: 'image/png', buffer })
    }
    // The screenshot holds no bar code, so it serves for the case where nothing is found. The
    // label after it shows that another picture can be tried straight away.
    await show(await page.screenshot())
    await expect(page.getByText('No bar code was found')).toBeVisible()
    await show(await (await request.get('/pictures/labels/door.png')).body())
    await expect(lotRows(page)).toHaveCount(1)
    expect(strange).toEqual([])
  })
})
