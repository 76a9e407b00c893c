/*
 * Takes the loaded schedule, picks the sales of the given day with salesOfDay and hands them to
 * AuctionView, while an effect keeps the navigator's title and count in step.
 */
import { useEffect } from 'react'
import { i18n } from '../../../i18n/i18n'
import type { ScreenProps } from '../../../shell/screenProperties'
import { AuctionView } from './AuctionView'
import { salesOfDay } from './salesByDay'
import { useSchedule } from './useSchedule'

declare module '../../../shell/screenProperties' {
  interface ScreenProperties {
    /** "2027-01-31" */
    AUCTIONVIEW: { day: string }
  }
}

/** The sales of one day of the calendar, on a screen of their own. */
export function SalesOfDay({ navigator, day }: ScreenProps<'AUCTIONVIEW'>) {
  // Until the schedule has come, an empty one stands in: the count is 0 and the title shows no
  // number.
  const { schedule = {} } = useSchedule()
  const { count, ...sales } = salesOfDay(schedule, day)
  useEffect(() => navigator.setTitle({ title: i18n.translate('home.auctions'), count: count ? i18n.formatCount(count) : undefined }), [navigator, count])
  return <AuctionView {...sales} navigator={navigator} />
}
