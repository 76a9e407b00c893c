import { execFile } from 'node:child_process'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { promisify } from 'node:util'
import { fail } from './ensureInstalled.mjs'

const WITHOUT_WINDOWS = 'chromium-headless-shell'
const WHOLE = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

const onPath = (names) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find((file) => existsSync(file))

const run = promisify(execFile)
const mayInstallPackages = () => existsSync('/etc/debian_version') && process.getuid?.() === 0

/** One of Debian's packages, which may not cost the machine another one. */
async function installPackage(name) {
  await run('apt-get', ['update', '-qq'])
  await run('apt-get', ['install', '-y', '-qq', '--no-remove', name])
}

/**
 * A whole browser, for pictures and measurements: `CHROMIUM_PATH`, one on PATH, else one that is installed now:
 * the distribution's package on Debian, elsewhere Playwright's own (then there is no path to tell).
 */
export async function findChromium() {
  const found = process.env.CHROMIUM_PATH || onPath(WHOLE)
  if (found) return found
  console.log('Installing Chromium …')
  try {
    await (mayInstallPackages() ? installPackage('chromium') : run('npx', ['playwright', 'install', 'chromium']))
  } catch {
    fail('Chromium could not be installed. Install it yourself, or name one: CHROMIUM_PATH=/path/to/chromium npm test')
  }
  return onPath(WHOLE)
}

/** The browser for the journeys: without windows they take three quarters of the time. */
export async function findJourneyBrowser() {
  const found = process.env.CHROMIUM_PATH || onPath([WITHOUT_WINDOWS])
  if (found || !mayInstallPackages()) return found || findChromium()
  return installPackage(WITHOUT_WINDOWS).then(() => onPath([WITHOUT_WINDOWS]), findChromium)
}
