const reactNative = require('@react-native/jest-preset/jest/resolver')
const worklets = require('react-native-worklets/jest/resolver')

/** The bundler of the phone builds prefers this entry of a library. */
const phoneEntry = (library) =>
  typeof library['react-native'] === 'string' ? { ...library, main: library['react-native'] } : library

/** Worklets have no native module here: their own resolver leaves out the files that call it. */
module.exports = (request, options) =>
  worklets(request, {
    ...options,
    packageFilter: phoneEntry,
    defaultResolver: (path, narrowed) => reactNative(path, { ...narrowed, defaultResolver: options.defaultResolver }),
  })
