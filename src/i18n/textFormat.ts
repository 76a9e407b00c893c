import { ordinaryLetters } from './ordinaryLetters'

const withoutBlanks = (postcode: string) => postcode.replace(/\s/g, '')

export const textFormat = {
  /** Writes the first ten digits in a row as ddd-ddd-dddd. */
  formatPhoneNumber: (text: string) => text && text.replace(/(\d{3})(\d{3})(\d{4})/, '$1-$2-$3'),

  /** A whole British postcode as it is printed, "SW1A1AA" as "SW1A 1AA"; a part of one stays while somebody types. */
  writePostcodeUK: (typed: string) => typed.replace(/^([A-Z]{1,2}\d[A-Z\d]?)(\d[A-Z]{2})$/i, '$1 $2'),

  /** The outward part of a British postcode. */
  formatZipCodeUK: (postcode: string) => withoutBlanks(postcode).slice(0, -3),

  /** The outward and the inward part of a British postcode. */
  getLocationZips(postcode: string): [outward: string, inward: string] {
    const code = withoutBlanks(postcode).toUpperCase()
    return [code.slice(0, -3), code.slice(-3)]
  },

  toTitleCase: ordinaryLetters.place,

  truncateLeadingZero: (digits: string) => digits.replace(/^0+(?=\d)/, ''),
}
