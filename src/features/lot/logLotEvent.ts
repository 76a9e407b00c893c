import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { lotDetailsStore } from './lotDetailsStore'
import type { LotRecord } from './lotRecord'

export const logLotEvent = ({ lotNumber, saleDate = '' }: LotRecord, fromScreenForAnalytics: string) =>
  analyticsUtils.logEventToGoogleAnalytics(
    'LOTDETAILS',
    { fromScreenForAnalytics },
    { ln: String(lotNumber), sd: saleDate, es: lotDetailsStore.getMemberEligible() },
  )
