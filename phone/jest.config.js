const { dirname } = require('node:path')

const rootDir = dirname(__dirname)

/** The same journeys once as each platform: its own files, its own branches, its own native modules. */
const platform = (name) => ({
  preset: `jest-expo/${name}`,
  rootDir,
  testMatch: ['<rootDir>/phone/**/*.phone.ts'],
  resolver: '<rootDir>/phone/resolver.js',
  testEnvironment: '<rootDir>/phone/sandboxEnvironment.ts',
  testEnvironmentOptions: { customExportConditions: ['require', 'react-native'] },
  setupFiles: ['react-native-gesture-handler/jestSetup.js', '<rootDir>/phone/setup.ts'],
  setupFilesAfterEnv: ['<rootDir>/phone/retry.ts'],
  transform: {
    '\\.[jt]sx?$': ['<rootDir>/phone/transformer.js', { platform: name }],
    '\\.geojson$': 'jest-expo/src/preset/assetFileTransformer.js',
  },
  transformIgnorePatterns: [],
  modulePathIgnorePatterns: ['<rootDir>/dist/'],
})

module.exports = {
  projects: [platform('android'), platform('ios')],
  // What begins at the same time compiles the same files: more of them do more work in all, and other tests run beside them.
  maxWorkers: 3,
  // A limit for what never ends: beside other work a journey may take some minutes.
  testTimeout: 600_000,
}
