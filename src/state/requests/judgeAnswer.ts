import type { HttpFailure } from '../../services/httpClient'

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
