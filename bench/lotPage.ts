/*
 * Times how long a lot takes to be drawn, from a row and from the next button, in units of the
 * service's own answer. The service is slowed down first, and each turn goes back to the list
 * before another begins.
 */
import { median, openHomeScreen, pressUntilDrawn, searchFord, type Measurement } from './measurement'

const RUNS = 7
const PATH = '/lots-api/v1/lot-details'

export async function run(): Promise<Measurement[]> {
  const { page, timeAnswer, slowDown, close } = await openHomeScreen()
  const [lotNumber] = await searchFord(page)
  await slowDown(PATH)

  const answers: number[] = []
  const opened: number[] = []
  const turned: number[] = []
  for (let turn = 0; turn < RUNS; turn += 1) {
    // Asked anew in each turn, so that answers and drawings meet the same moods of the machine.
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
