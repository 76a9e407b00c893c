import { defineConfig } from 'vitest/config'

export default defineConfig({
  resolve: {
    alias: { 'react-native': 'react-native-web' },
    extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.mjs', '.js', '.json'],
  },
  define: { __DEV__: 'false' },
  test: {
    environment: 'node',
    // For what never comes: a machine that does much else meanwhile is slow, not wrong.
    testTimeout: 120_000,
    hookTimeout: 120_000,
    include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts', 'scripts/**/*.test.ts'],
    setupFiles: ['scripts/vitestSetup.ts'],
  },
})
