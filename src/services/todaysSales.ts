import { dateTimeUtils } from '../i18n/dateTimeUtils'
import { path } from './httpClient'

/** Sales of today and the night after it: the service counts a day from five o'clock, universal time. */
export const todaysSales = (companyCode: string | undefined) => {
  const today = dateTimeUtils.getCurrentDateByFormat('YYYY-MM-DD')
  const tomorrow = dateTimeUtils.getPastDaysByFormat(-1, 'YYYY-MM-DD')
  return path`/g2/api/v1/sales?siteCode=${companyCode}&fromDateTimeUTC=${today}:0500&toDateTimeUTC=${tomorrow}:0459`
}
