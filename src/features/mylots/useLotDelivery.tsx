import { useCallback, useState } from 'react'
import type { LotListItem } from '../../services/lotListRecords'
import { useAppDispatch } from '../../state/appStateStore'
import { AddDeliveryModalView } from '../delivery/AddDeliveryModalView'
import { useInterruptedChange } from '../delivery/useInterruptedChange'
import { isDeliveryOrdered } from './isDeliveryOrdered'
import type { ListPage } from './listPages'

/** The delivery of a won lot, over the list that shows how it stands. */
export function useLotDelivery(page: ListPage) {
  const dispatch = useAppDispatch()
  const [lot, setLot] = useState<LotListItem>()
  const isOrdered = useCallback((lotNumber: number) => dispatch(isDeliveryOrdered(lotNumber)), [dispatch])
  useInterruptedChange(page === 'LOTSWON' ? isOrdered : undefined)
  const sheet = lot && <AddDeliveryModalView lot={lot} isOrdered={() => isOrdered(lot.lotNumber)} onClose={() => setLot(undefined)} />
  return { open: setLot, sheet }
}
