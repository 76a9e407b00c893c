export type ListEntry<Row> = { key: string; title: string } | { key: string; row: Row; index: number }

/**
 * What a list draws, in order: its rows, with a title wherever a new section begins.
 * A row that comes again is left out: pages overlap when rows are added while somebody reads.
 */
export function listEntries<Row>(
  rows: readonly Row[],
  rowKey: (row: Row, index: number) => string,
  sectionOf?: (row: Row) => string | undefined,
): ListEntry<Row>[] {
  const entries: ListEntry<Row>[] = []
  const seen = new Set<string>()
  let section: string | undefined
  rows.forEach((row, index) => {
    const key = rowKey(row, index)
    if (seen.has(key)) return
    seen.add(key)
    const title = sectionOf?.(row)
    if (title !== undefined && title !== section) entries.push({ key: `section before ${key}`, title })
    section = title
    entries.push({ key, row, index })
  })
  return entries
}
