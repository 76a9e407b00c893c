import { useEffect } from 'react'
import { i18n } from '../../../i18n/i18n'
import { MEMBERSHIP_TYPES } from '../../../site/appConstants'
import { trackingActions } from '../../../state/analytics/trackingActions'
import { useAppDispatch, useAppState } from '../../../state/appStateStore'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { useNewest } from '../../../ui/useNewest'
import type { MembershipPaymentProps } from '../../payments/membership/MembershipPayment'
import { readMembershipAgain } from '../../payments/membership/readMembershipAgain'
import type { MembershipOrder } from '../choice/MembershipOrder'
import { digitalPurchases, type Buyer, type PurchaseEnd } from './DigitalPurchases'
import { mayBuyDigital, useDigitalMembership, type DigitalMembership } from './useDigitalMembership'

interface DigitalSale {
  /** Where it is for sale, and its price known. */
  digital?: DigitalMembership
  onEnd: (end: PurchaseEnd) => void
}

/** The App Store's membership. What the store has taken before ends the page as what it takes now. */
export function useDigitalSale(
  order: MembershipOrder, { purpose, onPaid, onDashboard }: Pick<MembershipPaymentProps, 'purpose' | 'onPaid' | 'onDashboard'>, applicant?: Buyer,
): DigitalSale {
  const dispatch = useAppDispatch()
  const mayBuy = useAppState((state) => mayBuyDigital(state)) && purpose === 'buy'
  const offered = useDigitalMembership(applicant)
  const digital = mayBuy ? offered : undefined

  const onEnd = useNewest((end: PurchaseEnd) => {
    order.notePurchase(end)
    if (end === 'paidElsewhere') {
      // What is left to do after that payment, the dashboard says.
      snackbarStore.showWarningMessage(i18n.translate('payment.error.alreadySubmitted'))
      void readMembershipAgain()
      return onDashboard()
    }
    if (end !== 'bought') return
    dispatch(trackingActions.trackDigitalMembershipPurchase(digital?.product.totalPrice))
    onPaid({ productCode: MEMBERSHIP_TYPES.DIGITAL, method: 'APPSTORE', renews: true, isKept: false })
  })
  useEffect(() => (mayBuy ? digitalPurchases.attend(applicant, onEnd) : undefined), [mayBuy, applicant, onEnd])

  return { digital, onEnd }
}
