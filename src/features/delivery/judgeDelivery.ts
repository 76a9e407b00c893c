import type { HttpFailure } from '../../services/httpClient'
import { judgeAnswer, type Verdict } from '../../state/requests/judgeAnswer'

/** The delivery services put a refusal into an answer that otherwise succeeds. */
export function judgeDelivery(answer: HttpFailure): Verdict {
  const verdict = judgeAnswer(answer)
  if (verdict !== 'done' || (answer.data as { successful?: boolean } | undefined)?.successful) return verdict
  return answer.data ? 'refused' : 'unknown'
}
