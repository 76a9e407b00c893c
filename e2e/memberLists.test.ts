/*
 * Checks the lists that a member opens from the dashboard, on several national sites: bids, won
 * and lost lots, offers and invoices with their payment. Tests sign in, open a list by its tile
 * and read the number in the title to see what an action has changed. For invoices the path goes
 * on through a checkout in an iframe and back to the payments history. Refusals, lost answers and
 * a second device show what happens when the page and the service know different things. Data and
 * faults belong to the sandbox and are set before the step that meets them.
 */
import type { Locator, Page } from '@playwright/test'
import { lotName } from '../sandbox/data/lots'
import { siteOf } from '../sandbox/data/sites'
import { button, fail, failNext, fillInSignIn, inSight, message, pageInReach, signIn, title } from './steps'
import { expect, test, watchErrors } from './test'

/**
 * Works from the dashboard, where the tiles are. It waits for the list itself and not for rows, so
 * it also serves for lists that fail to load or stay empty.
 */
async function openList(page: Page, tile: string) {
  await page.getByTestId(`Dashboard_${tile}`).click()
  await expect(list(page)).toBeVisible()
}

const list = (page: Page) => page.getByTestId('memberList')
const rows = (page: Page) => list(page).getByTestId(/^row_/)
/**
 * The dialog that asks or confirms, found by test id. Error messages are looked up by the role
 * `alert` instead; the two are not the same element to these tests.
 */
const alert = (page: Page) => page.getByTestId('alert')

async function chooseRange(page: Page, range: string) {
  await page.getByTestId('rangeChip').click()
  // Without `exact` a name would also match as a part of a longer one.
  await page.getByRole('radio', { name: range, exact: true }).click()
}

test('lots won: another range and order, a lot of the list and the next one; then the lots lost', async ({ page }) => {
  const errors = watchErrors(page)
  await page.goto('/')
  await signIn(page)
  await openList(page, 'Won Lots')
  await expect(title(page, /^Lots Won \d+$/)).toBeVisible()
  await chooseRange(page, '90 - 180 days')
  await expect(page.getByTestId('rangeChip')).toHaveText('90 - 180 days')
  await page.getByTestId('sortChip').click()
  await page.getByRole('button', { name: 'Lot Number', exact: true }).click()
  await expect(page.getByTestId('sortChip')).toHaveText('Lot Number')

  // Reads once without waiting, so it has to come after the chip shows the new order. 'row_4711'
  // cut at 4 gives the number 4711.
  const numbers = await rows(page).evaluateAll((found) => found.map(({ dataset }) => Number(dataset.testid!.slice(4))))
  // Both calls work on copies, so `numbers` keeps the order on the screen, highest first, which
  // the first and second lot below are compared with.
  expect(numbers).toEqual(numbers.toSorted().toReversed())
  await rows(page).first().click()
  await expect(page.getByTestId('briefLotDetails')).toContainText(String(numbers[0]))
  // The next lot must be the second row of the range and order just chosen, not of the list as it
  // was first loaded.
  await page.getByTestId('next').click()
  await expect(page.getByTestId('briefLotDetails')).toContainText(String(numbers[1]))
  await page.goBack()

  await page.getByTestId('LOTSLOST').click()
  await expect(title(page, /^Lots Lost \d+$/)).toBeVisible()
  await expect(rows(page).first()).toContainText('Last Bid')
  expect(errors).toEqual([])
})

test('a list that could not be loaded says so and tries again; one that could not be refreshed stays', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page)
  // One failure only, so that the list fails on opening and "Try Again" succeeds.
  await fail(request, { path: '/cad-api/v1/bids/won', status: 500, times: 1 })
  await openList(page, 'Won Lots')
  await expect(page.getByTestId('errorState')).toBeVisible()
  // A failed request must not read like an empty list.
  await expect(list(page)).not.toContainText("haven't won")
  await page.getByRole('button', { name: 'Try Again' }).click()
  await expect(rows(page).first()).toBeVisible()

  await fail(request, { path: '/cad-api/v1/bids/won', status: 500, times: 1 })
  await chooseRange(page, 'Last 90 days')
  await expect(page.getByRole('alert')).toContainText('An error occurred')
  await expect(rows(page).first()).toBeVisible()
  // The chip goes on naming the range that the rows still on the screen belong to, not the one
  // that could not be loaded.
  await expect(page.getByTestId('rangeChip')).toHaveText('Last 30 days')
})

test('the next member of the device finds lists of their own', async ({ page }) => {
  await page.goto('/')
  await signIn(page)
  await openList(page, 'My Bids')
  await expect(rows(page).first()).toBeVisible()
  await page.goBack()
  await page.getByTestId('signout').click()
  // Same browser, another member: whatever the first one's list has left on the device must not
  // appear in the second one's.
  await fillInSignIn(page, 'ben')
  await openList(page, 'My Bids')
  await expect(list(page)).toContainText('You currently have not bid on any lots')
  // Checked after the text for an empty list has come; a count of 0 alone would also hold while
  // the list is still loading.
  await expect(rows(page)).toHaveCount(0)
})

test('an accepted offer leaves the list; a refused one says why, or asks for the terms first', async ({ page, request, sandbox }) => {
  await page.goto('/')
  await signIn(page)
  await page.getByTestId('drawer').click()
  await page.getByTestId('home.my_offers').click()
  await expect(title(page, 'My Offers 5')).toBeVisible()
  // Takes whichever offer is first at that moment, so after a success the next call accepts
  // another one. It ends with the confirmation; what follows differs from call to call and is
  // checked there.
  const accept = async () => {
    await page.getByRole('button', { name: /^Accept Offer \$/ }).first().click()
    await alert(page).getByRole('button', { name: 'Confirm' }).click()
  }
  await fail(request, { path: '/cad-api/v1/offer/accept', status: 400, body: { code: 11010 }, times: 1 })
  await accept()
  await expect(page.getByRole('alert')).toBeVisible()
  // A refused offer stays in the list, so the number is still 5. The two acceptances below bring
  // it to 4 and then to 3.
  await expect(title(page, 'My Offers 5')).toBeVisible()
  // Changes the member in the sandbox while the page is open, so that the service asks for the
  // terms at the next acceptance without the page having known of it.
  sandbox.world().members.find(({ user }) => user === 'anna')!.termsOpen = true
  await accept()
  await inSight(page, 'acceptTerms').click()
  // After the terms the offer has to be confirmed a second time; agreeing to them does not accept
  // it.
  await alert(page).getByRole('button', { name: 'Confirm' }).click()
  await alert(page).getByRole('button', { name: 'OK' }).click()
  await expect(title(page, 'My Offers 4')).toBeVisible()
  // Carried out, though nobody said so: the thanks take the place of the doubt.
  await failNext(request, { path: '/cad-api/v1/offer/accept', lost: true })
  await accept()
  await expect(alert(page)).toContainText('Thanks for accepting')
  await expect(message(page)).toHaveCount(0)
  await alert(page).getByRole('button', { name: 'OK' }).click()
  await expect(title(page, 'My Offers 3')).toBeVisible()

  // A lot without a price takes no new offer in a sheet, but a higher one.
  for (const lot of sandbox.world().lots) if (lot.offers.size) lot.buyNow = 0
  await button(page, 'Raise Offer').first().click()
  await expect(inSight(page, 'makeAnOfferPanelView')).toBeVisible()
})

test.describe('United Kingdom', () => {
  test.use({ site: { siteCode: 'QXVLUK', languageCode: 'en-uk' } })

  test('the gate pass goes to a transporter, who can be cancelled', async ({ page }) => {
    await page.goto('/')
    await signIn(page)
    await openList(page, 'Payments History')
    const send = list(page).getByRole('button', { name: 'Send to Transporter' })
    // A locator is looked up at each use, so this one can be written down before such a button
    // exists.
    const edit = list(page).getByRole('button', { name: 'Edit Transporter' })
    await send.first().click()
    await page.getByTestId('transporterEmail').fill('driver@example')
    await page.getByTestId('sendGatePass').click()
    await expect(page.getByText('Enter Valid Email Address')).toBeVisible()
    await page.getByTestId('transporterEmail').fill('driver@example.com')
    await page.getByTestId('sendGatePass').click()
    await alert(page).getByRole('button', { name: 'OK' }).click()

    // Clicked without `first`: Playwright refuses a locator with several matches, so this also
    // shows that just one gate pass has got a transporter.
    await edit.click()
    await expect(page.getByRole('dialog')).toContainText('driver@example.com')
    await page.getByRole('button', { name: 'Cancel Transporter' }).click()
    await alert(page).getByRole('button', { name: 'Confirm' }).click()
    await expect(alert(page)).toContainText('Transporter driver@example.com is cancelled')
    await alert(page).getByRole('button', { name: 'OK' }).click()
    await expect(edit).toHaveCount(0)
  })
})

test.describe('Germany', () => {
  test.use({ site: { siteCode: 'QXVLDE', languageCode: 'de-de' } })

  test('a list goes on behind its twentieth row', async ({ page, request }) => {
    await page.goto('/')
    await signIn(page)
    // The first page comes, the second does not.
    await fail(request, { path: '/data/gs/v1/my-bids', delay: 0, times: 1 })
    // Faults for one path are used up in the order in which they were given. The entry above, with
    // a delay of 0, changes nothing and takes the first request, so this one meets the second.
    await fail(request, { path: '/data/gs/v1/my-bids', status: 500, times: 1 })
    await openList(page, 'My Bids')
    await expect(title(page, 'Meine Gebote 31')).toBeVisible()
    const first = (await rows(page).first().getAttribute('data-testid'))!
    // The wheel acts on whatever lies under the mouse, so the pointer has to be over the list
    // before it is turned.
    await list(page).hover()
    const again = list(page).getByRole('button', { name: 'Erneut versuchen' })
    await expect(async () => {
      await page.mouse.wheel(0, 1000)
      await expect(again).toBeVisible({ timeout: 200 })
    }).toPass()
    await again.click()
    // Rows are collected by test id over many rounds, because no single look has to find all 31 in
    // the document; the set drops those met more than once.
    const seen = new Set<string>()
    await expect(async () => {
      for (const id of await rows(page).evaluateAll((found) => found.map(({ dataset }) => dataset.testid!))) seen.add(id)
      // Starts far down, where "try again" was. While the first row has not been seen the list
      // goes up by 500, from then on down by 500, until the set holds 31. Otherwise the rows
      // passed on the way down would be missed.
      await page.mouse.wheel(0, seen.has(first) ? 500 : -500)
      expect(seen.size).toBe(31)
    }).toPass()
  })

  test('a dialog whose code did not come without a connection opens once there is one', async ({ page, context }) => {
    await page.goto('/')
    await signIn(page)
    await openList(page, 'Payments History')
    const send = list(page).getByRole('button', { name: 'An Spediteur senden' }).first()
    await expect(send).toBeVisible()
    // Cut off before the dialog is opened for the first time, as its code is fetched only then.
    await context.setOffline(true)
    await send.click()
    // What cannot open leaves the page in reach.
    await page.waitForTimeout(500)
    // Playwright clicks only what is not covered, so this second click fails if the dialog that
    // did not open has left something lying over the page.
    await send.click()
    await context.setOffline(false)
    const email = inSight(page, 'transporterEmail')
    await expect(async () => {
      // Looks first, because once the dialog is open it lies over the button. The rounds are
      // needed since the connection need not be back by the first click.
      if (!(await email.isVisible())) await send.click({ timeout: 1000 })
      await expect(email).toBeVisible({ timeout: 1000 })
    }).toPass()
  })

  test('a gate-pass PIN reaches the transporter; a channel that failed is named', async ({ page }) => {
    await page.goto('/')
    await signIn(page)
    await openList(page, 'Payments History')
    await list(page).getByRole('button', { name: 'An Spediteur senden' }).first().click()
    // Sent with both fields empty: one of mail address and phone number is required.
    await page.getByTestId('submitPin').click()
    await expect(page.getByText('Bitte geben Sie die E-Mail-Adresse oder die Mobilnummer ein')).toBeVisible()
    await page.getByTestId('transporterEmail').fill('fahrer@example.com')
    await page.getByTestId('transporterPhoneCountry').click()
    await page.getByPlaceholder('Suche').fill('+1')
    // The code +1 is shared by several countries, so the entry is picked by its name.
    await page.getByText(/^Kanada/).click()
    await page.getByTestId('transporterPhone').fill('555 0100 200')
    await page.getByTestId('submitPin').click()
    await expect(page.getByText(/PIN \d{4} an fahrer@example\.com gesendet/)).toBeVisible()
    // Both texts must stand: the PIN that went out by mail is reported along with the channel that
    // failed, and neither hides the other.
    await expect(page.getByText(/fehlgeschlagen/)).toBeVisible()
  })
})

test.describe('Finland', () => {
  test.use({ site: { siteCode: 'QXVLFI', languageCode: 'en-fi' } })

  const invoices = (page: Page) => list(page).getByRole('checkbox')
  const pay = (page: Page) => page.getByTestId('bt_payInvoices')
  const checkout = (page: Page) => page.frameLocator('iframe')

  // Clicking toggles, so the invoices passed must be unmarked and no others marked. The button
  // proves it: one gives "Pay Invoice ", two give "Pay 2 Invoices".
  async function mark(page: Page, ...chosen: Locator[]) {
    for (const invoice of chosen) await invoice.click()
    await expect(pay(page)).toContainText(chosen.length === 1 ? 'Pay Invoice ' : `Pay ${chosen.length} Invoices`)
  }

  // Needs at least one marked invoice and ends when the bank's page is there. Tests in which the
  // checkout must not open, or a question comes first, take these steps one by one.
  async function openCheckout(page: Page) {
    await pay(page).click()
    await page.getByRole('button', { name: 'Bank Payment' }).click()
    await page.getByRole('button', { name: 'Pohjola Pankki' }).click()
    await expect((await pageInReach(page)).getByText('Pay your invoices')).toBeVisible()
  }

  test('marked invoices stay marked in another order, and exactly they are paid', async ({ page }) => {
    const errors = watchErrors(page)
    await page.goto('/')
    await signIn(page)
    await openList(page, 'Payments Due')
    // With nothing marked the button can still be pressed, and answers with a hint.
    await pay(page).click()
    await expect(page.getByText('Select at least one invoice to pay.')).toBeVisible()

    // Two invoices of one lot, the second of which has been paid in part.
    const towing = list(page).getByRole('checkbox', { name: /^Towing: / })
    await expect(towing).toHaveText(/Partly Paid: .*Total\s€212,10.*€112,10/)
    // Takes the part between "Towing: " and the first comma: 'Towing: 2015 FORD FOCUS, 3' gives
    // '2015 FORD FOCUS'. Inside this test the constant hides the imported function of the same
    // name.
    const lotName = (await towing.getAttribute('aria-label'))!.replace(/^Towing: (.*?), .*$/, '$1')
    // The `^` keeps the towing invoice out, whose label has the same lot name but begins with
    // "Towing: ".
    const lot = list(page).getByRole('checkbox', { name: new RegExp(`^${lotName}, `) })
    await mark(page, towing, lot)
    await page.getByTestId('sortChip').click()
    await page.getByTestId('sortReverse').click()
    await expect(towing).toBeChecked()
    // Counts the marked ones among all invoices, so that the new order has neither dropped a mark
    // nor moved one to another row.
    await expect(invoices(page).and(page.locator('[aria-checked=true]'))).toHaveCount(2)

    await openCheckout(page)
    await checkout(page).getByText('Pay', { exact: true }).click()
    await checkout(page).getByText('Return to the application').click()
    await expect(page.getByText(/Your invoice payment is successful/)).toBeVisible()
    await expect(title(page, /^Payments History/)).toBeVisible()
    // The steps inside the checkout are none of the application's.
    await page.goBack()
    // Eight invoices are due at first, and two have been paid. One step back from the history has
    // to land here, and the next one on the dashboard.
    await expect(title(page, 'Payments Due 6')).toBeVisible()
    await page.goBack()
    await expect(page.getByTestId('signout')).toBeVisible()
    expect(errors).toEqual([])
  })

  test('an invoice that was paid on another device does not get to the bank; one of which nothing is known can be paid again', async ({ page, otherDevice }) => {
    // Both devices mark the same invoice before either pays, so the list on `page` is out of date
    // by the time it is used.
    for (const device of [page, otherDevice]) {
      await device.goto('/')
      await signIn(device)
      await openList(device, 'Payments Due')
      await mark(device, invoices(device).first())
    }
    await openCheckout(otherDevice)
    await checkout(otherDevice).getByText('Pay', { exact: true }).click()
    await checkout(otherDevice).getByText('Return to the application').click()
    await expect(title(otherDevice, /^Payments History/)).toBeVisible()

    // The steps of `openCheckout` without its end, since the bank's page must not come up here.
    await pay(page).click()
    await page.getByRole('button', { name: 'Bank Payment' }).click()
    await page.getByRole('button', { name: 'Pohjola Pankki' }).click()
    await expect(message(page)).toContainText('These invoices are not open any more.')
    // The refusal also brings the list up to date: the invoice paid on the other device is gone, 8
    // less 1.
    await expect(title(page, 'Payments Due 7')).toBeVisible()
    await expect(page.locator('iframe')).toHaveCount(0)

    await mark(page, invoices(page).first())
    await openCheckout(page)
    // Leaves the checkout without an answer, so it stays unknown whether the bank has been paid.
    // That is why the next attempt on the same invoice first asks whether to continue.
    await page.reload()
    await openList(page, 'Payments Due')
    await mark(page, invoices(page).first())
    await pay(page).click()
    await alert(page).getByRole('button', { name: 'Continue' }).click()
    await page.getByRole('button', { name: 'Bank Payment' }).click()
    await page.getByRole('button', { name: 'Pohjola Pankki' }).click()
    await expect((await pageInReach(page)).getByText('Pay your invoices')).toBeVisible()
  })

  test('a lot that was bought and paid owes nothing any more', async ({ page, sandbox }) => {
    const world = sandbox.world()
    const anna = world.members.find(({ user }) => user === 'anna')!
    // Won on the Finnish site and not yet paid; with a paid lot the bar would have no button to
    // pay by.
    const lot = world.won(anna, siteOf('QXVLFI')!).find(({ outcome }) => !outcome!.paidAt)!
    await page.goto('/')
    await signIn(page)
    // Opens the lot by the application's own link, handed over in the query. The page loads anew,
    // and the member stays signed in.
    await page.goto(`/?link=vyrdaapp://LOTDETAILS/${lot.number}`)
    await inSight(page, 'bidBarButton').click()
    // Whoever comes to pay a lot finds all of its invoices first, and marked.
    await expect(invoices(page).first()).toBeChecked()
    // Here `lotName` is the imported function. The label may be written in other capitals than the
    // data, hence the `i`.
    await expect(invoices(page).and(page.getByRole('checkbox', { name: new RegExp(`^${lotName(lot)}, `, 'i') }))).toBeChecked()
    await openCheckout(page)
    await checkout(page).getByText('Pay', { exact: true }).click()
    await checkout(page).getByText('Return to the application').click()
    await expect(title(page, /^Payments History/)).toBeVisible()
    await page.goBack()
    await expect(title(page, /^Payments Due/)).toBeVisible()
    await page.goBack()
    // Two steps back lead from the history over the invoices to the lot, which was loaded before
    // the payment and must show its result: no button to pay by.
    await expect(inSight(page, 'bidBar')).toHaveText(/^Winning Bid/)
    await expect(inSight(page, 'bidBarButton')).toHaveCount(0)
  })

  test('the back button leaves the checkout, whatever was opened in it', async ({ page }) => {
    await page.goto('/')
    await signIn(page)
    await openList(page, 'Payments Due')
    await mark(page, invoices(page).first())
    await openCheckout(page)
    await checkout(page).getByText('Pay', { exact: true }).click()
    await expect(checkout(page).getByText('Return to the application')).toBeVisible()
    // Only then the browser's button leads out of the page.
    await (await (await page.locator('iframe').elementHandle())!.contentFrame())!.waitForLoadState()
    // The invoice is paid, but "Return to the application" was not pressed. Leaving by the back
    // button must lead to the history all the same, and not through the steps inside the iframe.
    await page.goBack()
    await expect(title(page, /^Payments History/)).toBeVisible()
    await page.goBack()
    await expect(title(page, 'Payments Due 7')).toBeVisible()
    await page.goBack()
    await expect(page.getByTestId('signout')).toBeVisible()
  })

  test('a cancelled payment changes nothing; a page that only claims success is not believed', async ({ page }) => {
    await page.goto('/')
    await signIn(page)
    await openList(page, 'Payments Due')
    await mark(page, invoices(page).first())
    await openCheckout(page)
    await checkout(page).getByText('Cancel').click()
    await expect(page.getByText('Your invoice payment is unsuccessful. Please try again.')).toBeVisible()

    // Marking clicks once and then expects one marked invoice, so the mark from before must be
    // gone after the cancelled payment.
    await mark(page, invoices(page).first())
    await openCheckout(page)
    // Sent from inside the iframe just as a real return would be, though nothing was paid. The
    // application has to ask the service, so the payment counts as being processed and the invoice
    // stays among the 8.
    await checkout(page).locator('body').evaluate(() =>
      parent.postMessage({ returnAddress: 'rareveroz://payment?paymentStatus=success' }, location.origin),
    )
    await expect(page.getByText(/Your payment is being processed/)).toBeVisible()
    await expect(title(page, 'Payments Due 8')).toBeVisible()

    // Whoever pays again is asked first, also after a new start.
    await page.goto('/')
    await openList(page, 'Payments Due')
    await expect(list(page).getByText('Payment Pending')).toHaveCount(1)
    await mark(page, invoices(page).first())
    await pay(page).click()
    await expect(alert(page)).toContainText('you may pay twice')
    await alert(page).getByRole('button', { name: 'Cancel' }).click()
    await expect(title(page, 'Payments Due 8')).toBeVisible()
  })
})

test.describe('tablet', () => {
  test.use({ viewport: { width: 1024, height: 768 } })

  test('the lot beside the list follows the list', async ({ page }) => {
    // The first line of a row is the name of its lot, which must also be the heading of the lot
    // beside it. The row is read anew at each call, so the same check serves before and after the
    // change.
    const showsFirstLot = async () => {
      const [name] = (await rows(page).first().innerText()).split('\n')
      await expect(page.getByRole('heading', { name, exact: true }).filter({ visible: true })).toBeVisible()
    }
    await page.goto('/')
    await signIn(page)
    await openList(page, 'Won Lots')
    await showsFirstLot()
    await chooseRange(page, '180 - 365 days')
    // Waits for the new range before the first row is read; otherwise the old row could be
    // compared with the old lot, and the check would pass too early.
    await expect(page.getByTestId('rangeChip')).toHaveText('180 - 365 days')
    await showsFirstLot()
  })
})
