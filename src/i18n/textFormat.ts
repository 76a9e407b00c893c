const capitalise = (text: string) =>
  text.toLowerCase().split(' ').map(word => word.charAt(0).toUpperCase() + word.slice(1)).join(' ')

const withoutBlanks = (postcode: string) => postcode.replace(/\s/g, '')

export const textFormat = {
  /** Writes the first ten digits in a row as ddd-ddd-dddd. */
  formatPhoneNumber: (text: string) => text && text.replace(/(\d{3})(\d{3})(\d{4})/, '$1-$2-$3'),

  /** "CA - SAN DIEGO" gives "CA - San Diego": what stands before the dash is a code. */
  toTitleCase(text: string | null | undefined): string {
    if (!text) return ''
    const dash = text.indexOf('-') + 1
    return text.slice(0, dash) + capitalise(text.slice(dash))
  },

  /** The outward part of a British postcode. */
  formatZipCodeUK: (postcode: string) => withoutBlanks(postcode).slice(0, -3),

  /** The outward and the inward part of a British postcode. */
  getLocationZips(postcode: string): [outward: string, inward: string] {
    const code = withoutBlanks(postcode).toUpperCase()
    return [code.slice(0, -3), code.slice(-3)]
  },

  truncateLeadingZero: (digits: string) => digits.replace(/^0+(?=\d)/, ''),
}
