import { useCallback, useEffect, useState, type ComponentProps } from 'react'
import type { View } from 'react-native'
import { laterPart } from '../../platform/laterPart'
import type { Navigator } from '../../shell/Navigator'
import { getRoutes } from '../../shell/routes'
import { prepareScreen } from '../../shell/screenRegistry'
import { isTablet } from '../../site/buildSettings'
import { Layer } from '../../ui/Layer'

const SearchDialog = laterPart(async () => (await import('./SearchDialog')).SearchDialog)

export interface SearchEntryOptions {
  navigator: Navigator
  /** What was searched for. */
  text?: string
  onSearch: (text: string) => void
}

/**
 * Where a search is typed: on a tablet in a dialog over the field that was pressed, which has to be drawn by whoever stays
 * when a narrower window moves that field; on a phone on a page of its own.
 */
export function useSearchEntry({ navigator, text, onSearch }: SearchEntryOptions) {
  useEffect(() => {
    if (isTablet()) SearchDialog.prepare()
    else prepareScreen(getRoutes().AUTOCOMPLETE.screen)
  }, [])
  const [place, setPlace] = useState<ComponentProps<typeof SearchDialog>['place']>()
  const close = () => setPlace(undefined)
  const open = useCallback(
    (field: View | null) => {
      if (isTablet()) field?.measureInWindow((x, y, width, height) => setPlace({ x, y, width, height }))
      else navigator.showModal('AUTOCOMPLETE', { text, onSearch })
    },
    [navigator, text, onSearch],
  )
  function search(keyword: string) {
    close()
    onSearch(keyword)
  }
  const dialog = place && (
    <Layer kind="prompt" onBack={close} movesItself>
      <SearchDialog place={place} text={text} onSearch={search} onClose={close} />
    </Layer>
  )
  return { open, dialog }
}
