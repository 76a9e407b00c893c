import { useEffect } from 'react'
import { MEMBERSHIP_TYPES } from '../../../site/appConstants'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { useAppDispatch } from '../../../state/appStateStore'
import { useNewest } from '../../../ui/useNewest'
import type { MembershipPaymentProps } from '../../payments/membership/MembershipPayment'
import type { MembershipOrder } from '../choice/MembershipOrder'
import { digitalPurchases, type Buyer, type PurchaseEnd } from './DigitalPurchases'
import { useDigitalMembership, type DigitalMembership } from './useDigitalMembership'

interface DigitalSale extends DigitalMembership {
  onEnd: (end: PurchaseEnd) => void
}

/** The App Store's membership, where it is for sale. What the store has taken before ends the page as what it takes now. */
export function useDigitalSale(
  order: MembershipOrder, { purpose, onPaid }: Pick<MembershipPaymentProps, 'purpose' | 'onPaid'>, applicant?: Buyer,
): DigitalSale | undefined {
  const dispatch = useAppDispatch()
  const offered = useDigitalMembership()
  const digital = purpose === 'buy' ? offered : undefined
  const storeId = digital?.storeId

  function onEnd(end: PurchaseEnd) {
    order.notePurchase(end)
    if (end !== 'bought') return
    dispatch(trackingActions.trackDigitalMembershipPurchase(digital?.product.totalPrice))
    onPaid({ productCode: MEMBERSHIP_TYPES.DIGITAL, method: 'APPSTORE', renews: true, isKept: false })
  }
  const onEarlierEnd = useNewest(onEnd)
  useEffect(() => (storeId ? digitalPurchases.attend(storeId, applicant, onEarlierEnd) : undefined), [storeId, applicant, onEarlierEnd])

  return digital && { ...digital, onEnd }
}
