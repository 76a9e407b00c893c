import { test as base, expect } from '@playwright/test'
import { startSandbox, type Sandbox } from '../sandbox/startSandbox'

/** Each worker has a sandbox of its own; each journey begins with its data as on the first day. */
export const test = base.extend<{ freshData: void }, { sandbox: Sandbox }>({
  sandbox: [
    async ({}, use) => {
      const sandbox = await startSandbox({ port: 0, web: 'dist/web' })
      await use(sandbox)
      await sandbox.close()
    },
    { scope: 'worker' },
  ],
  baseURL: async ({ sandbox }, use) => use(sandbox.address),
  freshData: [
    async ({ sandbox, request }, use) => {
      await request.post(`${sandbox.address}/sandbox/reset`)
      await use()
    },
    { auto: true },
  ],
})

export { expect }
