/*
 * Every `import()` of the browser application comes through here; the bundler is told so in `metro.config.js`.
 *
 * What several screens share is in a file of its own, which the first screen does without. The page names it in a link, so
 * that the browser fetches it when it has nothing better to do. All other code may need it and comes after it, but for
 * what stands alone, such as the texts of a language.
 */
type Files = Readonly<Record<string, string>> | null
type LazyImport = (id: number, files: Files, name?: string) => Promise<unknown>

declare const document: { getElementById: (id: string) => { dataset: Record<string, string | undefined> } | null }
declare const require: (name: string) => LazyImport
declare const module: { exports: LazyImport }

// With its ending: the bundler keeps what a name leads to for a whole folder, and the name without it leads here.
const load = require('expo/internal/async-require-module.js')
const { __loadBundleAsync: loadFile } = globalThis as { __loadBundleAsync?: (file: string) => Promise<void> }
const { file = '', alone = '' } = document.getElementById('sharedCode')?.dataset ?? {}
const standsAlone = new Set(alone.split(' '))

let isThere = !file
let arrival: Promise<void> | undefined

async function loadShared() {
  try {
    await loadFile!(file)
    isThere = true
  } finally {
    arrival = undefined
  }
}

const afterShared: LazyImport = async (id, files, name) => {
  if (!isThere && !standsAlone.has(files?.[id] ?? '')) await (arrival ??= loadShared())
  return load(id, files, name)
}

module.exports = Object.assign(afterShared, load)
