/*
 * Plays two journeys on pages loaded with the older query: one bids on a lot and accepts an offer,
 * the other scrolls through a paged list of bids. The first prepares its lot directly in the
 * sandbox's world, acts through the page, and at the end reads the sandbox's request log to see
 * which paths were called.
 */
import type { Page } from '@playwright/test'
import type { Lot } from '../sandbox/data/lots'
import type { Sandbox } from '../sandbox/startSandbox'
import { inSight, signIn, title } from './steps'
import { expect, test, watchErrors } from './test'

const press = (page: Page, testId: string) => inSight(page, testId).click()

async function bid(page: Page, amount: number) {
  await press(page, 'bidBarButton')
  await inSight(page, 'maxBidViewContainer').getByTestId('bidTextInputBox').fill(String(amount))
  await press(page, 'maxBidButton')
  // The box is clicked only when it is ticked, so it ends unticked either way; a click without the
  // check would tick an empty one.
  const increment = inSight(page, 'confirmBidPanelView').getByRole('checkbox')
  if (await increment.isChecked()) await increment.click()
  await press(page, 'confirmCommitment')
}

const memberOf = (sandbox: Sandbox, user: string) => sandbox.world().members.find((member) => member.user === user)!

const servicesAsked = async (page: Page): Promise<string[]> =>
  (await (await page.request.get('/sandbox/requests')).json()).map(({ path }: { path: string }) => path)

test('a market on the older services: a tied bid says why, a higher one leads and is listed; an offer is accepted', async ({ page, sandbox }) => {
  const errors = watchErrors(page)
  const world = sandbox.world()
  const rival = memberOf(sandbox, 'ben')
  const isFree = (lot: Lot) => lot.site.code === 'QXVLUS' && world.stateOf(lot) === 'open' && !lot.maxBids.size && !lot.sealed && !lot.byOwner
  // Its yard comes first in the list of bids.
  const lot = world.lots.find((each) => isFree(each) && each.yard.name.startsWith('AZ') && each.currentBid > 500 && each.currentBid < 3000)!
  // The current bid is below 3,000, so a limit of 6,000 is well above it. The member's own 6,000
  // then ties with the rival's, and 7,000 beats it.
  lot.maxBids.set(rival.number, 6000)
  lot.highBidder = rival.number
  await page.goto('/?older')
  await signIn(page)
  await page.goto(`/?older&link=vyrdaapp://LOTDETAILS/${lot.number}`)
  await bid(page, 6000)
  await expect(inSight(page, 'bidSheet')).toContainText('Sorry, your bid tied the current maximum bid')
  await press(page, 'closeOutcome')
  await bid(page, 7000)
  await expect(inSight(page, 'bidSheet')).toContainText('You have successfully placed your bid')
  await press(page, 'closeOutcome')
  await expect(inSight(page, 'bidStatusText')).toHaveText('Winning')

  await page.goto('/?older')
  await press(page, 'Dashboard_My Bids')
  await expect(inSight(page, `row_${lot.number}`)).toContainText('Winning')
  await page.goBack()
  await press(page, 'drawer')
  await press(page, 'home.my_offers')
  await expect(title(page, 'My Offers 5')).toBeVisible()
  await page.getByRole('button', { name: /^Accept Offer \$/ }).first().click()
  await page.getByTestId('alert').getByRole('button', { name: 'Confirm' }).click()
  await page.getByTestId('alert').getByRole('button', { name: 'OK' }).click()
  await expect(title(page, 'My Offers 4')).toBeVisible()
  // Read last, when bidding, the list and the offers are all in the log; a single path with this
  // prefix fails the test.
  expect((await servicesAsked(page)).filter((path) => path.startsWith('/cad-api/'))).toEqual([])
  expect(errors).toEqual([])
})

test.describe('Canada', () => {
  test.use({ site: { siteCode: 'QXVLCA', languageCode: 'en-CA' } })

  test('bids that come in pages go on behind the twentieth, in the order that was asked for', async ({ page }) => {
    await page.goto('/?older')
    await signIn(page)
    await page.getByRole('dialog', { name: 'A New Way To Pay for Your Vehicle' }).getByRole('button', { name: 'OK' }).click()
    await press(page, 'Dashboard_My Bids')
    const rows = page.getByTestId('memberList').getByTestId(/^row_/)
    await expect(rows.first()).toBeVisible()
    await press(page, 'sortChip')
    await page.getByRole('button', { name: 'Lot Number', exact: true }).click()
    await expect(inSight(page, 'sortChip')).toHaveText('Lot Number')
    // The list uses its elements again, so their order is not the one that is seen.
    const shown = () =>
      rows.evaluateAll((found) =>
        found.toSorted((one, other) => one.getBoundingClientRect().top - other.getBoundingClientRect().top).map(({ dataset }) => dataset.testid!))
    const seen = new Set<string>()
    // The set lives outside the retried block, so each attempt adds the rows now on screen and
    // scrolls further. With twenty bids to a page, more than 25 can only be met once the second
    // page has loaded.
    await expect(async () => {
      const rowsNow = await shown()
      // The ids are compared as text, in falling order. An attempt that catches the rows out of
      // order fails here and is repeated.
      expect(rowsNow).toEqual(rowsNow.toSorted().toReversed())
      for (const id of rowsNow) seen.add(id)
      // The wheel acts on whatever lies under the pointer, so the pointer has to be over the list
      // first.
      await rows.last().hover()
      await page.mouse.wheel(0, 1200)
      expect(seen.size).toBeGreaterThan(25)
    }).toPass()
  })
})
