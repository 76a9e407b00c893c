/*
 * Sends a lot's analytics event with the member eligibility that the store holds at that moment.
 */
import { lotDetailsStore } from '../lot/lotDetailsStore'
import type { LotRecord } from '../lot/lotsMapper'
import { analyticsUtils } from '../state/analytics/analyticsUtils'

/**
 * The default replaces only an undefined sale date, not null.
 */
export const logLotEvent = ({ lotNumber, saleDate = '' }: LotRecord, fromScreenForAnalytics: string) =>
  analyticsUtils.logEventToGoogleAnalytics(
    'LOTDETAILS',
    { fromScreenForAnalytics },
    { ln: String(lotNumber), sd: saleDate, es: lotDetailsStore.getMemberEligible() },
  )
