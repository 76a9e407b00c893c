/*
 * Pairs each kind of request with a function that loads the code for looking it up. Nothing is
 * fetched until a kind is needed, and the type comes from `install`, so the table has to fit what
 * that accepts.
 */
import type { unansweredRequests } from '../state/requests/unansweredRequests'

/**
 * Five kinds share this one follow-up: bid, purchase, offer, accepted offer and counter bid.
 */
const bid = () => import('../features/lot/bidding/followUpBid').then((module) => module.followUpBid)

/** How requests whose answer the member never heard are looked up, by their kind. */
export const followUps: Parameters<typeof unansweredRequests.install>[0] = {
  bid,
  purchase: bid,
  offer: bid,
  acceptOffer: bid,
  counterBid: bid,
  delivery: () => import('../features/mylots/followUpDelivery').then((module) => module.followUpDelivery),
  domesticDelivery: () => import('../features/delivery/domestic/followUpDomestic').then((module) => module.followUpDomestic),
  payment: () => import('../features/payments/checkout/followUpPayment').then((module) => module.followUpPayment),
  refund: () => import('../features/payments/deposits/followUpRefund').then((module) => module.followUpRefund),
  membership: () => import('../features/payments/membership/followUpMembership').then((module) => module.followUpMembership),
  membershipRefund: () => import('../features/membership/page/followUpMembershipRefund').then((module) => module.followUpMembershipRefund),
}
