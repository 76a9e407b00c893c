import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { laterDay } from '../i18n/laterDay'
import { path } from './httpClient'

const DATE = 'YYYY-MM-DD'
const DAY = 24 * 60 * 60 * 1000

/**
 * Sales of today and the night after it: the service counts a day from five o'clock, universal time.
 * Far from the yard, a sale under way has begun on the member's yesterday, or begins on his tomorrow.
 */
export const todaysSales = (companyCode: string | undefined) => {
  const yesterday = dateTimeUtils.getPastDaysByFormat(1, DATE)
  const tomorrow = laterDay(dateTimeUtils.getPastDaysByFormat(-1, DATE), Date.now() + DAY)
  return path`/g2/api/v1/sales?siteCode=${companyCode}&fromDateTimeUTC=${yesterday}:0500&toDateTimeUTC=${tomorrow}:0459`
}
