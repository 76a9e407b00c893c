import { defineConfig } from 'vitest/config'

export default defineConfig({
  resolve: {
    alias: { 'react-native': 'react-native-web' },
    extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.mjs', '.js', '.json'],
  },
  define: { __DEV__: 'false' },
  test: {
    environment: 'node',
    // For machines that do much else meanwhile; what hangs, hangs longer.
    testTimeout: 30_000,
    hookTimeout: 30_000,
    include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts', 'scripts/**/*.test.ts'],
    setupFiles: ['scripts/vitestSetup.ts'],
  },
})
