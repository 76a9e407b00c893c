/*
 * Reports a lot to analytics with its values as strings; a missing isMemberEligible goes out as
 * 'false'.
 */
import type { LotRecord } from '../../lots/lotRecord'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'

export const logLotEvent = ({ lotNumber, saleDate = '', isMemberEligible }: LotRecord, fromScreenForAnalytics: string) =>
  analyticsUtils.logEventToGoogleAnalytics(
    'LOTDETAILS',
    { fromScreenForAnalytics },
    { ln: String(lotNumber), sd: saleDate, es: String(Boolean(isMemberEligible)) },
  )
