import { useState } from 'react'

/**
 * The row whose details stand beside its list, and how to open another one; the first until then. Lists are filtered and
 * read again: a row is found by its `facts`, wherever it stands by then.
 */
export function useOpenRow<Row>(rows: readonly Row[] | undefined, facts: (row: Row) => string) {
  const [last, open] = useState<Row>()
  const again = last && (rows?.find((row) => row === last) ?? rows?.find((row) => facts(row) === facts(last)))
  return [again ?? rows?.[0], open] as const
}
