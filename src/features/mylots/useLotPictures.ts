/*
 * Looks up the small pictures of lots through a query that runs only when there is at least one
 * lot.
 */
import { keepPreviousData, useQuery } from '@tanstack/react-query'
import { searchApi } from '../../services/searchApi'
import { useQueryScope } from '../../shell/useQueryScope'

type Pictures = Partial<Record<number, string>>

async function loadPictures(lotNumbers: readonly number[]): Promise<Pictures> {
  const { data } = await searchApi.getSolrWatchlist(lotNumbers, { pageNumber: 1 })
  // A lot that the answer leaves out has no entry, and an answer without results gives an empty
  // record.
  return Object.fromEntries((data.results ?? []).map(({ lotNumber, lotImageSmall }) => [lotNumber, lotImageSmall]))
}

/** The pictures of lots whose own list has none, by their numbers. */
export function useLotPictures(lots: readonly { lotNumber: number }[] = []): Pictures | undefined {
  const lotNumbers = lots.map(({ lotNumber }) => lotNumber)
  // When the lots change, the earlier pictures stay until the new ones arrive, so a lot just added
  // has none for a while.
  const { data } = useQuery({
    ...useQueryScope('lotPictures', lotNumbers),
    queryFn: () => loadPictures(lotNumbers),
    enabled: lotNumbers.length > 0,
    placeholderData: keepPreviousData,
  })
  return data
}
