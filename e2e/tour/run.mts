import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { basename, join } from 'node:path'
import { parseArgs } from 'node:util'
import { chromium, type Browser } from '@playwright/test'
import { LANGUAGES_ON_TRIAL } from '../../sandbox/buildSettings'
import { startSandbox, type Sandbox } from '../../sandbox/startSandbox'
import { buildBrowserApp } from '../../scripts/buildBrowserApp.mjs'
import { languageRegistry } from '../../src/i18n/languageRegistry'
import { LANGUAGE_PROFILES, PROFILES, type Profile } from './profiles'
import { findMissingScripts } from './findMissingScripts'
import { Tour, type Walk } from './Tour'

/*
 * Draws every screen in its main states, from the sandbox's data:
 *
 *   npm run tour                                           all walks on all screens
 *   npm run tour -- --profiles phone-us,tablet-de --walks search,lot
 *   npm run tour -- --profiles phone-polish,tablet-arabic   in another language
 *   npm run tour -- --zoom 1.3                             as somebody sees it who has enlarged the page
 *
 * Pictures have the same names each time, in dist/tour/PROFILE; they stand side by side in dist/tour/sheets.
 * dist/tour/cut.txt lists words that did not fit. A new screen joins by a step in a file of walks/, or a file of its own.
 */
const OUT = 'dist/tour'
const ALL_PROFILES = { ...PROFILES, ...LANGUAGE_PROFILES }
const { values: options } = parseArgs({
  options: {
    profiles: { type: 'string', default: Object.keys(PROFILES).join() },
    walks: { type: 'string', default: '' },
    zoom: { type: 'string', default: '1' },
    jobs: { type: 'string', default: '4' },
  },
})

const walkNames = readdirSync(join(import.meta.dirname, 'walks')).map((file) => basename(file, '.ts'))
const chosen = (all: string[], names: string) => {
  const wanted = names ? names.split(',') : all
  const unknown = wanted.find((name) => !all.includes(name))
  if (unknown) throw new Error(`"${unknown}" is none of ${all.join(', ')}`)
  return wanted
}

/** Spain has a code of its own. */
const SPANISH = [{ languageCode: 'es-ES' }]

/** The code of a language at a site that offers it, or has it on trial. */
function codeAt(site: string, code: string): string {
  const language = languageRegistry.getLanguage(code)
  const known = [...(LANGUAGES_ON_TRIAL?.[site] ?? []), ...SPANISH]
  return known.find(({ languageCode }) => languageRegistry.getLanguage(languageCode) === language)?.languageCode ?? code
}

const SETTINGS_KEY = 'QARVEL_MOBILE_USERDEFAULTS_Q_PROD2'

/** Runs in the page before the application does, and in the frame of a document, which has no storage. */
function chooseSite([key, settings]: string[]) {
  if (!localStorage || localStorage.getItem(key)) return
  localStorage.setItem(key, settings)
  localStorage.setItem(`${key}_QARVEL_SPLASH_SCREEN`, '5.9.7')
}

async function take(browser: Browser, sandbox: Sandbox, profileName: string, walkName: string): Promise<Tour> {
  const zoom = Number(options.zoom)
  const known = ALL_PROFILES[profileName]
  const { walk } = (await import(`./walks/${walkName}.ts`)) as { walk: Walk }
  // What only one site has is shown there in the language that was asked for.
  const spoken = walk.at && profileName in LANGUAGE_PROFILES && { language: codeAt(walk.at.site, known.language), isOnTrial: true }
  const profile: Profile = { ...known, ...walk.at, ...spoken, width: Math.round(known.width / zoom), height: Math.round(known.height / zoom) }
  await fetch(`${sandbox.address}/sandbox/reset`, { method: 'POST' })
  const speech = languageRegistry.getLanguage(profile.language)
  const context = await browser.newContext({
    viewport: { width: profile.width, height: profile.height },
    // Whoever enlarges a page has the same screen as before.
    screen: { width: known.width, height: known.height },
    deviceScaleFactor: zoom,
    hasTouch: !profile.hasMouse,
    isMobile: !profile.hasMouse,
    // The introduction speaks the device's language.
    locale: speech === 'en' ? 'en-US' : speech,
    timezoneId: profile.language === 'de-de' ? 'Europe/Berlin' : 'America/Chicago',
  })
  if (!walk.isFirstStart && !profile.brand) {
    const settings = JSON.stringify({ siteCode: profile.site, languageCode: profile.language })
    await context.addInitScript(chooseSite, [SETTINGS_KEY, settings])
  }
  const page = await context.newPage()
  page.setDefaultTimeout(15_000)
  page.setDefaultNavigationTimeout(60_000)
  const tour = new Tour(page, profile, sandbox, join(OUT, profileName), walkName)
  page.on('pageerror', (error) => tour.failures.push(`${walkName}: the page threw ${String(error).slice(0, 200)}`))
  // A brand's own application has no other site.
  if (!walk.at || !profile.brand) await walk.go(tour).catch((error) => tour.failures.push(`${walkName} stopped: ${String(error).split('\n').slice(0, 3).join(' ')}`))
  await context.close()
  console.log(`${profileName} ${walkName}: ${tour.pictures.length} pictures`)
  return tour
}

/** Pictures side by side, in their own size. */
async function makeSheets(browser: Browser, profileName: string, pictures: string[]) {
  const { width, height } = ALL_PROFILES[profileName]
  const beside = width < 500 ? 4 : 2
  const page = await browser.newPage({ viewport: { width: beside * (width + 8), height: height + 22 } })
  for (let start = 0; start < pictures.length; start += beside) {
    const figures = pictures.slice(start, start + beside).map((file) => {
      const data = readFileSync(file, 'base64')
      return `<figure style="margin:0 8px 0 0;float:left"><figcaption style="font:14px/20px sans-serif">${basename(file)}</figcaption><img src="data:image/png;base64,${data}"></figure>`
    })
    await page.setContent(`<body style="margin:0;background:#fc6">${figures.join('')}</body>`)
    await page.screenshot({ path: join(OUT, 'sheets', `${profileName}-${String(start / beside + 1).padStart(2, '0')}.png`) })
  }
  await page.close()
}

const profiles = chosen(Object.keys(ALL_PROFILES), options.profiles)
const walks = chosen(walkNames, options.walks)
for (const folder of [...profiles, 'sheets']) rmSync(join(OUT, folder), { recursive: true, force: true })
mkdirSync(join(OUT, 'sheets'), { recursive: true })

await buildBrowserApp()
const browser = await chromium.launch({
  executablePath: process.env.CHROMIUM_PATH || undefined,
  args: ['--no-sandbox', '--disable-dev-shm-usage'],
})
const missingScripts = await findMissingScripts(browser, profiles.map((name) => ALL_PROFILES[name].language))
if (missingScripts.length) {
  console.log(`This machine has no font for ${missingScripts.join(', ')}: the pictures would show boxes. Debian has them in fonts-noto-core.`)
  process.exit(1)
}
const waiting = profiles.flatMap((profile) => walks.map((walk) => [profile, walk] as const))
const taken: { profile: string; tour: Tour }[] = []

/** Each worker has services of its own: walks may change the data and break the services. */
async function work() {
  const sandbox = await startSandbox({ port: 0, web: 'dist/web' })
  for (let next = waiting.shift(); next; next = waiting.shift()) {
    taken.push({ profile: next[0], tour: await take(browser, sandbox, ...next) })
  }
  await sandbox.close()
}
await Promise.all(Array.from({ length: Number(options.jobs) }, work))

for (const name of profiles) {
  await makeSheets(browser, name, taken.flatMap(({ profile, tour }) => (profile === name ? tour.pictures : [])).sort())
}
await browser.close()

const firstPictures = new Map(taken.flatMap(({ tour }) => tour.cut).reverse().map(({ words, picture }) => [words, picture]))
writeFileSync(join(OUT, 'cut.txt'), [...firstPictures].map(([words, picture]) => `${words}   (${picture})\n`).join(''))
const failures = taken.flatMap(({ profile, tour }) => tour.failures.map((failure) => `${profile} ${failure}`))
console.log(failures.length ? `${failures.length} steps failed:\n${failures.join('\n')}` : 'Every step went through.')
process.exit(failures.length ? 1 : 0)
