import type { HttpFailure } from './httpClient'

/** Why a service refuses a request. */
export interface Refusal {
  code?: number | string
  /** The service's own words. */
  text?: string
  /** Of a bid: the least that would do, and the step after it. */
  minBid?: number
  nextBid?: number
  /** The amounts are those of an offer. */
  isOffer?: boolean
}

/** Each back end puts its reason into another place; some of them into an answer that otherwise succeeds. */
export function refusalOf({ data }: HttpFailure): Refusal {
  const answer = data as any
  const reason =
    answer?.[0] ?? answer?.metadata ?? answer?.error ?? answer?.results?.error ??
    (answer?.failed_lots ?? answer?.data?.failed_lots)?.[0] ?? answer
  const { messageCode, code = messageCode, errorCode = code, errorText, message = errorText, errorMessage = message, meta } = reason ?? {}
  const { prevValidOfferAmt, nextValidOfferAmt } = meta?.returnCode?.paramMap ?? {}
  const isOffer = !!nextValidOfferAmt
  const [minBid, nextBid] = isOffer ? [prevValidOfferAmt, nextValidOfferAmt] : [reason?.minBid, reason?.nextBid]
  return { code: errorCode, text: errorMessage, minBid, nextBid, isOffer }
}
