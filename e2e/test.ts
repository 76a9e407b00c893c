import { test as base, expect, type Page } from '@playwright/test'
import { startSandbox, type Sandbox } from '../sandbox/startSandbox'

interface JourneyOptions {
  /** The site and language chosen earlier; null is a first start, with the introduction. */
  site: { siteCode: string; languageCode: string } | null
}

const SETTINGS_KEY = 'QARVEL_MOBILE_USERDEFAULTS_Q_PROD2'

/** Each worker has a sandbox of its own; each journey begins with its data as on the first day. */
export const test = base.extend<JourneyOptions & { freshData: void; otherDevice: Page }, { sandbox: Sandbox }>({
  site: [{ siteCode: 'QXVLUS', languageCode: 'en-US' }, { option: true }],
  sandbox: [
    async ({}, use) => {
      const sandbox = await startSandbox({ port: 0, web: 'dist/web', plainPictures: true })
      await use(sandbox)
      await sandbox.close()
    },
    { scope: 'worker' },
  ],
  baseURL: async ({ sandbox }, use) => use(sandbox.address),
  freshData: [
    async ({ sandbox, request }, use) => {
      await request.post(`${sandbox.address}/sandbox/reset`)
      await use()
    },
    { auto: true },
  ],
  page: async ({ page, site }, use) => {
    await keepSite(page, site)
    await use(page)
  },
  /** For the same member once more: it shares nothing with the page but the services. */
  otherDevice: async ({ browser, baseURL, site }, use) => {
    const context = await browser.newContext({ baseURL })
    const page = await context.newPage()
    await keepSite(page, site)
    await use(page)
    await context.close()
  },
})

async function keepSite(page: Page, site: JourneyOptions['site']) {
  if (site) await page.addInitScript(chooseSite, [SETTINGS_KEY, JSON.stringify(site)])
}

/** Runs in the page; a choice made during the journey outlives a reload. */
function chooseSite([key, settings]: string[]) {
  if (localStorage.getItem(key)) return
  localStorage.setItem(key, settings)
  localStorage.setItem(`${key}_QARVEL_SPLASH_SCREEN`, '5.9.7')
}

/** Every journey fails on an error that the page did not expect. */
export function watchErrors(page: Page): string[] {
  const errors: string[] = []
  page.on('pageerror', (error) => errors.push(String(error)))
  return errors
}

export { expect }
