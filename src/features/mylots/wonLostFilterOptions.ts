import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { laterDay } from '../../i18n/laterDay'
import type { TextKey } from '../../i18n/textKey'
import type { DateRange } from '../../state/appState'

interface RangeOption {
  localizedString: TextKey
  value: DateRange
}

/** The date ranges that the member's lists offer; a list begins with the first one. */
export const WON_LOST_FILTER_OPTIONS: readonly [RangeOption, ...RangeOption[]] = [
  { localizedString: 'wonLostFilterOptions.last30days', value: { forDays: 30, untilDaysAgo: 0, isDefault: true } },
  { localizedString: 'wonLostFilterOptions.last60days', value: { forDays: 60, untilDaysAgo: 0 } },
  { localizedString: 'wonLostFilterOptions.last90days', value: { forDays: 90, untilDaysAgo: 0 } },
  { localizedString: 'wonLostFilterOptions.90to180days', value: { forDays: 180, untilDaysAgo: 90 } },
  { localizedString: 'wonLostFilterOptions.180to365days', value: { forDays: 365, untilDaysAgo: 180 } },
]

const daysAgo = (days: number) => dateTimeUtils.getPastDaysByFormat(days, 'YYYY-MM-DD')
const asNumber = (day: string) => day.replaceAll('-', '')

/** A range as of today, as the services take it; one that reaches today has what was sold just now. */
export const datesOf = ({ forDays, untilDaysAgo }: DateRange) => ({
  from: asNumber(daysAgo(forDays)),
  to: asNumber(untilDaysAgo ? daysAgo(untilDaysAgo) : laterDay(daysAgo(0))),
  forDays,
})
