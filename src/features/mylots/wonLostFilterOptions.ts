/*
 * Defines the choices of a date filter as data, a text key for the label beside the range that it
 * stands for.
 */
import type { TextKey } from '../../i18n/textKey'
import type { DateRange } from '../../state/appState'

/**
 * Both ends of a range count back from today: `forDays: 180, untilDaysAgo: 90` runs from 180 to 90
 * days ago, so it spans 90 days.
 */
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
