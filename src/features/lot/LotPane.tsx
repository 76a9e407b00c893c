import { useMemo, useSyncExternalStore } from 'react'
import type { ScreenProps } from '../../shell/screenProperties'
import { NO_LIST } from '../../state/lots/lotList'
import { LotBones } from './LotBones'
import { describePosition } from './lotPaging'
import { OpenLot } from './OpenLot'
import { useSellersNotice } from './useSellersNotice'

interface LotPaneProps extends Omit<ScreenProps<'LOTDETAILS'>, 'testID'> {
  /** Over a live sale: how many lots come before this one, as text. */
  rowId?: string
  /** Chooses another lot; the number 0 closes the page. */
  selectRow?: (rowId: string, details: { id: number }) => void
}

/** The chosen lot of a list, beside it; the number is 0 while the list loads. */
export function LotPane({ navigator, id, list = NO_LIST, fromLiveAuctions, offerAskedAt, rowId, selectRow }: LotPaneProps) {
  const { lots, count, name } = useSyncExternalStore(list.subscribe, list.read)
  const { title } = useMemo(() => describePosition({ lotIds: lots.map(({ lotNumber }) => lotNumber), count, name }, id), [lots, count, name, id])
  const tellSellersNotice = useSellersNotice()
  if (!id) return <LotBones />
  return (
    <OpenLot
      key={id}
      lotNumber={id}
      row={lots.find(({ lotNumber }) => lotNumber === id)}
      navigator={navigator}
      title={title}
      offerAskedAt={offerAskedAt}
      onRead={tellSellersNotice}
      liveSale={fromLiveAuctions && selectRow ? { lotsBefore: Number(rowId), onReturn: () => selectRow('', { id: 0 }) } : undefined}
    />
  )
}
