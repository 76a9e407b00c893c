import { useCallback, useEffect } from 'react'
import type { Navigator } from '../shell/Navigator'
import { getRoutes } from '../shell/routes'
import type { AppState } from '../state/appState'
import { useAppState } from '../state/appStateStore'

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
  results: AppState['searchResults']
  /** The lot page asks for more lots when it steps past the last one of the list. */
  loadMore: () => void
  fromLotsLost?: boolean
}

/** Opens a lot of a search on its own page, or beside the list, where there always is one as long as the list has any. */
export function useOpenLot(opener: LotOpener) {
  const { navigator, results, loadMore, fromLotsLost, isTablet, selectedIndex = 0, selectRow, isMasterUpdatedForTablet } = opener
  const { data: lots, resultCount } = results
  const externalLinks = useAppState((state) => state.settings.externalLinks)

  const openLot = useCallback(
    ({ id }: { id: number }) => {
      const { LOTDETAILS, SEARCH } = getRoutes()
      const lotCount = resultCount ?? 0
      const details = { id, lotCount, callBackNextLots: loadMore, backScreen: SEARCH, externalLinks, fromLotsLost }
      if (selectRow) selectRow(id, details)
      else navigator.push({ ...LOTDETAILS, passProps: { ...LOTDETAILS.passProps, ...details } })
    },
    [externalLinks, fromLotsLost, loadMore, navigator, resultCount, selectRow],
  )

  const position = isTablet ? lots.findIndex(({ lotNumber }) => lotNumber === selectedIndex) : undefined
  const firstLot = lots[0]?.lotNumber
  useEffect(() => {
    if (position !== -1) return
    if (firstLot) openLot({ id: firstLot })
    else if (selectedIndex) isMasterUpdatedForTablet?.()
  }, [firstLot, isMasterUpdatedForTablet, openLot, position, selectedIndex])

  return { openLot, position }
}
