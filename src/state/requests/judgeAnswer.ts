import type { HttpFailure } from '../../services/httpClient'
import { refusalOf } from '../../services/refusal'

/** What became of a request that commits the member. */
export type Verdict = 'done' | 'refused' | 'unknown'

/**
 * What the record of a successful answer says of the request, for services that answer what they refuse with a success
 * too: `true` is done and `false` refused. Anything else says nothing.
 */
export type Proof<Data> = (record: Partial<NonNullable<Data>>) => unknown

const isRecordOrNothing = (data: unknown) =>
  typeof data === 'string' ? !data.trim() : typeof (data ?? {}) === 'object' && !Array.isArray(data)

/**
 * What an answer means. Without a proof any record of a success will do, and an empty answer. A text in its place comes
 * from something that stands between, such as a proxy, or is half an answer, and a list has the reasons of a refusal:
 * neither says that anything was carried out.
 */
export function judgeAnswer<Data>(answer: HttpFailure, proof: Proof<Data> = () => true): Verdict {
  const { status, data } = answer
  if (status === undefined || status >= 500) return 'unknown'
  if (status >= 400) return 'refused'
  const said = isRecordOrNothing(data) ? proof((data || {}) as Partial<NonNullable<Data>>) : undefined
  if (said === true) return 'done'
  return said === false || refusalOf(answer).code ? 'refused' : 'unknown'
}
