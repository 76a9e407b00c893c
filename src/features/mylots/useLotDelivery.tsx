import { useCallback, useState } from 'react'
import type { LotListItem } from '../../services/lotListRecords'
import type { Navigator } from '../../shell/Navigator'
import { useAppDispatch } from '../../state/appStateStore'
import { AddDeliveryModalView } from '../delivery/AddDeliveryModalView'
import { useInterruptedChange } from '../delivery/useInterruptedChange'
import { isDeliveryOrdered } from './isDeliveryOrdered'
import type { ListPage } from './listPages'

/** The delivery of a won lot, over the list that shows how it stands. */
export function useLotDelivery(page: ListPage, navigator: Navigator) {
  const dispatch = useAppDispatch()
  const [lot, setLot] = useState<LotListItem>()
  const isOrdered = useCallback((lotNumber: number) => dispatch(isDeliveryOrdered(lotNumber)), [dispatch])
  useInterruptedChange(page === 'LOTSWON' ? isOrdered : undefined)
  const close = () => setLot(undefined)
  const sheet = lot && (
    <AddDeliveryModalView
      lot={lot}
      isOrdered={() => isOrdered(lot.lotNumber)}
      onAutomaticDelivery={() => {
        close()
        navigator.push('AUTOMATIC_DELIVERY_UK')
      }}
      onClose={close}
    />
  )
  return { open: setLot, sheet }
}
