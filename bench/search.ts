import { chromium, type Page } from '@playwright/test'
import { startSandbox } from '../sandbox/startSandbox'
import { searchQuery, type SearchQuery } from '../src/search/searchQuery'
import type { Measurement } from './measurement'

/** The way of a request over a mobile network. */
const NETWORK_MS = 200
const PATH = '/srch/'
const WORDS = ['ford', 'toyota', 'honda', 'nissan', 'jeep', 'bmw', 'audi']
const ROUNDS = 1000

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]

/** Runs in the page: presses the enter key, and tells the time until the first lot of the typed make is drawn. */
async function enterUntilDrawn(word: string) {
  const isDrawn = () =>
    [...document.querySelectorAll<HTMLElement>('[data-testid^="lot_"]')].some(
      (row) => row.checkVisibility() && row.innerText.toLowerCase().includes(word),
    )
  const field = document.querySelector<HTMLElement>('[data-testid="searchBarAutoComplete"]')!
  const began = performance.now()
  field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))
  while (!isDrawn()) await new Promise(requestAnimationFrame)
  await new Promise(requestAnimationFrame)
  return performance.now() - began
}

/** The same answer without a page around it. */
async function askAlone([address, q]: [string, string]) {
  const began = performance.now()
  const answer = await fetch(address, { method: 'POST', body: JSON.stringify({ q }), headers: { 'Content-Type': 'application/json' } })
  await answer.json()
  return performance.now() - began
}

async function openHome(page: Page, address: string) {
  // The compiler marks functions with their names by a helper that the page lacks.
  await page.addInitScript('globalThis.__name = (marked) => marked')
  await page.addInitScript(() => {
    const key = 'QARVEL_MOBILE_USERDEFAULTS_Q_PROD2'
    localStorage.setItem(key, JSON.stringify({ siteCode: 'QXVLUS', languageCode: 'en-US' }))
    localStorage.setItem(`${key}_QARVEL_SPLASH_SCREEN`, '5.9.7')
  })
  await page.goto(address)
}

async function measureSearch(): Promise<Measurement> {
  const sandbox = await startSandbox({ port: 0, web: 'dist/web' })
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH || undefined, args: ['--no-sandbox'] })
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
  await openHome(page, sandbox.address)
  await page.request.post(`${sandbox.address}/sandbox/failures`, { data: { path: PATH, delay: NETWORK_MS } })

  const answers: number[] = []
  const searches: number[] = []
  for (const word of WORDS) {
    answers.push(await page.evaluate(askAlone, [`${sandbox.address}/api${PATH}`, word] as [string, string]))
    await page.getByTestId('dashboardSearchBar').filter({ visible: true }).click()
    await page.getByTestId('searchBarAutoComplete').fill(word)
    await page.waitForTimeout(600)
    searches.push(await page.evaluate(enterUntilDrawn, word))
  }
  await browser.close()
  await sandbox.close()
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
  return { name: 'a query of 40 filters written and read, to a millisecond', ratio: (performance.now() - began) / ROUNDS, bound: 1 }
}

export const run = async (): Promise<Measurement[]> => [await measureSearch(), measureQueryText()]
