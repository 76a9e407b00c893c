/*
 * Plays sign-ins, sign-outs and the questions that can follow a sign-in through a browser, first
 * against three back ends, then on single sites. A test steers the sandbox through `request`: it
 * queues a failure before the step that is to meet it, and reads the log of received requests
 * afterwards. Where an answer has to come late, a route in the page holds the request. Exact
 * comparisons with the log count on it holding nothing from an earlier test.
 */
import type { Page, Route } from '@playwright/test'
import { PASSWORD } from '../sandbox/data/members'
import { failNext, fillInSignIn, holdRequests, inSight, requestsTo, typeNewCard } from './steps'
import { expect, test } from './test'

// The buttons in the bar of the home screen.
const signInButton = (page: Page) => page.getByTestId('signin')
const signOutButton = (page: Page) => page.getByTestId('signout')

async function openSignIn(page: Page) {
  await page.goto('/')
  await signInButton(page).click()
  await expect(page.getByRole('heading', { name: /^(Member Sign In|Mitgliederanmeldung)$/ })).toBeVisible()
}

/**
 * Returns once the form is sent, not once the member is signed in. What comes next differs by
 * user, a prompt or the sign-out button, so callers wait for it themselves; `signIn` in the steps
 * waits for the button.
 */
async function signIn(page: Page, user: string) {
  await openSignIn(page)
  await fillInSignIn(page, user)
}

/**
 * `login` and `logout` are parts of a path, not whole addresses: `holdRequests` and `requestsTo`
 * look for them with `includes`. '/login' would therefore match '/mds-api/v1/member/login' too,
 * but not '/gslogin', where no slash stands before the word.
 */
const BACK_ENDS = [
  { siteCode: 'QXVLUS', languageCode: 'en-US', refusal: /User ID or password provided is incorrect/, login: '/mds-api/v1/member/login', logout: '/mds-api/v1/member/logout' },
  { siteCode: 'QXVLMEA', languageCode: 'en-MEA', refusal: /User ID or password provided is incorrect/, login: '/login', logout: '/logout' },
  { siteCode: 'QXVLDE', languageCode: 'de-de', refusal: /Benutzername oder Passwort ist falsch/, login: '/gslogin', logout: '/gslogout' },
]

for (const { refusal, login, logout, ...site } of BACK_ENDS) {
  test.describe(site.siteCode, () => {
    test.use({ site })

    test('a member signs in, stays signed in, and leaves nothing behind', async ({ page, request }) => {
      await openSignIn(page)
      await fillInSignIn(page, 'anna', 'not this one')
      await expect(page.getByTestId('signInRefusal')).toHaveText(refusal)
      await fillInSignIn(page, 'anna')
      await expect(signOutButton(page)).toBeVisible()

      await page.reload()
      await expect(signOutButton(page)).toBeVisible()

      // The service answers the sign-out with an error. The member has to be signed out here all
      // the same, and a reload must not bring the session back.
      await failNext(request, { path: logout, status: 500 })
      await signOutButton(page).click()
      await expect(signInButton(page)).toBeVisible()
      await page.reload()
      await expect(signInButton(page)).toBeVisible()
      expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('Becker')
    })

    test('whoever leaves during a sign-in is free at once, and stays signed out', async ({ page, request }) => {
      await openSignIn(page)
      const { isOut, letThrough } = await holdRequests(page, login)
      await fillInSignIn(page, 'anna')
      await expect(page.getByTestId('loadingSpinner')).toBeVisible()
      // Going back before the request is out would be another case: the service would have no
      // sign-in to undo, and the one sign-out awaited below could not be expected.
      await isOut
      await page.goBack()
      await expect(signInButton(page)).toBeVisible()
      // The login is still held here, so neither the button nor the missing spinner can be owed to
      // its answer.
      await expect(page.getByTestId('loadingSpinner')).toHaveCount(0)
      letThrough()
      // The answer now reaches an application whose member has left. The session it opens has to
      // be ended by one sign-out at the service, which is polled for because it goes out some time
      // after `letThrough`.
      await expect.poll(() => requestsTo(request, logout)).toHaveLength(1)
      await expect(signInButton(page)).toBeVisible()
    })
  })
}

test('what cannot be right is not sent', async ({ page, request }) => {
  await openSignIn(page)
  await inSight(page, 'signInSubmit').click()
  await expect(page.getByText(/Username.* is required/)).toBeVisible()
  await fillInSignIn(page, 'anna', 'four')
  await expect(page.getByText('Password length should have minimum of 5 characters')).toBeVisible()
  expect(await requestsTo(request, '/member/login')).toEqual([])
})

test('closing the application during a sign-in leaves a start that works', async ({ page }) => {
  await openSignIn(page)
  // With `times` at 1 the route catches the first login and is used up, so the second one passes.
  // The first is never let through: `signIn` loads the page again while it waits, which stands for
  // closing the application.
  const { isOut } = await holdRequests(page, '/mds-api/v1/member/login', 1)
  await fillInSignIn(page, 'anna')
  await expect(page.getByTestId('loadingSpinner')).toBeVisible()
  await isOut
  await signIn(page, 'anna')
  await expect(signOutButton(page)).toBeVisible()
})

test('an ended session is reported once and signs the member out', async ({ page, request }) => {
  await signIn(page, 'anna')
  await expect(signOutButton(page)).toBeVisible()
  // The request that follows the sign-in has to be through first. It would otherwise take the one
  // failure that is meant for the request after the reload.
  await expect.poll(() => requestsTo(request, '/member/account-alerts')).toHaveLength(1)
  await failNext(request, { path: '/mds-api/v1/member/account-alerts', expired: true })
  await page.reload()
  await expect(page.getByTestId('snackBarMessage')).toHaveText(/Your session has expired\. Please login again\./)
  await expect(signInButton(page)).toBeVisible()
})

test('an answer to the last member does not sign out the next one', async ({ page }) => {
  await page.setViewportSize({ width: 1024, height: 768 })
  await signIn(page, 'anna')
  await expect(signOutButton(page)).toBeVisible()
  // The handler is the promise's own resolver: it hands the route out and answers nothing, so the
  // request stays open until `fulfill`. As the route serves once, the next member's request for
  // alerts passes.
  const held = new Promise<Route>((hold) => page.route('**/member/account-alerts', hold, { times: 1 }))
  await page.getByTestId('refresh').click()
  const late = await held
  await signOutButton(page).click()
  await fillInSignIn(page, 'ben')
  await expect(signOutButton(page)).toBeVisible()
  await late.fulfill({ status: 401, json: {} })
  // The two checks below hold already, and would pass before the late 401 had any effect. The
  // pause gives it time to do harm.
  await page.waitForTimeout(300)
  await expect(signOutButton(page)).toBeVisible()
  await expect(page.getByTestId('snackBarMessage')).toHaveCount(0)
})

test('a tablet that is turned keeps what is typed on its home screen: a sign-in, the words of a search', async ({ page }) => {
  await page.setViewportSize({ width: 1024, height: 768 })
  await signIn(page, 'anna')
  await inSight(page, 'dashboardSearchBar').click()
  await inSight(page, 'searchBarAutoComplete').fill('ford f')
  await page.setViewportSize({ width: 600, height: 1024 })
  await expect(inSight(page, 'searchBarAutoComplete')).toHaveValue('ford f')
  await page.keyboard.press('Escape')
  await signOutButton(page).click()
  await inSight(page, 'passwordField').fill('half a pass')
  await page.setViewportSize({ width: 1024, height: 768 })
  await expect(inSight(page, 'passwordField')).toHaveValue('half a pass')
})

test('an expired password leads to the web site, without the password in the address', async ({ page }) => {
  await signIn(page, 'password')
  const prompt = page.getByRole('dialog', { name: 'Update Password' })
  // The wait for the popup has to begin before the click, or a window that opens quickly would be
  // missed.
  const [webPage] = await Promise.all([
    page.waitForEvent('popup'),
    prompt.getByRole('button', { name: 'Change Password' }).click(),
  ])
  expect(webPage.url()).toMatch(/setNewPassword\.html\?current=[^&]*&eid=password$/)
  expect(webPage.url()).not.toContain(PASSWORD)
  await expect(signInButton(page)).toBeVisible()
})

test('terms come back when their acceptance fails, and signing in ends with them', async ({ page, request }) => {
  await signIn(page, 'terms')
  const prompt = page.getByRole('dialog', { name: 'Member Terms and Conditions' })
  // Fails once: the first press on Accept meets the error, and the prompt is still there for the
  // second, which goes through.
  await failNext(request, { path: '/mds-api/v1/member/accept-tnc', status: 500 })
  await prompt.getByRole('button', { name: 'Accept' }).click()
  await expect(page.getByText('An error occurred while processing your request.')).toBeVisible()
  await prompt.getByRole('button', { name: 'Accept' }).click()
  await expect(signOutButton(page)).toBeVisible()
  await page.reload()
  await expect(signOutButton(page)).toBeVisible()
  // `toBeHidden` passes at once when a prompt has not come up yet, so one that came late after the
  // reload would slip by without this second.
  await page.waitForTimeout(1000)
  await expect(prompt).toBeHidden()
})

test('whoever declines the terms is signed out', async ({ page }) => {
  await signIn(page, 'terms')
  await page.getByRole('button', { name: 'Decline' }).click()
  await expect(signInButton(page)).toBeVisible()
})

test('text messages go to a new number, or the question waits until the next sign-in', async ({ page, request }) => {
  await signIn(page, 'text')
  const prompt = page.getByTestId('textMessagesPrompt')
  await prompt.getByRole('button', { name: 'Remind me later' }).click()
  await expect(prompt).toBeHidden()
  await page.reload()
  await expect(signOutButton(page)).toBeVisible()
  await page.waitForTimeout(1000)
  await expect(prompt).toBeHidden()
  await signOutButton(page).click()

  // No page load lies between this sign-in and the sign-out before it, so the question has to
  // return because of the sign-in alone.
  await signInButton(page).click()
  await fillInSignIn(page, 'text')
  await prompt.getByRole('radio', { name: 'Enter new mobile phone number' }).click()
  await prompt.getByTestId('phoneNumber').fill('214')
  await expect(prompt.getByText('Number is not valid')).toBeVisible()
  await expect(prompt.getByRole('button', { name: 'Confirm' })).toBeDisabled()
  await prompt.getByTestId('phoneNumber').fill('2145550188')
  await prompt.getByRole('button', { name: 'Confirm' }).click()
  await expect(page.getByText('Contact number updated successfully.')).toBeVisible()
  expect(await requestsTo(request, '/member/mobile-no')).toEqual([
    { phoneNumber: '2145550188', intlDialCode: 1, isoTwoCharCntryCode: 'US' },
  ])
  await expect(prompt).toBeHidden()
})

test('a missing e-mail address is asked for until the service takes one', async ({ page, request }) => {
  await signIn(page, 'email')
  const prompt = page.getByRole('dialog', { name: 'Change Email' })
  const submit = async (email: string, confirmation = email) => {
    await prompt.getByTestId('bidderEmail').fill(email)
    await prompt.getByTestId('bidderEmailConfirmation').fill(confirmation)
    await prompt.getByRole('button', { name: 'Submit' }).click()
  }
  await submit('emil@example.com', 'emile@example.com')
  await expect(prompt.getByText('The emails do not match')).toBeVisible()
  await submit('emil@example')
  await expect(prompt.getByText('Invalid Email')).toBeVisible()
  // Queued after the form's own two refusals, so the first well-formed address meets the error.
  // The same address is taken when it is sent again.
  await failNext(request, { path: '/sprocs/C2022SQL', status: 500 })
  await submit('emil@example.com')
  await expect(prompt.getByText('Something went wrong, please try again.')).toBeVisible()
  await submit('emil@example.com')
  await page.getByRole('alertdialog', { name: 'Email has been successfully updated' }).getByRole('button').click()
  await expect(prompt).toBeHidden()
})

test.describe('Canada', () => {
  test.use({ site: { siteCode: 'QXVLCA', languageCode: 'en-CA' } })

  test('the new way to pay is told once to every member', async ({ page }) => {
    await signIn(page, 'ben')
    const notice = page.getByRole('dialog', { name: 'A New Way To Pay for Your Vehicle' })
    await notice.getByRole('button', { name: 'OK' }).click()
    await expect(notice).toBeHidden()
    await page.reload()
    await expect(signOutButton(page)).toBeVisible()
    await page.waitForTimeout(1000)
    await expect(notice).toBeHidden()
    // The notice is remembered for the member who closed it, not for the device: the next member
    // in the same browser still gets it.
    await signOutButton(page).click()
    await signIn(page, 'expiring')
    await expect(notice).toBeVisible()
  })
})

test.describe('Germany', () => {
  test.use({ site: { siteCode: 'QXVLDE', languageCode: 'de-de' } })

  test('three security questions are answered, blanks included', async ({ page, request }) => {
    await signIn(page, 'questions')
    const prompt = page.getByTestId('securityQuestionsPrompt')
    const submit = prompt.getByRole('button', { name: 'Absenden' })
    for (const [index, answer] of ['New York', 'Käfer', 'Albert Schweitzer'].entries()) {
      await prompt.getByTestId(`securityAnswer${index + 1}`).fill(answer)
    }
    // Sent with answers but no questions picked, which brings up an alert. The answers have to
    // outlast it, as they are not typed again below.
    await submit.click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click()
    const chosen = ['Wo sind Sie geboren?', 'Was war Ihr erstes Fahrzeug?', 'Wie heißt Ihre erste Schule?']
    for (const [index, question] of chosen.entries()) {
      await prompt.getByTestId(`securityQuestion${index + 1}`).click()
      await page.getByRole('radio', { name: question }).click()
    }
    await submit.click()
    await expect(prompt).toBeHidden()
    // A single body shows that the first press sent nothing. The blanks and the umlaut arrive as
    // they were typed.
    expect(await requestsTo(request, '/security/questions')).toEqual([
      [
        { securityQuestionId: 'Q1', securityQuestionAnswer: 'New York' },
        { securityQuestionId: 'Q2', securityQuestionAnswer: 'Käfer' },
        { securityQuestionId: 'Q3', securityQuestionAnswer: 'Albert Schweitzer' },
      ],
    ])
  })

  test('a locked account shows the way to unlock it', async ({ page }) => {
    await signIn(page, 'locked')
    const [webPage] = await Promise.all([page.waitForEvent('popup'), inSight(page, 'unlockAccount').click()])
    expect(webPage.url()).toContain('/login')
    await expect(inSight(page, 'unlockAccount')).toBeHidden()
  })
})

test('who has just accepted the terms orders text messages and saves a card like everybody else', async ({ page, request, sandbox }) => {
  const sent: unknown[] = []
  for (const termsOpen of [true, false]) {
    await request.post('/sandbox/reset')
    // Set after the reset, on the world as it stands then. The final comparison also needs the
    // reset to empty the log, or the second round would list the first one's number again.
    sandbox.world().members.find(({ user }) => user === 'text')!.termsOpen = termsOpen
    await signIn(page, 'text')
    if (termsOpen) await page.getByRole('button', { name: 'Accept' }).click()
    await page.getByTestId('textMessagesPrompt').getByRole('button', { name: 'Confirm' }).click()
    await expect(page.getByText('Contact number updated successfully.')).toBeVisible()

    await typeNewCard(page, 'Tess Lindqvist')
    await inSight(page, 'saveMethod').click()
    await expect(inSight(page, 'addPaymentMethod')).toBeVisible()
    const card = (await requestsTo(request, '/member/payment-methods')).find(({ paymentMethod }) => paymentMethod)
    // The card processor names each entry of a card anew.
    sent.push([await requestsTo(request, '/member/mobile-no'), { ...card, customerId: typeof card.customerId }])
    await page.goto('/')
    await signOutButton(page).click()
  }
  expect(sent[0]).toEqual(sent[1])
})
