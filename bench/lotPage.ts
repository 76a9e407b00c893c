import { chromium, type Page } from '@playwright/test'
import { startSandbox } from '../sandbox/startSandbox'
import type { Measurement } from './measurement'

/** The way of a request over a mobile network. */
const NETWORK_MS = 200
const RUNS = 7
const PATH = '/lots-api/v1/lot-details'

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]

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

/** The same answer without a page around it. */
async function askAlone([address, lotNumber]: [string, string]) {
  const began = performance.now()
  const answer = await fetch(address, { method: 'POST', body: JSON.stringify({ lotNumber: Number(lotNumber) }) })
  await answer.json()
  return performance.now() - began
}

async function openList(page: Page, address: string) {
  // The compiler marks functions with their names by a helper that the page lacks.
  await page.addInitScript('globalThis.__name = (marked) => marked')
  await page.addInitScript(() => {
    const key = 'QARVEL_MOBILE_USERDEFAULTS_Q_PROD2'
    localStorage.setItem(key, JSON.stringify({ siteCode: 'QXVLUS', languageCode: 'en-US' }))
    localStorage.setItem(`${key}_QARVEL_SPLASH_SCREEN`, '5.9.7')
  })
  await page.goto(address)
  await page.getByTestId('dashboardSearchBar').click()
  await page.getByTestId('searchBarAutoComplete').fill('ford')
  await page.keyboard.press('Enter')
  const row = page.getByTestId(/^lot_/).first()
  await row.waitFor()
  return (await row.getAttribute('data-testid'))!.slice('lot_'.length)
}

export async function run(): Promise<Measurement[]> {
  const sandbox = await startSandbox({ port: 0, web: 'dist/web' })
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH || undefined, args: ['--no-sandbox'] })
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
  const lotNumber = await openList(page, sandbox.address)
  await page.request.post(`${sandbox.address}/sandbox/failures`, { data: { path: PATH, delay: NETWORK_MS } })

  const answers: number[] = []
  const opened: number[] = []
  const turned: number[] = []
  for (let turn = 0; turn < RUNS; turn += 1) {
    answers.push(await page.evaluate(askAlone, [`${sandbox.address}/api${PATH}`, lotNumber] as [string, string]))
    opened.push(await page.evaluate(pressUntilDrawn, 'lot_'))
    turned.push(await page.evaluate(pressUntilDrawn, 'next'))
    await page.goBack()
    await page.getByTestId(`lot_${lotNumber}`).waitFor()
    await page.waitForTimeout(600)
  }
  await browser.close()
  await sandbox.close()
  const answer = median(answers)
  return [
    { name: 'from the press on a row to the lot drawn, to the answer alone', ratio: median(opened) / answer, bound: 3 },
    { name: 'from the press on "next" to the lot drawn, to the answer alone', ratio: median(turned) / answer, bound: 3 },
  ]
}
