const escapeForPattern = (text: string) => text.replace(/[\\^$*+?()[\]{}|/-]/g, '\\$&')

function decode(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

export const stringUtils = {
  /** The value of a query parameter; empty when the address holds its name alone. */
  getParameterByNameInUrlString(name: string, address: string | undefined): string | undefined {
    const found = address?.match(new RegExp(`[?&]${escapeForPattern(name)}(?:=([^&#]*)|&|#|$)`))
    return found ? decode((found[1] ?? '').replace(/\+/g, ' ')) : undefined
  },
}
