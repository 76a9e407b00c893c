import { spawn } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync } from 'node:fs'
import buildForJourneys from '../e2e/build.mjs'
import { ensureInstalled } from './ensureInstalled.mjs'
import { findJourneyBrowser } from './findChromium.mjs'

const REPORTS = 'dist/reports'
/** `npm test -- search` runs only the tests with this word in their path. */
const words = process.argv.slice(2)
const wanted = words.length > 0 ? [...words, '--pass-with-no-tests'] : []
const failures = []

/** Does one step of the test and shows its words only when it fails. */
async function check(name, step) {
  const began = Date.now()
  const complaint = await step.then(() => undefined, (error) => error.message)
  const seconds = ((Date.now() - began) / 1000).toFixed(1)
  console.log(`${complaint === undefined ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`)
  if (complaint === undefined) return
  failures.push(name)
  console.log(complaint.trim())
}

function run(command, args, env = {}) {
  const child = spawn('npx', ['--no-install', command, ...args], { env: { ...process.env, ...env }, stdio: ['ignore', 'pipe', 'pipe'] })
  let output = ''
  child.stdout.on('data', (text) => (output += text))
  child.stderr.on('data', (text) => (output += text))
  return new Promise((done, fail) => {
    child.on('close', (code) => (code === 0 ? done() : fail(new Error(output))))
  })
}

const report = (file) => {
  try {
    return JSON.parse(readFileSync(`${REPORTS}/${file}`, 'utf8'))
  } catch {
    return null
  }
}

ensureInstalled()
rmSync(REPORTS, { recursive: true, force: true })
mkdirSync(REPORTS, { recursive: true })
const chromium = findJourneyBrowser()
// The last journeys on phones leave most cores idle: those in the browser begin meanwhile.
const onPhones = check('journeys as Android and as iOS', run('jest', ['--config', 'phone/jest.config.js', '--json', `--outputFile=${REPORTS}/phones.json`, ...wanted]))
await Promise.all([
  check('types, with the browser', run('tsc', ['-p', 'tsconfig.json'])),
  check('types, phone code', run('tsc', ['-p', 'tsconfig.phone.json'])),
  check('linter, import cycles and rooms', run('oxlint', ['--deny-warnings'])),
  check('build for the journeys', buildForJourneys()),
  check('unit tests', run('vitest', ['run', '--silent=passed-only', '--reporter=default', '--reporter=json', `--outputFile.json=${REPORTS}/unit.json`, ...wanted])),
])
await check('journeys in the browser', run('playwright', ['test', '--config', 'e2e/playwright.config.ts', ...wanted], {
  CHROMIUM_PATH: (await chromium) ?? '',
  PLAYWRIGHT_JSON_OUTPUT_FILE: `${REPORTS}/journeys.json`,
}))
await onPhones

const unit = report('unit.json') ?? { numPassedTests: 0, numFailedTests: 0 }
const phones = report('phones.json') ?? { numPassedTests: 0, numFailedTests: 0, testResults: [] }
const browser = report('journeys.json') ?? { stats: { expected: 0, flaky: 0, unexpected: 0 }, suites: [] }

/** A build machine repeats a journey once. One that needs it is to be mended all the same. */
const journeysIn = ({ specs = [], suites = [] }) => [...specs, ...suites.flatMap(journeysIn)]
const repeated = [
  ...journeysIn(browser).filter(({ tests }) => tests.some(({ status }) => status === 'flaky')),
  ...phones.testResults.flatMap(({ assertionResults }) => assertionResults).filter(({ status, invocations }) => status === 'passed' && invocations > 1),
]
for (const { title } of repeated) console.log(`only at the second try: ${title}`)

const passed = unit.numPassedTests + phones.numPassedTests + browser.stats.expected + browser.stats.flaky
const failed = unit.numFailedTests + phones.numFailedTests + browser.stats.unexpected
if (passed + failed === 0) failures.push('no test has run')
console.log(failures.length > 0 ? `\nNot in order: ${failures.join(', ')}` : '\nEverything is in order.')
console.log(`${passed} passed, ${failed} failed`)
process.exit(failures.length > 0 ? 1 : 0)
