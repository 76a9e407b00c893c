import { listOf } from '../answerRows'
import { converted, httpClient, path } from '../httpClient'
import { lotListConverter } from '../lotListConverter'
import type { BackEnd } from './backEnd'

const { get, put } = httpClient

/** The member service keeps the offers of all sites without the auction service. */
export const memberOffers = {
  acceptOffer: ({ lotNumber, memberId, offerAmt, kivoAppLot }) => put('/member/offer/accept', { lotNumber, memberId, offerAmt, kivoAppLot }),
  getOfferForLot: (lotNumber, memberId) =>
    converted(get(path`/member/offer/lot/${lotNumber}/${memberId}`), (offers) => ({ offerAmount: listOf(offers)[0]?.offerAmt })),
  /** Every offer that was made has a row; of several for one lot the highest counts. */
  getMyOffers: (memberId) =>
    converted(get(path`/member/offer/${memberId}`), (offers) =>
      lotListConverter.convertMyOffers(listOf(offers).toSorted((one, other) => other.offerAmt - one.offerAmt))),
} satisfies Partial<BackEnd>
