/*
 * Takes payment for a membership in two calls and keeps the member's saved payment methods.
 * paymentEvent settles product, promo code and price under a reference, and submitPayment accepts
 * only a reference whose stored product matches, so the event has to come first. If a card needs
 * confirming, the first submission marks the member as asked in world.confirmations, the cardinal
 * route turns that into passed, and a second submission completes the payment. The remaining
 * routes list, add, change and remove the methods in the member's record, which submitPayment
 * reads as well.
 */
import { refusalOf } from '../data/cardVault'
import type { Member } from '../data/members'
import type { SavedMethod } from '../data/savedMethods'
import { forMember, html, Refused, type Routes } from '../server/exchange'
import { transferReferenceOf, withRoles } from './account'
import type { MemberExchange } from './billing'
import { paymentKey } from './checkout'
import { pricing } from './membershipPricing'
import { beginMembership, forApplicant, isPaidFor } from './registration'
import { cardConfirmationPage } from './webPages'

/**
 * The body of a refusal is a list with one code, not a bare object.
 */
const refuse = (code: string, status = 400) => new Refused(status, [{ code }])

/** Codes that take something off the first price, in whole units. */
const PROMOS: Record<string, number> = { SAVE20: 20, WELCOME: 50 }

function paymentEvent(exchange: MemberExchange) {
  const { body, site, world, member } = exchange
  // Tested before anything is stored, so a reference that was paid keeps its order.
  if (isPaidFor(member, body.referenceId)) throw refuse('PAYMENT_ALREADY_SUBMITTED')
  // An unknown product code falls back to the first product, so the price list must not be empty.
  const product = pricing(exchange).find(({ productCode }) => productCode === body.productCode) ?? pricing(exchange)[0]!
  const record = world.record(member)
  const referenceId: string = body.referenceId || `R-${member.number}-${world.newId()}`
  // Promos in the body replace the code kept for this reference, and an empty list removes it. A
  // body without promos keeps the earlier code, so a later event need not repeat it.
  const promoCode: string | undefined = body.promos ? body.promos[0]?.promoCode : record.promoCodes.get(referenceId)
  // Case does not matter: save20 takes off 20. No code gives 0, an unknown one undefined, and only
  // the latter is refused, so the test below must not be for a falsy value.
  const promoAmount = promoCode ? PROMOS[promoCode.toUpperCase()] : 0
  if (promoAmount === undefined) throw refuse('PROMO_CODE_NOT_FOUND')
  record.promoCodes.set(referenceId, promoCode)
  // submitPayment compares its product with this entry; without it no payment goes through.
  record.membershipOrders.set(referenceId, product.productCode)
  const currency = body.paymentDetails?.paymentCurrencyCode || site.currency
  // The price never falls below 0: WELCOME on a price of 30 gives 0, not -20. The promo is noted
  // on the first charge, whose other fields stay as they were. The last spread adds a reference,
  // and opens a transfer, only for that one event code; otherwise it spreads false, which adds
  // nothing.
  return {
    referenceId,
    totalPrice: Math.max(0, product.totalPrice - promoAmount),
    charges: product.charges.map((charge, index) => (promoCode && index === 0 ? { ...charge, promos: [{ promoCode, promoAmount }] } : charge)),
    currency,
    operatingCountry: site.countryCode,
    paymentDetails: { cardinalJwtToken: `cardinal-${world.newId()}` },
    ...body.eventCode === 'REGMBRSHPWTINIT' && { qarvelReferenceNumber: beginTransfer(member) },
  }
}

/** The bank is told the number under which the account knows the transfer. */
function beginTransfer(member: Member): string {
  member.transferOpen = true
  return transferReferenceOf(member)
}

/** The issuer's own question to the card holder comes first where it was asked for; only what it says here counts. */
function submitPayment({ body, member, world }: MemberExchange) {
  const record = world.record(member)
  const details = body.paymentDetails ?? {}
  // A paid reference is refused here as well, so sending the same payment twice cannot begin a
  // second membership.
  if (record.paidReferences.has(body.referenceId)) throw refuse('PAYMENT_ALREADY_SUBMITTED')
  // The test for a missing product code is needed because an unknown reference gives undefined,
  // which would otherwise equal a missing code.
  if (!body.productCode || body.productCode !== record.membershipOrders.get(body.referenceId)) throw refuse('UPDATE_PAYMENT_TRANSACTION_FAILED')
  const saved = record.paymentMethods.find(({ memberPaymentMethodId }) => memberPaymentMethodId === details.memberPaymentMethodId)
  const card = world.cards.card(details.customerId, details.paymentMethod)
  // One of three is enough: a saved method, a card in the vault or a nonce. Only a saved method
  // may come without a billing address.
  if (!saved && !card && !details.nonce) throw refuse('PAYMENT_METHOD_MISSING')
  if (!saved && !details.billingAddress?.addressLine1) throw refuse('BILLING_ADDRESS_IS_REQUIRED')
  const refusal = refusalOf(card?.last4 ?? saved?.cardLast4Digits)
  if (refusal) throw refuse(refusal)
  // Derived from the member's number, 1234 giving T-1234, so the second submission can be compared
  // with it although nothing was stored.
  const authenticationTransactionId = `T-${member.number}`
  // The bank's answer is found by what a new card brings along.
  const isFound = saved || (details.cardinalJwtToken && details.authenticationTransactionId === authenticationTransactionId)
  // Until the confirmation has passed, each submission ends here with the question and leaves
  // membership, reference and cards untouched. The client has to send the payment again
  // afterwards.
  if (details.authorizeWith3DS && !(isFound && world.confirmations.get(member.number) === 'passed')) {
    world.confirmations.set(member.number, 'asked')
    return {
      paymentDetails: {
        authorizeWith3DS: true, authenticationStatus: 'PENDING_AUTHENTICATION', authenticationTransactionId,
        acsUrl: 'https://issuer.example.com/confirm', pareq: 'sandbox',
      },
    }
  }
  // A confirmation serves one payment; if it stayed, the next one would go through without being
  // asked.
  world.confirmations.delete(member.number)
  beginMembership(member, body.productCode)
  record.paidReferences.add(body.referenceId)
  // What renews a membership is kept in any case.
  if ((body.saveCardOnFile || body.autoPaySubscription) && card) {
    // Only a card from the vault is saved, as a saved method is on record already. The loop
    // compares by identity with what saveCard returns, so that one becomes the default and the
    // others stop being it. Automatic payment is switched on for all methods alike.
    const kept = world.saveCard(member, methodFrom(details), details.customerId)
    for (const method of record.paymentMethods) {
      if (body.autoPaySubscription || body.defaultPaymentMethod) method.defaultPaymentMethod = method === kept
      if (body.autoPaySubscription) method.membershipAutoPaySubscription = true
    }
  }
  return { buyerNumber: member.number, memberId: `M${member.number}`, contactPreferences: contactOf(details, member) ?? record.contact, paymentDetails: { authorizeWith3DS: false } }
}

/** Whoever pays tells where to reach him. */
function contactOf({ billingAddress }: any, member: Member) {
  // Undefined lets the caller fall back to the contact already on record.
  if (!billingAddress) return undefined
  const { zipCode: zip1, ...address } = billingAddress
  // The one address is given twice, as physical and as mailing. The ids are built from the
  // member's number: 1234 gives 12341 and 12342.
  return { addresses: ['physical', 'mailing'].map((addressType, index) => ({ ...address, zip1, addressType, communicationId: member.number * 10 + index + 1 })) }
}

function methodFrom({ paymentMethod, firstName, lastName, email, billingAddress }: any): Omit<SavedMethod, 'memberPaymentMethodId'> {
  // The address is wrapped in a list, empty if there is none, and a missing last name becomes an
  // empty text.
  return { paymentAccountType: paymentMethod, firstName, lastName: String(lastName ?? '').trim(), email, billingAddress: billingAddress ? [billingAddress] : [] }
}

export const membershipPaymentRoutes: Routes = {
  'POST /payment-api/v1/generate-token': forApplicant(paymentKey),
  'POST /mds-api/v2/member/payment-event': forApplicant(withRoles(paymentEvent)),
  'POST /mds-api/v1/member/submit-payment': forApplicant(withRoles(submitPayment)),

  'GET /mds-api/v1/member/payment-methods': forMember(({ world, member }) => world.record(member).paymentMethods),
  'POST /mds-api/v1/member/payment-methods': forMember(({ world, member, body }) => {
    const card = world.cards.card(body.customerId, body.paymentMethod)
    if (!card && !body.nonce) throw refuse('PAYMENT_METHOD_MISSING')
    if (!body.billingAddress?.addressLine1) throw refuse('BILLING_ADDRESS_IS_REQUIRED')
    const refusal = refusalOf(card?.last4)
    if (refusal) throw refuse(refusal)
    const { paymentMethods } = world.record(member)
    const saved = world.saveCard(member, methodFrom(body), body.customerId)
    // The first method becomes the default without being asked for. The count includes the new one
    // only if saveCard adds to the array taken above and does not replace it.
    if (body.defaultPaymentMethod || paymentMethods.length === 1) for (const method of paymentMethods) method.defaultPaymentMethod = method === saved
    if (body.autoPaySubscription) for (const method of paymentMethods) method.membershipAutoPaySubscription = true
    return {}
  }),
  /** The method that was changed comes first. */
  'PUT /mds-api/v1/member/payment-methods': forMember(({ world, member, body }) => {
    const { paymentMethods } = world.record(member)
    const chosen = paymentMethods.find(({ memberPaymentMethodId }) => memberPaymentMethodId === body.memberPaymentMethodId)
    if (!chosen) throw refuse('PAYMENT_METHOD_MISSING')
    for (const method of paymentMethods) method.defaultPaymentMethod = method === chosen
    // Only the answer is reordered; the stored list keeps its order.
    return [chosen, ...paymentMethods.filter((method) => method !== chosen)]
  }),
  'DELETE /mds-api/v1/member/payment-methods': forMember(({ world, member, body }) => {
    const record = world.record(member)
    const method = record.paymentMethods.find(({ memberPaymentMethodId }) => memberPaymentMethodId === body.memberPaymentMethodId)
    // All three must hold for a refusal: the default method, automatic payment, and a membership
    // other than GUEST. Such a member has to choose another default first.
    if (method?.defaultPaymentMethod && method.membershipAutoPaySubscription && member.membership !== 'GUEST') throw refuse('DEFAULT_PAYMENT_METHOD')
    // An unknown id removes nothing and still succeeds. The list is replaced, not changed in
    // place, so an array taken earlier keeps the old entries.
    record.paymentMethods = record.paymentMethods.filter((entry) => entry !== method)
    return {}
  }),
  'POST /mds-api/v1/member/subscriptions': forMember(({ world, member, body }) => {
    // The setting goes on every method, so it survives a change of default.
    for (const method of world.record(member).paymentMethods) method.membershipAutoPaySubscription = Boolean(body.subscriptionStatus)
    return { subscriptionStatus: Boolean(body.subscriptionStatus) }
  }),

  'GET /cardinal': () => html(cardConfirmationPage()),
  /** Whoever registers has no session by which the bank's page could know him: the last one who was asked answers. */
  'POST /cardinal': ({ world, member, body }) => {
    const asked = [...world.confirmations].filter(([, state]) => state === 'asked').map(([number]) => number)
    const holder = member?.number ?? asked.at(-1)
    // Only a member who was asked can pass, so a stray call cannot confirm a payment in advance.
    // If the answer is not passed, the state stays asked and the next submission puts the question
    // again.
    if (body.passed && holder && asked.includes(holder)) world.confirmations.set(holder, 'passed')
    return {}
  },
}
