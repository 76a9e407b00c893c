import { spawn } from 'node:child_process'
import { buildBrowserApp } from './buildBrowserApp.mjs'
import { ensureInstalled, fail } from './ensureInstalled.mjs'
import { findChromium } from './findChromium.mjs'

/** Runs a program that needs the built application and a browser: the measurements, the tour of pictures. */
const [program, ...words] = process.argv.slice(2)
ensureInstalled()
const chromium = findChromium()
await buildBrowserApp().catch((error) => fail(error.message))
spawn(process.execPath, ['--import', 'tsx', program, ...words], {
  stdio: 'inherit',
  env: { ...process.env, CHROMIUM_PATH: chromium ?? '' },
}).on('exit', (code) => process.exit(code ?? 1))
