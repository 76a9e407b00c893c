import type { HttpFailure } from '../../services/httpClient'
import { refusalOf } from '../../services/refusal'

/** What became of a request that commits the member. */
export type Verdict = 'done' | 'refused' | 'unknown'

/**
 * Reads an answer without any knowledge of its service. A text in place of a record comes from something that stands
 * between, such as a proxy, or is half an answer: it says nothing about the request.
 */
export function judgeAnswer({ status, data }: HttpFailure): Verdict {
  if (status === undefined || status >= 500) return 'unknown'
  if (status >= 400) return 'refused'
  return typeof data === 'string' && data.trim() ? 'unknown' : 'done'
}

/**
 * The same for services that answer what they refuse with a success too: a flag of their record tells. Nothing but the
 * flag itself is believed; where it is left out, a reason makes a refusal.
 */
export function judgeByFlag(answer: HttpFailure, flag: unknown, reason: unknown = refusalOf(answer).code): Verdict {
  const verdict = judgeAnswer(answer)
  if (verdict !== 'done' || flag === true) return verdict
  return flag === false || reason ? 'refused' : 'unknown'
}
