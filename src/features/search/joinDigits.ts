/** Digits spoken one by one are one number; a hyphen or a word between them has a meaning. */
export const joinDigits = (text: string): string =>
  /^[\d !-+.^:,]+$/.test(text) && /\d/.test(text) ? text.replace(/\D/g, '') : text
