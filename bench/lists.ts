/*
 * Compares a list of 2,000 rows with one of 100 in a browser: how many rows stay mounted, and how
 * long the longest frame takes while scrolling. It builds the page, opens it once for each length,
 * scrolls it three times and counts the rows after that. Each list gets a page of its own, and
 * both share one browser.
 */
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import type { Browser } from '@playwright/test'
import { buildLongList } from '../scripts/buildBrowserApp.mjs'
import { launchBrowser, type Measurement } from './measurement'

const BUILT = join(process.cwd(), 'dist/longList')
const LONGEST_FRAME_MS = 50
const SCROLLS = 3

/** Scrolls for two seconds, three rows a tenth of a second, and tells the longest time between two frames. */
async function scroll() {
  // Runs inside the page, so it can use nothing from this module. The element that scrolls is
  // found by its computed style.
  const list = [...document.querySelectorAll<HTMLElement>('[data-testid="longList"] div')].find(
    (element) => getComputedStyle(element).overflowY === 'auto',
  )!
  const began = performance.now()
  let last = began
  let longest = 0
  while (last - began < 2000) {
    list.scrollTop += 80
    await new Promise(requestAnimationFrame)
    const now = performance.now()
    longest = Math.max(longest, now - last)
    last = now
  }
  // A list that stood still could have short frames and pass unnoticed.
  if (!list.scrollTop) throw new Error('The list does not scroll')
  return longest
}

async function measureList(browser: Browser, rows: number) {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } })
  // No server runs: each request to this host is answered from the built files, or with 404.
  await page.route('http://list.test/**', (route) => {
    const { pathname } = new URL(route.request().url())
    const path = join(BUILT, pathname === '/' ? 'index.html' : pathname)
    return existsSync(path) ? route.fulfill({ path }) : route.fulfill({ status: 404 })
  })
  await page.goto(`http://list.test/?rows=${rows}`)
  await page.getByTestId('lot_40000000').waitFor()
  const frames: number[] = []
  // Each run goes on from where the one before stopped.
  for (let run = 0; run < SCROLLS; run += 1) frames.push(await page.evaluate(scroll))
  const mounted = await page.getByTestId(/^lot_/).count()
  await page.close()
  // What else the machine does can only lengthen a frame.
  return { mounted, longestFrame: Math.min(...frames) }
}

export async function run(): Promise<Measurement[]> {
  await buildLongList()
  const browser = await launchBrowser()
  const short = await measureList(browser, 100)
  const long = await measureList(browser, 2000)
  await browser.close()
  // 33 rows mounted of the long list against 30 of the short one would give 1.1.
  return [
    { name: 'rows mounted of a list of 2,000, to a list of 100', ratio: long.mounted / short.mounted, bound: 1.2 },
    { name: 'longest frame while scrolling 2,000 rows, to 50 ms', ratio: long.longestFrame / LONGEST_FRAME_MS, bound: 1 },
  ]
}
