/*
 * Reads the source text of the feature folders beside it and fails when their imports of each
 * other form a circle.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, it } from 'vitest'

const folder = import.meta.dirname

const features = readdirSync(folder, { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map(({ name }) => name)

/** The features that a feature's files import from, types included. */
function importsOf(feature: string): Set<string> {
  const files = readdirSync(join(folder, feature), { recursive: true, encoding: 'utf8' }).filter((file) => /\.tsx?$/.test(file))
  const sources = files.map((file) => readFileSync(join(folder, feature, file), 'utf8')).join('\n')
  // A match needs a quoted relative path: `'../search/lastSearchOffer'` in `home` counts as home →
  // search.
  return new Set(features.filter((other) => other !== feature && new RegExp(`'(\\.\\./)+${other}/`).test(sources)))
}

it('has no circle of imports between features', () => {
  const imports = new Map(features.map((feature) => [feature, importsOf(feature)]))
  // Whatever imports nothing that is left is no part of a circle.
  let free: string[]
  // If A imports B and B imports C, the rounds remove C, then B, then A. With A and B importing
  // each other neither becomes free, the loop ends, and both are left for the assertion to name.
  do {
    free = [...imports].filter(([, others]) => ![...others].some((other) => imports.has(other))).map(([feature]) => feature)
    for (const feature of free) imports.delete(feature)
  } while (free.length)
  expect([...imports].map(([feature, others]) => `${feature} → ${[...others].join(', ')}`)).toEqual([])
})
