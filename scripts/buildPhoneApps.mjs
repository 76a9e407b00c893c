/*
 * Bundles the application's code for both phone systems into `dist/phone`, without generating
 * native projects.
 */
import { expoExport } from './buildBrowserApp.mjs'
import { ensureInstalled, fail } from './ensureInstalled.mjs'

ensureInstalled()
console.log('Building the bundles for Android and iOS …')
await expoExport('dist/phone', ['android', 'ios']).catch((error) => fail(error.message))
console.log('Both bundles are built: dist/phone')
