import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { buildEmptyApp } from '../scripts/buildBrowserApp.mjs'
import { startSandbox } from '../sandbox/startSandbox'
import { launchBrowser, median, type Measurement } from './measurement'

const STARTS = 5

/** Code loaded and time passed until the first screen can be read. */
async function measureStart(web: string, firstScreen: string) {
  const sandbox = await startSandbox({ port: 0, web })
  const browser = await launchBrowser()
  const times: number[] = []
  let bytes = 0
  for (let start = 0; start < STARTS; start += 1) {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
    bytes = 0
    page.on('response', (response) => {
      // What the browser fetches ahead, the first screen does not wait for: that is no script yet.
      if (response.request().resourceType() === 'script') bytes += readFileSync(join(web, new URL(response.url()).pathname)).length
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
  await buildEmptyApp()
  const empty = await measureStart('dist/emptyApp', 'home')
  const application = await measureStart('dist/web', 'buttonfromTO_Skip')
  return [
    { name: 'code loaded before the first screen, to an empty application', ratio: application.bytes / empty.bytes, bound: 1.5 },
    { name: 'time to the first screen, to an empty application', ratio: application.time / empty.time },
  ]
}
