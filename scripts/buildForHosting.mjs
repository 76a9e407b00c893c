/*
 * Checks the packages, then builds the browser application in its small form into `dist/web`.
 */
import { buildBrowserApp } from './buildBrowserApp.mjs'
import { ensureInstalled, fail } from './ensureInstalled.mjs'

ensureInstalled()
console.log('Building the browser application, as small as it gets …')
await buildBrowserApp({ isSmall: true }).catch((error) => fail(error.message))
console.log('It is built: dist/web')
