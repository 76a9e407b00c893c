const escapeForPattern = (text: string) => text.replace(/[\\^$*+?()[\]{}|/-]/g, '\\$&')

function decode(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** Small text operations; what is not found is undefined. */
export const stringUtils = {
  /** The word at a position, from 0. */
  getNthWord: (text: string | undefined, position: number): string | undefined => text?.match(/\S+/g)?.[position],

  /** From the first opening to the last closing bracket, inner brackets included. */
  getTextInsideFirstSetBrackets: (text: string | undefined): string | undefined => text?.match(/\(([^]+)\)/)?.[1],

  replaceHtmlTags: (text: string): string => text.replace(/<[^>]+>/g, ''),

  /** A dot in a word stands for any one character; no words at all are found in every text. */
  isTextContains: (text: string | undefined, words: readonly string[]): boolean =>
    text !== undefined && new RegExp(words.map(escapeForPattern).join('|'), 'i').test(text),

  /** The value of a query parameter; empty when the address holds its name alone. */
  getParameterByNameInUrlString(name: string, address: string | undefined): string | undefined {
    const found = address?.match(new RegExp(`[?&]${escapeForPattern(name)}(?:=([^&#]*)|&|#|$)`))
    return found ? decode((found[1] ?? '').replace(/\+/g, ' ')) : undefined
  },
}
