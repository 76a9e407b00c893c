import type { SiteDefinition } from '../../../site/siteDefinition'

/** What a payment form is for. */
type PaymentPurpose = 'buy' | 'upgrade' | 'save'

interface PaymentCircumstances {
  purpose: PaymentPurpose
  site: SiteDefinition
  isIos: boolean
  /** The member's renewal is paid automatically by the method that is marked. */
  hasAutoPay: boolean
  /** Signed in, with nothing of the registration left to do. */
  isRegistered: boolean
  /** Where the visitor is, as soon as that is known. */
  visitorCountry?: string
  /** A transfer that was begun can be found again from everywhere. */
  hasBegunTransfer?: boolean
  /** Code of the chosen type; a saved method has none. */
  type?: string
  saved?: { isDefault: boolean }
  /** What the member has ticked or unticked; a choice that was made stands whatever else changes. */
  ticks: Partial<Record<PaymentTick, boolean>>
}

export type PaymentTick = 'autoRenewal' | 'asDefault' | 'keep'

export interface PaymentFields {
  types: readonly string[]
  asksForCard: boolean
  showsTransfer: boolean
  /** Boxes in the order in which they stand. */
  ticks: readonly { tick: PaymentTick; isTicked: boolean; isLocked?: boolean }[]
}

const TRANSFER = 'WIRE'
export const CARDS = ['CRDCARD', 'DBTCARD']

/** From there cards and wallets are enough. */
const HOME = ['US', 'CA']

function typesOf({ site, purpose, isIos, visitorCountry, hasBegunTransfer }: PaymentCircumstances): string[] {
  const { membershipPayments = [], enableWireTransfer } = site
  const isAbroad = !!visitorCountry && !HOME.includes(visitorCountry)
  const takesTransfers = membershipPayments.includes(TRANSFER) || (enableWireTransfer && membershipPayments.length > 0 && (isAbroad || hasBegunTransfer))
  const types = membershipPayments.filter((type) => type !== TRANSFER).map((type) => (type !== 'WALLET' ? type : isIos ? 'APLPAY' : 'GPAY'))
  return takesTransfers && purpose !== 'save' ? [...types, TRANSFER] : types
}

/** Which fields a payment form shows, ticks and locks. */
export function paymentFields(now: PaymentCircumstances): PaymentFields {
  const { purpose, type, saved, ticks, hasAutoPay } = now
  const showsTransfer = type === TRANSFER
  const shown: { tick: PaymentTick; first: boolean; isLocked?: boolean }[] = []
  // Where nothing stays on file there is nothing to tick.
  if (!showsTransfer && (purpose === 'save' || now.site.keepsPaymentMethods)) {
    const offersRenewal = purpose === 'buy' ? !now.isRegistered : !hasAutoPay
    const renews = offersRenewal && (ticks.autoRenewal ?? true)
    if (offersRenewal) shown.push({ tick: 'autoRenewal', first: true })
    // Whoever renews automatically has marked the method with it.
    const offersDefault = purpose === 'buy' ? false : saved ? !saved.isDefault && !offersRenewal : hasAutoPay || (purpose === 'save' && !renews)
    if (offersDefault) shown.push({ tick: 'asDefault', first: hasAutoPay || Boolean(saved) })
    const marks = offersDefault && (ticks.asDefault ?? hasAutoPay)
    // A method that is to pay again is kept in any case.
    if (purpose === 'save') shown.push({ tick: 'keep', first: true, isLocked: true })
    else if (!saved && !renews && !marks) shown.push({ tick: 'keep', first: true })
  }
  return {
    types: typesOf(now),
    asksForCard: CARDS.includes(type ?? ''),
    showsTransfer,
    ticks: shown.map(({ tick, first, isLocked }) => ({ tick, isTicked: isLocked || (ticks[tick] ?? first), ...(isLocked && { isLocked }) })),
  }
}
