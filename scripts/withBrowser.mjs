import { spawn } from 'node:child_process'
import { ensureInstalled } from './ensureInstalled.mjs'
import { findChromium } from './findChromium.mjs'

/** Runs a program that needs a browser: the measurements, the tour of pictures. */
const [program, ...words] = process.argv.slice(2)
ensureInstalled()
spawn(process.execPath, ['--import', 'tsx', program, ...words], {
  stdio: 'inherit',
  env: { ...process.env, CHROMIUM_PATH: (await findChromium()) ?? '' },
}).on('exit', (code) => process.exit(code ?? 1))
