import type { HttpFailure } from './httpClient'

/** Why a service refuses a request. */
export interface Refusal {
  code?: number | string
  /** The service's own words. */
  text?: string
  /** Of a bid: the least that would do, and the step after it. */
  minBid?: number
  nextBid?: number
}

/** Each back end puts its reason into another place; some of them into an answer that otherwise succeeds. */
export function refusalOf({ data }: HttpFailure): Refusal {
  const answer = data as any
  const reason =
    answer?.[0] ?? answer?.metadata ?? answer?.error ?? answer?.results?.error ??
    (answer?.failed_lots ?? answer?.data?.failed_lots)?.[0] ?? answer
  const { messageCode, code = messageCode, errorCode = code, message, errorMessage = message, minBid, nextBid } = reason ?? {}
  return { code: errorCode, text: errorMessage, minBid, nextBid }
}
