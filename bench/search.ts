/*
 * Yields two measurements: the time from pressing enter to a drawn lot, divided by the time of the
 * bare answer, and the cost of writing and reading a long query. The first runs in a browser
 * against the sandbox with the search path slowed down, so both sides of its ratio hold the same
 * delay. The second needs no page and starts after the browser is closed.
 */
import { searchQuery, type SearchQuery } from '../src/features/search/searchQuery'
import { median, openHomeScreen, type Measurement } from './measurement'

const PATH = '/srch/'
const WORDS = ['ford', 'toyota', 'honda', 'nissan', 'jeep', 'bmw', 'audi']
const ROUNDS = 1000

/** Runs in the page: presses the enter key, and tells the time until the first lot of the typed make is drawn. */
async function enterUntilDrawn(word: string) {
  const isDrawn = () =>
    [...document.querySelectorAll<HTMLElement>('[data-testid^="lot_"]')].some(
      (row) => row.checkVisibility() && row.innerText.toLowerCase().includes(word),
    )
  const field = document.querySelector<HTMLElement>('[data-testid="searchBarAutoComplete"]')!
  const began = performance.now()
  field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))
  // Looks before it waits, then once a frame, so a row that is there already costs no extra
  // polling.
  while (!isDrawn()) await new Promise(requestAnimationFrame)
  await new Promise(requestAnimationFrame)
  return performance.now() - began
}

async function measureSearch(): Promise<Measurement> {
  const { page, timeAnswer, slowDown, close } = await openHomeScreen()
  // The delay has to stand before the loop, or the first answer would be timed without it.
  await slowDown(PATH)

  const answers: number[] = []
  const searches: number[] = []
  for (const word of WORDS) {
    answers.push(await timeAnswer(PATH, { q: word }))
    await page.getByTestId('dashboardSearchBar').filter({ visible: true }).click()
    await page.getByTestId('searchBarAutoComplete').fill(word)
    // Lets the work that typing sets off settle, so that it does not count towards the search.
    await page.waitForTimeout(600)
    searches.push(await page.evaluate(enterUntilDrawn, word))
  }
  await close()
  // Medians of seven are the fourth values: 330 ms by 220 ms gives 1.5, within the bound of 2.
  return { name: 'from the enter key to the first lot drawn, to the answer alone', ratio: median(searches) / median(answers), bound: 2 }
}

function measureQueryText(): Measurement {
  const query: SearchQuery = {
    q: 'R&D 100%',
    filter: Array.from({ length: 40 }, (_, index) => `GRP${index}.tag (lot_make_desc:"LAND ROVER" OR lot_make_desc:FORD)`),
    sort: ['lot_year desc'],
  }
  const began = performance.now()
  for (let round = 0; round < ROUNDS; round += 1) searchQuery.parse(searchQuery.write(query))
  // The total by the rounds is milliseconds for one: 500 ms in 1000 rounds gives 0.5.
  return { name: 'a query of 40 filters written and read, to a millisecond', ratio: (performance.now() - began) / ROUNDS, bound: 1 }
}

export const run = async (): Promise<Measurement[]> => [await measureSearch(), measureQueryText()]
