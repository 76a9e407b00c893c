/*
 * Leads visitors and members through joining, renewing and giving up a membership, with answers of
 * the sandbox made to fail on the way. The helpers are the stations of one path, in the order
 * createAccount, payment, tellWhereAndWho, proveIdentity, choosePassword; the payment is written
 * out in the tests. Between two stations a test goes back, reloads, signs in or arms a failure,
 * and then checks at which station the app goes on. A call to failNext has to stand before the
 * step whose request it is meant for.
 */
import type { Page } from '@playwright/test'
import { NEXT_YEAR } from '../sandbox/data/clock'
import { failNext, fillInSignIn, inSight, message, picture, requestsTo, signIn, typeCard } from './steps'
import { expect, test } from './test'

/**
 * The keys are test ids, and the fields are filled one after the other in the order in which they
 * are written.
 */
async function fillIn(page: Page, answers: Record<string, string>) {
  for (const [field, answer] of Object.entries(answers)) await inSight(page, field).fill(answer)
}

async function choose(page: Page, field: string, option: string | RegExp) {
  // A document has a state too, below that of the address.
  await inSight(page, field).first().click()
  // A string matches any radio button whose name contains it, in capitals or not, so hidden ones
  // are left out and the first match is taken.
  await page.getByRole('radio', { name: option }).filter({ visible: true }).first().click()
}

/**
 * Does not wait for an outcome, because it also serves for an address that is refused. The caller
 * has to check what comes of it.
 */
async function createAccount(page: Page, emailId = 'nora@example.com') {
  await fillIn(page, { firstName: 'Nora', lastName: 'West', emailId })
  // A ticked box stays ticked with check(). A click would take the tick away when the form is sent
  // a second time after a refused address.
  await inSight(page, 'latestTermsAccepted').check()
  await inSight(page, 'createAccount').click()
}

async function attach(page: Page, type: string) {
  await choose(page, 'type', type)
  // The listening starts before the click, since the file chooser may open before the next line
  // runs. The promise is awaited afterwards.
  const dialog = page.waitForEvent('filechooser')
  await inSight(page, 'attachDocument').click()
  await (await dialog).setFiles(picture)
  // Waits until the paper is in the queue, so that the step which sends the papers does not run
  // ahead of it.
  await expect(inSight(page, 'queuedDocuments')).toContainText(type)
}

async function tellWhereAndWho(page: Page) {
  // The date is typed as month, day and year without separators: 04171988 is 17 April 1988.
  await fillIn(page, { phone: '9165550142', dateOfBirth: '04171988' })
  await attach(page, 'Photo ID')
  await inSight(page, 'uploadAndContinue').click()
}

/**
 * Gives the answers and leaves the result to the caller, since some tests make the service fail at
 * this point.
 */
async function proveIdentity(page: Page) {
  await choose(page, 'first', 'Elm Street')
  await choose(page, 'second', '2004')
  await inSight(page, 'identityVerify').click()
}

async function choosePassword(page: Page) {
  // The same password serves later in this file to sign in again after the session has ended.
  await fillIn(page, { newPassword: 'secret42', confirmNewPassword: 'secret42' })
  await inSight(page, 'createPassword').click()
  await expect(page.getByTestId('signout')).toBeVisible()
}

test('a visitor becomes a member who may bid: known address, mistakes, a promotion code, a card, papers, questions, a password', async ({ page, sandbox }) => {
  await page.goto('/')
  await inSight(page, 'RegisterNowButton').click()
  await inSight(page, 'createAccount').click()
  await expect(page.getByText('First Name is required')).toBeVisible()
  await expect(page.getByText('Please Accept Terms and Conditions')).toBeVisible()
  // This address belongs to a member already. The offer to sign in instead has to go as soon as
  // another address is typed.
  await createAccount(page, 'anna@example.com')
  await expect(page.getByText('Email address already exists.')).toBeVisible()
  await expect(inSight(page, 'signInInstead')).toBeVisible()
  await inSight(page, 'emailId').fill('nora@example.com')
  await expect(inSight(page, 'signInInstead')).toBeHidden()
  await createAccount(page)

  await inSight(page, 'goToPayment').click()
  await inSight(page, 'openPromo').click()
  await inSight(page, 'promoCode').fill('save20')
  await inSight(page, 'applyPromo').click()
  await expect(inSight(page, 'payMembership')).toContainText('$579.00')
  await typeCard(page, 'Nora West')
  await fillIn(page, { addressLine1: '1420 K Street', city: 'Sacramento', zipCode: '95814' })
  await choose(page, 'state', 'California')
  await inSight(page, 'payMembership').click()

  await expect(inSight(page, 'knownAddress')).toContainText('1420 K Street')
  await page.getByRole('alert').getByRole('button', { name: 'Close' }).click()
  await attach(page, 'Proof of Residency')
  // Opens a second entry, which tellWhereAndWho fills with the photo ID further down, so two
  // papers go up together.
  await inSight(page, 'attachAnother').click()
  // 02311990 is 31 February, a day that does not exist. The second date is the first of January 17
  // years before NEXT_YEAR: with 2031 it is 01012014, somebody who turns 17 only when that year
  // begins. tellWhereAndWho then overwrites the wrong date with a good one.
  for (const [day, fault] of [['02311990', 'Please enter a valid date.'], [`0101${Number(NEXT_YEAR) - 17}`, 'less than 18 years of age']] as const) {
    await inSight(page, 'dateOfBirth').fill(day)
    await inSight(page, 'uploadAndContinue').click()
    await expect(page.getByText(fault)).toBeVisible()
  }
  await tellWhereAndWho(page)
  await proveIdentity(page)
  await expect(inSight(page, 'closingPage')).toContainText('Premier Member')
  await inSight(page, 'closingGoOn').click()
  await choosePassword(page)

  // The papers are approved behind the app's back, and the page is loaded anew afterwards, so the
  // eligibility shown is the one after the approval.
  await page.request.post('/sandbox/documents', { data: { user: 'nora@example.com', status: 'APPROVED' } })
  const lot = sandbox.world().lots.find((each) => each.site.code === 'QXVLUS' && sandbox.world().stateOf(each) === 'open')!
  await page.goto(`/?link=vyrdaapp://LOTDETAILS/${lot.number}`)
  await inSight(page, 'bidEligibility').click()
  await expect(page.getByText('Eligible to Bid')).toBeVisible()
})

test('whoever leaves half-way chooses a password, comes back to the same step, and hears which paper did not arrive', async ({ page, request }) => {
  await page.goto('/')
  await inSight(page, 'RegisterNowButton').click()
  await createAccount(page)
  // The account has to exist before the visitor goes back; otherwise there would be nothing to
  // choose a password for.
  await expect(inSight(page, 'goToPayment')).toBeVisible()
  await page.goBack()
  await page.getByRole('button', { name: 'Yes' }).click()
  await choosePassword(page)

  await inSight(page, 'banner_registration').click()
  await inSight(page, 'goToPayment').click()
  await typeCard(page, 'Nora West')
  await inSight(page, 'payMembership').click()
  await tellWhereAndWho(page)
  // The session ends at the answers to the questions, after the papers have gone up. Signing in
  // leads back to the step before, so that step is gone through again.
  await failNext(request, { path: '/mds-api/v1/member/validate-wallet-questions', expired: true })
  await proveIdentity(page)
  await expect(message(page)).toContainText('Your session has expired')
  await inSight(page, 'signInInvitation').getByRole('button').click()
  await fillInSignIn(page, 'nora@example.com', 'secret42')
  // Limited to POST, so that the failure is kept for an upload and not used up by another kind of
  // request to the same path.
  await failNext(request, { path: '/mds-api/v1/member/document', method: 'POST', status: 500 })
  await tellWhereAndWho(page)
  // The answer succeeds but says nothing about the identity, which has to count as not verified.
  await failNext(request, { path: '/mds-api/v1/member/validate-wallet-questions', status: 200, body: {} })
  await proveIdentity(page)
  await expect(message(page)).toContainText('Could not complete ID Verification')
  await expect(inSight(page, 'filesMissing')).toContainText('Photo ID')
  await inSight(page, 'closingGoOn').click()
  // The registration counts as finished even though a paper did not arrive and the identity was
  // not verified.
  await expect(inSight(page, 'banner_registration')).toBeHidden()
})

test('a registration outlives a reload after the payment, and a service that cannot ask who somebody is', async ({ page, request }) => {
  await page.goto('/')
  await inSight(page, 'RegisterNowButton').click()
  await createAccount(page)
  await inSight(page, 'goToPayment').click()
  const payByCard = async () => {
    await typeCard(page, 'Nora West')
    await fillIn(page, { addressLine1: '1420 K Street', city: 'Sacramento', zipCode: '95814' })
    await choose(page, 'state', 'California')
    await inSight(page, 'payMembership').click()
  }
  const answer = async (text: string) => {
    await expect(page.getByText('Your registration is not finished yet')).toBeVisible()
    // Exact, because "No" would otherwise also match a button with "Now" in its name.
    await page.getByRole('button', { name: text, exact: true }).click()
  }
  // Whoever does not know whether he has paid is back at the payment after a reload, and not at the choice of another membership.
  await failNext(request, { path: '/mds-api/v1/member/submit-payment', status: 503 })
  await payByCard()
  await expect(inSight(page, 'tryAgain')).toBeVisible()
  await page.reload()
  await answer('Yes')
  // After the reload the app asks before it lets anybody pay again. Cancelling leads back to the
  // offer to try again, and only "Pay Anyway" opens the form, where the card is typed once more.
  await page.getByRole('button', { name: 'Cancel', exact: true }).click()
  await inSight(page, 'tryAgain').click()
  await page.getByRole('button', { name: 'Pay Anyway', exact: true }).click()
  await payByCard()
  await expect(inSight(page, 'informationStep')).toBeVisible()
  // "No" is no more than not now: it is paid. Somebody else may register meanwhile.
  await page.reload()
  // The question is put off three times here: after a reload, at the start of another
  // registration, and after one more reload. It has to come back each time, so a "No" may not
  // delete what is kept.
  await answer('No')
  await inSight(page, 'RegisterNowButton').click()
  await answer('No')
  await expect(inSight(page, 'createAccount')).toBeVisible()
  await page.reload()
  await answer('No')
  // The account is the American site's, whose prices it was shown.
  const register = async (region: string) => {
    // Changes the site by way of the drawer, and then starts a registration there. Whether a
    // question comes first is for the caller to check.
    await page.getByTestId('drawer').click()
    await page.getByTestId('countryANDlanguage').first().click()
    await page.getByTestId(region).click()
    await page.getByTestId('regionApply').click()
    await inSight(page, 'RegisterNowButton').click()
  }
  // On this site the form comes at once, without the question about the unfinished registration.
  // Back on the American site the question is there again, so the change of site has not deleted
  // anything.
  await register('Qarvel United Kingdom')
  await expect(inSight(page, 'createAccount')).toBeVisible()
  await page.goBack()
  await page.getByRole('button', { name: 'Yes', exact: true }).click()
  await register('Qarvel USA')
  await answer('Yes')

  await fillIn(page, { addressLine1: '1420 K Street', city: 'Sacramento', zipCode: '95814' })
  await choose(page, 'state', 'California')
  // The questions cannot be fetched at first. "Try Again" asks for them alone; phone, date of
  // birth and paper are not entered a second time.
  await failNext(request, { path: '/mds-api/v1/member/wallet-questions', status: 500 })
  await tellWhereAndWho(page)
  await page.getByRole('button', { name: 'Try Again' }).click()
  await proveIdentity(page)
  await expect(inSight(page, 'closingPage')).toContainText('ID Successfully verified!')
  await inSight(page, 'closingGoOn').click()
  await choosePassword(page)
  // Once the registration is complete, nothing of it may stay in the tab's storage. The whole
  // storage is turned into text, so keys and values are both searched.
  expect(await page.evaluate(() => JSON.stringify(sessionStorage))).not.toContain('referenceId')
})

test('a registration left half done goes when somebody else signs in: nobody after him is led into it', async ({ page, context, request }) => {
  await page.goto('/')
  await inSight(page, 'RegisterNowButton').click()
  // What is sent from here would go out in the name of whoever is signed in there.
  const other = await context.newPage()
  await other.goto('/')
  // Both tabs belong to one context and share its cookies, so this sign-in also holds for the
  // first tab, whose form is already open.
  await signIn(other)
  await createAccount(page)
  await expect(message(page)).toContainText('in another tab')
  await other.getByTestId('signout').click()
  await expect(other.getByTestId('signin')).toBeVisible()
  // The refused form is still filled in, so after the sign-out one press is enough to create the
  // account.
  await inSight(page, 'createAccount').click()
  await expect(inSight(page, 'goToPayment')).toBeVisible()
  await page.reload()
  await page.getByRole('button', { name: 'No', exact: true }).click()
  // The sign-in is what ends the kept registration. After the reload and the sign-out, "Register
  // Now" leads to an empty start, with no question in between.
  await signIn(page)
  await page.reload()
  await page.getByTestId('signout').click()
  await page.getByText('Register Now').click()
  await expect(inSight(page, 'createAccount')).toBeVisible()
  // Nor into one that a member went on with.
  await page.goto('/')
  await signIn(page, 'unfinished')
  await expect(inSight(page, 'banner_registration')).toBeVisible()
  // The session ends just as the member goes on with the registration. Somebody else then signs in
  // at that place, and must not land in the step that was being opened.
  await failNext(request, { path: '/mds-api/v1/member/account-alerts', expired: true })
  await inSight(page, 'banner_registration').click()
  await inSight(page, 'signInInvitation').getByRole('button').click()
  await fillInSignIn(page, 'anna')
  await expect(inSight(page, 'signout')).toBeVisible()
})

test('who comes to renew finds the own membership chosen', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'expiring')
  await inSight(page, 'banner_expiry').click()
  // No membership is clicked before this, so the price that follows shows which one was chosen
  // beforehand.
  await inSight(page, 'goToPayment').click()
  await expect(inSight(page, 'payMembership')).toHaveText('Renew Membership for $99.00')
  await inSight(page, 'payMembership').click()
  await expect(inSight(page, 'closingPage')).toContainText('renewed your membership')
})

test('an ended membership is renewed; then its automatic renewal is switched off, at the second try and without an answer, and its price asked back', async ({ page, request }) => {
  await page.goto('/')
  await signIn(page, 'ended')
  await inSight(page, 'banner_renewal').click()
  await inSight(page, 'membership_BASIC365D').click()
  await inSight(page, 'goToPayment').click()
  await typeCard(page, 'Nora West')
  // Below the Premier membership that has ended, so no upgrade.
  await expect(inSight(page, 'payMembership')).toHaveText('Renew Membership for $99.00')
  await inSight(page, 'payMembership').click()
  await expect(inSight(page, 'closingPage')).toContainText('renewed your membership')
  await inSight(page, 'closingGoOn').click()
  await expect(inSight(page, 'banner_renewal')).toBeHidden()

  await page.getByTestId('drawer').click()
  await page.getByRole('navigation').getByTestId('global.myAccount').click()
  await inSight(page, 'account_Membership').click()
  await expect(inSight(page, 'renewal')).toContainText('will automatically renew with Visa ending in 4242')
  async function stopRenewal() {
    await inSight(page, 'automaticRenewal').click()
    await page.getByRole('button', { name: 'Continue' }).click()
    // The switch can be used again once the request is over. Without this wait the checks after it
    // could read the state from before.
    await expect(inSight(page, 'automaticRenewal')).toBeEnabled()
  }
  await failNext(request, { path: '/mds-api/v1/member/subscriptions', status: 503 })
  await stopRenewal()
  await expect(message(page)).toContainText('Your membership will still be renewed')
  await expect(inSight(page, 'renewal')).toContainText('will automatically renew')
  // The first failure's message is closed here, so that the count of messages after the second try
  // speaks for that try alone.
  await page.getByRole('alert').getByRole('button', { name: 'Close' }).click()
  // Carried out, though nobody said so.
  await failNext(request, { path: '/mds-api/v1/member/subscriptions', lost: true })
  await stopRenewal()
  await expect(inSight(page, 'renewal')).toContainText('Your invoice will be created')
  // One that goes by itself would be gone in the end.
  expect(await message(page).count()).toBe(0)

  await inSight(page, 'refundMembership').click()
  // Sent without a reason at first. The log compared at the end holds one entry, so this press may
  // not have sent anything.
  await inSight(page, 'submitRefund').click()
  await expect(page.getByText('Please select a reason for refund')).toBeVisible()
  await choose(page, 'reason', 'Other')
  await inSight(page, 'words').fill('I am moving abroad')
  await inSight(page, 'submitRefund').click()
  await expect(message(page)).toContainText('Your refund has been successfully submitted')
  expect(await requestsTo(request, '/submit-refund')).toEqual([
    expect.objectContaining({ productCode: 'BASIC365D', reasonCode: 'OTHER', reasonDescription: 'I am moving abroad' }),
  ])
})
