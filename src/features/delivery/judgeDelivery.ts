/*
 * Judges a delivery answer by the `successful` in its body; without a body, undefined goes on.
 */
import type { HttpFailure } from '../../services/httpClient'
import { judgeByFlag, type Verdict } from '../../state/requests/judgeAnswer'

export const judgeDelivery = (answer: HttpFailure): Verdict =>
  judgeByFlag(answer, (answer.data as { successful?: boolean } | undefined)?.successful)
