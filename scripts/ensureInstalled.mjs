import { execFileSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'

const OLDEST_NODE = [20, 19]

/** Ends with one line for the person at the terminal, not with a stack trace. */
export function fail(line) {
  console.error(line)
  process.exit(1)
}

function checkNode() {
  const [major, minor] = process.versions.node.split('.').map(Number)
  const [oldestMajor, oldestMinor] = OLDEST_NODE
  if (major < oldestMajor || (major === oldestMajor && minor < oldestMinor)) {
    fail(`Node.js ${OLDEST_NODE.join('.')} or later is needed; this is ${process.versions.node}.`)
  }
}

const packagesOf = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {})

/** Whether each package has the version that the lock file asks for; optional ones are for other machines. */
function isInstalled() {
  const installed = packagesOf('node_modules/.package-lock.json')
  return Object.entries(packagesOf('package-lock.json')).every(
    ([path, { version, optional }]) => path === '' || optional || installed[path]?.version === version,
  )
}

/** Installs the packages when some are missing. */
export function ensureInstalled() {
  checkNode()
  if (isInstalled()) return
  console.log('Installing packages …')
  try {
    execFileSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], { stdio: ['ignore', 'ignore', 'pipe'] })
  } catch (error) {
    const [, reason = 'no reason given'] = /^npm error code (\S+)/m.exec(error.stderr) ?? []
    fail(`The packages could not be installed (${reason}). "npm ci" shows the details.`)
  }
}
