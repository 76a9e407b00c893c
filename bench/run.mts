import { readdir } from 'node:fs/promises'
import { buildBrowserApp } from '../scripts/buildBrowserApp.mjs'
import type { Measurement } from './measurement.ts'

/*
 * Each file of this folder measures something against a yardstick of the same run, so that the
 * figures hold on any machine: `npm run bench`, or `npm run bench -- converters` for one of them.
 */
const wanted = process.argv.slice(2)
const files = (await readdir(import.meta.dirname))
  .filter((file) => file.endsWith('.ts') && file !== 'measurement.ts')
  .filter((file) => wanted.length === 0 || wanted.includes(file.replace('.ts', '')))

await buildBrowserApp({ isSmall: true })
let exceeded = 0
for (const file of files) {
  const { run } = (await import(`./${file}`)) as { run: () => Promise<Measurement[]> }
  for (const { name, ratio, bound } of await run()) {
    const kept = bound === undefined || ratio <= bound
    if (!kept) exceeded += 1
    console.log(`${kept ? '  ' : '! '}${name.padEnd(60)} ${ratio.toFixed(2)}${bound === undefined ? '' : `  (at most ${bound})`}`)
  }
}
process.exit(exceeded > 0 ? 1 : 0)
