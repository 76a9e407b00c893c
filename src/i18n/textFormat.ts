const capitalise = (text: string) =>
  text.toLowerCase().split(' ').map(word => word.charAt(0).toUpperCase() + word.slice(1)).join(' ')

const withoutBlanks = (postcode: string) => postcode.replace(/\s/g, '')

/** "XDRIVE30D", "BMW" or "FLHX": a code, no word. */
const isCode = (word: string) => word.length < 4 || /\d/.test(word) || !/[AEIOUY]/.test(word)

/** Short forms that stay as they are. */
const SHORT_FORMS = ['AWD', 'FWD', 'RWD', 'SUV', 'N/A']

export const textFormat = {
  /** "2012 FORD E450 SUPER DUTY" gives "2012 Ford E450 Super Duty"; what is not all in capitals stays. */
  vehicleName: (text: string) =>
    text === text.toUpperCase() ? text.replace(/[^\s-]+/g, (word) => (isCode(word) ? word : capitalise(word))) : text,

  /** "REAR END" gives "Rear end": many services write in capitals. */
  ordinaryLetters(text: string): string {
    if (text !== text.toUpperCase() || /\d/.test(text) || SHORT_FORMS.includes(text)) return text
    // A single letter stands for a class or a kind.
    return text.charAt(0) + text.slice(1).replace(/[A-Z]{2,}/g, (word) => word.toLowerCase())
  },

  /** "TX - DALLAS" gives "TX - Dallas", "Frankfurt am Main" stays. */
  placeName: (text: string | null | undefined): string => (text && text !== text.toUpperCase() ? text : textFormat.toTitleCase(text)),

  /** Writes the first ten digits in a row as ddd-ddd-dddd. */
  formatPhoneNumber: (text: string) => text && text.replace(/(\d{3})(\d{3})(\d{4})/, '$1-$2-$3'),

  /** "CA - SAN DIEGO" gives "CA - San Diego": what stands before the dash is a code. */
  toTitleCase(text: string | null | undefined): string {
    if (!text) return ''
    const dash = text.indexOf('-') + 1
    return text.slice(0, dash) + capitalise(text.slice(dash))
  },

  /** A whole British postcode as it is printed, "SW1A1AA" as "SW1A 1AA"; a part of one stays while somebody types. */
  writePostcodeUK: (typed: string) => typed.replace(/^([A-Z]{1,2}\d[A-Z\d]?)(\d[A-Z]{2})$/i, '$1 $2'),

  /** The outward part of a British postcode. */
  formatZipCodeUK: (postcode: string) => withoutBlanks(postcode).slice(0, -3),

  /** The outward and the inward part of a British postcode. */
  getLocationZips(postcode: string): [outward: string, inward: string] {
    const code = withoutBlanks(postcode).toUpperCase()
    return [code.slice(0, -3), code.slice(-3)]
  },

  truncateLeadingZero: (digits: string) => digits.replace(/^0+(?=\d)/, ''),
}
