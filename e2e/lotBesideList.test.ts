import { inSight, lotRows, searchFor, signIn, title } from './steps'
import { expect, test, watchErrors } from './test'

test.use({ viewport: { width: 1024, height: 768 } })

test('rows pressed quickly, also beyond the twentieth: list, title and page show the same lot', async ({ page }) => {
  const errors = watchErrors(page)
  await page.goto('/')
  await signIn(page)
  await searchFor(page, 'ford')
  await expect(title(page, /^1 of \d+$/)).toBeVisible()
  const list = (await inSight(page, 'searchResults').boundingBox())!
  await page.mouse.move(list.x + 100, list.y + 300)
  for (let turn = 0; turn < 12; turn += 1) {
    await page.mouse.wheel(0, 400)
    await page.waitForTimeout(60)
  }
  const rows = await lotRows(page).all()
  // Each press comes before the lot of the one before is there.
  await page.evaluate((elements) => elements.forEach((row) => (row as unknown as { click(): void }).click()), await Promise.all(rows.map(async (row) => (await row.elementHandle())!)))
  const lot = (await rows.at(-1)!.getAttribute('data-testid'))!.slice('lot_'.length)
  await expect(inSight(page, 'briefLotDetails')).toContainText(lot)
  await expect(title(page, /^(2[1-9]|[3-9]\d) of \d+$/)).toBeVisible()
  expect(errors).toEqual([])
})
