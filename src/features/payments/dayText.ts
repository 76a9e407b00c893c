import { dateTimeUtils } from '../../i18n/dateTimeUtils'

/** "12/28/2026"; what is no date stays as it came. */
export const dayText = (date: string | undefined): string =>
  date ? dateTimeUtils.getDateFromSOLRByFormat(isoDay(date), 'MM/DD/YYYY') : ''

/** The first day of a date's month, by which payments are grouped: the next December is another one. */
export const monthOf = (date: string | undefined): string =>
  date ? dateTimeUtils.getDateFromSOLRByFormat(isoDay(date), 'YYYY-MM-01') : ''

/** "December" */
export const monthText = (date: string | undefined): string =>
  date ? dateTimeUtils.getDateFromSOLRByFormat(isoDay(date), 'MMMM') : ''

/** Some of the billing service's dates are American. */
export const isoDay = (date: string) => date.replace(/^(\d\d)\/(\d\d)\/(\d{4})$/, '$3-$1-$2')
