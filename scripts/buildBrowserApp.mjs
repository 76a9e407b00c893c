import { spawn } from 'node:child_process'
import { existsSync, readdirSync, statSync } from 'node:fs'
import { join, resolve } from 'node:path'

const SHARED_SOURCES = ['package-lock.json', 'src']

function newestChange(path) {
  if (!existsSync(path)) return 0
  const facts = statSync(path)
  if (!facts.isDirectory()) return facts.mtimeMs
  return Math.max(facts.mtimeMs, ...readdirSync(path).map((name) => newestChange(join(path, name))))
}

/** Runs the bundler quietly; its words are shown only when it fails. */
export function expoExport(output, platforms, project = '.') {
  const platformFlags = platforms.flatMap((platform) => ['--platform', platform])
  const bundler = spawn('npx', ['expo', 'export', ...platformFlags, '--output-dir', resolve(output)], {
    cwd: project,
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
    stdio: ['ignore', 'pipe', 'pipe'],
  })
  let words = ''
  bundler.stdout.on('data', (text) => (words += text))
  bundler.stderr.on('data', (text) => (words += text))
  return new Promise((done, fail) => {
    bundler.on('close', (code) => (code === 0 ? done() : fail(new Error(`The bundler failed.\n${words}`))))
  })
}

/** Builds a browser application, unless nothing has changed since the last time. */
async function buildWhenChanged(output, project, ownSources) {
  const page = join(output, 'index.html')
  const changed = Math.max(...[...SHARED_SOURCES, ...ownSources].map(newestChange))
  if (existsSync(page) && statSync(page).mtimeMs > changed) return
  await expoExport(output, ['web'], project)
}

export const buildBrowserApp = () => buildWhenChanged('dist/web', '.', ['index.ts', 'app.config.ts', 'metro.config.js'])

/** The page on which all controls stand side by side; it is no part of the application. */
export const buildGallery = () => buildWhenChanged('dist/gallery', 'e2e/gallery', ['e2e/gallery'])

/** An application without content on the same libraries: the yardstick of the start. */
export const buildEmptyApp = () => buildWhenChanged('dist/emptyApp', 'bench/emptyApp', ['bench/emptyApp'])

/** Nothing but a long list of lots. */
export const buildLongList = () => buildWhenChanged('dist/longList', 'bench/longList', ['bench/longList'])
