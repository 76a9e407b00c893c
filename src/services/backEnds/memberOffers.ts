import { listOf } from '../answerRows'
import { converted, httpClient, path } from '../httpClient'
import { lotListConverter, uniqueBy } from '../lotListConverter'
import type { BackEnd } from './backEnd'

const { get, put } = httpClient

/** The member service keeps the offers of all sites without the auction service. */
export const memberOffers = {
  acceptOffer: ({ lotNumber, memberId, offerAmt, kivoAppLot }) => put('/member/offer/accept', { lotNumber, memberId, offerAmt, kivoAppLot }),
  getOfferForLot: (lotNumber, memberId) =>
    converted(get(path`/member/offer/lot/${lotNumber}/${memberId}`), (offers) => ({ offerAmount: listOf(offers)[0]?.offerAmt })),
  /** Every offer that was made has a row; of several for one lot the highest counts. */
  getMyOffers: (memberId) =>
    converted(get(path`/member/offer/${memberId}`), (answer) => {
      const offers = [...listOf(answer)].sort((one, other) => one.lotNumber - other.lotNumber || other.offerAmt - one.offerAmt)
      return lotListConverter.convertMyOffers(uniqueBy(offers, 'lotNumber'))
    }),
} satisfies Partial<BackEnd>
