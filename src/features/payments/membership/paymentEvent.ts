import type { MemberPaymentMethod } from '../../../services/memberPaymentMethod'
import type { MembershipPayer, MembershipPrice, PaymentEvent } from '../../../services/membershipPayments'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { CARDS, type PaymentFields, type PaymentTick } from '../methods/paymentFields'

/** With what a membership is paid: a kind of method, perhaps one that is on file. */
export interface MembershipMethod {
  code: string
  saved?: MemberPaymentMethod
}

export interface PaymentFacts {
  productCode: string
  currency: string
  method: MembershipMethod
  ticks: PaymentFields['ticks']
  site: SiteDefinition
  /** Of a registration; the service gives members one with the price. */
  referenceId?: string
  /** The newest answer about a price. */
  price?: MembershipPrice
  /** Empty once it was taken back, absent where there never was one. */
  promoCode?: string
}

const isTicked = (ticks: PaymentFields['ticks'], wanted: PaymentTick) => ticks.find(({ tick }) => tick === wanted)?.isTicked

/** What the service is told of a membership's payment; who pays only when it takes the money. */
export function paymentEvent(eventCode: PaymentEvent['eventCode'], facts: PaymentFacts, payer?: MembershipPayer): PaymentEvent {
  const { productCode, currency, method, ticks, site, price, promoCode } = facts
  const choices = {
    autoPaySubscription: isTicked(ticks, 'autoRenewal'),
    defaultPaymentMethod: isTicked(ticks, 'asDefault'),
    saveCardOnFile: Boolean(site.keepsPaymentMethods && isTicked(ticks, 'keep')),
    useV2Api: true,
  } as const
  const authorizeWith3DS = Boolean(site.confirmsCardPayments) && CARDS.includes(method.code)
  return {
    ...choices,
    eventCode,
    productCode,
    referenceId: price ? price.referenceId : facts.referenceId,
    ...(price?.qarvelReferenceNumber && { qarvelReferenceNumber: price.qarvelReferenceNumber }),
    ...(promoCode !== undefined && eventCode !== 'REGMBRSHPSBMT' && { promos: promoCode ? [{ promoCode }] : [] }),
    paymentDetails: {
      ...choices,
      authorizeWith3DS,
      paymentMethod: method.code,
      paymentCurrencyCode: currency,
      ...payer,
      // A method on file is known by its number alone.
      ...(authorizeWith3DS && payer && 'customerId' in payer && { cardinalJwtToken: price?.paymentDetails?.cardinalJwtToken }),
    },
  }
}
