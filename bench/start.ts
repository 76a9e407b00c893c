/*
 * Compares the application with an empty one by the compressed code loaded and the time passed
 * until a first screen shows. Both are served by a sandbox of their own and opened five times in
 * one browser, on a new page for each start. The empty application is built here, while the real
 * one must already lie in its folder.
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { buildEmptyApp } from '../scripts/buildBrowserApp.mjs'
import { startSandbox } from '../sandbox/startSandbox'
import { launchBrowser, median, type Measurement } from './measurement'

const STARTS = 5

/** Compressed code loaded and time passed until the first screen can be read. */
async function measureStart(web: string, firstScreen: string) {
  const sandbox = await startSandbox({ port: 0, web })
  const browser = await launchBrowser()
  const times: number[] = []
  let scripts: string[] = []
  for (let start = 0; start < STARTS; start += 1) {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
    // Emptied for each start, so that the sum below holds the scripts of the last start and not
    // those of five.
    scripts = []
    page.on('response', (response) => {
      // What the browser fetches ahead, the first screen does not wait for: that is no script yet.
      if (response.request().resourceType() === 'script') scripts.push(new URL(response.url()).pathname)
    })
    const began = performance.now()
    await page.goto(sandbox.address)
    await page.getByTestId(firstScreen).first().waitFor()
    times.push(performance.now() - began)
    await page.close()
  }
  await browser.close()
  await sandbox.close()
  // The files are compressed here from the build folder, so the sum does not depend on how they
  // were sent.
  const bytes = scripts.reduce((sum, script) => sum + gzipSync(readFileSync(join(web, script))).length, 0)
  return { bytes, time: median(times) }
}

export async function run(): Promise<Measurement[]> {
  await buildEmptyApp()
  const empty = await measureStart('dist/emptyApp', 'home')
  const application = await measureStart('dist/web', 'buttonfromTO_Skip')
  // The third measurement has no bound and cannot fail a run. In kilobytes, 300,000 bytes give
  // 300, within 450.
  return [
    { name: 'code loaded before the first screen, to an empty application', ratio: application.bytes / empty.bytes, bound: 1.5 },
    { name: 'the same in kilobytes', ratio: application.bytes / 1000, bound: 450 },
    { name: 'time to the first screen, to an empty application', ratio: application.time / empty.time },
  ]
}
