/*
 * Starts the sandbox from the command line: reads the options, checks port and brand before
 * anything is started, then prints the address and the sample members. Any failure ends the
 * process with status 1 and a message on stderr.
 */
import { parseArgs } from 'node:util'
import type { BrandCode } from '../src/site/buildSettings'
import { BRANDS } from './buildSettings'
import { PASSWORD } from './data/members'
import { startSandbox } from './startSandbox'

function fail(message: string): never {
  console.error(message)
  process.exit(1)
}

/**
 * parseArgs throws on an unknown option or a missing value. As fail never returns, the result
 * needs no undefined.
 */
function readOptions() {
  try {
    return parseArgs({
      options: { port: { type: 'string', default: '8080' }, brand: { type: 'string', default: 'QXVLUS' }, web: { type: 'string' } },
    }).values
  } catch (error) {
    fail((error as Error).message)
  }
}

const values = readOptions()
const port = Number(values.port)
if (!Number.isInteger(port) || port < 0 || port > 65535) fail(`"${values.port}" is not a port number.`)
if (!BRANDS.includes(values.brand as BrandCode)) fail(`"${values.brand}" is not a brand. Brands: ${BRANDS.join(', ')}.`)

// Log lines go to stderr, which leaves stdout to the address and the members.
startSandbox({ port, brand: values.brand as BrandCode, web: values.web, log: (line) => console.error(line) }).then(
  (sandbox) => {
    const members = sandbox.world().members.map(({ user, purpose }) => `  ${user.padEnd(12)}${purpose}`)
    console.log(`${sandbox.address}\n\nSample members (password "${PASSWORD}"):\n${members.join('\n')}`)
  },
  (error: NodeJS.ErrnoException) =>
    fail(error.code === 'EADDRINUSE' ? `Port ${port} is in use. Choose another with PORT=…` : String(error)),
)
