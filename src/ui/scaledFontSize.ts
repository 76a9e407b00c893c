const SMALLEST = 11

/** Around a value among Arabic words; they take no room. */
const MARKS = /[\u2068\u2069]/g

/** Shrinks a text of one line to its limit, from an estimated width per character. */
export function scaledFontSize(text: string, base: number, limit: number, widthForOneChar: number): number {
  const estimate = text.replace(MARKS, '').length * widthForOneChar
  return estimate >= limit ? Math.max(SMALLEST, Math.floor((base * limit) / estimate)) : base
}
