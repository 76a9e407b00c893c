import type { Page } from '@playwright/test'
import { median, openHomeScreen, type Measurement } from './measurement'

const RUNS = 7
const PATH = '/lots-api/v1/lot-details'

/** Runs in the page: presses an element, and tells the time until the facts of a lot are drawn that were not before. */
async function pressUntilDrawn(testId: string) {
  const inSight = (id: string) =>
    [...document.querySelectorAll<HTMLElement>(`[data-testid^="${id}"]`)].find((element) => element.checkVisibility())
  const lotInSight = () => inSight('lotInformation') && inSight('briefLotDetails')?.innerText
  const before = lotInSight()
  const began = performance.now()
  inSight(testId)!.click()
  while (!lotInSight() || lotInSight() === before) await new Promise(requestAnimationFrame)
  await new Promise(requestAnimationFrame)
  return performance.now() - began
}

/** Searches, and tells the first lot that was found. */
async function openList(page: Page) {
  await page.getByTestId('dashboardSearchBar').click()
  await page.getByTestId('searchBarAutoComplete').fill('ford')
  await page.keyboard.press('Enter')
  const row = page.getByTestId(/^lot_/).first()
  await row.waitFor()
  return (await row.getAttribute('data-testid'))!.slice('lot_'.length)
}

export async function run(): Promise<Measurement[]> {
  const { page, timeAnswer, slowDown, close } = await openHomeScreen()
  const lotNumber = await openList(page)
  await slowDown(PATH)

  const answers: number[] = []
  const opened: number[] = []
  const turned: number[] = []
  for (let turn = 0; turn < RUNS; turn += 1) {
    answers.push(await timeAnswer(PATH, { lotNumber: Number(lotNumber) }))
    opened.push(await page.evaluate(pressUntilDrawn, 'lot_'))
    turned.push(await page.evaluate(pressUntilDrawn, 'next'))
    await page.goBack()
    await page.getByTestId(`lot_${lotNumber}`).waitFor()
    await page.waitForTimeout(600)
  }
  await close()
  const answer = median(answers)
  return [
    { name: 'from the press on a row to the lot drawn, to the answer alone', ratio: median(opened) / answer, bound: 3 },
    { name: 'from the press on "next" to the lot drawn, to the answer alone', ratio: median(turned) / answer, bound: 3 },
  ]
}
