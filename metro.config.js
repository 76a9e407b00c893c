/**
 * Sets up Metro from Expo's defaults: more file types count as assets, and on the web the helper
 * for lazy imports is swapped for the application's own and unused lists become empty modules.
 */
const { join } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
config.resolver.assetExts.push('woff2', 'geojson', 'wasm')

const LAZY_IMPORT = 'expo/internal/async-require-module'
const ownLazyImport = join(__dirname, 'src/platform/lazyImport.ts')
/** The browser's motion library knows lists, for which the application has its own. */
const UNUSED_LISTS = /Animated(Flat|Section)List$/

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && name === LAZY_IMPORT) return { type: 'sourceFile', filePath: ownLazyImport }
  if (platform === 'web' && UNUSED_LISTS.test(name)) return { type: 'empty' }
  // Other imports, and those for phones, resolve as usual.
  return context.resolveRequest(context, name, platform)
}

module.exports = config
