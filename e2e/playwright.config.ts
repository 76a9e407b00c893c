import { defineConfig } from '@playwright/test'

export default defineConfig({
  testDir: '.',
  globalSetup: './build.mjs',
  fullyParallel: true,
  workers: '100%',
  // A busy build machine may keep a page waiting once; what fails twice is a fault.
  retries: process.env.CI ? 1 : 0,
  // Limits for what never comes: a busy machine is slow, not wrong.
  timeout: 120_000,
  expect: { timeout: 30_000 },
  outputDir: '../dist/reports/journeys',
  reporter: [['line'], ['json']],
  use: {
    viewport: { width: 390, height: 844 },
    launchOptions: {
      executablePath: process.env.CHROMIUM_PATH || undefined,
      // Containers run as root and have little shared memory. No page lives long enough for code that is compiled meanwhile.
      args: ['--no-sandbox', '--disable-dev-shm-usage', '--js-flags=--no-opt --no-maglev --no-sparkplug'],
    },
    actionTimeout: 30_000,
    screenshot: 'only-on-failure',
  },
})
