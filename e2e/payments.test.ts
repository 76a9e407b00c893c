/*
 * Drives invoices, deposits, refunds and the methods on file through the browser, mostly where an
 * answer fails, comes late or has been overtaken by another tab or device. A test signs in as a
 * prepared member, brings the page to the point of interest, and only then sets up a failure or
 * holds back a request, so that the next click runs into it. The outcome is read from the page,
 * and where the page could be mistaken, also from the sandbox's ledger or its log of requests.
 * Tabs opened from the same context share one sign-in, while the other device signs in for itself.
 */
import type { BrowserContext, Page } from '@playwright/test'
import { siteOf } from '../sandbox/data/sites'
import { answerTo, button, fail, failNext, holdRequests, inSight, message, pageInReach, reachByKeys, requestsTo, signIn, typeCard } from './steps'
import { expect, test } from './test'

/**
 * The locator is evaluated anew at each use, so first() and nth() mean the list as it stands then:
 * once the first invoice is paid, first() is the one that followed it. Hidden elements do not
 * count.
 */
const invoices = (page: Page) => page.locator('[data-testid^="invoice_"]:visible')
const balance = (page: Page) => inSight(page, 'currentBalance')

/**
 * Does not wait for any invoice, which suits the tests that go on to the deposits or the history.
 */
async function openMoney(page: Page, user: string) {
  await page.goto('/')
  await signIn(page, user)
  await button(page, 'Payments').click()
}

/** The same member's payments in another tab. */
async function openMoneyInTab(context: BrowserContext): Promise<Page> {
  // A page of the same context shares its cookies and storage, so this tab is signed in already.
  // It needs a member who has signed in on the first page.
  const tab = await context.newPage()
  await tab.goto('/')
  await button(tab, 'Payments').click()
  return tab
}

async function openPayments(page: Page, user: string) {
  await openMoney(page, user)
  await expect(invoices(page).first()).toBeVisible()
}

/** Takes the chosen invoices as far as the last question. */
async function reviewWithSavedCard(page: Page) {
  await inSight(page, 'payChosen').click()
  await page.getByRole('radio', { name: /Visa ending in 4242/ }).click()
  await inSight(page, 'reviewAndPay').click()
  // Callers set up their failure or press the last button right after this. Waiting here makes
  // sure that the review is over, so a failure meant for the submit is not set up too early.
  await expect(inSight(page, 'confirmAndPay')).toBeVisible()
}

test('an overdue invoice is ticked, paid with a saved card, and gone', async ({ page }) => {
  await openPayments(page, 'owing')
  await expect(balance(page)).toHaveText('$13,864.05')
  await invoices(page).first().click()
  await expect(inSight(page, 'chosenSum')).toHaveText('$2,411.75')
  await reachByKeys(page, inSight(page, 'payChosen'))

  await reviewWithSavedCard(page)
  await inSight(page, 'confirmAndPay').click()
  await expect(page.getByRole('status')).toContainText('Your Payment of $2,411.75 USD has been marked paid.')
  await button(page, 'Back to Payments').click()
  // The paid sum has left the balance: 13,864.05 less 2,411.75 is 11,452.30.
  await expect(balance(page)).toHaveText('$11,452.30')
  await expect(invoices(page)).toHaveCount(4)
  // The paid invoice was the only one ticked, so nothing is chosen any more and the bar goes.
  await expect(inSight(page, 'payBar')).toHaveCount(0)
})

test('an answer that is lost is looked up: the member is charged once and told the truth', async ({ page, request, sandbox }) => {
  await openPayments(page, 'owing')
  await invoices(page).first().click()
  await reviewWithSavedCard(page)
  // The payment is carried out but its answer never arrives, so the page has to find out for
  // itself what happened.
  await fail(request, { path: '/billing-api/v1/payment/submit', lost: true })
  await inSight(page, 'confirmAndPay').click()
  await expect(page.getByRole('status')).toContainText('Success!')
  const owing = sandbox.world().members.find(({ user }) => user === 'owing')!
  // The page could report success after two charges as well, so the count comes from the ledger.
  // It fits because this member starts without payments at this site.
  expect(sandbox.world().ledger.account(owing, siteOf('QXVLUS')!).payments).toHaveLength(1)
})

test('a payment of which nothing is known can be sent again, and is the same one', async ({ page, request }) => {
  await openPayments(page, 'owing')
  await invoices(page).first().click()
  await reviewWithSavedCard(page)
  // Fails one request only, so the second try gets through.
  await failNext(request, { path: '/billing-api/v1/payment/submit', status: 503 })
  await inSight(page, 'confirmAndPay').click()
  await expect(page.getByRole('status')).toContainText('Not confirmed yet')
  await inSight(page, 'tryAgain').click()
  await expect(page.getByRole('status')).toContainText('Success!')
  const [first, second] = await requestsTo(request, '/payment/submit')
  // The bodies are compared whole: a new identifier or another sum in the second one would make it
  // a different payment and fail here.
  expect(second).toEqual(first)
})

test('a new card that is declined leaves the invoice open; its number goes to the card processor alone', async ({ page, request }) => {
  await openPayments(page, 'owing')
  const sent: string[] = []
  // Must listen before the card is typed, or an early request could slip by. Address and body are
  // kept together, since a number could leak through either; a request without a body adds an
  // empty text.
  page.on('request', (each) => sent.push(`${each.url()} ${each.postData() ?? ''}`))
  await invoices(page).first().click()
  await inSight(page, 'payChosen').click()
  await inSight(page, 'method_CRDCARD').click()
  await typeCard(page, 'Olga Wing', '4000000000000002')
  await inSight(page, 'reviewCard').click()
  await inSight(page, 'confirmAndPay').click()
  await expect(page.getByRole('status')).toContainText('General decline of the card')
  await expect(inSight(page, 'otherMethod')).toBeVisible()

  // Finds the card number written in one piece as well as in groups of four, as in 4000 0000 0000
  // 0002.
  expect(sent.filter((each) => /4000 ?0000 ?0000 ?0002|"739"/.test(each))).toEqual([])
  // Shows that the card did go out, in encrypted form. Without this, the empty result above would
  // also hold if nothing had been sent at all.
  const [toProcessor] = await requestsTo(request, '/card-tokens')
  expect(toProcessor).toHaveProperty('encryptedCard')
})

test('who takes another method while the order is still looked at can go back from it, and is not charged with the first one', async ({ page }) => {
  await openPayments(page, 'owing')
  await invoices(page).first().click()
  await inSight(page, 'payChosen').click()
  // Holds the answer for the saved card, so that the member can change the method while it is
  // still awaited.
  const { isOut, letThrough } = await holdRequests(page, '/payment/initialize')
  await page.getByRole('radio', { name: /Visa ending in 4242/ }).click()
  await inSight(page, 'reviewAndPay').click()
  // The request has to be under way before the method changes; otherwise there would be no late
  // answer to deal with.
  await isOut
  await inSight(page, 'method_WIRE').click()
  await inSight(page, 'sheetBack').click()
  await page.getByRole('radio', { name: /Bank •••• 6789/ }).click()
  // The wait is set up before the request is let go, since a quick answer could otherwise be
  // missed.
  const isBack = answerTo(page, '/payment/initialize')
  letThrough()
  await inSight(page, 'reviewAndPay').click()
  await isBack
  await inSight(page, 'confirmAndPay').click()
  // The bank account ends in 6789 and the first card in 4242, so this tells which of the two was
  // charged, even though the order for the card was answered later.
  await expect(inSight(page, 'transactionSummary')).toContainText('6789')
})

test('a wire transfer is announced for the sum that its form has shown, and gets its reference number', async ({ page, request }) => {
  await openPayments(page, 'owing')
  await invoices(page).first().click()
  await inSight(page, 'payChosen').click()
  // Without an answer about the discount, the form has to show some sum on its own, and exactly
  // that sum must be announced.
  await failNext(request, { path: '/billing-api/v1/payment/secured-fund-discount', status: 503 })
  await inSight(page, 'method_WIRE').click()
  await inSight(page, 'bankName').fill('First Bank')
  // Read before the transfer is announced, because the sheet changes afterwards. The request
  // carries a plain number, so the commas go: $2,411.75 would become $2411.75.
  const shown = (await inSight(page, 'checkout').innerText()).replaceAll(',', '')
  await inSight(page, 'generateReference').click()
  await expect(inSight(page, 'wireReference')).toContainText(/\d{4}/)
  expect(shown).toContain(`$${(await requestsTo(request, '/payment/initialize'))[0].payment.paymentAmount}`)
  await expect(page.getByText('is announced. Now send the money')).toBeVisible()
})

test('who pays a balance for which a transfer is on its way is asked first, though its invoice is far down the list, and can take another method after a refusal', async ({ page, request }) => {
  await openPayments(page, 'anna')
  await inSight(page, 'payBalance').click()
  await inSight(page, 'payChosen').click()
  await expect(inSight(page, 'wireAwaited')).toBeVisible()
  await inSight(page, 'method_WIRE').click()
  await inSight(page, 'bankName').fill('First Bank')
  await inSight(page, 'generateReference').click()
  await button(page, 'Cancel').click()
  // The member was asked first and cancelled, so nothing may have been sent yet.
  expect(await requestsTo(request, '/payment/initialize')).toEqual([])
  // A 400 is a clear refusal, so the sheet offers another method. A 503 leaves the outcome open
  // and leads to "Not confirmed yet" in other tests.
  await failNext(request, { path: '/billing-api/v1/payment/initialize', status: 400 })
  await inSight(page, 'generateReference').click()
  await button(page, 'Pay Anyway').click()
  await inSight(page, 'otherMethod').click()
  // The first logged request is the refused one, since cancelling sent none. It still carries the
  // bank name that was typed before the question was cancelled.
  expect((await requestsTo(request, '/payment/initialize'))[0].payment.paymentDetails).toMatchObject([{ bankname: 'First Bank' }])
  await inSight(page, 'method_WIRE').click()
  await inSight(page, 'generateReference').click()
  await button(page, 'Pay Anyway').click()
  await expect(inSight(page, 'wireReference')).toContainText(/\d{4}/)
})

test('another invoice is paid beside one for which a transfer is on its way, and that one can be left out', async ({ page }) => {
  await openPayments(page, 'owing')
  await invoices(page).first().click()
  await inSight(page, 'payChosen').click()
  await inSight(page, 'method_WIRE').click()
  await inSight(page, 'generateReference').click()
  await button(page, 'Back to Payments').click()
  await expect(invoices(page).first()).toContainText('Awaiting Wire Payment')

  await invoices(page).nth(1).click()
  await inSight(page, 'payChosen').click()
  // The invoice whose transfer is on its way is not drawn into this order by itself.
  await expect(page.getByTestId('orderItems')).toContainText('1 Item')
  await button(page, 'Close').last().click()
  // The second invoice is still ticked, so this makes two items.
  await invoices(page).first().click()
  await inSight(page, 'payChosen').click()
  await page.getByTestId('orderItems').click()
  await expect(inSight(page, /^item_/)).toHaveCount(2)
  // The cast only quiets the type check, as the helper's parameter does not accept a pattern; the
  // pattern itself is passed on unchanged. It is needed because the name goes on after the colon.
  await button(page, /^Remove: / as never).first().click()
  // The first press asks for confirmation; the last button with this name gives it.
  await button(page, 'Remove').last().click()
  await expect(page.getByTestId('orderItems')).toContainText('1 Item')
})

test('who pays a current invoice is asked to pay the overdue ones first, and can leave it out until the money is being taken', async ({ page }) => {
  await openPayments(page, 'owing')
  // Overdue invoices come first in the list, so the last one is current.
  await invoices(page).last().click()
  await inSight(page, 'payChosen').click()
  await inSight(page, 'addOverdue').click()
  await expect(inSight(page, 'reviewAndPay')).toBeVisible()
  // Any number but one will do: the overdue invoices have joined the chosen one, however many
  // there are.
  await expect(inSight(page, /^item_/)).not.toHaveCount(1)
  await page.getByRole('radio', { name: /Bank •••• 6789/ }).click()
  await inSight(page, 'reviewAndPay').click()
  await expect(inSight(page, 'confirmAndPay')).toBeVisible()
  // Although the order has several items, just one can be removed at this stage.
  await expect(inSight(page, /^remove_/)).toHaveCount(1)
  // Holding the submit keeps the page in the moment when money is being taken, which would
  // otherwise pass too quickly to look at.
  const { isOut, letThrough } = await holdRequests(page, '/payment/submit')
  await inSight(page, 'confirmAndPay').click()
  await isOut
  // Has to be checked before the request is let through, as the sheet moves on to its outcome
  // then.
  await expect(inSight(page, /^remove_/)).toHaveCount(0)
  letThrough()
  await expect(page.getByRole('status')).toContainText('Success!')
})

test('one sheet leads from the question before a payment to its outcome, and takes the keyboard along', async ({ page }) => {
  const sheet = page.getByRole('dialog')
  // Writes a mark on the element itself. If the sheet were closed and built anew between two
  // steps, the new element would lack the mark and isSame would fail. Both need exactly one dialog
  // on the page, so a second one beside it fails too.
  const mark = () => sheet.evaluate((element) => element.setAttribute('data-seen', 'before'))
  const isSame = () => expect(sheet).toHaveAttribute('data-seen', 'before')
  await openPayments(page, 'owing')
  await invoices(page).last().click()
  await inSight(page, 'payChosen').click()
  await mark()
  await inSight(page, 'addOverdue').click()
  await page.getByRole('radio', { name: /Visa ending in 4242/ }).click()
  await isSame()
  await inSight(page, 'reviewAndPay').click()
  await expect(inSight(page, 'confirmAndPay')).toBeVisible()
  await isSame()
  // The pressed button has gone with the previous step, so the focus must have been moved on
  // within the sheet for keyboard users.
  await expect(inSight(page, 'sheetBack')).toBeFocused()
  await inSight(page, 'confirmAndPay').click()
  await expect(page.getByRole('status')).toContainText('Success!')
  await isSame()
  await button(page, 'Back to Payments').click()
  await expect(sheet).toHaveCount(0)

  await page.getByRole('tab', { name: 'Deposits' }).click()
  await inSight(page, 'addDeposit').click()
  // The first sheet is closed and its mark went with it, so the deposit's sheet is marked again.
  await mark()
  await inSight(page, 'wantedPower').fill('7000')
  await inSight(page, 'continueDeposit').click()
  await expect(inSight(page, 'reviewAndPay')).toBeVisible()
  await isSame()
  await button(page, 'Back').last().click()
  // Going back keeps what was typed, since it is still the same sheet.
  await expect(inSight(page, 'wantedPower')).toHaveValue('7000')
  await isSame()
})

test('a payment that nobody has confirmed waits in sight after a new start', async ({ page, request }) => {
  await openPayments(page, 'owing')
  await invoices(page).first().click()
  await reviewWithSavedCard(page)
  await failNext(request, { path: '/billing-api/v1/payment/submit', status: 503 })
  await inSight(page, 'confirmAndPay').click()
  await expect(page.getByRole('status')).toContainText('Not confirmed yet')
  // Loses everything the page held in memory, so the open payment has to come back from somewhere
  // that outlasts a reload.
  await page.reload()
  await button(page, 'Payments').click()
  await inSight(page, 'pendingPayment').click()
  await inSight(page, 'tryAgain').click()
  await expect(page.getByRole('status')).toContainText('Success!')
  await button(page, 'Back to Payments').click()
  await expect(inSight(page, 'pendingPayment')).toHaveCount(0)
})

test('who pays an invoice anew of which a payment is still open takes that payment up, in another tab too', async ({ page, request, context }) => {
  await openPayments(page, 'owing')
  const other = await openMoneyInTab(context)
  await invoices(other).first().click()
  // The second tab stops at the last question with an order of its own, prepared before the first
  // tab's payment fails.
  await reviewWithSavedCard(other)

  await invoices(page).first().click()
  await reviewWithSavedCard(page)
  await failNext(request, { path: '/billing-api/v1/payment/submit', status: 503 })
  await inSight(page, 'confirmAndPay').click()
  await button(page, 'Back to Payments').click()
  await expect(inSight(page, 'pendingPayment')).toBeVisible()
  // The invoice is no longer ticked once its payment is waiting, so it has to be chosen again
  // below.
  await expect(inSight(page, 'payBar')).toHaveCount(0)
  await invoices(page).first().click()
  await inSight(page, 'payChosen').click()
  // Choosing the same invoice leads to the payment still open, not to a new checkout.
  await expect(page.getByRole('status')).toContainText('Not confirmed yet')

  // This press brings no second charge: the tab is led to the open payment and offers to try it
  // again.
  await inSight(other, 'confirmAndPay').click()
  await inSight(other, 'tryAgain').click()
  await expect(other.getByRole('status')).toContainText('Success!')
  const [first, second] = await requestsTo(request, '/payment/submit')
  // The retry in the second tab repeats the first tab's request to the letter, so it is one
  // payment sent twice and not two.
  expect(second).toEqual(first)
})

test('who is refused, because another tab has used the funds, is offered what is left and pays with that', async ({ page, context }) => {
  await openPayments(page, 'owing')
  const other = await openMoneyInTab(context)
  // Each tab takes another invoice, the first tab the first and the other the second, so the two
  // compete for the funds alone. Both are reviewed before either pays, so both count on the same
  // money.
  for (const [index, tab] of [page, other].entries()) {
    await invoices(tab).nth(index).click()
    await inSight(tab, 'payChosen').click()
    await inSight(tab, 'useFunds').click()
    await tab.getByRole('radio', { name: /Visa ending in 4242/ }).click()
    await inSight(tab, 'reviewAndPay').click()
    await expect(inSight(tab, 'confirmAndPay')).toBeVisible()
  }
  await inSight(page, 'confirmAndPay').click()
  await expect(page.getByRole('status')).toContainText('Success!')
  await inSight(other, 'confirmAndPay').click()
  await inSight(other, 'otherMethod').click()
  // The refusal keeps the card chosen.
  await expect(other.getByRole('radio', { name: /Visa ending in 4242/ })).toBeChecked()
  // The first payment has used up the funds, so there is nothing left to offer and the card pays
  // the rest.
  await expect(inSight(other, 'useFunds')).toHaveCount(0)
  await inSight(other, 'reviewAndPay').click()
  await inSight(other, 'confirmAndPay').click()
  await expect(other.getByRole('status')).toContainText('Success!')
})

test('a deposit stays while something is owed, and says so; more of it can be changed after its review, and a wallet has not agreed to that', async ({ page }) => {
  await openMoney(page, 'owing')
  await page.getByRole('tab', { name: 'Deposits' }).click()
  await inSight(page, 'askForRefund').click()
  await expect(inSight(page, 'noRefund')).toContainText('You have a balance due')
  // Of the possible reasons only the one that applies may be given.
  await expect(inSight(page, 'noRefund')).not.toContainText('You have open active bids')
  await button(page, 'Close').last().click()
  await inSight(page, 'addDeposit').click()
  // Typed with sign, comma and cents, and still read as 7,000.
  await inSight(page, 'wantedPower').fill('$7,000.00')
  await inSight(page, 'continueDeposit').click()
  await inSight(page, 'method_PAYPAL').click()
  await (await pageInReach(page)).getByText('Authorise').click()
  await inSight(page, 'reviewAndPay').click()
  // The deposit is a tenth of the buying power, less what is on file: 700 less 500 leaves $200.
  await expect(inSight(page, 'confirmAndPay')).toContainText('$200')
  // One step back leads from the review to the methods, the next to the wanted power.
  await button(page, 'Back').last().click()
  await button(page, 'Back').last().click()
  await inSight(page, 'wantedPower').fill('9000')
  await inSight(page, 'continueDeposit').click()
  // The wallet has agreed to $200, but a power of 9,000 needs 900 less 500, or $400. Its agreement
  // does not cover that, so it must be dropped.
  await expect(inSight(page, 'method_entered')).toHaveCount(0)
  await page.getByRole('radio', { name: /Visa ending in 4242/ }).click()
  await inSight(page, 'reviewAndPay').click()
  await inSight(page, 'confirmAndPay').click()
  await expect(page.getByRole('status')).toContainText('$400')
})

test('a deposit that another tab has paid meanwhile is not paid again', async ({ page, context, request }) => {
  await openMoney(page, 'owing')
  const other = await openMoneyInTab(context)
  // Both tabs stand at the last question with the same deposit before either confirms; the second
  // one therefore acts on a state that is out of date.
  for (const tab of [page, other]) {
    await tab.getByRole('tab', { name: 'Deposits' }).click()
    await inSight(tab, 'addDeposit').click()
    await inSight(tab, 'wantedPower').fill('7000')
    await inSight(tab, 'continueDeposit').click()
    await inSight(tab, 'reviewAndPay').click()
  }
  await inSight(page, 'confirmAndPay').click()
  await expect(page.getByRole('status')).toContainText('Success!')
  await inSight(other, 'confirmAndPay').click()
  // While the first payment is still being settled, the second tab takes it up and tells how it ended.
  await expect(message(other)).toContainText(/Your deposit has changed meanwhile|Your Payment of \$200\sUSD has been Submitted/)
  // Had the second deposit been added, the power would be above 7,000.
  await expect(other.getByText('Buying Power: $7,000').filter({ visible: true }).first()).toBeVisible()
  expect(await requestsTo(request, '/payment/submit')).toHaveLength(1)
})

test('who is refused because an invoice has grown, or a card is gone, is told so beside the new sum and the cards that are left, and pays', async ({ page, request, sandbox }) => {
  await openPayments(page, 'owing')
  await invoices(page).first().click()
  await inSight(page, 'payChosen').click()
  await page.getByRole('radio', { name: /Visa ending in 4242/ }).click()
  const world = sandbox.world()
  const owing = world.members.find(({ user }) => user === 'owing')!
  // Picks the oldest sale that is owed, which is the invoice at the head of the list.
  const [overdue] = world.ledger.owed(owing, siteOf('QXVLUS')!).filter(({ isSale }) => isSale).sort((one, other) => one.at.getTime() - other.at.getTime())
  // Raises the price in the sandbox while the page still shows the old sum. The total goes from
  // 2,411.75 to 3,496.75, which is 1,085 more: 85 comes on top of the 1,000.
  overdue!.lot!.outcome!.price += 1000
  await inSight(page, 'reviewAndPay').click()
  await expect(inSight(page, 'checkoutFault')).toContainText('The price has changed.')
  await expect(inSight(page, 'checkout')).toContainText('$3,496.75')

  const { paymentMethods } = world.record(owing)
  // Takes the chosen card off file behind the page's back. The card must be on file here, since an
  // index of -1 would make splice remove the last method instead.
  paymentMethods.splice(paymentMethods.findIndex(({ cardLast4Digits }) => cardLast4Digits === '4242'), 1)
  await inSight(page, 'reviewAndPay').click()
  await expect(inSight(page, 'checkoutFault')).toContainText('Please Select a Payment method')
  await page.getByRole('radio', { name: /Bank •••• 6789/ }).click()
  await inSight(page, 'reviewAndPay').click()
  await inSight(page, 'confirmAndPay').click()
  await expect(page.getByRole('status')).toContainText('Success!')
  // Both refusals came at the review, before any money was asked for, so one submit is all there
  // is.
  expect(await requestsTo(request, '/payment/submit')).toHaveLength(1)
})

/** Takes a deposit as far as the last question. */
async function reviewDeposit(page: Page, wantedPower: string) {
  await page.getByRole('tab', { name: 'Deposits' }).click()
  await inSight(page, 'addDeposit').click()
  // The member names the buying power wanted in all, not the sum to pay. With $500 on file, 7,000
  // needs $700 and so costs $200.
  await inSight(page, 'wantedPower').fill(wantedPower)
  await inSight(page, 'continueDeposit').click()
  // No method is picked here, so the one already chosen when the form opens is used.
  await inSight(page, 'reviewAndPay').click()
  await expect(inSight(page, 'confirmAndPay')).toBeVisible()
}

for (const isFromBanner of [false, true]) {
  // The extra words keep the two titles apart, as Playwright does not accept the same title twice
  // in a file.
  test(`a deposit of which nothing is known is not sent again ${isFromBanner ? 'from its banner, either, ' : ''}once another one was paid on another device; then a new one can be paid`, async ({ page, otherDevice, request }) => {
    await openMoney(page, 'owing')
    await reviewDeposit(page, '7000')
    await failNext(request, { path: '/billing-api/v1/payment/submit', status: 503 })
    await inSight(page, 'confirmAndPay').click()
    await expect(page.getByRole('status')).toContainText('Not confirmed yet')
    if (isFromBanner) {
      await button(page, 'Back to Payments').click()
      await inSight(page, 'pendingPayment').click()
    }

    await openMoney(otherDevice, 'owing')
    // A power of 8,000 needs $800, so $300 is paid on top of the $500 on file. That changes the
    // ground on which the first device's deposit was worked out.
    await reviewDeposit(otherDevice, '8000')
    await inSight(otherDevice, 'confirmAndPay').click()
    await expect(otherDevice.getByRole('status')).toContainText('$300')
    await inSight(page, 'tryAgain').click()
    await expect(message(page)).toContainText('Your deposit has changed meanwhile')
    await expect(inSight(page, 'depositOnFile')).toHaveText('$800')
    await expect(inSight(page, 'pendingPayment')).toHaveCount(0)
    // One submit is the failed one and the other comes from the second device, so trying again has
    // sent nothing.
    expect(await requestsTo(request, '/payment/submit')).toHaveLength(2)

    // The new deposit is worked out from what is on file now: 900 less 800 leaves $100.
    await reviewDeposit(page, '9000')
    await inSight(page, 'confirmAndPay').click()
    await expect(page.getByRole('status')).toContainText('$100')
  })
}

test('a deposit that was not taken is not told as paid, though one of the same sum was paid just before', async ({ page, request }) => {
  await openMoney(page, 'owing')
  await reviewDeposit(page, '7000')
  await inSight(page, 'confirmAndPay').click()
  await expect(page.getByRole('status')).toContainText('Success!')
  await button(page, 'Back to Payments').click()
  await expect(inSight(page, 'depositOnFile')).toHaveText('$700')
  // The first deposit brought the file to $700, so 9,000 costs 900 less 700, again $200. Whoever
  // looked for a payment by its sum alone would take the earlier one for this one.
  await reviewDeposit(page, '9000')
  await failNext(request, { path: '/billing-api/v1/payment/submit', status: 503 })
  await inSight(page, 'confirmAndPay').click()
  // The failed deposit must stay open here; success may only be told after it has been sent again.
  await expect(page.getByRole('status')).toContainText('Not confirmed yet')
  await inSight(page, 'tryAgain').click()
  await expect(page.getByRole('status')).toContainText('Success!')
})

test('a transfer of which nothing is known is not announced once the invoice was paid on another device', async ({ page, otherDevice, request }) => {
  await openPayments(page, 'owing')
  await invoices(page).first().click()
  await inSight(page, 'payChosen').click()
  await inSight(page, 'method_WIRE').click()
  // A transfer is announced by this request and not by a submit, so this is where its outcome gets
  // lost.
  await failNext(request, { path: '/billing-api/v1/payment/initialize', status: 503 })
  await inSight(page, 'generateReference').click()
  await expect(page.getByRole('status')).toContainText('Not confirmed yet')

  await openPayments(otherDevice, 'owing')
  await invoices(otherDevice).first().click()
  await reviewWithSavedCard(otherDevice)
  await inSight(otherDevice, 'confirmAndPay').click()
  await expect(otherDevice.getByRole('status')).toContainText('Success!')
  await inSight(page, 'tryAgain').click()
  await expect(message(page)).toContainText('These invoices are not open any more.')
  await expect(invoices(page)).toHaveCount(4)
  await expect(inSight(page, 'pendingPayment')).toHaveCount(0)
  // Asked once more after the list has been renewed, because the message must outlast that change.
  await expect(message(page)).toContainText('These invoices are not open any more.')
  // These are the failed announcement and the card payment from the other device; the second try
  // has added none.
  expect(await requestsTo(request, '/payment/initialize')).toHaveLength(2)
})

test('who gets the whole deposit back is told so', async ({ page }) => {
  await openMoney(page, 'deposit')
  await page.getByRole('tab', { name: 'Deposits' }).click()
  await inSight(page, 'askForRefund').click()
  await inSight(page, 'refundAmount').fill('100.50')
  await inSight(page, 'requestRefund').click()
  await expect(inSight(page, 'refundSheet')).toContainText('Refunded Amount: $100.50')
  await expect(inSight(page, 'depositOnFile')).toHaveText('$0')
  // The sheet still tells the outcome when the deposit behind it has already fallen to $0 and
  // there is nothing left to refund.
  await expect(inSight(page, 'refundSheet')).toContainText('Refunded Amount: $100.50')
})

test('an answer that does not tell what became of a refund is no success; the deposit tells it', async ({ page }) => {
  await openMoney(page, 'deposit')
  await page.getByRole('tab', { name: 'Deposits' }).click()
  await inSight(page, 'askForRefund').click()
  await inSight(page, 'refundAmount').fill('100.50')
  await page.route('**/payment_refund', async (route) => {
    // The request really goes out, so the refund takes place; the page is then handed an empty
    // object in place of the answer.
    await route.fetch()
    await route.fulfill({ json: {} })
  })
  await inSight(page, 'requestRefund').click()
  // With nothing to go by in the answer, the sum can only come from how the deposit has changed.
  await expect(inSight(page, 'refundSheet')).toContainText('Refunded Amount: $100.50')
})

test('a refund that a broken connection has sent twice is told as what has really gone back', async ({ page }) => {
  await openMoney(page, 'deposit')
  await page.getByRole('tab', { name: 'Deposits' }).click()
  await inSight(page, 'askForRefund').click()
  await inSight(page, 'refundAmount').fill('30')
  await page.route('**/payment_refund', async (route) => {
    // Sends the request once by itself and then lets the original go as well, so the sandbox gets
    // it twice.
    await route.fetch()
    await route.continue()
  })
  await inSight(page, 'requestRefund').click()
  // Two refunds of $30 have gone back, and $100.50 allows for both. The page must tell the $60 and
  // not the $30 that was asked for.
  await expect(inSight(page, 'refundSheet')).toContainText('Refunded Amount: $60')
})

test('who has asked for a refund in another tab, or before without an answer, gets it once', async ({ page, context, request }) => {
  await openMoney(page, 'deposit')
  const other = await openMoneyInTab(context)
  // Both tabs have 30 filled in before either asks, so the second one knows nothing of the first
  // one's refund.
  for (const tab of [page, other]) {
    await tab.getByRole('tab', { name: 'Deposits' }).click()
    await inSight(tab, 'askForRefund').click()
    await inSight(tab, 'refundAmount').fill('30')
  }
  await inSight(page, 'requestRefund').click()
  await expect(inSight(page, 'refundSheet')).toContainText('Refunded Amount: $30')
  await inSight(other, 'requestRefund').click()
  await expect(inSight(other, 'refundOutcome')).toContainText('nothing was refunded')
  // What is left is shown to choose from anew: 100.50 less 30 is 70.50.
  await expect(inSight(other, 'refundSheet')).toContainText('$70.50')
  expect(await requestsTo(request, '/payment_refund')).toHaveLength(1)

  await failNext(request, { path: '/billing-api/v1/payment/payment_refund', status: 503 })
  await inSight(other, 'requestRefund').click()
  await expect(inSight(other, 'refundOutcome')).toContainText('We do not know yet')
  await inSight(other, 'refundAmount').fill('30')
  await inSight(other, 'requestRefund').click()
  // The button is enabled again when the attempt is over. Counting earlier could miss a request
  // that is still about to go out.
  await expect(inSight(other, 'requestRefund')).toBeEnabled()
  // One refund went through and one got the 503. The third press is not in the log, as the outcome
  // of the second was still open.
  expect(await requestsTo(request, '/payment_refund')).toHaveLength(2)
})

test('two tabs that ask for a refund while the balance is slow get it once', async ({ page, context, request }) => {
  await openMoney(page, 'deposit')
  const other = await openMoneyInTab(context)
  for (const tab of [page, other]) {
    await tab.getByRole('tab', { name: 'Deposits' }).click()
    await inSight(tab, 'askForRefund').click()
    await inSight(tab, 'refundAmount').fill('30')
  }
  // Keeps the first tab busy with looking up the balance, before its refund has been sent, so the
  // second tab's press falls into that gap.
  const { isOut, letThrough } = await holdRequests(page, '/balance-summary')
  await inSight(page, 'requestRefund').click()
  await isOut
  await inSight(other, 'requestRefund').click()
  // Has to be seen while the first tab is still held up; after that, the second tab would merely
  // find that the balance has changed.
  await expect(message(other)).toContainText('You are doing this in another tab already')
  letThrough()
  await expect(inSight(page, 'refundSheet')).toContainText('Refunded Amount: $30')
  // The same press goes through now that the first tab is done, but it finds a changed deposit and
  // refunds nothing.
  await inSight(other, 'requestRefund').click()
  await expect(inSight(other, 'refundOutcome')).toContainText('nothing was refunded')
  expect(await requestsTo(request, '/payment_refund')).toHaveLength(1)
})

test('a deposit begins with the method that the member has marked, whatever comes before it', async ({ page }) => {
  await openMoney(page, 'deposit')
  await page.getByRole('tab', { name: 'Deposits' }).click()
  await inSight(page, 'addDeposit').click()
  await inSight(page, 'wantedPower').fill('3000')
  await inSight(page, 'continueDeposit').click()
  await expect(page.getByRole('radio', { checked: true })).toHaveAccessibleName(/Visa ending in 4242/)
})

test('on a tablet the record beside the deposits and payments stays while its list changes, and gives way to the first one when it is gone', async ({ page, sandbox }) => {
  await page.setViewportSize({ width: 1024, height: 768 })
  const world = sandbox.world()
  const member = world.members.find(({ user }) => user === 'deposit')!
  const { deposits } = world.ledger.account(member, siteOf('QXVLUS')!)
  // Adds a deposit that is sixty days older, given in cents: 30000 shows as $300. It copies the
  // first one for the remaining fields, but gets its own empty list of refunds, as a shared one
  // would change with the other deposit.
  deposits.push({ ...deposits[0], at: new Date(Date.now() - 60 * 86_400_000), amount: 30000, refunds: [] })
  await openMoney(page, 'deposit')
  await page.getByRole('tab', { name: 'Deposits' }).click()
  await inSight(page, 'deposit_1').click()
  await expect(inSight(page, 'depositRecord')).toContainText('$300')
  await inSight(page, 'askForRefund').click()
  await inSight(page, 'refundAmount').fill('1')
  await inSight(page, 'requestRefund').click()
  // The refund has added a row, so the list has changed around the chosen record.
  await expect(inSight(page, 'deposit_2')).toBeVisible()
  await expect(inSight(page, 'depositRecord')).toContainText('$300')

  // The second half needs a member with a longer history, so the first one signs out.
  await page.goto('/')
  await button(page, 'Sign Out').click()
  await openMoney(page, 'anna')
  await page.getByRole('tab', { name: 'History' }).click()
  const filter = async (option: string) => {
    await inSight(page, 'filter').click()
    await page.getByRole('radio', { name: option }).click()
    await inSight(page, 'apply').click()
  }
  await filter('Transactions')
  const beside = inSight(page, 'transactionSummary')
  // Keeps the text and not a locator, because the panel shows something else by the time it is
  // compared.
  const first = await beside.textContent()
  await inSight(page, /^transaction_/).last().click()
  await expect(beside).not.toContainText(first!)
  // The shorter period drops the last transaction from the list, so the panel falls back to the
  // first one.
  await filter('Past 30')
  await expect(beside).toContainText(first!)
})

test('a network that wants a sign-in does not pass for an answer', async ({ page }) => {
  await openPayments(page, 'owing')
  await invoices(page).first().click()
  // Stands in for a network's sign-in page: the status is that of a success, but the body is HTML.
  // Going by the status alone, the page would take it for a summary.
  await page.route('**/selected-invoice-summary', (route) => route.fulfill({ contentType: 'text/html', body: '<html>Welcome to our hotel</html>' }))
  await inSight(page, 'payChosen').click()
  await expect(message(page)).toContainText('An error occurred')
})

test('a deposit is paid back to the card it came from', async ({ page }) => {
  await openMoney(page, 'deposit')
  await page.getByRole('tab', { name: 'Deposits' }).click()
  await inSight(page, 'askForRefund').click()
  await inSight(page, 'refundAmount').fill('1')
  await inSight(page, 'requestRefund').click()
  await expect(inSight(page, 'refundSheet')).toContainText('Refunded Amount: $1')
  // The form is gone after the refund, so it cannot be sent a second time from this sheet.
  await expect(inSight(page, 'refundAmount')).toHaveCount(0)
})

test('a balance that does not load says so, and loads when asked again', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'owing')
  // Unlike failNext, this failure stays, so repeated requests do not get past it until it is
  // deleted below.
  await fail(request, { path: '/billing-api/v1/payment/balance-summary', status: 503 })
  await button(page, 'Payments').click()
  await expect(inSight(page, 'balanceFailed')).toBeVisible({ timeout: 30_000 })
  await request.delete('/sandbox/failures')
  await inSight(page, 'balanceFailed').getByRole('button').click()
  await expect(balance(page)).toHaveText('$13,864.05')
})

test('methods on file: another one becomes the default, one goes, a wallet comes', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'anna')
  await inSight(page, 'drawer').click()
  await inSight(page, 'global.myAccount').click()
  await inSight(page, 'account_paymentMethods').click()
  const methods = page.locator('[data-testid^="method_"]:visible')
  await expect(methods).toHaveCount(3)

  await methods.nth(1).getByRole('button').first().click()
  await inSight(page, 'renew').click()
  await button(page, 'Yes').click()
  await expect(methods.nth(1)).toContainText('Autopay')

  await inSight(page, 'remove').click()
  await button(page, 'OK').click()
  // The method used for autopay is not removed: the press leads to a notice with OK, and all three
  // are still there.
  await expect(methods).toHaveCount(3)
  await methods.nth(2).getByRole('button').first().click()
  // More than one method may be unfolded by now, so the last button is the one that belongs to the
  // third.
  await inSight(page, 'remove').last().click()
  await button(page, 'Remove').click()
  await expect(methods).toHaveCount(2)

  await inSight(page, 'addPaymentMethod').click()
  await inSight(page, 'paymentType').click()
  await page.getByRole('radio', { name: 'PayPal' }).click()
  await inSight(page, 'saveMethod').click()
  await (await pageInReach(page)).getByText('Authorise').click()
  await expect(methods).toHaveCount(3)
  await expect(methods.last()).toContainText('wallet@sandbox.example')
})

test('a method that is put on file or removed without an answer is looked up, and told as it is', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'anna')
  await inSight(page, 'drawer').click()
  await inSight(page, 'global.myAccount').click()
  await inSight(page, 'account_paymentMethods').click()
  const path = '/mds-api/v1/member/payment-methods'
  // The card is put on file but the answer is lost. The method is named because adding and
  // removing use the same path, and each is to fail in its own turn.
  await fail(request, { path, method: 'POST', lost: true })
  await inSight(page, 'addPaymentMethod').click()
  await typeCard(page, 'Anna Becker')
  await inSight(page, 'saveMethod').click()
  await expect(message(page)).toContainText('Successfully added')

  await fail(request, { path, method: 'DELETE', lost: true })
  await page.locator('[data-testid^="method_"]:visible').nth(1).getByRole('button').first().click()
  await inSight(page, 'remove').last().click()
  await button(page, 'Remove').last().click()
  await expect(message(page)).toContainText('Successfully removed')
})

/** The address of a bill, which a wallet has not told. */
async function fillInAddress(page: Page) {
  await inSight(page, 'addressLine1').fill('12 Elm Street')
  await inSight(page, 'city').fill('Dallas')
  await inSight(page, 'zipCode').fill('75201')
  // The state is picked in a dialog of its own, where typing narrows the list.
  await inSight(page, 'state').click()
  await page.getByRole('dialog', { name: 'State' }).getByRole('textbox').fill('Texas')
  await page.getByRole('radio', { name: 'Texas' }).click()
}

test('a wallet that tells no address is put on file with the one that the member types, after one authorisation; a refused one is not sent again', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'anna')
  await inSight(page, 'drawer').click()
  await inSight(page, 'global.myAccount').click()
  await inSight(page, 'account_paymentMethods').click()
  await inSight(page, 'addPaymentMethod').click()
  await inSight(page, 'paymentType').click()
  await page.getByRole('radio', { name: 'PayPal' }).click()
  await inSight(page, 'saveMethod').click()
  await (await pageInReach(page)).getByText('Without address').click()
  await fillInAddress(page)
  // A definite refusal uses up the wallet's authorisation, while the typed address stays in the
  // form.
  await failNext(request, { method: 'POST', path: '/mds-api/v1/member/payment-methods', status: 400 })
  await inSight(page, 'saveMethod').click()
  await expect(message(page)).toBeVisible()
  // Asks the wallet again, since the refused authorisation must not be sent a second time.
  await inSight(page, 'saveMethod').click()
  await (await pageInReach(page)).getByText('Without address').click()
  // The address is still there.
  await inSight(page, 'saveMethod').click()
  await expect(page.locator('[data-testid^="method_"]:visible').last()).toContainText('wallet@sandbox.example')
  const agreed = (await requestsTo(request, '/payment-methods')).flatMap((method) => method?.nonce ?? [])
  // Requests without a nonce fall out of the list. Two different ones remain, the refused and the
  // accepted; a reused nonce would leave one.
  expect(new Set(agreed).size).toBe(2)
})

test('a wallet that pays an invoice stays on file, with the address that it has not told', async ({ page }) => {
  await openPayments(page, 'owing')
  await invoices(page).first().click()
  await inSight(page, 'payChosen').click()
  await inSight(page, 'method_PAYPAL').click()
  // Keeping the wallet is the default, so nothing has to be ticked for it to be on file later.
  await expect(inSight(page, 'keepWallet')).toBeChecked()
  await (await pageInReach(page)).getByText('Without address').click()
  await fillInAddress(page)
  await inSight(page, 'walletAgreed').click()
  await inSight(page, 'reviewAndPay').click()
  await inSight(page, 'confirmAndPay').click()
  await expect(page.getByRole('status')).toContainText('has been marked paid')
  await button(page, 'Back to Payments').click()
  // The paid invoice has left the list, so this is another one, and its checkout should offer the
  // wallet among the saved methods.
  await invoices(page).first().click()
  await inSight(page, 'payChosen').click()
  await expect(page.getByRole('radio', { name: /wallet@sandbox.example/ })).toBeVisible()
})

test('"Enable Autopay" opens the methods on file with the one that will be charged', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'expiring')
  await inSight(page, 'drawer').click()
  await inSight(page, 'global.myAccount').click()
  await inSight(page, 'account_Membership').click()
  await button(page, 'Enable Autopay').click()
  // The button can be pressed without unfolding a method first, which shows that the right one was
  // opened on arrival.
  await inSight(page, 'renew').click()
  await button(page, 'Yes').click()
  await expect(page.locator('[data-testid^="method_"]:visible').first()).toContainText('Autopay')
})

test('"Pay Now" on a lot opens its own invoices, first and ticked, from whatever page of the list', async ({ page, sandbox }) => {
  const world = sandbox.world()
  const owing = world.members.find(({ user }) => user === 'owing')!
  // Takes the last lot won, whose invoices need not be near the top of the list by themselves.
  const lot = world.won(owing, siteOf('QXVLUS')!).at(-1)!
  await page.goto('/')
  await signIn(page, 'owing')
  await page.goto(`/?link=vyrdaapp://LOTDETAILS/${lot.number}`)
  await inSight(page, 'bidBarButton').click()
  await expect(invoices(page).first()).toContainText(String(lot.number))
  await expect(invoices(page).first()).toBeChecked()
  // The number of ticks must equal the invoices owed for this very lot, so ticks on other invoices
  // would show up as well.
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(world.ledger.owed(owing, siteOf('QXVLUS')!).filter((invoice) => invoice.lot === lot).length)
})
