import { useEffect, useState } from 'react'
import { i18n } from '../../../i18n/i18n'
import type { TextKey } from '../../../i18n/textKey'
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

const { translate } = i18n

/** Of an end that leaves all as it was. */
const FAILURES: Partial<Record<PurchaseEnd, TextKey>> = {
  cancelled: 'payment.error.userCancellation', owned: 'membership.digital.owned', unread: 'payment.error.billingServiceFailed', failed: 'payment.error.processingError',
}

/** The App Store's membership, where it is for sale and its price known. What the store has taken before ends the page as what it takes now. */
export function useDigitalSale(
  order: MembershipOrder, { purpose, onPaid, onDashboard }: Pick<MembershipPaymentProps, 'purpose' | 'onPaid' | 'onDashboard'>, applicant?: Buyer,
): DigitalMembership | undefined {
  const dispatch = useAppDispatch()
  const mayBuy = useAppState((state) => mayBuyDigital(state)) && purpose === 'buy'
  const offered = useDigitalMembership(applicant)
  const digital = mayBuy ? offered : undefined
  // Once he has bought it he may not do so again: the account can tell that before the purchase does.
  const [isSelling, setSelling] = useState(mayBuy)
  if (mayBuy && !isSelling) setSelling(true)

  const onEnd = useNewest((end: PurchaseEnd) => {
    order.notePurchase(end)
    const failure = FAILURES[end]
    if (failure) snackbarStore.showError(translate(failure))
    if (end === 'paidElsewhere') {
      // What is left to do after that payment, the dashboard says.
      snackbarStore.showWarningMessage(translate('payment.error.alreadySubmitted'))
      void readMembershipAgain()
      return onDashboard()
    }
    if (end !== 'bought') return
    dispatch(trackingActions.trackDigitalMembershipPurchase(digital?.product.totalPrice))
    onPaid({ productCode: MEMBERSHIP_TYPES.DIGITAL, method: 'APPSTORE', renews: true, isKept: false })
  })
  useEffect(() => (isSelling ? digitalPurchases.attend(applicant, onEnd) : undefined), [isSelling, applicant, onEnd])

  return digital
}
