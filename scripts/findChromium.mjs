import { execFileSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { fail } from './ensureInstalled.mjs'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

const onPath = () =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => NAMES.map((name) => join(folder, name)))
    .find((file) => existsSync(file))

const run = (command, ...args) => execFileSync(command, args, { stdio: ['ignore', 'ignore', 'ignore'] })

function install() {
  if (!existsSync('/etc/debian_version') || process.getuid?.() !== 0) return void run('npx', 'playwright', 'install', 'chromium')
  run('apt-get', 'update', '-qq')
  run('apt-get', 'install', '-y', '-qq', 'chromium')
}

/**
 * The browser for the journeys: `CHROMIUM_PATH`, one on PATH, else one that is installed now:
 * the distribution's package on Debian, elsewhere Playwright's own (then there is no path to tell).
 */
export function findChromium() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH
  const found = onPath()
  if (found) return found
  console.log('Installing Chromium for the journeys …')
  try {
    install()
  } catch {
    fail('Chromium could not be installed. Install it yourself, or name one: CHROMIUM_PATH=/path/to/chromium npm test')
  }
  return onPath()
}
