/*
 * Plays through the lot page in a browser, from a search result or a lot opened directly, to the
 * pictures, the neighbouring lots, the watchlist, the delivery costs and the calendar. Lots are
 * picked either by their place in the results or from the sandbox's own data by a condition that
 * the test needs. Faults and delays are ordered before the tap whose request they are meant for.
 * The two frame watchers start inside the page ahead of the step they observe, go on counting by
 * themselves, and are read later through their handles.
 */
import type { Page } from '@playwright/test'
import { DAY } from '../sandbox/data/clock'
import { vehicleType, type Lot } from '../sandbox/data/lots'
import { FILMED_LOT } from '../sandbox/pictures/lotVideo'
import { answerTo, failNext, fillInSignIn, findLot, holdRequests, inSight, lotRows, openLot, reachByKeys, searchFor, signIn, title } from './steps'
import { expect, test, watchErrors } from './test'

/**
 * A plain string matches any part of the accessible name, in either case, and hidden matches are
 * dropped before the first is taken, so a button of the same name in a hidden part of the document
 * is not the one clicked.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).first().click()

/** Opens a result and gives its lot number. */
async function openResult(page: Page, index: number) {
  // The number has to be read before the click, while the row is still there: 'lot_4711' without
  // its first four characters gives '4711'.
  const lot = (await lotRows(page).nth(index).getAttribute('data-testid'))!.slice('lot_'.length)
  await lotRows(page).nth(index).click()
  // Waiting for this number keeps the caller from going on while the list or another lot is still
  // in view.
  await expect(inSight(page, 'briefLotDetails')).toContainText(lot)
  return lot
}

/** Counts the frames in which the open lot has a car to show, and those after the first of them in which it has none. */
const watchCar = (page: Page) =>
  page.evaluateHandle(() => {
    // The caller gets a handle to this very object, so the loop goes on counting in it after the
    // function has returned; `jsonValue` takes a copy at the moment it is called.
    const frames = { withCar: 0, without: 0 }
    // `complete` is also true for a picture that failed, hence the check of its natural width. A
    // picture that is still fading in or lies a pixel or more off the left edge does not count.
    const shows = (picture: HTMLImageElement) =>
      picture.complete && picture.naturalWidth > 0 && getComputedStyle(picture).opacity === '1' && Math.abs(picture.getBoundingClientRect().left) < 1
    const look = () => {
      const pictures = [...document.querySelectorAll<HTMLImageElement>('[data-testid=imageCarouselView] img')]
      // Frames before the first car count on neither side: nothing, car, nothing, car gives
      // `withCar` 2 and `without` 1.
      if (pictures.some(shows)) frames.withCar += 1
      else if (frames.withCar) frames.without += 1
      // The loop has no end of its own and lives as long as the document. A full page load would
      // take the loop and its handle away, so the steps between start and reading must stay within
      // the application.
      requestAnimationFrame(look)
    }
    look()
    return frames
  })

/** The heights that each row in sight has had, frame by frame. */
const watchRows = (page: Page) =>
  page.evaluateHandle(() => {
    const heights: Record<string, number[]> = {}
    const look = () => {
      for (const row of document.querySelectorAll<HTMLElement>('[data-testid^=lot_]')) {
        // Heights are kept by test id, so a row that is removed and drawn again is compared with
        // its earlier self. Zero means not drawn and is left out: 0, 96, 96, 120 becomes [96,
        // 120].
        const seen = (heights[row.dataset.testid!] ??= [])
        if (row.offsetHeight && !seen.includes(row.offsetHeight)) seen.push(row.offsetHeight)
      }
      requestAnimationFrame(look)
    }
    look()
    return heights
  })

test('the third result: pictures, facts, and the lots after it, past the twentieth', async ({ page }) => {
  const errors = watchErrors(page)
  await page.goto('/')
  await searchFor(page, 'ford')
  // Both watchers have to run before the result is opened, or the frames of the change from list
  // to lot would be missed.
  const frames = await watchCar(page)
  const heights = await watchRows(page)
  await openResult(page, 2)
  // This assertion waits until the front picture is fully shown, whereas the count below it is
  // read once and would come too early without it.
  await expect(inSight(page, 'imageCarouselView').locator('img[src*="front"]')).toHaveCSS('opacity', '1')
  expect(await frames.jsonValue()).toEqual({ withCar: expect.any(Number), without: 0 })
  // `openResult` counts from 0 and the title from 1, so index 2 is the lot titled "3 of".
  await expect(title(page, /^3 of \d+$/)).toBeVisible()
  await expect(inSight(page, 'lotInfosaleDate')).toHaveText(/\d\d\/\d\d\/\d{4}/)
  await reachByKeys(page, inSight(page, 'bidBarButton'))

  await press(page, 'Next picture')
  // The lot opens on picture 1, so one press makes it 2. The whole screen takes over that position
  // and goes on from there to 3.
  await expect(inSight(page, 'imageCounter')).toHaveText('2/6')
  await inSight(page, 'fullScreenIcon').click()
  await expect(title(page, '2 of 6')).toBeVisible()
  await expect(inSight(page, 'hdButton')).toHaveAttribute('aria-pressed', 'true')
  await press(page, 'Next picture')
  await expect(title(page, '3 of 6')).toBeVisible()
  await page.goBack()

  await press(page, /^Odometer/)
  await expect(page.getByText('The Odometer Reading', { exact: false })).toBeVisible()
  await press(page, 'OK')

  // Another search on the way takes nothing from the list that is leafed through.
  for (const way of ['yardLink', 'viewAllLots']) await inSight(page, way).click()
  // The negated count waits until the other search has at least one row; going back earlier would
  // not show that a finished search leaves the first list alone.
  await expect(lotRows(page)).not.toHaveCount(0)
  // The way back runs in reverse: the first step uncovers the page with `viewAllLots`, the second
  // the lot with `yardLink`. The check in between keeps the second step from starting before the
  // first has arrived.
  for (const way of ['viewAllLots', 'yardLink']) {
    await page.goBack()
    await expect(inSight(page, way)).toBeVisible()
  }
  // Starts at 4 because the open lot is the third, and ends at 22 so that leafing has to cross the
  // twentieth.
  for (let position = 4; position <= 22; position += 1) {
    const place = title(page, new RegExp(`^${position} of`))
    // Whoever is quicker than the list presses again.
    await expect(async () => {
      // `isVisible` answers at once without waiting. Looking first keeps a repeated round from
      // pressing once more when the lot has arrived late, which would overshoot the place.
      if (!(await place.isVisible())) await inSight(page, 'next').click()
      await expect(place).toBeVisible({ timeout: 5000 })
    }).toPass()
  }
  await expect(inSight(page, 'briefLotDetails')).toContainText('Lot #')

  // The drag runs over the description at half its height, not over the pictures. From x 100 to
  // 250 it goes 150 pixels to the right, which turns back from lot 22 to 21.
  const names = (await inSight(page, 'lotDescription').boundingBox())!
  const y = names.y + names.height / 2
  await page.mouse.move(100, y)
  await page.mouse.down()
  // Eight steps send a move about every 19 pixels, as a finger would, and not one single jump.
  await page.mouse.move(250, y, { steps: 8 })
  await page.mouse.up()
  await expect(title(page, /^21 of/)).toBeVisible()

  await page.goBack()
  await expect(lotRows(page).first()).toBeVisible()
  // The second frame begins after the first has been drawn, so `watchRows` has had a look at the
  // list that came back before its heights are read.
  await page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))))
  // What remains after the filter are rows that had two or more heights; an empty array means that
  // no row jumped while its content came in.
  expect(Object.values(await heights.jsonValue()).filter(({ length }) => length > 1)).toEqual([])
  expect(errors).toEqual([])
})

test('pages turned quickly never mix two lots', async ({ page }) => {
  await page.goto('/')
  await searchFor(page, 'ford')
  await openResult(page, 0)
  // Set up after the first lot is open, so that it is the second lot's request that waits. The
  // third lot must be able to load while that answer is outstanding.
  const { isOut, letThrough } = await holdRequests(page, '/lots-api/v1/lot-details', 1)
  const lateAnswer = answerTo(page, '/lots-api/v1/lot-details')
  await inSight(page, 'next').click()
  await isOut
  await inSight(page, 'next').click()
  await expect(title(page, /^3 of/)).toBeVisible()
  // Number and description joined in one string, so that a change in either of them alone is
  // noticed.
  const numberAndName = async () => (await inSight(page, 'briefLotDetails').innerText()) + (await inSight(page, 'lotDescription').innerText())
  await expect(inSight(page, 'briefLotDetails')).toBeVisible()
  const shown = await numberAndName()
  letThrough()
  await lateAnswer
  // Compares once and does not retry, which is why the late answer is awaited first: only after it
  // could the second lot have overwritten the third.
  expect(await numberAndName()).toBe(shown)
})

test('a lot that cannot be loaded can be asked for again, one that is gone leads to the finder', async ({ page, request }) => {
  await page.goto('/')
  await searchFor(page, 'ford')
  await expect(lotRows(page).nth(0)).toBeVisible()
  // Ordered once the list stands and right before the tap, so that the fault meets the request of
  // this lot and "Try Again" gets a proper answer.
  await failNext(request, { path: '/lots-api/v1/lot-details', status: 503 })
  await lotRows(page).nth(0).click()
  await expect(page.getByText('This lot could not be loaded.')).toBeVisible()
  await press(page, 'Try Again')
  await expect(inSight(page, 'lotDescription')).toBeVisible()

  // An empty body with status 200 stands for a lot that is gone. Unlike the 503 above it leads to
  // another text, and leafing on to the next lot still works from there.
  await failNext(request, { path: '/lots-api/v1/lot-details', status: 200, body: {} })
  await inSight(page, 'next').click()
  await expect(page.getByText(/no longer exists/)).toBeVisible()
  await inSight(page, 'next').click()
  await expect(inSight(page, 'lotDescription')).toBeVisible()
})

test('watching needs a member; then the lot is on the list, or stays off it when the service refuses', async ({ page, request }) => {
  await page.goto('/')
  await searchFor(page, 'ford')
  await openResult(page, 5)
  await inSight(page, 'watchIcon').click()
  // The lot is loaded anew for the member.
  await failNext(request, { path: '/lots-api/v1/lot-details', status: 503 })
  await fillInSignIn(page, 'ben')
  await expect(page.getByText('The latest bids could not be loaded.')).toBeVisible()
  await press(page, 'Try Again')
  await expect(page.getByText('The latest bids could not be loaded.')).toBeHidden()
  const watch = inSight(page, 'watchIcon')
  // The tap that led to the sign-in has not put the lot on the list; the member has to tap again.
  await expect(watch).toHaveAttribute('aria-pressed', 'false')

  await failNext(request, { path: '/mds-api/v1/member/watchlist', method: 'POST', status: 500 })
  await watch.click()
  // "false" was also there before the tap, so the next check says something only once the button
  // can be used again, after the refusal has come in.
  await expect(watch).toBeEnabled()
  await expect(watch).toHaveAttribute('aria-pressed', 'false')
  await watch.click()
  await expect(watch).toHaveAttribute('aria-pressed', 'true')
})

test('the last picture on the whole screen leads to the video, which falls silent behind a picture', async ({ page }) => {
  await page.goto('/')
  await searchFor(page, String(FILMED_LOT))
  const video = page.locator('video')
  const isPaused = () => video.evaluate((element: HTMLVideoElement) => element.paused)
  await inSight(page, 'fullScreenIcon').click()
  // Six presses starting from picture 1: the first five show "2 of 7" to "6 of 7", the sixth
  // leaves the whole screen for the video on the lot page, so no "7 of 7" is awaited.
  for (let picture = 2; picture <= 7; picture += 1) {
    await press(page, 'Next picture')
    if (picture < 7) await expect(title(page, `${picture} of 7`)).toBeVisible()
  }
  await expect(title(page, 'Lot Details')).toBeVisible()
  // A box is measured once without waiting, hence the poll until the video has come to rest at the
  // left edge; while it is not drawn there is no box at all.
  await expect.poll(async () => (await video.boundingBox())?.x).toBe(0)
  // `evaluate` waits for the promise of `play`, so the video is running when `paused` is read.
  // Stopping happens as a result of the turn and is therefore polled.
  await video.evaluate((element: HTMLVideoElement) => element.play())
  expect(await isPaused()).toBe(false)
  await press(page, 'Previous picture')
  await expect.poll(isPaused).toBe(true)
})

test('a search for vehicles like a lost one leads back to the lost lot', async ({ page, sandbox }) => {
  const world = sandbox.world()
  const anna = world.members.find(({ user }) => user === 'anna')!
  // Picked from the sandbox's data: an American lot whose sale is over and on which this member
  // was outbid. The status "Sold" below depends on both.
  const lost = world.lots.find((lot) => lot.site.code === 'QXVLUS' && lot.outcome && world.standing(lot, anna) === 'OUTBID')!
  await page.goto('/')
  await signIn(page)
  await searchFor(page, String(lost.number))
  await expect(inSight(page, 'bidStatusText')).toHaveText('Sold')
  await press(page, 'Find Similar Vehicles')
  await expect(title(page, /Vehicles?$/)).toBeVisible()
  await page.goBack()
  await expect(inSight(page, 'briefLotDetails')).toContainText(String(lost.number))
})

/** Carriers and ships take it. */
const isTransportable = (lot: Lot) => vehicleType(lot).code === 'V' && !lot.highlights.includes('OFS')

test('what the delivery costs', async ({ page, request, sandbox }) => {
  await openLot(page, findLot(sandbox, 'QXVLUS', (lot, state) => state === 'open' && isTransportable(lot)))
  await inSight(page, 'deliveryEstimateIcon').click()
  await page.getByTestId('deliveryCode').fill('752')
  await page.getByTestId('calculateDelivery').click()
  await expect(page.getByText(/ZIP code you entered was invalid/)).toBeVisible()
  // Ordered between the two attempts: the three digits before are turned down with a message of
  // their own, the valid code meets the error, and the same button pressed again gets the price
  // without typing anew.
  await failNext(request, { path: '/mcs', status: 500 })
  await page.getByTestId('deliveryCode').fill('75254')
  await page.getByTestId('calculateDelivery').click()
  await expect(page.getByText('An error occurred while processing your request.')).toBeVisible()
  await page.getByTestId('calculateDelivery').click()
  await expect(page.getByTestId('deliveryPrice')).toHaveText(/\$\d+\sUSD/)

  // Must be ordered before `shipAbroad` is tapped, because that tap asks for the countries.
  await failNext(request, { path: '/mds-api/v1/member/port-countries', status: 500 })
  await page.getByTestId('shipAbroad').click()
  await press(page, 'Try Again')
  await page.getByTestId('shippingCountry').click()
  await page.getByRole('radio').first().click()
  await page.getByTestId('shippingPort').click()
  await page.getByRole('radio').first().click()
  await expect(page.getByTestId('shippingQuotes')).toBeEnabled()
})

test.describe('on the British site', () => {
  test.use({ site: { siteCode: 'QXVLUK', languageCode: 'en-GB' } })

  test('the delivery goes by postcode, and the calendar gets the sale', async ({ page, sandbox }) => {
    // Sales of today need no entry.
    await openLot(page, findLot(sandbox, 'QXVLUK', (lot, state) => state === 'open' && isTransportable(lot) && lot.sale!.start.getTime() > Date.now() + DAY))
    await inSight(page, 'deliveryEstimateIcon').click()
    await page.getByTestId('deliveryCode').fill('SW1A 1AA')
    await page.getByTestId('calculateDelivery').click()
    await expect(page.getByTestId('deliveryPrice')).toHaveText(/Quote.*£\d+\sGBP/)
    await page.getByTestId('sheetClose').click()

    // Not awaited here: the download starts with the click below, so waiting at this point would
    // never end, and listening only after the click could miss it.
    const file = page.waitForEvent('download')
    await inSight(page, 'calendarIcon').click()
    expect((await file).suggestedFilename()).toBe('auction.ics')
    await expect(page.getByText('This auction has been saved as a calendar file')).toBeVisible()
  })
})

test('in the full-screen pictures the arrow keys turn them, and Escape leads back', async ({ page, sandbox }) => {
  await page.goto('/')
  await openLot(page, findLot(sandbox, 'QXVLUS', (lot, state) => state === 'open' && !lot.sealed))
  await inSight(page, 'imageCarouselView').getByRole('button', { name: 'Picture 1 of 6' }).click()
  // Keys go to the element that has the focus, so the arrow may be pressed only once the picture
  // has received it.
  await expect(page.getByRole('group', { name: 'Picture 1 of 6' })).toBeFocused()
  await page.keyboard.press('ArrowRight')
  await expect(page.getByRole('group', { name: 'Picture 2 of 6' })).toBeFocused()
  await page.keyboard.press('Escape')
  await expect(inSight(page, 'imageCarouselView')).toBeVisible()
})
