/*
 * Turns a paid registration into analytics actions and dispatches them to the application's store.
 * The list is built first, with false or undefined where an event does not apply; the loop passes
 * over these, so list order is dispatch order.
 */
import { MEMBERSHIP_TYPES } from '../../../site/appConstants'
import { trackingActions as track } from '../../../state/analytics/trackingActions'
import { appStateStore } from '../../../state/appStateStore'
import type { MembershipPaid } from '../../payments/membership/MembershipPaymentStore'

interface RegistrationFacts {
  productCode: string
  crmId?: string
  isMember: boolean
}

/**
 * A method without an entry here gives undefined, and the optional call below then adds no event.
 */
const BY_METHOD: Record<string, (typeof track)[keyof typeof track] | undefined> = {
  CRDCARD: track.trackCCPaymentSubmit, PAYPAL: track.trackPayPalPaymentSubmit, APLPAY: track.trackAplPayPaymentSubmit, GPAY: track.trackGPayPaymentSubmit,
}

/** What analytics hear of the payment of a registration. */
export function trackPayment({ method, renews, isKept }: MembershipPaid, { productCode, crmId, isMember }: RegistrationFacts): void {
  const isPremier = productCode === MEMBERSHIP_TYPES.PREMIUM
  const upgrade = isPremier ? track.trackGuestToPremierUpgrade : track.trackGuestToBasicUpgrade
  // Renewal goes before keeping: if renews and isKept are both true, only trackAutoRenewalClick is
  // sent of the two.
  const events = [
    track.trackRegStep2Complete(crmId),
    (isPremier ? track.trackPremierMembershipClick : track.trackBasicMembershipClick)(crmId),
    isMember && upgrade(),
    BY_METHOD[method]?.(crmId),
    renews ? track.trackAutoRenewalClick(crmId) : isKept && track.trackSavePaymentInfoClick(crmId),
  ]
  for (const event of events) if (event) appStateStore.dispatch(event)
}
