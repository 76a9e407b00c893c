import { useState } from 'react'
import type { LotListItem } from '../../services/lotListRecords'
import type { Navigator } from '../../shell/Navigator'
import { useAppDispatch } from '../../state/appStateStore'
import { watchSession } from '../../state/member/memberSession'
import { AddDeliveryModalView } from '../delivery/AddDeliveryModalView'
import { isDeliveryOrdered } from './isDeliveryOrdered'

/** The delivery of a won lot, over the list that shows how it stands. */
export function useLotDelivery(navigator: Navigator) {
  const dispatch = useAppDispatch()
  // After the next sign-in the lot may stand otherwise, or be another member's.
  const [opened, setOpened] = useState<{ lot: LotListItem; isSameSession: () => boolean }>()
  const lot = opened?.isSameSession() ? opened.lot : undefined
  const close = () => setOpened(undefined)
  const sheet = lot && (
    <AddDeliveryModalView
      lot={lot}
      isOrdered={() => dispatch(isDeliveryOrdered(lot.lotNumber)).catch(() => undefined)}
      onAutomaticDelivery={() => {
        close()
        navigator.push('AUTOMATIC_DELIVERY_UK')
      }}
      onClose={close}
    />
  )
  return { open: (row: LotListItem) => setOpened({ lot: row, isSameSession: watchSession() }), sheet }
}
