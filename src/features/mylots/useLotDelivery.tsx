import { useCallback, useState } from 'react'
import type { LotListItem } from '../../services/lotListRecords'
import type { Navigator } from '../../shell/Navigator'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { watchSession } from '../../state/member/memberSession'
import { AddDeliveryModalView } from '../delivery/AddDeliveryModalView'
import { useInterruptedChange } from '../delivery/useInterruptedChange'
import { isDeliveryOrdered } from './isDeliveryOrdered'
import type { ListPage } from './listPages'

/** The delivery of a won lot, over the list that shows how it stands. */
export function useLotDelivery(page: ListPage, navigator: Navigator) {
  const dispatch = useAppDispatch()
  const memberId = useAppState((state) => (state.auth.user?.isAuthenticated ? state.auth.user.memberId : undefined))
  // After the next sign-in the lot may stand otherwise, or be another member's.
  const [opened, setOpened] = useState<{ lot: LotListItem; isSameSession: () => boolean }>()
  const lot = opened?.isSameSession() ? opened.lot : undefined
  const isOrdered = useCallback((lotNumber: number) => dispatch(isDeliveryOrdered(lotNumber)), [dispatch])
  useInterruptedChange(page === 'LOTSWON' ? memberId : undefined, isOrdered)
  const close = () => setOpened(undefined)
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
  return { open: (row: LotListItem) => setOpened({ lot: row, isSameSession: watchSession() }), sheet }
}
