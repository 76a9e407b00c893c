import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { yardSpan } from '../../i18n/yardTimes'

const WEEKDAY = /^(?:every )?((?:sun|mon|tues|wednes|thurs|fri|satur)day)$/i

/** "EVERY Friday" is Friday, in the reader's language. */
function dayText(saleDay = '') {
  const weekday = WEEKDAY.exec(saleDay)?.[1]
  return weekday ? i18n.translateIfKnown(`locations.detail.${weekday.toLowerCase()}`) : i18n.trServiceData(saleDay)
}

interface SaleTime {
  saleDay?: string
  saleTime?: string | number
}

/** When a yard regularly sells; empty for a yard without a time of its own. */
export const salesHeldText = ({ saleDay, saleTime }: SaleTime): string =>
  saleTime ? fillText('locations.salesHeldAt', { day: dayText(saleDay), time: yardSpan(String(saleTime)) }) : ''
