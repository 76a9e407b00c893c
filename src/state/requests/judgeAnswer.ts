import type { HttpFailure } from '../../services/httpClient'
import { refusalOf } from '../../services/refusal'

/** What became of a request that commits the member. */
export type Verdict = 'done' | 'refused' | 'unknown'

/**
 * What the record of a successful answer says of the request, for services that answer what they refuse with a success
 * too: `true` is done and `false` refused. Anything else says nothing.
 */
export type Proof<Data> = (record: Partial<NonNullable<Data>>) => unknown

/**
 * What an answer means. Without a proof any record of a success will do, and an empty answer. A text in its place comes
 * from something that stands between, such as a proxy, or is half an answer: it says nothing about the request.
 */
export function judgeAnswer<Data>(answer: HttpFailure, proof: Proof<Data> = () => true): Verdict {
  const { status, data } = answer
  if (status === undefined || status >= 500) return 'unknown'
  if (status >= 400) return 'refused'
  if (typeof data === 'string' && data.trim()) return 'unknown'
  const said = proof((data || {}) as Partial<NonNullable<Data>>)
  if (said === true) return 'done'
  return said === false || refusalOf(answer).code ? 'refused' : 'unknown'
}
