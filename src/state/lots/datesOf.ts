import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { laterDay } from '../../i18n/laterDay'
import type { DateRange } from '../appState'

const daysAgo = (days: number) => dateTimeUtils.getPastDaysByFormat(days, 'YYYY-MM-DD')
const compact = (day: string) => day.replaceAll('-', '')

/** A range as of today, as the services take it; one that reaches today has what was sold just now. */
export const datesOf = ({ forDays, untilDaysAgo }: DateRange) => ({
  from: compact(daysAgo(forDays)),
  to: compact(untilDaysAgo ? daysAgo(untilDaysAgo) : laterDay(daysAgo(0))),
  forDays,
})
