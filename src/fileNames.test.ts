import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { expect, it } from 'vitest'

const modulesIn = (folder: string) =>
  readdirSync(join(import.meta.dirname, '..', folder), { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !file.endsWith('.test.ts'))
    .map((file) => file.replace(/(\.web|\.ios)?\.tsx?$/, ''))

/** On a Mac "LotBadge.tsx" and "lotBadge.ts" answer to the same import, and the wrong one may come. */
it.each(['src', 'sandbox', 'e2e', 'phone'])('tells no two files of %s apart by capital letters alone', (folder) => {
  const names = [...new Set(modulesIn(folder))]
  const plain = names.map((name) => name.toLowerCase())
  expect(names.filter((name, place) => plain.indexOf(name.toLowerCase()) !== place)).toEqual([])
})
