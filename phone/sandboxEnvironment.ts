import { TestEnvironment } from 'jest-environment-node'
import { startSandbox, type Sandbox } from '../sandbox/startSandbox'

declare global {
  var sandbox: Sandbox
}

/** A sandbox beside each file of journeys; it lives outside the runtime that they share with the application. */
export default class SandboxEnvironment extends TestEnvironment {
  override async setup() {
    await super.setup()
    this.global.sandbox = await startSandbox()
  }

  override async teardown() {
    await this.global.sandbox.close()
    await super.teardown()
  }
}
