import { spawn } from 'node:child_process'
import { createServer } from 'node:net'
import { buildBrowserApp } from './buildBrowserApp.mjs'
import { ensureInstalled, fail } from './ensureInstalled.mjs'

const port = Number(process.env.PORT ?? 8080)

const portIsFree = () =>
  new Promise((resolve) => {
    const probe = createServer()
    probe.once('error', () => resolve(false))
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(true)))
  })

if (!Number.isInteger(port) || port < 1 || port > 65535) fail(`PORT is "${process.env.PORT}"; it must be a number from 1 to 65535.`)
if (!(await portIsFree())) fail(`Port ${port} is in use. Choose another one: PORT=8081 npm start`)
ensureInstalled()
console.log('Building the browser application …')
await buildBrowserApp().catch((error) => fail(error.message))

const sandbox = spawn(
  process.execPath,
  ['--import', 'tsx', 'sandbox/serve.ts', '--port', String(port), '--web', 'dist/web', ...process.argv.slice(2)],
  { stdio: 'inherit' },
)
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => sandbox.kill(signal))
sandbox.on('exit', (code) => process.exit(code ?? 0))
