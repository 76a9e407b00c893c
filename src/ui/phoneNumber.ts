import { AsYouType, getCountryCallingCode, isSupportedCountry, type CountryCode } from 'libphonenumber-js/min'

/** A phone number as a form keeps it. */
export interface Phone {
  /** As it is shown, with the blanks and brackets of its country. */
  phoneNumber: string
  isValid: boolean
  twoCharCountryCode: string
  internationalDialCode: number
  /** The digits that follow the dial code; empty until the number is whole enough to tell. */
  nationalNumber: string
}

const digitsOf = (text: string) => text.replace(/\D/g, '')

export const toPhoneCountry = (code: string | undefined): CountryCode => {
  const country = (code ?? '').toUpperCase()
  return isSupportedCountry(country) ? country : 'US'
}

/** Reads what was typed. A number that begins with "+" chooses its country itself. */
export function readPhone(typed: string, countryCode: string | undefined, previous = ''): Phone {
  const country = toPhoneCountry(countryCode)
  // Deleting a bracket alone would bring it back at once: the digit before it goes too.
  const onlyMarkDeleted = typed.length < previous.length && digitsOf(typed) === digitsOf(previous)
  const reader = new AsYouType(country)
  const phoneNumber = reader.input(onlyMarkDeleted ? typed.replace(/\d\D*$/, '') : typed)
  const chosen = reader.getCountry() ?? country
  return {
    phoneNumber,
    isValid: reader.isValid(),
    twoCharCountryCode: chosen,
    internationalDialCode: Number(getCountryCallingCode(chosen)),
    nationalNumber: reader.getNumber()?.nationalNumber ?? '',
  }
}
