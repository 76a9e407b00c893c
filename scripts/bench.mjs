/*
 * Builds the browser application, then runs the benchmarks in a process of their own, with the
 * Chromium that was found, and ends with their exit code.
 */
import { spawn } from 'node:child_process'
import { buildBrowserApp } from './buildBrowserApp.mjs'
import { ensureInstalled, fail } from './ensureInstalled.mjs'
import { findChromium } from './findChromium.mjs'

ensureInstalled()
const chromium = findChromium()
await buildBrowserApp().catch((error) => fail(error.message))
spawn(process.execPath, ['--import', 'tsx', 'bench/run.mts', ...process.argv.slice(2)], {
  stdio: 'inherit',
  env: { ...process.env, CHROMIUM_PATH: chromium ?? '' },
}).on('exit', (code) => process.exit(code ?? 1))
