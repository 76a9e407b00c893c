import { commonUtils } from '../i18n/commonUtils'
import type { SiteDefinition } from '../site/siteDefinition'
import type { PhoneParts } from './locationsConverter'

/** Sets a separator into the first run of so many digits. */
const split = (number: string, digits: number, separator: string) =>
  number.replace(new RegExp(`\\d{${digits}}`), (run) => `${run.slice(0, -4)}${separator}${run.slice(-4)}`)

function formatMiddleEast(code: string, number: string, country?: string) {
  if (!code || !number) return ''
  const hasNoZeros = country === 'OMN' || country === 'BHR'
  const areaCode = hasNoZeros ? code.replace(/^0+/, '') : code
  return number.length <= 6 ? `${areaCode}${split(number, 6, '-')}` : `${areaCode} ${split(number, 7, '-')}`
}

function formatBritish(code: string, number: string) {
  if (!code || number.length < 6) return ''
  return `${code.startsWith('0') ? '' : '0'}${code} ${split(number, 7, ' ')}`
}

/** A yard's telephone or fax number as its country writes it; without one the empty text. */
export function formatYardPhone({ areaCode, dataField, dataField1, siteCode = '', yardCountryCode }: PhoneParts, site: SiteDefinition): string {
  if (site.yardPhonesComeWritten) return dataField1 ?? ''
  const [code, number] = [String(areaCode ?? ''), String(dataField ?? '')]
  if (commonUtils.isMEAYard(siteCode)) return formatMiddleEast(code, number, yardCountryCode)
  return commonUtils.isUKYard(siteCode) ? formatBritish(code, number) : ''
}
