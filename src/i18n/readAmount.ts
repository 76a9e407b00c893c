const ARABIC_DIGITS = /[\u0660-\u0669\u06f0-\u06f9]/g

/**
 * The whole units of an amount as people type and paste it: "$12,500.00", "12.500,00 €" and "12 500" are all 12500. Two
 * digits at most behind the last separator are cents, three are thousands.
 */
export function readAmount(text: string): number {
  const digits = text.replace(ARABIC_DIGITS, (digit) => String(digit.charCodeAt(0) & 15))
  const [, amount = ''] = /^[^\d-]*(\d[\d.,'’\s]*)/.exec(digits) ?? []
  return Number(amount.trim().replace(/[.,]\d{0,2}$/, '').replace(/\D/g, ''))
}
