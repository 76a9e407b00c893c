import { spawn } from 'node:child_process'
import { existsSync, readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'

const SOURCES = ['index.ts', 'app.config.ts', 'metro.config.js', 'package-lock.json', 'src']

function newestChange(path) {
  if (!existsSync(path)) return 0
  const { mtimeMs } = statSync(path)
  if (!statSync(path).isDirectory()) return mtimeMs
  return Math.max(mtimeMs, ...readdirSync(path).map((name) => newestChange(join(path, name))))
}

/** Runs the bundler quietly; its words are shown only when it fails. */
export function expoExport(folder, platforms, env = {}) {
  const platformFlags = platforms.flatMap((platform) => ['--platform', platform])
  const bundler = spawn('npx', ['expo', 'export', ...platformFlags, '--output-dir', folder], {
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1', ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
  })
  let words = ''
  bundler.stdout.on('data', (text) => (words += text))
  bundler.stderr.on('data', (text) => (words += text))
  return new Promise((resolve, reject) => {
    bundler.on('close', (code) => (code === 0 ? resolve() : reject(new Error(`The bundler failed.\n${words}`))))
  })
}

/** Builds the browser application into `dist/web`, unless nothing has changed since the last time. */
export async function buildBrowserApp() {
  const page = 'dist/web/index.html'
  const changed = Math.max(...SOURCES.map(newestChange))
  if (existsSync(page) && statSync(page).mtimeMs > changed) return
  console.log('Building the browser application …')
  await expoExport('dist/web', ['web'])
}
