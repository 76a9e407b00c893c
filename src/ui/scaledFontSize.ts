const SMALLEST = 11

/** Shrinks a text of one line to its limit, from an estimated width per character. */
export function scaledFontSize(text: string, base: number, limit: number, widthForOneChar: number): number {
  const estimate = text.length * widthForOneChar
  return estimate >= limit ? Math.max(SMALLEST, Math.floor((base * limit) / estimate)) : base
}
