/*
 * Walks through settings, contact info and the setup of a bank account as a member would, in a
 * browser against the sandbox. Most ways lead through the drawer, for which two helpers stand at
 * the top. The tests steer the sandbox from outside by making requests fail, holding them back or
 * finishing the bank checks, and then look at what the page shows. Such a failure has to be set
 * before the press that sends the request, and one that lasts is taken away again before the page
 * may succeed.
 */
import type { Page } from '@playwright/test'
import { button, fail, failNext, fillInSignIn, holdRequests, inSight, message, requestsTo, signIn, title } from './steps'
import { expect, test } from './test'

/**
 * The row is sought inside the navigation, so an element with the same test id on the page behind
 * it does not match.
 */
async function openDrawerRow(page: Page, row: string) {
  await inSight(page, 'drawer').click()
  await page.getByRole('navigation').getByTestId(row).click()
}

/** Home, drawer, My Account, and one of its rows. */
async function openAccountRow(page: Page, row: string) {
  await openDrawerRow(page, 'global.myAccount')
  await inSight(page, `account_${row}`).click()
}

test('settings hold at once and after a new start', async ({ page }) => {
  await page.goto('/')
  await openDrawerRow(page, 'settings.general')
  await inSight(page, 'defaultZipCode').fill('75201')
  // Leaving the field ends the entry, as a tap elsewhere would; whether the value was kept shows
  // after the reload.
  await inSight(page, 'defaultZipCode').blur()
  await inSight(page, 'defaultRadius').click()
  await page.getByRole('radio', { name: '200 Miles' }).click()
  await expect(inSight(page, 'defaultRadius')).toContainText('200 Miles')
  await inSight(page, 'useLocalTime').click()
  await inSight(page, 'timeZone').click()
  await page.getByRole('radio', { name: 'America/Los_Angeles' }).click()
  await inSight(page, 'tooltips').click()
  // Read and not assumed: the check after the reload compares with this state, whichever way the
  // press has turned the switch.
  const tooltips = await inSight(page, 'tooltips').getAttribute('aria-checked')

  // A reload drops what the page holds in memory, so the values found afterwards must have been
  // stored.
  await page.reload()
  await openDrawerRow(page, 'settings.general')
  await expect(inSight(page, 'defaultZipCode')).toHaveValue('75201')
  await expect(inSight(page, 'defaultRadius')).toContainText('200 Miles')
  await expect(inSight(page, 'timeZone')).toContainText('America/Los_Angeles')
  await expect(inSight(page, 'tooltips')).toHaveAttribute('aria-checked', String(tooltips))
  await expect(inSight(page, 'appVersion')).toBeVisible()
})

test.describe('Middle East', () => {
  test.use({ site: { siteCode: 'QXVLMEA', languageCode: 'en-US' } })

  test('there is neither a ZIP code nor a distance to set', async ({ page }) => {
    await page.goto('/')
    await openDrawerRow(page, 'settings.general')
    // The time zone is awaited first because a count of zero would also pass on a page that is not
    // drawn yet.
    await expect(inSight(page, 'timeZone')).toBeVisible()
    await expect(inSight(page, 'defaultZipCode')).toHaveCount(0)
    await expect(inSight(page, 'defaultRadius')).toHaveCount(0)

    await page.goBack()
    await signIn(page)
    await page.getByRole('tab', { name: 'Recommended' }).click()
    await expect(page.getByTestId(/^popularLot_/).first()).toBeVisible()
    await page.getByTestId('editLocation').click()
    // Stands for the opened form in the same way: without it, the missing ZIP code would prove
    // nothing.
    await expect(page.getByTestId('resetLocation')).toBeVisible()
    await expect(page.getByTestId('zipCode')).toHaveCount(0)
  })
})

test('a notification that is switched off stays off; a refused change goes back and says so', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page)
  await openDrawerRow(page, 'settings.notifications')
  const outbid = inSight(page, 'notify_Outbid')
  await expect(outbid).toBeChecked()
  await outbid.click()
  await expect(outbid).not.toBeChecked()
  // Leaving the screen and opening it anew shows that the change was kept beyond the screen on
  // which it was made.
  await page.goBack()
  await openDrawerRow(page, 'settings.notifications')
  // Waits until the switch can be used before its state is judged, so that a state still on its
  // way is not taken for the kept one.
  await expect(outbid).toBeEnabled()
  await expect(outbid).not.toBeChecked()

  // Set after the first switch has been changed, so that the refusal meets the second one alone.
  await fail(request, { path: '/sprocs/EM155SQL', status: 500 })
  await inSight(page, 'notify_Lots Won').click()
  await expect(message(page)).toBeVisible()
  // The message comes first, since the switch was on before the press as well: checked earlier, it
  // could pass before the refusal had arrived.
  await expect(inSight(page, 'notify_Lots Won')).toBeChecked()
})

test.describe('tablet', () => {
  test.use({ viewport: { width: 1024, height: 768 } })

  test('the settings stand beside their menu', async ({ page }) => {
    await page.goto('/')
    await signIn(page)
    await openDrawerRow(page, 'sidebar.appSettings')
    await expect(inSight(page, 'defaultZipCode')).toBeVisible()
    // Pressed without opening the drawer again, because at this width the menu stays on the
    // screen.
    await inSight(page, 'settings.notifications').click()
    await expect(inSight(page, 'notify_Outbid')).toBeVisible()
    await inSight(page, 'settings.language').click()
    await expect(inSight(page, 'languages')).toContainText('Español')
    // Two other pages have been opened by now, and the row of the first is still there to be
    // pressed.
    await expect(inSight(page, 'settings.general')).toBeVisible()
  })

  test('pages of the account stand beside its menu; what has a foot of its own covers both', async ({ page }) => {
    await page.goto('/')
    await signIn(page)
    await openDrawerRow(page, 'global.myAccount')
    await expect(inSight(page, 'contactInfo')).toContainText('anna@example.com')
    await inSight(page, 'account_Membership').click()
    await expect(inSight(page, 'membershipPage')).toBeVisible()
    await inSight(page, 'account_paymentMethods').click()
    // The payment page takes the place of menu and page together; going back must bring the
    // membership page again and not the start of the account.
    await expect(inSight(page, 'accountMenu')).toHaveCount(0)
    await page.goBack()
    await expect(inSight(page, 'membershipPage')).toBeVisible()
  })
})

test('contact info is what the services keep, and is asked for anew after a restart', async ({ page }) => {
  await page.goto('/')
  await signIn(page)
  await openAccountRow(page, 'accountInfo')
  await expect(title(page, 'Anna Becker')).toBeVisible()
  await expect(inSight(page, 'contactInfo')).toContainText('anna@example.com')
  await expect(page.getByRole('link', { name: 'Member License Department' })).toBeVisible()
  // The session outlives the reload, as the account row opens afterwards without another sign-in.
  await page.reload()
  await openAccountRow(page, 'accountInfo')
  await expect(inSight(page, 'contactInfo')).toContainText('Physical Address')
})

test("whoever bids for somebody else's account sees little of it", async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'bidder')
  await openAccountRow(page, 'accountInfo')
  // Something that this member may see is awaited first, so that the missing phone is judged on a
  // filled page.
  await expect(inSight(page, 'contactInfo')).toContainText('Current Email Address')
  await expect(inSight(page, 'contactInfo')).not.toContainText('Primary Phone')
})

test.describe('Germany', () => {
  test.use({ site: { siteCode: 'QXVLDE', languageCode: 'de-de' } })

  test('contact info holds addresses and tax numbers of the other back end', async ({ page }) => {
    await page.goto('/')
    await signIn(page)
    await openAccountRow(page, 'accountInfo')
    await expect(title(page, 'Anna Becker')).toBeVisible()
    await expect(inSight(page, 'contactInfo')).toContainText('Postanschrift')
    await expect(inSight(page, 'contactInfo')).toContainText('DE')
  })
})

/**
 * Goes through the sign-in form itself and leaves what comes up next to the caller, who expects a
 * prompt and answers it.
 */
async function signInToPrompt(page: Page, user: string) {
  await page.getByTestId('signin').click()
  await fillInSignIn(page, user)
}

/**
 * Sends both amounts without waiting for the verdict. Callers wait for the text that fits their
 * case before they go on, as the same fields serve for another try.
 */
async function enterAmounts(page: Page, first: string, second: string) {
  await inSight(page, 'pennyAmount1').fill(first)
  await inSight(page, 'pennyAmount2').fill(second)
  await inSight(page, 'verifyAmounts').click()
}

test('a bank account becomes ready for electronic payment', async ({ page, request }) => {
  await page.goto('/')
  await signInToPrompt(page, 'bank')
  await button(page, 'Setup ePay').click()

  await inSight(page, 'startBankAccount').click()
  await inSight(page, 'routingNumber').fill('111000401')
  await expect(inSight(page, 'bankName')).not.toHaveValue('')
  await inSight(page, 'accountNumber').fill('12345678')
  // Differs from the account number in its last digit, 9 for 8, to bring up the message about
  // numbers that do not match.
  await inSight(page, 'confirmAccountNumber').fill('12345679')
  await inSight(page, 'hasTerms').click()
  await inSight(page, 'addBankAccount').click()
  await expect(page.getByText('Account numbers do not match')).toBeVisible()
  await inSight(page, 'confirmAccountNumber').fill('12345678')
  // Refuses a single request: the first press below fails and leaves the typed number in its
  // field, and the second goes through with nothing typed again.
  await failNext(request, { path: '/mds-api/v1/member/payment/epay-setup', status: 400 })
  await inSight(page, 'addBankAccount').click()
  await expect(inSight(page, 'accountNumber')).toHaveValue('12345678')
  await inSight(page, 'addBankAccount').click()
  await expect(page.getByText('Account Added')).toBeVisible()
  await button(page, 'OK').click()

  await inSight(page, 'enterAmounts').click()
  // Three tries are allowed. This wrong pair leaves two, the next leaves the last, and the right
  // pair, .12 and .34, still counts on the third.
  await enterAmounts(page, '.55', '.66')
  await expect(page.getByText(/2 Tries Remaining/)).toBeVisible()
  await inSight(page, 'tryAmountsAgain').click()
  await enterAmounts(page, '.55', '.66')
  await expect(page.getByText(/This is your last attempt/)).toBeVisible()
  await inSight(page, 'tryAmountsAgain').click()
  await enterAmounts(page, '.12', '.34')
  await expect(page.getByText('Account Activated')).toBeVisible()
  await button(page, 'OK').click()
  await expect(page.getByText('Running checks')).toBeVisible()

  // Finishes the checks of the bank in the sandbox. The page learns of it when the payment row is
  // opened again.
  await request.post('/sandbox/bank-checks')
  await page.goBack()
  await openAccountRow(page, 'ePaySettings')
  await expect(page.getByText('Account Active!')).toBeVisible()
})

test('three wrong pairs of amounts end the matter', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'amounts')
  await openAccountRow(page, 'ePaySettings')
  await inSight(page, 'enterAmounts').click()
  // After two wrong pairs another try is offered. The third stands outside the loop because no
  // button for a further try follows it.
  for (const _ of [1, 2]) {
    await enterAmounts(page, '.55', '.66')
    await inSight(page, 'tryAmountsAgain').click()
  }
  await enterAmounts(page, '.55', '.66')
  await expect(page.getByText(/exceeded the number of attempts/)).toBeVisible()
  await button(page, 'OK').click()
  await expect(title(page, /Home/)).toBeVisible()
  // Opened again from home, to show that the refusal is kept and not just a message that has been
  // closed.
  await openAccountRow(page, 'ePaySettings')
  await expect(inSight(page, 'notEligible')).toBeVisible()
})

test('amounts wait for the account that they belong to, and are not counted as wrong when their answer was lost', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'amounts')
  // Fails the reading of the payment methods until the failures are deleted, so the page has
  // nothing to which amounts could belong and offers to try again.
  await fail(request, { path: '/mds-api/v1/member/payment-methods', method: 'GET', status: 503 })
  await openAccountRow(page, 'ePaySettings')
  await expect(button(page, 'Try Again')).toBeVisible()
  await request.delete('/sandbox/failures')
  await button(page, 'Try Again').click()
  await inSight(page, 'enterAmounts').click()
  // The amounts are right but their answer gets lost. The page must still arrive at the activated
  // account and not count a wrong try.
  await failNext(request, { path: '/mds-api/v1/member/payment/epay-penny-test', lost: true })
  await enterAmounts(page, '.12', '.34')
  await expect(page.getByText('Account Activated')).toBeVisible()
})

test('accepted amounts are not asked for again while nobody can tell what is next', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'amounts')
  await openAccountRow(page, 'ePaySettings')
  await inSight(page, 'enterAmounts').click()
  // Set after the form has opened, so that it hits the question for the next step and not the way
  // to the form.
  await fail(request, { path: '/mds-api/v1/member/account-alerts', status: 500 })
  await enterAmounts(page, '.12', '.34')
  await expect(page.getByText('Account Activated')).toBeVisible()
  await button(page, 'OK').click()
  // With the next step unknown, the form must not return; once the failure is gone, trying again
  // leads on to the checks.
  await expect(inSight(page, 'enterAmounts')).toHaveCount(0)
  await request.delete('/sandbox/failures')
  await button(page, 'Try Again').click()
  await expect(page.getByText('Running checks')).toBeVisible()
})

test('whoever needs no further checks may pay from the account at once', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'amounts')
  await openAccountRow(page, 'ePaySettings')
  await inSight(page, 'enterAmounts').click()
  // Holds back one question for the next step. It has to be in place before the amounts go out, or
  // the question could slip past.
  const { letThrough } = await holdRequests(page, '/mds-api/v1/member/account-alerts', 1)
  await enterAmounts(page, '.12', '.34')
  await expect(page.getByText('Account Activated')).toBeVisible()
  // The checks end while the question is held, so its answer already tells that nothing more is
  // needed and the step of running checks is passed over.
  await request.post('/sandbox/bank-checks')
  letThrough()
  await expect(page.getByText('Epay is now available to use')).toBeVisible()
})

test('a half-typed bank account goes with the session', async ({ page, request }) => {
  await page.goto('/')
  await signInToPrompt(page, 'bank')
  await button(page, 'Setup ePay').click()
  await inSight(page, 'startBankAccount').click()
  await inSight(page, 'accountNumber').fill('12345678')
  // The session ends at the next check of a routing number, which the following line sets off by
  // filling the field. The account number is typed before that, so there is something to be
  // dropped.
  await failNext(request, { path: '/billing-api/v1/payment/epay-validate-routing-number', expired: true })
  await inSight(page, 'routingNumber').fill('111000401')
  await button(page, 'Sign In').click()
  await fillInSignIn(page, 'bank')
  await inSight(page, 'startBankAccount').click()
  await expect(inSight(page, 'accountNumber')).toHaveValue('')
})

test('the prompts of electronic payment are put off until the next sign-in, and only one of them tells the service', async ({ page, request }) => {
  await page.goto('/')
  await signInToPrompt(page, 'bank')
  await expect(inSight(page, 'bankSetupPrompt')).toBeVisible()
  await page.keyboard.press('Escape')
  await button(page, 'Remind me later').click()
  await expect(inSight(page, 'bankSetupPrompt')).toHaveCount(0)
  // Asked repeatedly, since the prompt may be gone before its request has reached the sandbox.
  await expect.poll(async () => JSON.stringify(await requestsTo(request, 'account-alert'))).toContain('REMIND_ME_LATER')
  await page.reload()
  await expect(page.getByTestId('signout')).toBeVisible()
  // Gives a prompt that comes late the time to appear; without the pause, a count of zero would
  // pass at once.
  await page.waitForTimeout(1000)
  await expect(inSight(page, 'bankSetupPrompt')).toHaveCount(0)
  await page.getByTestId('signout').click()

  await signInToPrompt(page, 'bankterms')
  // Fails the sending alone and leaves the reading of alerts untouched. The prompt stays after the
  // refusal, and the second press is accepted.
  await failNext(request, { path: '/mds-api/v1/member/account-alerts', method: 'POST', status: 500 })
  await button(page, 'Accept').click()
  await expect(message(page)).toBeVisible()
  await expect(inSight(page, 'bankTermsPrompt')).toBeVisible()
  await button(page, 'Accept').click()
  await expect(inSight(page, 'bankTermsPrompt')).toHaveCount(0)
})
