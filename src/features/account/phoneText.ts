import type { SiteDefinition } from '../../site/siteDefinition'

interface PhoneParts {
  dialCode?: string | number
  areaCode?: string | number
  number?: string | number
  /** "C" for a cell phone, "W" for one at work. */
  type?: string
}

const TYPES: Record<string, string | undefined> = { C: ' Cell', W: ' Work' }

/** A telephone number as it is read: "+1 916-555-0142", in Britain "+44 020 712 34567". */
export function phoneText({ dialCode, areaCode, number, type = '' }: PhoneParts, { partsPhoneNumbersByBlank }: SiteDefinition): string {
  const digits = String(number ?? '').trim()
  if (!digits) return ''
  const mark = partsPhoneNumbersByBlank ? ' ' : '-'
  const isPart = digits.length < 10 && digits.length > 3 && !!areaCode
  const text = isPart ? `${areaCode}${mark}${digits.replace(/(\d{3})(\d{4})/, `$1${mark}$2`)}${TYPES[type] ?? ''}` : digits
  const dial = String(dialCode ?? '').trim()
  return /^\d+$/.test(dial) ? `+${dial} ${text}` : text
}
