/*
 * Checks which titles and rows a list draws, and that their keys differ. Entries are written as
 * short texts, so that one line shows the whole order.
 */
import { expect, test } from 'vitest'
import { listEntries } from './listEntries'

/**
 * A title becomes `[a]`, a row `0:a1`. The number is the place among the rows given, so a row left
 * out leaves a gap: after `1:a2` comes `3:a3`.
 */
const draw = (rows: string[], sectionOf?: (row: string) => string) =>
  listEntries(rows, (row) => row, sectionOf).map((entry) => ('title' in entry ? `[${entry.title}]` : `${entry.index}:${entry.row}`))

test.each<[string, string[], ((row: string) => string) | undefined, string[]]>([
  ['rows without sections', ['a1', 'b1'], undefined, ['0:a1', '1:b1']],
  ['a title where a section begins', ['a1', 'a2', 'b1'], (row) => row[0], ['[a]', '0:a1', '1:a2', '[b]', '2:b1']],
  ['a row repeated by the next page', ['a1', 'a2', 'a2', 'a3'], undefined, ['0:a1', '1:a2', '3:a3']],
  ['no rows', [], (row) => row, []],
])('%s', (_name, rows, sectionOf, drawn) => {
  expect(draw(rows, sectionOf)).toEqual(drawn)
})

test('every entry has a key of its own', () => {
  const keys = listEntries(['a1', 'b1', 'a2'], (row) => row, (row) => row[0]).map(({ key }) => key)
  // Three rows and three titles: section a begins twice, and its titles differ in key because each
  // takes the key of the row after it.
  expect(new Set(keys).size).toBe(6)
})
