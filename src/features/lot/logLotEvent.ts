import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import type { LotRecord } from './lotRecord'

export const logLotEvent = ({ lotNumber, saleDate = '', isMemberEligible }: LotRecord, fromScreenForAnalytics: string) =>
  analyticsUtils.logEventToGoogleAnalytics(
    'LOTDETAILS',
    { fromScreenForAnalytics },
    { ln: String(lotNumber), sd: saleDate, es: String(Boolean(isMemberEligible)) },
  )
