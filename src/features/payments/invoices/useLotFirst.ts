import { useEffect } from 'react'
import type { Invoice } from './readInvoice'

interface InvoiceList {
  rows?: readonly Invoice[]
  loading?: 'first' | 'refresh' | 'more' | false
  failure?: string
  onMore?: () => void
}

/** The invoices of some lots before all others, on whichever page of the list they are: until they are there, it loads. */
export function useLotFirst<List extends InvoiceList>(list: List, lotNumbers: readonly number[]) {
  const { rows, loading, failure, onMore } = list
  const own = rows?.filter((row) => row.lotNumber !== undefined && lotNumbers.includes(row.lotNumber)) ?? []
  const isComplete = lotNumbers.every((number) => own.some((row) => row.lotNumber === number))
  const isSeeking = Boolean(rows && !isComplete && onMore && !failure)
  useEffect(() => {
    if (isSeeking && !loading) onMore?.()
  }, [isSeeking, loading, onMore])
  return {
    list: isSeeking ? { ...list, rows: undefined, loading: 'first' as const } : { ...list, rows: rows && [...own, ...rows.filter((row) => !own.includes(row))] },
    own,
  }
}
