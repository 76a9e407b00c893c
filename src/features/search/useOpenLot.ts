import { useCallback, useEffect } from 'react'
import type { Navigator } from '../../shell/Navigator'
import { getRoutes } from '../../shell/routes'
import { prepareScreen } from '../../shell/screenRegistry'
import type { PagedRows } from '../../state/appState'

/** What a list receives on a tablet, where the chosen lot stands beside it. */
export interface LotPaneProps {
  isTablet?: boolean
  /** Number of the lot, 0 without one. */
  selectedIndex?: number
  selectRow?: (lotNumber: number, details: { id: number }) => void
  isMasterUpdatedForTablet?: () => void
}

interface LotOpener extends LotPaneProps {
  navigator: Navigator
  results: Pick<PagedRows, 'data' | 'resultCount'>
  /** The lot page asks for more lots when it steps past the last one of the list; left out when the list is whole. */
  loadMore?: () => void
}

/** Opens a lot of a list on its own page, or beside the list, where there always is one as long as the list has any. */
export function useOpenLot(opener: LotOpener) {
  const { navigator, results, loadMore } = opener
  const { isTablet, selectedIndex = 0, selectRow, isMasterUpdatedForTablet } = opener
  const { data: lots } = results

  const openLot = useCallback(
    ({ id }: { id: number }) => {
      const details = { id, callBackNextLots: loadMore }
      if (selectRow) selectRow(id, details)
      else navigator.push('LOTDETAILS', details)
    },
    [loadMore, navigator, selectRow],
  )

  const position = isTablet ? lots.findIndex(({ lotNumber }) => lotNumber === selectedIndex) : undefined
  const firstLot = lots[0]?.lotNumber
  useEffect(() => {
    if (position !== -1) return
    if (firstLot) openLot({ id: firstLot })
    else if (selectedIndex) isMasterUpdatedForTablet?.()
  }, [firstLot, isMasterUpdatedForTablet, openLot, position, selectedIndex])

  useEffect(() => {
    if (firstLot) prepareScreen(getRoutes().LOTDETAILS.screen)
  }, [firstLot])

  return { openLot, position }
}
