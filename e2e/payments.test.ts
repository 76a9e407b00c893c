import type { Page } from '@playwright/test'
import { siteOf } from '../sandbox/data/sites'
import { button, fail, failNext, inSight, requestsTo, signIn } from './steps'
import { expect, test } from './test'

const invoices = (page: Page) => page.locator('[data-testid^="invoice_"]:visible')
const balance = (page: Page) => inSight(page, 'currentBalance')

async function openPayments(page: Page, user: string) {
  await page.goto('/')
  await signIn(page, user)
  await page.getByText('Payments', { exact: true }).first().click()
  await expect(invoices(page).first()).toBeVisible()
}

/** Takes the chosen invoices as far as the last question. */
async function reviewWithSavedCard(page: Page) {
  await inSight(page, 'payChosen').click()
  await page.getByRole('radio', { name: /Visa ending in 4242/ }).click()
  await inSight(page, 'reviewAndPay').click()
  await expect(inSight(page, 'confirmAndPay')).toBeVisible()
}

test('an overdue invoice is ticked, paid with a saved card, and gone', async ({ page }) => {
  await openPayments(page, 'owing')
  await expect(balance(page)).toHaveText('$13,864.05')
  await invoices(page).first().click()
  await expect(inSight(page, 'chosenSum')).toHaveText('$2,411.75')

  await reviewWithSavedCard(page)
  await inSight(page, 'confirmAndPay').click()
  await expect(page.getByRole('status')).toContainText('Your Payment of $2,411.75 USD has been marked paid.')
  await button(page, 'Back to Payments').click()
  await expect(balance(page)).toHaveText('$11,452.30')
  await expect(invoices(page)).toHaveCount(4)
  await expect(inSight(page, 'payBar')).toHaveCount(0)
})

test('an answer that is lost is looked up: the member is charged once and told the truth', async ({ page, request, sandbox }) => {
  await openPayments(page, 'owing')
  await invoices(page).first().click()
  await reviewWithSavedCard(page)
  await fail(request, { path: '/billing-api/v1/payment/submit', lost: true })
  await inSight(page, 'confirmAndPay').click()
  await expect(page.getByRole('status')).toContainText('Success!')
  const owing = sandbox.world().members.find(({ user }) => user === 'owing')!
  expect(sandbox.world().ledger.account(owing, siteOf('QXVLUS')!).payments).toHaveLength(1)
})

test('a payment of which nothing is known can be sent again, and is the same one', async ({ page, request }) => {
  await openPayments(page, 'owing')
  await invoices(page).first().click()
  await reviewWithSavedCard(page)
  await failNext(request, { path: '/billing-api/v1/payment/submit', status: 503 })
  await inSight(page, 'confirmAndPay').click()
  await expect(page.getByRole('status')).toContainText('Not confirmed yet')
  await inSight(page, 'tryAgain').click()
  await expect(page.getByRole('status')).toContainText('Success!')
  const [first, second] = await requestsTo(request, '/payment/submit')
  expect(second).toEqual(first)
})
