import { afterEach, beforeAll, jest } from '@jest/globals'
import { sandboxSettings } from '../sandbox/buildSettings'
import type { BrandCode, BuildSettingValues } from '../src/site/buildSettings'
import { device, emit } from './device/device'
import { library } from './steps'

// A system that ends an application ends its timers too; here they would go on.
const timers: NodeJS.Timeout[] = []
for (const name of ['setTimeout', 'setInterval'] as const) {
  const start = globalThis[name] as (...call: unknown[]) => NodeJS.Timeout
  Object.assign(globalThis, {
    [name](...call: unknown[]) {
      const timer = start(...call)
      timers.push(timer)
      return timer
    },
  })
}

/** A new run of the application has modules of its own, and the settings of its build. */
function install(brand: BrandCode, siteFields?: BuildSettingValues['siteFields']) {
  jest.resetModules()
  const extra = { buildSettings: { ...sandboxSettings(sandbox.address, brand), siteFields } }
  Object.assign((globalThis as any).expo.modules, { ExponentConstants: { executionEnvironment: 'standalone', manifest: { extra } } })
  require('../src/app/installSettings')
}

/** Loads the code of all screens, as it is in a phone build, and tells of each that fails. */
export async function loadScreens(): Promise<string[]> {
  install('QXVLUS')
  const { screenComponents } = require('../src/app/screenComponents') as typeof import('../src/app/screenComponents')
  // What a file throws while it loads may come from outside of this runtime, and is no `Error` of its own then.
  const loads = Object.entries(screenComponents).map(([name, load]) => load().then(() => [], (reason: unknown) => [`${name}: ${reason}`]))
  return (await Promise.all(loads)).flat()
}

// Code is compiled when it is first loaded. Within a journey the time limits of requests would run out meanwhile.
beforeAll(async () => void (await loadScreens()))

/** Starts the application as the system does: all it knows of an earlier run is what that has stored on the phone. */
export async function openApplication(brand: BrandCode = 'QXVLUS', siteFields?: BuildSettingValues['siteFields']): Promise<void> {
  install(brand, siteFields)
  library().configure({ asyncUtilTimeout: 180_000 })
  await draw()
}

async function draw() {
  const { App } = require('../src/app/App') as typeof import('../src/app/App')
  await library().render(<App />)
}

/** Android has ended what was drawn and kept the script, and the application comes back. */
export async function drawAnew(): Promise<void> {
  await library().cleanup()
  await draw()
}

/** Its owner puts an application aside before he closes it, and it uses that moment. */
export async function closeApplication(): Promise<void> {
  emit('appStateDidChange', { app_state: 'background' })
  await library().cleanup()
  for (const timer of timers.splice(0)) clearTimeout(timer)
  device.networking.abortAll()
  device.sockets.abortAll()
  device.store.disconnect()
}

/** The system ends it in the middle: no screen closes, and what one would tidy up then stays on the phone. */
export async function killApplication(): Promise<void> {
  const { texts, secrets } = device
  const stored = { texts: new Map(texts), secrets: new Map(secrets) }
  await closeApplication()
  await new Promise(setImmediate)
  Object.assign(device, stored)
}

afterEach(async () => {
  await closeApplication()
  device.reset()
  sandbox.reset()
})
