import { i18n } from '../../../i18n/i18n'
import type { BidDialect } from '../../../services/backEnds/servingBackEnd'
import type { HttpFailure } from '../../../services/httpClient'
import { refusalOf } from '../../../services/refusal'
import { responseMessages } from '../../../services/responseMessages'
import { LICENSE_REQUIRED_FOR_ERROR_CODES, RELOAD_LOT_DETAILS_FOR_ERROR_CODES, TERMS_OPEN_ERROR_CODES } from '../../../site/appConstants'
import { judgeAnswer } from '../../../state/requests/judgeAnswer'

export type BidOutcome =
  | { result: 'done' }
  | {
      result: 'refused'
      message: string
      code?: number | string
      /** The lot has changed since it was loaded. */
      isLotOutdated?: boolean
      needsLicense?: boolean
      asksForTerms?: boolean
    }
  /** Nobody can tell whether the request was carried out. */
  | { result: 'unknown'; message: string }

const isAmong = (codes: ReadonlySet<unknown>, code: number | string) => codes.has(code) || codes.has(Number(code))

/**
 * What the answer to a bid, a purchase or an offer means; a failed request is an answer too. The global stack puts its
 * verdict into the answer, the other services into the status.
 */
export function readBidOutcome(answer: HttpFailure, dialect: BidDialect, currencyCode?: string): BidOutcome {
  const isGlobalStack = dialect === 'globalStack'
  const { status, errorId } = answer
  const refusal = refusalOf(answer)
  const verdict = judgeAnswer(answer)
  const isTaken = isGlobalStack ? Number(refusal.code) === 200 : verdict === 'done'
  if (isTaken) return { result: 'done' }
  if (status === 401) return { result: 'refused', message: i18n.translate('global.sessionExpiredError') }

  const code = refusal.code ?? (isGlobalStack ? errorId : undefined)
  if (code === undefined) {
    return verdict === 'refused'
      ? { result: 'refused', message: i18n.translate('biddingResponse.default') }
      : { result: 'unknown', message: i18n.translate('biddingResponse.unknownOutcome') }
  }
  return {
    result: 'refused',
    message: responseMessages.bidRefusal(dialect, { currencyCode, ...refusal, code }),
    code,
    isLotOutdated: isAmong(RELOAD_LOT_DETAILS_FOR_ERROR_CODES, code),
    needsLicense: !isGlobalStack && isAmong(LICENSE_REQUIRED_FOR_ERROR_CODES, code),
    asksForTerms: isAmong(TERMS_OPEN_ERROR_CODES, code),
  }
}
