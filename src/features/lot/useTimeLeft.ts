import { useEffect, useReducer } from 'react'
import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import type { LotRecord } from '../../lots/lotRecord'

/** How long a lot can still be bid on before its sale; empty when nobody counts. */
export function useTimeLeft({ bidState, soldFlag, timeZone, saleDate, auctionDateType }: LotRecord): string {
  const [, tick] = useReducer((count: number) => count + 1, 0)
  // A sale whose day is not set may carry a date all the same.
  const counts = bidState === 'PRELIMBID' && !soldFlag && auctionDateType !== 'E'
  useEffect(() => {
    if (!counts) return
    const clock = setInterval(tick, 20_000)
    return () => clearInterval(clock)
  }, [counts])
  return counts ? dateTimeUtils.getTimerFromUTCDate(timeZone, saleDate) : ''
}
