import { chromium, type Page } from '@playwright/test'
import { startSandbox } from '../sandbox/startSandbox'

export interface Measurement {
  name: string
  /** The measured value by its yardstick's. */
  ratio: number
  bound?: number
}

export const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]

export const launchBrowser = () =>
  chromium.launch({ executablePath: process.env.CHROMIUM_PATH || undefined, args: ['--no-sandbox'] })

/** The way of a request over a mobile network. */
const NETWORK_MS = 200

/** Opens the application on a device that has been used before, a phone unless told otherwise. */
export async function openHomeScreen(viewport = { width: 390, height: 844 }) {
  const sandbox = await startSandbox({ port: 0, web: 'dist/web' })
  const browser = await launchBrowser()
  const page = await browser.newPage({ viewport })
  // The compiler marks functions with their names by a helper that the page lacks.
  await page.addInitScript('globalThis.__name = (marked) => marked')
  await page.addInitScript(() => {
    const key = 'QARVEL_MOBILE_USERDEFAULTS_Q_PROD2'
    localStorage.setItem(key, JSON.stringify({ siteCode: 'QXVLUS', languageCode: 'en-US' }))
    localStorage.setItem(`${key}_QARVEL_SPLASH_SCREEN`, '5.9.7')
  })
  await page.goto(sandbox.address)

  /** Time that an answer alone takes, without a screen that waits for it. */
  const timeAnswer = (path: string, question: object) =>
    page.evaluate(async ([address, body]) => {
      const began = performance.now()
      const answer = await fetch(address, { method: 'POST', body, headers: { 'Content-Type': 'application/json' } })
      await answer.json()
      return performance.now() - began
    }, [`${sandbox.address}/api${path}`, JSON.stringify(question)] as const)

  return {
    page,
    timeAnswer,
    slowDown: (path: string) => page.request.post(`${sandbox.address}/sandbox/failures`, { data: { path, delay: NETWORK_MS } }),
    async close() {
      await browser.close()
      await sandbox.close()
    },
  }
}

/** Runs in the page: presses an element, and tells the time until the facts of a lot are drawn that were not before. */
export async function pressUntilDrawn(testId: string) {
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

/** Searches, and tells the lots that are in sight then. */
export async function searchFord(page: Page): Promise<string[]> {
  await page.getByTestId('dashboardSearchBar').click()
  await page.getByTestId('searchBarAutoComplete').fill('ford')
  await page.keyboard.press('Enter')
  await page.getByTestId(/^lot_/).nth(3).waitFor()
  return page.getByTestId(/^lot_/).evaluateAll((rows) => rows.map((row) => row.getAttribute('data-testid')!.slice('lot_'.length)))
}
