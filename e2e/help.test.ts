/*
 * Checks that the help screens hand the right addresses to film, mail and telephone. Before a
 * page's own scripts run, window.open is replaced by a recorder, so nothing really opens and
 * lastOpened can read the address back. Telephone links navigate the page itself and are caught
 * through the browser's debugging protocol instead.
 */
import type { Page } from '@playwright/test'
import { inSight, signIn, title } from './steps'
import { expect, test } from './test'

test.beforeEach(({ page }) =>
  page.addInitScript(() => {
    // The script runs again in each new document, so a full load starts with an empty record.
    const opened: string[] = []
    Object.assign(window, { opened, open: (address: string) => void opened.push(address) })
  }),
)

/** What was handed to the telephone, the mail program or the browser last. */
const lastOpened = (page: Page) => page.evaluate(() => decodeURIComponent((window as unknown as { opened: string[] }).opened.at(-1) ?? ''))

async function openFromDrawer(page: Page, row: string) {
  await inSight(page, 'drawer').click()
  await page.getByTestId(row).click()
}

test('tutorials play; a car is offered to the direct line by mail', async ({ page, context }) => {
  await page.goto('/')
  await openFromDrawer(page, 'sidebar.tutorials')
  await page.getByTestId('tutorial').first().click()
  const film = await context.newPage()
  await film.goto(await lastOpened(page))
  // Above 1 means that the video has data for its current frame; without a video element the value
  // is undefined and the poll goes on.
  await expect.poll(() => film.evaluate(() => document.querySelector('video')?.readyState)).toBeGreaterThan(1)
  await film.close()
  await page.goBack()

  await openFromDrawer(page, 'sidebar.contactUs')
  await page.getByTestId('contact.qarvelDirect').click()
  await page.getByTestId('requestQuote').click()
  await page.getByTestId('sendQuote').click()
  await expect(page.getByText('First Name is required')).toBeVisible()
  // The last address is still that of the film, which proves that the refused form opened no mail.
  expect(await lastOpened(page)).toContain('/embed/')
  const answers = { FirstName: 'Zoë', LastName: 'O’Neill', Email: 'ada@example.com', PhoneNumber: '2145550100', mailingAddressZip: '75201', year: '2015', make: 'Mercedes-Benz', model: 'E-Class' }
  for (const [name, answer] of Object.entries(answers)) await page.getByTestId(name).fill(answer)
  await page.getByTestId('sendQuote').click()
  // The s flag lets the dot run across line breaks, over the answers in between. The curly
  // apostrophe typed in O’Neill is expected as a straight one.
  await expect.poll(() => lastOpened(page)).toMatch(/^mailto:direct@qarvel\.example\?subject=Request Free Quote&body=First Name: Zoë\nLast Name: O'Neill\n.*Make: Mercedes-Benz\nModel: E-Class$/s)
})

test.describe('Finland', () => {
  test.use({ site: { siteCode: 'QXVLFI', languageCode: 'en-fi' } })

  test('who calls from abroad has a number of his own; a letter says who writes', async ({ page }) => {
    await page.goto('/')
    await signIn(page, 'anna')
    await openFromDrawer(page, 'sidebar.contactUs')
    await page.getByTestId('contact.memberServices').click()
    await expect(title(page, 'Member Services')).toBeVisible()
    // The page itself goes to the telephone.
    const client = await page.context().newCDPSession(page)
    await client.send('Page.enable')
    // The listener is set before the press, or the navigation could pass unseen.
    const call = new Promise((resolve) => client.once('Page.frameRequestedNavigation', ({ url }) => resolve(decodeURIComponent(url))))
    await page.getByText('+358 10 555 0150').click()
    expect(await call).toBe('tel:+358 10 555 0150')
    await page.getByText('memberservices@qarvel-fi.example').click()
    expect(await lastOpened(page)).toMatch(/^mailto:memberservices@qarvel-fi\.example\?subject=Member ID: \d+&body=Mozilla/)
  })
})
