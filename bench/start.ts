import { execFileSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { chromium } from '@playwright/test'
import { startSandbox } from '../sandbox/startSandbox'
import type { Measurement } from './measurement'

const EMPTY = 'dist/emptyApp'
const STARTS = 5

function buildEmptyApp() {
  if (existsSync(join(EMPTY, 'index.html'))) return
  const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' }
  execFileSync('npx', ['expo', 'export', '--platform', 'web', '--output-dir', join(process.cwd(), EMPTY)], {
    cwd: 'bench/emptyApp', env, stdio: 'ignore',
  })
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]

/** Code loaded and time passed until the first screen can be read. */
async function measureStart(web: string, firstScreen: string) {
  const sandbox = await startSandbox({ port: 0, web })
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH || undefined, args: ['--no-sandbox'] })
  const times: number[] = []
  let bytes = 0
  for (let start = 0; start < STARTS; start += 1) {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
    bytes = 0
    page.on('response', (response) => {
      const { pathname } = new URL(response.url())
      if (pathname.endsWith('.js')) bytes += readFileSync(join(web, pathname)).length
    })
    const began = performance.now()
    await page.goto(sandbox.address)
    await page.getByTestId(firstScreen).first().waitFor()
    times.push(performance.now() - began)
    await page.close()
  }
  await browser.close()
  await sandbox.close()
  return { bytes, time: median(times) }
}

export async function run(): Promise<Measurement[]> {
  buildEmptyApp()
  const empty = await measureStart(EMPTY, 'home')
  const application = await measureStart('dist/web', 'buttonfromTO_Skip')
  return [
    { name: 'code loaded before the first screen, to an empty application', ratio: application.bytes / empty.bytes, bound: 1.5 },
    { name: 'time to the first screen, to an empty application', ratio: application.time / empty.time },
  ]
}
