import { useCallback, useEffect, useState, useSyncExternalStore, type ReactNode } from 'react'
import { watchedValue } from '../../platform/watchedValue'
import type { LotListItem } from '../../services/lotListRecords'
import type { Navigator } from '../../shell/Navigator'
import { getRoutes } from '../../shell/routes'
import { prepareScreen } from '../../shell/screenRegistry'
import type { PagedRows } from '../../state/appState'
import type { LotList } from '../../state/lots/lotList'
import { layers } from '../../ui/layers'

/** What a list receives on a tablet, where the chosen lot stands beside it. */
export interface LotPaneProps {
  isTablet?: boolean
  /** Number of the lot, 0 without one. */
  selectedIndex?: number
  selectRow?: (lotNumber: number, details: { id: number }) => void
  isMasterUpdatedForTablet?: () => void
  coverPane?: (content: ReactNode) => void
}

interface LotOpener extends LotPaneProps {
  navigator: Navigator
  results: Pick<PagedRows, 'data' | 'resultCount'>
  /** Of the quick pick that has found them. */
  name?: string
  /** The lot page asks for more lots when it steps past the last one of the list; left out when the list is whole. */
  loadMore?: () => void
}

const hasLot = ({ entity, lotNumber }: LotListItem) => lotNumber && entity !== 'bill'

/** The lots among the rows: invoices without one have no place in the lot page, and a lot with two invoices has one. */
function lotListOf(rows: readonly LotListItem[], resultCount: number, loadMore?: () => void, name?: string): LotList {
  const lots = [...new Map(rows.filter(hasLot).map((row) => [row.lotNumber, row])).values()]
  const isPaged = lots.length === rows.length
  return { lots, count: isPaged ? resultCount : lots.length, loadMore, name }
}

/** Opens a lot of a list on its own page, or beside the list, where there always is one as long as the list has any. */
export function useOpenLot(opener: LotOpener) {
  const { navigator, results, loadMore, name } = opener
  const { isTablet, selectedIndex = 0, selectRow, isMasterUpdatedForTablet } = opener
  const { data: lots, resultCount } = results
  const [list] = useState(() => watchedValue(lotListOf(lots, resultCount ?? 0, loadMore, name)))
  useEffect(() => list.replace(lotListOf(lots, resultCount ?? 0, loadMore, name)), [list, lots, resultCount, loadMore, name])

  const openLot = useCallback(
    ({ id, offerAskedAt }: { id: number; offerAskedAt?: number }) => {
      const details = { id, list, offerAskedAt }
      if (selectRow) selectRow(id, details)
      else navigator.push('LOTDETAILS', details)
    },
    [list, navigator, selectRow],
  )

  const position = isTablet ? lots.findIndex(({ lotNumber }) => lotNumber === selectedIndex) : undefined
  const firstLot = lots.find(hasLot)?.lotNumber
  // A lot that has left the list, because it was bought, still has to say so.
  const isCovered = useSyncExternalStore(layers.subscribe, layers.isCovered)
  const isBusy = selectedIndex > 0 && isCovered
  useEffect(() => {
    if (position !== -1 || isBusy) return
    if (firstLot) openLot({ id: firstLot })
    else if (selectedIndex) isMasterUpdatedForTablet?.()
  }, [firstLot, isBusy, isMasterUpdatedForTablet, openLot, position, selectedIndex])

  useEffect(() => {
    if (firstLot) prepareScreen(getRoutes().LOTDETAILS.screen)
  }, [firstLot])

  return { openLot }
}
