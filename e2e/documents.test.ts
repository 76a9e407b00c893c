/*
 * Follows a member's documents from the form, through the queue of those ready to send, to the
 * list on file and the verdict on them. Helpers move through the pages, and failNext has to be
 * called before the step whose request should fail. The first tests use the default site, while
 * those for Germany and Finland set their own and send pictures to another address. Much of it is
 * about doubtful moments: lost answers, expired sessions, unreadable files and services that are
 * down.
 */
import type { Page } from '@playwright/test'
import { NEXT_YEAR } from '../sandbox/data/clock'
import { failNext, inSight, message, pageInReach, picture, requestsTo, signIn, title } from './steps'
import { expect, test } from './test'

const UPLOAD = '/mds-api/v1/member/document'
const TYPES = '/mds-api/v1/member/document-category-choices'

async function openDocuments(page: Page) {
  await page.getByTestId('drawer').click()
  await page.getByRole('navigation').getByTestId('global.myDocuments').click()
  await expect(inSight(page, 'addDocument')).toBeVisible()
}

/**
 * Works for fields that open a list of radio buttons. The option is matched by part of its name.
 */
async function choose(page: Page, field: string, option: string) {
  await inSight(page, field).click()
  await page.getByRole('radio', { name: option }).click()
}

/**
 * The wait for the file dialog starts before the click and is awaited after it, otherwise the
 * event could pass unheard.
 */
async function attach(page: Page, file: typeof picture | { name: string; mimeType: string; buffer: Buffer } = picture) {
  const dialog = page.waitForEvent('filechooser')
  await inSight(page, 'attachDocument').click()
  await (await dialog).setFiles(file)
}

/**
 * The verdict goes straight to the sandbox and not through the app, so a test has to make the app
 * read the documents again before it can show.
 */
const judge = (page: Page, user: string, status: string) => page.request.post('/sandbox/documents', { data: { user, status } })

/**
 * Documents the server already has are found in rows, and those still waiting in the form in
 * queued.
 */
const rows = (page: Page) => inSight(page, 'documentsOnFile')
const queued = (page: Page) => inSight(page, 'queuedDocuments')

test('who has no licence adds one from the home screen, and may bid once it is approved', async ({ page, sandbox }) => {
  await page.goto('/')
  await signIn(page, 'licence')
  await inSight(page, 'banner_documents').click()
  await inSight(page, 'addDocument').click()
  await inSight(page, 'submitDocuments').click()
  await expect(page.getByText('Please attach at least one file to submit')).toBeVisible()
  // Without a type chosen the press brings a message and no file dialog, which is why attach is
  // not used here.
  await inSight(page, 'attachDocument').click()
  await expect(page.getByText('Please select Document Type')).toBeVisible()

  await choose(page, 'type', 'Photo ID')
  await inSight(page, 'number').fill('D1234471')
  // Only digits are typed and the field adds the slashes, as the request below shows. Next year
  // keeps the document from having expired whenever the test runs.
  await inSight(page, 'expiry').pressSequentially(`1224${NEXT_YEAR}`)
  // While a large picture is read, the next document can be begun.
  const finishReading = await page.evaluateHandle(() => {
    const { promise, resolve } = Promise.withResolvers<void>()
    const read = createImageBitmap
    globalThis.createImageBitmap = (file: ImageBitmapSource) => promise.then(() => read(file))
    return resolve
  })
  await attach(page)
  await choose(page, 'type', 'Business License')
  // The reading ends only after the type has been changed. The picture must still be queued as the
  // Photo ID it was attached to, and the form must keep the Business License begun since.
  await finishReading.evaluate((finish) => finish())
  // The number D1234471 is shown by its last four characters only, while the request further down
  // carries it in full.
  await expect(queued(page)).toContainText('USA / TX · •••• 4471')
  await expect(inSight(page, 'type')).toContainText('Business License')
  await inSight(page, 'submitDocuments').click()
  await expect(rows(page)).toContainText(/Photo ID.*•••• 4471.*Pending/s)
  // The address may also have seen other requests, so it is enough that one of them matches.
  expect(await requestsTo(page.request, UPLOAD)).toContainEqual(
    expect.objectContaining({ json: expect.objectContaining({ documentCategory: 'ID', documentNumber: 'D1234471', documentExpiry: `12/24/${NEXT_YEAR}` }) }),
  )
  await page.goBack()
  await expect(inSight(page, 'banner_documents')).toBeHidden()

  // Any open lot of this site will do, so the test does not depend on a fixed number. It fails
  // right here if there is none.
  const lot = sandbox.world().lots.find((each) => each.site.code === 'QXVLUS' && sandbox.world().stateOf(each) === 'open')!
  // Opens the lot by its link with a new page load, so a verdict given in between is taken into
  // account.
  const isEligible = async (words: string) => {
    await page.goto(`/?link=vyrdaapp://LOTDETAILS/${lot.number}`)
    await inSight(page, 'bidEligibility').click()
    await expect(page.getByText(words)).toBeVisible()
  }
  // A pending document has made the banner go away but does not yet allow bidding. Only the
  // approval does.
  await isEligible('you don’t have the proper business license')
  await judge(page, 'licence', 'APPROVED')
  await isEligible('Eligible to Bid')
})

test('who registers and has sent the documents is told to wait, not asked for them again', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'pending')
  await inSight(page, 'uploadDocuments').click()
  await inSight(page, 'addDocument').click()
  await choose(page, 'type', 'Photo ID')
  await attach(page)
  await inSight(page, 'submitDocuments').click()
  await expect(rows(page)).toContainText('Pending')
  await page.goBack()
  // The document is on file but not judged yet, so the home screen asks for patience and no longer
  // for an upload.
  await expect(inSight(page, 'banner_pending')).toContainText('you\'ll receive an email')
})

test('of several documents each tells its own failure, and a lost answer sends nothing twice', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'licence')
  await openDocuments(page)
  await inSight(page, 'addDocument').click()
  for (const type of ['Photo ID', 'Business License', 'Tax Document']) {
    await choose(page, 'type', type)
    await attach(page)
  }
  await choose(page, 'type', 'Proof of Residency')
  // The declared type says picture but the content is text, so the fault can only be found by
  // reading the file.
  await attach(page, { name: 'notes.txt', mimeType: 'image/png', buffer: Buffer.from('no picture') })
  await expect(queued(page).getByText('This file is not a picture that can be read')).toBeVisible()

  // What is on file is read at the same address.
  let isLost = false
  // Loses the answer to the first upload: the request reaches the server and is stored, but the
  // page sees a broken connection. Later uploads and the reading of the list pass through.
  await page.route(`**${UPLOAD}`, async (route) => {
    if (isLost || route.request().method() !== 'POST') return route.fallback()
    // Set before the first wait, so that an upload arriving meanwhile is not lost as well.
    isLost = true
    await route.fetch()
    // Arranged before the abort, so that it is ready for the next upload. If the app sent the
    // Photo ID again, the 413 would hit that one and not the Business License. The call itself
    // does not pass through the route above.
    await failNext(page.request, { path: UPLOAD, method: 'POST', status: 413 })
    await route.abort()
  })
  await inSight(page, 'submitDocuments').click()
  // The lost answer counts as uploaded, the refused document tells its own reason, and the one
  // after it is sent all the same.
  await expect(queued(page)).toContainText(/Photo ID.*Uploaded.*Business License.*exceeds the maximum limit of 10 MB.*Tax Document.*Uploaded/s)

  await queued(page).getByRole('button', { name: 'Remove: Proof of Residency' }).click()
  // Only the Business License is left to send, since the unreadable file was taken out of the
  // queue.
  await inSight(page, 'submitDocuments').click()
  await expect(rows(page)).toBeVisible()
  // Three documents, one of each type. A Photo ID sent twice would make four.
  await expect(title(page, 'My Documents 3')).toBeVisible()

  await judge(page, 'licence', 'REJECT')
  // Leaving the list and opening it again makes the app fetch the verdict.
  await page.goBack()
  await openDocuments(page)
  await expect(rows(page)).toContainText(/Rejected.*The picture is not legible/s)
})

test('without the kinds of documents the form says so, and tries again', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'licence')
  await openDocuments(page)
  await failNext(page.request, { path: TYPES, status: 503 })
  await inSight(page, 'addDocument').click()
  // Without the types nothing can be attached, so the button must not be offered until the second
  // try has brought them.
  await expect(inSight(page, 'attachDocument')).toBeHidden()
  await page.getByRole('button', { name: 'Try Again' }).click()
  await choose(page, 'type', 'Photo ID')
})

test('an ended session closes the way to the documents', async ({ page }) => {
  await page.goto('/')
  await signIn(page, 'licence')
  await openDocuments(page)
  await inSight(page, 'addDocument').click()
  await choose(page, 'type', 'Photo ID')
  await attach(page)
  // The session ends between filling in the form and sending it, so the upload is the first
  // request to notice.
  await failNext(page.request, { path: UPLOAD, method: 'POST', expired: true })
  await inSight(page, 'submitDocuments').click()
  await expect(page.getByText('Your session has expired')).toBeVisible()
  await expect(inSight(page, 'submitDocuments')).toBeHidden()
})

test('who cannot answer for his identity uploads papers, and an outage of the questions keeps nobody out', async ({ page }) => {
  // Each key is the test id of a question and each value the option to choose. The answers are
  // sent after the last one.
  const answer = async (answers: Record<string, string>) => {
    for (const [question, words] of Object.entries(answers)) await choose(page, question, words)
    await inSight(page, 'identityVerify').click()
  }
  await page.goto('/')
  // Arranged before signing in, because the questions are fetched right after it.
  await failNext(page.request, { path: '/mds-api/v1/member/wallet-questions', status: 503 })
  await signIn(page, 'identity')
  await page.getByRole('button', { name: 'Try Again' }).click()
  await answer({ first: 'Elm Street', second: '1998' })
  await expect(page.getByRole('dialog', { name: 'Please Try Again' })).toBeVisible()
  await failNext(page.request, { path: '/mds-api/v1/member/validate-wallet-questions', lost: true })
  // This time the check gets no answer at all. The member is sent on to the upload of papers and
  // not left in front of the questions.
  await answer({ first: 'Oak Avenue' })

  // A reload finds the papers still missing.
  await expect(page.getByRole('dialog', { name: 'Upload Documents' })).toBeVisible()
  await page.reload()
  await choose(page, 'type', 'Photo ID')
  await attach(page)
  await inSight(page, 'submitDocuments').click()
  await expect(page.getByText('Please attach Proof of Residency to submit')).toBeVisible()
  // No type is chosen here: after the Photo ID the form has to stand on the missing paper by
  // itself.
  await attach(page)
  await inSight(page, 'submitDocuments').click()
  await expect(page.getByRole('dialog')).toBeHidden()
  await openDocuments(page)
  // The list on file calls it Proof of Residence, the form Proof of Residency.
  await expect(rows(page)).toContainText(/Photo ID.*Proof of Residence/s)
})

test.describe('in Germany', () => {
  test.use({ site: { siteCode: 'QXVLDE', languageCode: 'de-de' } })

  test('a number for value added tax goes without a picture, and a pending document gets another one', async ({ page }) => {
    await page.goto('/')
    await signIn(page, 'ben')
    await openDocuments(page)
    await inSight(page, 'addDocument').click()
    await choose(page, 'type', 'USt-IdNr.')
    await inSight(page, 'number').fill('811234567')
    await inSight(page, 'vatName').fill('Ben Carter')
    // Pressed without a picture to give: the app asks whether to go on, and "Weiter" queues the
    // number alone.
    await inSight(page, 'attachDocument').click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'Weiter' }).click()
    await inSight(page, 'submitDocuments').click()
    // For this number the beginning stays readable: 811234567 becomes DE81 followed by dots.
    await expect(rows(page)).toContainText(/USt-IdNr\..*DE81 ••••.*Ausstehend/s)

    await inSight(page, 'replaceDocument').click()
    await attach(page)
    // The status says success but the body confirms nothing, so the app has to treat it as a
    // failed upload.
    await failNext(page.request, { path: '/members-ws/members/attachments/', status: 200, body: {} })
    await inSight(page, 'submitDocuments').click()
    await expect(queued(page)).toContainText('konnte nicht hochgeladen werden')
    // The picture is still in the queue and is sent again without being attached anew.
    await inSight(page, 'submitDocuments').click()
    await expect(queued(page)).toBeHidden()
    // The failed try and its repetition. The tax number went without a picture and adds nothing
    // here.
    expect(await requestsTo(page.request, '/members-ws/members/attachments/')).toHaveLength(2)
  })
})

test.describe('in Finland', () => {
  test.use({ site: { siteCode: 'QXVLFI', languageCode: 'en-fi' } })

  test('a social security number on file gets a picture, also after a look at the form for new ones', async ({ page }) => {
    await page.goto('/')
    await signIn(page, 'ssn')
    await openDocuments(page)
    // The form for new documents starts with the social security number chosen. That must not
    // carry over into the replacement below, which belongs to the document on file.
    await inSight(page, 'addDocument').click()
    await expect(inSight(page, 'type')).toContainText('Social Security Number')
    await page.goBack()
    await inSight(page, 'replaceDocument').click()
    await attach(page)
    await inSight(page, 'submitDocuments').click()
    await expect(message(page)).toContainText('successfully uploaded')
    // Exactly one request, and it has to carry a file. The size depends on how the picture was
    // prepared, so any number is accepted.
    expect(await requestsTo(page.request, '/members-ws/members/attachments/')).toEqual([
      expect.objectContaining({ file: { size: expect.any(Number) } }),
    ])
  })

  test('a bank confirms a social security number, unless the member leaves it', async ({ page }) => {
    await page.goto('/')
    await signIn(page, 'ssn')
    await openDocuments(page)
    const chooseBank = async () => {
      await inSight(page, 'confirmByBank').click()
      await page.getByRole('button', { name: 'Pohjola Pankki' }).click()
    }
    // Chooses the bank and then gives the answer on the bank's own page. The text must match
    // exactly, because part of a longer sentence would be found as well.
    const visitBank = async (answer: string) => {
      await chooseBank()
      await (await pageInReach(page)).getByText(answer, { exact: true }).click()
    }
    await failNext(page.request, { path: '/g2/ext/api/v1/public/identify/process', status: 200, body: '' })
    // The process fails before the bank is reached, so there is no page of the bank to answer on
    // and chooseBank is used alone.
    await chooseBank()
    await expect(message(page)).toContainText('Uploaded SSN format is incorrect')
    // Leaving the bank without confirming changes nothing: the document stays pending and can be
    // tried again.
    await visitBank('Cancel')
    await expect(rows(page)).toContainText('Pending')
    // Here the member has confirmed, but the check after the return from the bank fails. The next
    // visit must start afresh and succeed.
    await failNext(page.request, { path: '/g2/ext/api/v1/public/identify/signed', status: 200, body: '' })
    await visitBank('Confirm')
    await expect(message(page)).toContainText('Strong authentication is not successful')
    await visitBank('Confirm')
    await expect(rows(page)).toContainText('Approved')
    // An approved number needs no bank any more, so the button goes away.
    await expect(inSight(page, 'confirmByBank')).toBeHidden()
  })
})
