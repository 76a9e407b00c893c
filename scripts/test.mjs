import { spawn } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync } from 'node:fs'
import { ensureInstalled } from './ensureInstalled.mjs'
import { findChromium } from './findChromium.mjs'

const REPORTS = 'dist/reports'
/** `npm test -- search` runs only the tests with this word in their path. */
const words = process.argv.slice(2)
const wanted = words.length > 0 ? [...words, '--pass-with-no-tests'] : []
const failures = []

/** Runs one check and shows its output only when it fails. */
function check(name, command, args, env = {}) {
  const began = Date.now()
  const child = spawn('npx', ['--no-install', command, ...args], { env: { ...process.env, ...env }, stdio: ['ignore', 'pipe', 'pipe'] })
  let output = ''
  child.stdout.on('data', (text) => (output += text))
  child.stderr.on('data', (text) => (output += text))
  return new Promise((resolve) => {
    child.on('close', (code) => {
      const seconds = ((Date.now() - began) / 1000).toFixed(1)
      console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`)
      if (code !== 0) {
        failures.push(name)
        console.log(output.trim())
      }
      resolve()
    })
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
const chromium = findChromium()

await Promise.all([
  check('types, with the browser', 'tsc', ['-p', 'tsconfig.json']),
  check('types, phone code', 'tsc', ['-p', 'tsconfig.phone.json']),
  check('linter, import cycles and rooms', 'oxlint', ['--deny-warnings']),
])
await Promise.all([
  check('unit tests', 'vitest', ['run', '--silent=passed-only', '--reporter=default', '--reporter=json', `--outputFile.json=${REPORTS}/unit.json`, ...wanted]),
  check('journeys as Android and as iOS', 'jest', ['--config', 'phone/jest.config.js', '--json', `--outputFile=${REPORTS}/phones.json`, ...wanted]),
])
await check('journeys in the browser', 'playwright', ['test', '--config', 'e2e/playwright.config.ts', ...wanted], {
  CHROMIUM_PATH: chromium ?? '',
  PLAYWRIGHT_JSON_OUTPUT_FILE: `${REPORTS}/journeys.json`,
})

const none = { numPassedTests: 0, numFailedTests: 0 }
const unit = report('unit.json') ?? none
const phones = report('phones.json') ?? none
const journeys = report('journeys.json')?.stats ?? { expected: 0, flaky: 0, unexpected: 0 }
const passed = unit.numPassedTests + phones.numPassedTests + journeys.expected + journeys.flaky
const failed = unit.numFailedTests + phones.numFailedTests + journeys.unexpected
if (passed + failed === 0) failures.push('no test has run')
console.log(failures.length > 0 ? `\nNot in order: ${failures.join(', ')}` : '\nEverything is in order.')
console.log(`${passed} passed, ${failed} failed`)
process.exit(failures.length > 0 ? 1 : 0)
