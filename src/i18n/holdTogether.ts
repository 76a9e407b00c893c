/**
 * Parts that no line may end between: the digits of a number, a number and what it counts, the halves of the Spanish "p. m.",
 * French words and their quotation marks or colon, and in Finnish a hyphen and its ending. Translators write ordinary blanks.
 */
export const holdTogether = (text: string): string =>
  text
    .replace(/(\d|#\{(?:count|invoiceCount|size)\}) (?=[\d\p{L}%€$])/gu, '$1\u00a0')
    .replace(/\b([ap]\.) (?=m\.)/g, '$1\u00a0')
    .replace(/(№|n\.º|\b[Nn]r\.?|\bno|#) (?=[\d#])/gu, '$1\u00a0')
    .replace(/« (\p{L} )?| (?=[»:])/gu, (gap) => gap.replaceAll(' ', '\u00a0'))
    .replace(/(?<=\p{L}) -(?=\p{L})/gu, ' \u2011')
