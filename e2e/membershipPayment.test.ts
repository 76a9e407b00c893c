/*
 * Checks that a membership is paid once and for the price shown, whatever happens between the
 * press and the answer. Helpers lead up to the payment page, and the tests then hold, lose or
 * refuse the request while the member goes back, reloads, turns the device or pays in another tab
 * or on another device. What the page says is one half of the proof. The other is `requestsTo`,
 * which tells how many payments reached the service and what they carried, above all their
 * `referenceId`. Faults are ordered and requests held before the press that sends them, and let go
 * only after the step they are to collide with.
 */
import type { Page } from '@playwright/test'
import { button, failNext, holdRequests, inSight, message, pageInReach, requestsTo, signIn, tapTwice, typeCard } from './steps'
import { expect, test } from './test'

test.describe('in the United Kingdom', () => {
  test.use({ site: { siteCode: 'QXVLUK', languageCode: 'en-UK' } })

  // Creates a new account and ends on its payment page. A new member has neither a card nor an
  // address on file, so both have to be typed afterwards.
  async function register(page: Page) {
    await page.goto('/')
    await button(page, 'Register Now').click()
    for (const [field, answer] of Object.entries({ firstName: 'Nora', lastName: 'West', emailId: 'nora@example.com', phone: '2079460000' })) {
      await inSight(page, field).fill(answer)
    }
    await inSight(page, 'latestTermsAccepted').click()
    await inSight(page, 'createAccount').click()
    await inSight(page, 'goToPayment').click()
  }
  // Ends with the press, at the moment when the bank is about to ask; the answer to it is left to
  // the test.
  async function registerAndPay(page: Page) {
    await register(page)
    await typeCard(page, 'Petra Quinn')
    for (const [field, answer] of Object.entries({ addressLine1: '1 Mill Lane', city: 'Bedford', zipCode: 'MK40 1AA' })) {
      await inSight(page, field).fill(answer)
    }
    await inSight(page, 'payMembership').click()
  }
  async function chooseTransfer(page: Page) {
    await inSight(page, 'paymentType').click()
    await page.getByRole('radio', { name: 'Bank Transfer' }).click()
  }
  async function answerBank(page: Page, answer: string) {
    // The bank's page is looked up again for each answer, as a repeated payment brings up a
    // question of its own.
    await (await pageInReach(page)).getByText(answer).click()
  }

  test('a card wants the word of its holder: after a no it can be tried again, and only then it pays', async ({ page, request }) => {
    await registerAndPay(page)
    await answerBank(page, 'Fail')
    await expect(inSight(page, 'paymentFault')).toContainText('has not confirmed')
    await inSight(page, 'payMembership').click()
    await answerBank(page, 'Pass')
    await expect(inSight(page, 'membershipPayment')).toHaveCount(0)
    await expect(page.getByText('1 Mill Lane')).toBeVisible()
    const payments = await requestsTo(request, '/submit-payment')
    // Three requests: the first makes the bank ask, and after "Fail" nothing is sent. The second
    // makes it ask again, and after "Pass" the third carries the confirmation. Only that last one
    // may have a transaction id.
    expect(payments.map(({ paymentDetails }) => Boolean(paymentDetails.authenticationTransactionId))).toEqual([false, false, true])
  })

  test('a transfer keeps the price that it was begun for, whatever is chosen afterwards, and over a reload', async ({ page }) => {
    await register(page)
    await inSight(page, 'openPromo').click()
    await inSight(page, 'promoCode').fill('save20')
    // The code counts, and nobody here has heard of it.
    await page.route('**/payment-event', (route) => route.fetch().then(() => route.abort()), { times: 1 })
    await inSight(page, 'applyPromo').click()
    // To the page the code has failed, though the service has applied it. The transfer begun next
    // must therefore name the price that the service holds.
    await expect(inSight(page, 'paymentFault')).toBeVisible()
    await chooseTransfer(page)
    // The second tap meets the button that would leave the number.
    await tapTwice(page, inSight(page, 'payMembership'))
    await expect(inSight(page, 'transferBegun')).toContainText('£99.00')
    await page.goBack()
    // Chooses another membership after the transfer was begun. Its amount must not follow, as the
    // member may already have sent the money.
    await inSight(page, 'membership_PREM365D').click()
    await inSight(page, 'goToPayment').click()
    await expect(inSight(page, 'transferBegun')).toContainText('£99.00')
    await page.reload()
    // After the reload this question has to be answered before the payment page is back.
    await button(page, 'Yes').click()
    await expect(inSight(page, 'transferBegun')).toContainText('£99.00')
  })

  test('the bank asks in two tabs, and one of them pays; nor does a third one begin a transfer then', async ({ page, request }) => {
    await signInTo(page, 'renew')
    // Tabs of one context share the sign-in, so neither has to sign in again.
    const [second, third] = [await page.context().newPage(), await page.context().newPage()]
    for (const tab of [second, third]) {
      await tab.goto('/')
      await openRenewal(tab)
    }
    // The third tab gets as far as the transfer before anything is paid, so it knows nothing of
    // the payment when it is pressed later.
    await inSight(third, 'otherMethods').click()
    await chooseTransfer(third)
    for (const tab of [page, second]) {
      await inSight(tab, 'payMembership').click()
      await pageInReach(tab)
    }
    await answerBank(page, 'Pass')
    await expect(inSight(page, 'closingPage')).toBeVisible()
    // The bank agrees a second time, for the same membership. The second tab must then find out
    // that it is paid and not send its confirmation.
    await answerBank(second, 'Pass')
    await expect(inSight(second, 'paymentFault')).toContainText('already submitted')
    await inSight(third, 'payMembership').click()
    await expect(inSight(third, 'paymentFault')).toContainText('already submitted')
    // One request from each of the two tabs to make the bank ask, and one with the confirmation
    // from the first: 3. A fourth would be a second payment.
    expect(await requestsTo(request, '/submit-payment')).toHaveLength(3)
    // The third tab has not begun a transfer at the service either; the message alone would not
    // show that.
    expect(await requestsTo(request, '/payment-event')).not.toContainEqual(expect.objectContaining({ eventCode: 'REGMBRSHPWTINIT' }))
  })

  test('who looks at the memberships again while a transfer is begun hears its number', async ({ page }) => {
    await signInTo(page, 'renew')
    await inSight(page, 'otherMethods').click()
    await chooseTransfer(page)
    // Holds the request that begins the transfer, so that the member is back at the memberships
    // before its number arrives.
    const { isOut, letThrough } = await holdRequests(page, '/payment-event')
    await inSight(page, 'payMembership').click()
    await isOut
    await button(page, 'Back').click()
    letThrough()
    await expect(message(page)).toContainText(/Bank Transfer Reference Number: \w/)
    await inSight(page, 'goToPayment').click()
    // Going on to pay shows the transfer already begun, and does not offer to begin another.
    await expect(inSight(page, 'transferBegun')).toBeVisible()
  })

  test('who pays by card is shown first the transfer that he has begun on another device, and can pay then', async ({ page, otherDevice, request }) => {
    await signInTo(page, 'renew')
    await signInTo(otherDevice, 'renew')
    await inSight(otherDevice, 'otherMethods').click()
    await chooseTransfer(otherDevice)
    await inSight(otherDevice, 'payMembership').click()
    // Read on the other device, so that the first must show this very transfer and not one of its
    // own.
    const reference = await inSight(otherDevice, 'transferReference').innerText()
    await inSight(page, 'payMembership').click()
    await expect(inSight(page, 'transferReference')).toHaveText(reference)
    // The press has shown the transfer and charged nothing. Paying by card takes a second
    // decision: other methods, a card, and the button again.
    expect(await requestsTo(request, '/submit-payment')).toEqual([])
    await inSight(page, 'otherMethods').click()
    await inSight(page, /^method_/).first().click()
    await inSight(page, 'payMembership').click()
    await answerBank(page, 'Pass')
    await expect(inSight(page, 'closingPage')).toBeVisible()
  })

  test('a payment whose answer is lost shows, and is not made again', async ({ page, request }) => {
    await registerAndPay(page)
    // Ordered after the bank has begun to ask, so it is the confirmed payment that is carried out
    // without its answer arriving.
    await failNext(request, { path: '/mds-api/v1/member/submit-payment', lost: true })
    await answerBank(page, 'Pass')
    await expect(inSight(page, 'membershipPayment')).toHaveCount(0)
    await expect(page.getByText('Not confirmed yet')).toHaveCount(0)
    // A browser sends again by itself what a broken connection has swallowed: it is the same payment.
    const payments = await requestsTo(request, '/submit-payment')
    // The number of requests may vary, since the browser can repeat one; what matters is that they
    // share a single reference, by which they are one payment.
    expect(new Set(payments.map(({ referenceId }) => referenceId)).size).toBe(1)
  })

  test('who has left before the bank asks hears that the payment was not confirmed', async ({ page }) => {
    await signInTo(page, 'renew')
    const letThrough = await payAndGoBack(page)
    await button(page, 'Yes').click()
    // Let go only after the page has been left. The answer wants the holder's confirmation, which
    // cannot be asked for any more, so the member is told of it by a message.
    letThrough()
    await expect(message(page)).toContainText('Error occurred while authenticating payment')
  })

  test('the bank finds its answer to a payment that is sent once more from another page', async ({ page, request }) => {
    await signInTo(page, 'renew')
    // A card is on file for this member, so the form for a new one has to be opened first.
    await inSight(page, 'otherMethods').click()
    await failNext(request, { path: '/mds-api/v1/member/submit-payment', status: 503 })
    await typeCard(page, 'Petra Quinn')
    await inSight(page, 'payMembership').click()
    // After a 503 it is open whether the payment went through. The member leaves it at that, and
    // the attempt must still be there to take up when the page is opened again.
    await inSight(page, 'leaveUnknown').click()
    await openRenewal(page)
    await inSight(page, 'tryAgain').click()
    // The repeated payment comes from a page opened anew, and the bank's question and its answer
    // must still find each other there.
    await answerBank(page, 'Pass')
    await expect(inSight(page, 'closingPage')).toBeVisible()
  })
})

test('a member upgrades with a method on file, after a promotion code that holds and one that does not', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'owing')
  await inSight(page, 'drawer').click()
  await page.getByText('Upgrade Membership').click()
  await inSight(page, 'goToPayment').click()
  await inSight(page, 'openPromo').click()
  // The code that does not hold comes first, so that the second also shows that a refusal does not
  // block the field. Typed in small letters, both are named in capitals.
  for (const [code, answer] of [['nothing', 'Promo Code NOTHING is not valid.'], ['save20', 'Promo Code SAVE20 has been applied.']]) {
    await inSight(page, 'promoCode').fill(code)
    await inSight(page, 'applyPromo').click()
    await expect(page.getByText(answer)).toBeVisible()
  }
  // The upgrade costs $599.00 and the code takes off $20.00.
  await expect(inSight(page, 'payMembership')).toContainText('$579.00')
  await failNext(request, { path: '/mds-api/v1/member/submit-payment', status: 400, body: [{ code: 'BILLING_ADDRESS_IS_REQUIRED' }] })
  await inSight(page, 'payMembership').click()
  // A method refused for want of an address opens the form for a new card. A method on file can
  // still be chosen instead, and the price with the code stays the agreed one.
  await expect(inSight(page, 'cardNumber')).toBeVisible()
  await inSight(page, /^method_/).first().click()
  await inSight(page, 'payMembership').click()
  await expect(page.getByRole('status')).toContainText('upgraded your membership to Premier')
})

async function typeAddress(page: Page) {
  for (const [field, answer] of Object.entries({ addressLine1: '1420 K Street', city: 'Sacramento', zipCode: '95814' })) await inSight(page, field).fill(answer)
  await inSight(page, 'state').click()
  await page.getByRole('radio', { name: 'California' }).click()
}

test('a new card whose address does not do gets another one, and is not typed again', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'payment')
  await inSight(page, 'banner_registration').click()
  await inSight(page, 'goToPayment').click()
  await typeCard(page, 'Petra Quinn')
  await failNext(request, { path: '/mds-api/v1/member/submit-payment', status: 400, body: [{ code: 'BILLING_ADDRESS_IS_REQUIRED' }] })
  await inSight(page, 'payMembership').click()
  // The card is kept and shown by its last digits while the address is asked for; typing it again
  // is not needed.
  await expect(inSight(page, 'enteredCard')).toContainText('4242')
  await typeAddress(page)
  await inSight(page, 'payMembership').click()
  await expect(inSight(page, 'membershipPayment')).toHaveCount(0)
  // Skips the refused request and looks at the second, which must carry the address just typed.
  const [, { paymentDetails }] = await requestsTo(request, '/submit-payment')
  expect(paymentDetails).toMatchObject({ billingAddress: { addressLine1: '1420 K Street', zipCode: '95814' } })
})

test('a press pays only what its button named: neither with another method nor for another membership, chosen while the card is traded for its token', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'payment')
  await inSight(page, 'banner_registration').click()
  await inSight(page, 'membership_BASIC365D').click()
  await inSight(page, 'goToPayment').click()
  // Returns while the card is still being traded for its token, so nothing has been paid yet. The
  // caller changes something and then calls the returned function to let the trade finish.
  async function payWithNewCard() {
    await typeCard(page, 'Petra Quinn')
    const { isOut, letThrough } = await holdRequests(page, '/card-tokens', 1)
    await inSight(page, 'payMembership').click()
    await isOut
    return letThrough
  }
  async function chooseType(name: string) {
    await inSight(page, 'paymentType').click()
    await page.getByRole('radio', { name }).click()
  }
  const endFirst = await payWithNewCard()
  await chooseType('PayPal')
  endFirst()
  // The token is there, but the method has changed meanwhile, so the press comes to nothing and
  // the button can be used again.
  await expect(inSight(page, 'payMembership')).toBeEnabled()
  await chooseType('Credit Card')
  const endSecond = await payWithNewCard()
  await page.goBack()
  await inSight(page, 'membership_PREM365D').click()
  await inSight(page, 'goToPayment').click()
  endSecond()
  // The press was made for the cheaper membership. When the token arrives another one is chosen,
  // so the page reports the new price and waits for a new press.
  await expect(inSight(page, 'paymentFault')).toContainText('The price has changed')
  expect(await requestsTo(request, '/submit-payment')).toEqual([])
  await inSight(page, 'payMembership').click()
  await expect(inSight(page, 'membershipPayment')).toHaveCount(0)
  // An array in `toMatchObject` must also have the same length, so this proves a single payment:
  // for the membership chosen last, and by card.
  expect(await requestsTo(request, '/submit-payment')).toMatchObject([{ productCode: 'PREM365D', paymentDetails: { paymentMethod: 'CRDCARD' } }])
})

test('two tabs and one membership: it is paid once, while the first payment is under way and after it', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'owing')
  const second = await page.context().newPage()
  await second.goto('/')
  for (const tab of [page, second]) {
    await inSight(tab, 'drawer').click()
    await tab.getByText('Upgrade Membership').click()
    await inSight(tab, 'goToPayment').click()
    await expect(inSight(tab, 'payMembership')).toContainText('$599.00')
  }
  // Holds requests of the first tab only; the second reaches the service and can press while the
  // first payment is on its way.
  const { isOut, letThrough } = await holdRequests(page, '/submit-payment')
  await inSight(page, 'payMembership').click()
  await isOut
  await inSight(second, 'payMembership').click()
  // The second tab can neither take the membership as paid nor pay it itself, so it offers to try
  // again later.
  await expect(second.getByRole('status')).toContainText('Not confirmed yet')
  letThrough()
  await expect(inSight(page, 'closingPage')).toBeVisible()
  await inSight(second, 'tryAgain').click()
  await expect(inSight(second, 'closingPage')).toBeVisible()
  // Both tabs must have used the same reference, or the service would have two payments before it.
  expect(new Set((await requestsTo(request, '/submit-payment')).map(({ referenceId }) => referenceId)).size).toBe(1)
})

test('a payment of which nothing is known is not made again once another device has paid', async ({ page, otherDevice, request }) => {
  await signInTo(page, 'upgrade')
  await failNext(request, { path: '/mds-api/v1/member/submit-payment', status: 503 })
  await inSight(page, 'payMembership').click()
  await expect(inSight(page, 'tryAgain')).toBeVisible()
  await signInTo(otherDevice, 'upgrade')
  await inSight(otherDevice, 'payMembership').click()
  await expect(inSight(otherDevice, 'closingPage')).toBeVisible()
  // Trying again first has to learn that the membership was paid from the other device, and then
  // shows it as done.
  await inSight(page, 'tryAgain').click()
  await expect(inSight(page, 'closingPage')).toBeVisible()
  // The request answered with 503 and the one from the other device. A third would mean that the
  // repeated attempt had sent its payment after all.
  expect(await requestsTo(request, '/submit-payment')).toHaveLength(2)
})

test('a card that was removed on another device pays nothing, and is not offered again', async ({ page, request }) => {
  await signInTo(page, 'upgrade')
  // One that renews the membership would have to stay.
  const chosen = inSight(page, /^method_/).nth(1)
  // The id is kept as a text, because the locator by position would point to another method once
  // this one is gone.
  const testId = (await chosen.getAttribute('data-testid'))!
  await chosen.click()
  // Sent with the cookies of the page but past the page itself, which goes on showing the method.
  // 'method_12' split at the underscore gives 12.
  await page.request.delete('/api/mds-api/v1/member/payment-methods', { data: { memberPaymentMethodId: Number(testId.split('_')[1]) } })
  await inSight(page, 'payMembership').click()
  await expect(inSight(page, 'paymentFault')).toBeVisible()
  await expect(inSight(page, testId)).toHaveCount(0)
  await inSight(page, /^method_/).first().click()
  await inSight(page, 'payMembership').click()
  await expect(inSight(page, 'closingPage')).toBeVisible()
  // The refused attempt with the removed card, and the one that paid. The refusal must not lead to
  // a payment with another method by itself.
  expect(await requestsTo(request, '/submit-payment')).toHaveLength(2)
})

test('a membership is given back once, though two tabs ask for it', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'expiring')
  const second = await page.context().newPage()
  await second.goto('/')
  for (const tab of [page, second]) {
    await inSight(tab, 'drawer').click()
    await inSight(tab, 'global.myAccount').click()
    await inSight(tab, 'account_Membership').click()
    await inSight(tab, 'refundMembership').click()
    await inSight(tab, 'reason').click()
    await tab.getByRole('radio', { name: 'I did not find a vehicle' }).click()
  }
  // A loop of its own, so that both forms are filled in before either is sent. The second tab
  // still believes that the membership can be given back.
  for (const tab of [page, second]) {
    await inSight(tab, 'submitRefund').click()
    await expect(message(tab)).toContainText('Your refund has been successfully submitted')
  }
  // Both tabs report success, yet one request has been sent: the second learns that the refund
  // exists and does not ask for it again.
  expect(await requestsTo(request, '/submit-refund')).toHaveLength(1)
})

test('a page that was open before does not sell what another tab has paid for', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'owing')
  const second = await page.context().newPage()
  await second.goto('/')
  for (const tab of [page, second]) {
    await inSight(tab, 'drawer').click()
    await tab.getByText('Upgrade Membership').click()
    await expect(inSight(tab, 'goToPayment')).toBeVisible()
  }
  await inSight(page, 'goToPayment').click()
  await inSight(page, 'payMembership').click()
  await expect(inSight(page, 'closingPage')).toBeVisible()
  // This tab was opened before the payment and still offers the upgrade; it must notice at the
  // press at the latest.
  await inSight(second, 'goToPayment').click()
  await inSight(second, 'payMembership').click()
  await expect(inSight(second, 'paymentFault')).toContainText('already submitted')
  expect(await requestsTo(request, '/submit-payment')).toHaveLength(1)
})

async function openUpgrade(page: Page) {
  await inSight(page, 'drawer').click()
  await page.getByText('Upgrade Membership').click()
  await inSight(page, 'goToPayment').click()
}

async function openRenewal(page: Page) {
  await inSight(page, 'banner_expiry').click()
  await inSight(page, 'goToPayment').click()
}

/** As far as the page that pays, with a card on file. */
async function signInTo(page: Page, purpose: 'upgrade' | 'renew') {
  await page.goto('/')
  await signIn(page, purpose === 'renew' ? 'expiring' : 'owing')
  await (purpose === 'renew' ? openRenewal(page) : openUpgrade(page))
}

/** As far as the question whether to leave. */
async function payAndGoBack(page: Page) {
  const { isOut, letThrough } = await holdRequests(page, '/submit-payment')
  await inSight(page, 'payMembership').click()
  await isOut
  await button(page, 'Back').click()
  await button(page, 'Back').click()
  return letThrough
}

for (const isPaidFirst of [false, true]) {
  test(`who leaves the page ${isPaidFirst ? 'when' : 'before'} a membership is paid hears all the same that it is`, async ({ page }) => {
    await signInTo(page, 'upgrade')
    const letThrough = await payAndGoBack(page)
    if (isPaidFirst) {
      letThrough()
      // Looked up by test id without asking whether it is in sight, since the question whether to
      // leave lies over it. The count waits until the payment has ended behind that question.
      await expect(page.getByTestId('closingPage')).toHaveCount(1)
    }
    await button(page, 'Yes').click()
    // Matters when the page was left first: the payment goes out only now, with no page of its own
    // to report to.
    letThrough()
    // If it was paid before "Yes", the closing page is shown instead of leaving; otherwise a
    // message names the amount wherever the member is.
    await expect(isPaidFirst ? inSight(page, 'closingPage') : message(page)).toContainText(isPaidFirst ? 'Success!' : 'Your Payment of $599.00')
  })
}

test('who has left the page while a membership is paid, and opens it again, reads how that ends: refused at first, then paid', async ({ page, request }) => {
  await signInTo(page, 'upgrade')
  // Both rounds go the same way and differ in the answer. The refused one ends on the payment page
  // with its button enabled, which is where the second has to begin.
  for (const isRefused of [true, false]) {
    const letThrough = await payAndGoBack(page)
    await button(page, 'Yes').click()
    await openUpgrade(page)
    // The page opened anew must know of the payment that is under way, or a second press could pay
    // twice.
    await expect(inSight(page, 'payMembership')).toBeDisabled()
    // The request is still held in the browser, so the fault can be ordered at this point and will
    // meet it.
    if (isRefused) await failNext(request, { path: '/mds-api/v1/member/submit-payment', status: 400, body: [{ code: 'EXPIRED_CARD' }] })
    letThrough()
    if (isRefused) await expect(inSight(page, 'payMembership')).toBeEnabled()
  }
  await expect(inSight(page, 'closingPage')).toBeVisible()
})

test('who reloads while a membership is paid, and opens its page before that shows, reads there that it is paid', async ({ page, request }) => {
  await signInTo(page, 'upgrade')
  // Delayed at the service and not held in the page, because a reload would drop a held request
  // before it was sent. The seven seconds leave time to open the payment page again.
  await failNext(request, { path: '/mds-api/v1/member/submit-payment', delay: 7000 })
  // Begun before the press and awaited after it, so that the request cannot slip by in between.
  const isOut = page.waitForRequest(/submit-payment/)
  await inSight(page, 'payMembership').click()
  await isOut
  await page.reload()
  await openUpgrade(page)
  await expect(inSight(page, 'closingPage')).toBeVisible()
  // The answer went to a page that no longer exists, but the payment did succeed, so no dialog may
  // claim that its end is unknown.
  await expect(page.getByRole('alertdialog')).toHaveCount(0)
})

test('who looks at the memberships again while a payment is refused hears why', async ({ page, request }) => {
  await signInTo(page, 'upgrade')
  const letThrough = await payAndGoBack(page)
  // Stays in the membership pages, but on the list and not on the payment page, so the reason for
  // the refusal has to come as a message.
  await button(page, 'No').click()
  await failNext(request, { path: '/mds-api/v1/member/submit-payment', status: 400, body: [{ code: 'BILLING_ADDRESS_IS_REQUIRED' }] })
  letThrough()
  await expect(message(page)).toContainText('has no billing address')
})

test('who has left the page hears, too, that nobody knows whether a membership is paid, and after another sign-in can pay anyway', async ({ page, request }) => {
  await signInTo(page, 'upgrade')
  const letThrough = await payAndGoBack(page)
  await button(page, 'Yes').click()
  await failNext(request, { path: '/mds-api/v1/member/submit-payment', status: 503 })
  letThrough()
  const told = page.getByRole('alertdialog')
  // The dialog has to name the amount, as the member is no longer on the page that showed it.
  await expect(told).toContainText('$599.00 USD')
  await expect(told).toContainText('We do not know yet whether your payment went through')
  await button(page, 'OK').click()
  await inSight(page, 'drawer').click()
  await inSight(page, 'sidebar.signOut').click()
  await signIn(page, 'owing')
  // The doubt outlasts the sign-out: the same member is told again after signing in, and has to
  // close the dialog before going on.
  await button(page, 'OK').click()
  await openUpgrade(page)
  // Paying in spite of the doubt takes this extra press, since the first payment may have gone
  // through.
  await button(page, 'Pay Anyway').click()
  await inSight(page, 'payMembership').click()
  await expect(inSight(page, 'closingPage')).toContainText('upgraded your membership to Premier')
})

test('a tablet that is turned while a card is typed keeps it, and while a membership is paid goes on to the next step', async ({ page }) => {
  await page.setViewportSize({ width: 1180, height: 820 })
  await page.goto('/')
  await signIn(page, 'payment')
  await inSight(page, 'banner_registration').click()
  // At this width the card can be typed without `goToPayment`, which the narrower tests have to
  // press first.
  await typeCard(page, 'Petra Quinn')
  await inSight(page, 'openPromo').click()
  await inSight(page, 'promoCode').fill('SAVE')
  // Upright and back again, so that the layout changes in both directions. The half-typed code is
  // still there only if the form has not been built anew.
  for (const [width, height] of [[820, 1180], [1180, 820]]) {
    await page.setViewportSize({ width, height })
    await expect(inSight(page, 'promoCode')).toHaveValue('SAVE')
  }
  const { isOut, letThrough } = await holdRequests(page, '/submit-payment')
  await inSight(page, 'payMembership').click()
  await isOut
  // Turned while the payment is held, so the answer meets a layout other than the one it was sent
  // from and must still lead to the next step.
  await page.setViewportSize({ width: 820, height: 1180 })
  letThrough()
  await expect(page.getByText('Upload Documents').first()).toBeVisible()
})

test('another membership costs something else: a promotion code that does not hold for it goes, and a wallet is asked again', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'payment')
  await inSight(page, 'banner_registration').click()
  await inSight(page, 'goToPayment').click()
  await inSight(page, 'openPromo').click()
  await inSight(page, 'promoCode').fill('save20')
  await inSight(page, 'applyPromo').click()
  await expect(inSight(page, 'payMembership')).toContainText('$579.00')
  await inSight(page, 'paymentType').click()
  await page.getByRole('radio', { name: 'PayPal' }).click()
  await inSight(page, 'payMembership').click()
  await (await pageInReach(page)).getByText('Without address').click()
  // The wallet has agreed but given no address, so one has to be typed before the payment can be
  // sent. That agreement was for $579.00.
  await expect(inSight(page, 'addressLine1')).toBeVisible()
  await button(page, 'Back').click()
  // Ordered before the other membership is chosen, as that makes the page ask whether the code
  // holds for it too.
  await failNext(request, { path: '/mds-api/v2/member/payment-event', status: 400, body: [{ code: 'PROMO_CODE_NOT_APPLICABLE_FOR_PRODUCT' }] })
  await inSight(page, 'membership_BASIC365D').click()
  await inSight(page, 'goToPayment').click()
  await expect(inSight(page, 'removePromo')).toHaveCount(0)
  await expect(page.getByText(/SAVE20 is not applicable/)).toBeVisible()
  // The full price of the other membership, with nothing taken off by the code that has gone.
  await expect(inSight(page, 'payMembership')).toContainText('$99.00')
  await typeAddress(page)
  await inSight(page, 'payMembership').click()
  const wallet = await pageInReach(page)
  // The wallet had agreed to the earlier amount, so it must be asked again and shown the new one
  // before anything is paid.
  await expect(wallet.getByText('99.00 USD')).toBeVisible()
  await wallet.getByText('Authorise').click()
  await expect(inSight(page, 'membershipPayment')).toHaveCount(0)
})
