import { dateTimeUtils } from '../../i18n/dateTimeUtils'
import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { inOwnOrder } from '../../i18n/inOwnOrder'

const WEEKDAY = /^(?:every )?((?:sun|mon|tues|wednes|thurs|fri|satur)day)$/i

/** "EVERY Friday" is Friday, in the reader's language. */
function dayText(saleDay = '') {
  const weekday = WEEKDAY.exec(saleDay)?.[1]
  return weekday ? i18n.translateIfKnown(`locations.detail.${weekday.toLowerCase()}`) : i18n.trServiceData(saleDay)
}

/** "02:00 PM PST" is written as the site writes its other times. */
function timeText(time: string) {
  const [, hours, minutes, half, zone] = /^(\d+)(:\d\d) ([AP]M)(.*)$/.exec(time) ?? []
  if (!half) return time
  if (!dateTimeUtils.countsTo24()) return `${Number(hours)}${minutes} ${half.toLowerCase()}${zone}`
  const hour = (Number(hours) % 12) + (half === 'PM' ? 12 : 0)
  return `${String(hour).padStart(2, '0')}${minutes}${zone}`
}

interface SaleTime {
  saleDay?: string
  saleTime?: string | number
}

/** When a yard regularly sells; empty for a yard without a time of its own. */
export const salesHeldText = ({ saleDay, saleTime }: SaleTime): string =>
  saleTime ? fillText('locations.salesHeldAt', { day: dayText(saleDay), time: inOwnOrder(timeText(String(saleTime))) }) : ''
