import { dateNames } from '../../i18n/dateNames'
import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { yardSpan } from '../../i18n/yardTimes'
import { WEEKDAYS } from '../../services/locationsConverter'

/** "EVERY Friday" is Friday, in the reader's language. */
const dayText = (saleDay = '') =>
  dateNames('dates.weekdays')[WEEKDAYS.indexOf(saleDay.toLowerCase().replace(/^every /, ''))] ?? i18n.trServiceData(saleDay)

interface SaleTime {
  saleDay?: string
  saleTime?: string | number
}

/** When a yard regularly sells; empty for a yard without a time of its own. */
export const salesHeldText = ({ saleDay, saleTime }: SaleTime): string =>
  saleTime ? fillText('locations.salesHeldAt', { day: dayText(saleDay), time: yardSpan(String(saleTime)) }) : ''
