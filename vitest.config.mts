import { availableParallelism } from 'node:os'
import { defineConfig } from 'vitest/config'

export default defineConfig({
  resolve: {
    alias: { 'react-native': 'react-native-web' },
    extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.mjs', '.js', '.json'],
  },
  define: { __DEV__: 'false' },
  test: {
    environment: 'node',
    // Each file has its own modules in a process that several share: a process for each takes three times as long.
    pool: 'vmForks',
    // A single one would run all files with the stand-ins of the first.
    maxWorkers: Math.max(2, availableParallelism() - 1),
    // Packages are loaded as CommonJS there, also those that newer versions of Node.js would take as modules.
    execArgv: ['--no-experimental-require-module'],
    // For what never comes: a machine that does much else meanwhile is slow, not wrong.
    testTimeout: 120_000,
    hookTimeout: 120_000,
    include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts', 'scripts/**/*.test.ts'],
    setupFiles: ['scripts/vitestSetup.ts'],
  },
})
