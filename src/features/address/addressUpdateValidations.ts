/*
 * Judges the fields of an address one at a time and gives a verdict with its message. The rules
 * hand checkRules a condition that is true when something is wrong, together with the keys of the
 * text that says so; where several are broken, the first one is told. Missing entries are accepted
 * as input, so a form may pass just the field in hand.
 */
import { characterSets } from '../../ui/validation/characterSets'
import { checkRules } from '../../ui/validation/validationResponse'

interface AddressEntry {
  addressLine1?: string
  addressLine2?: string
  city?: string
  zipCode?: string
  primaryPhone?: { phoneNumber?: string; isValid?: boolean }
}

interface ChosenCountry {
  description?: string
  validationRules?: { stateRequired?: boolean }
}

type Missing = null | undefined

/**
 * Looks at the characters only, not at the shape: SW1A 1AA passes, SW1A? does not.
 */
const BRITISH = /^[\w\s-]+$/

/** Britain has two codes: that of its site, and that of the list of countries. */
const ZIP_FORMATS: Record<string, RegExp | undefined> = {
  US: /^\d{5}(-\d{4})?$/,
  CA: /^[ABCEGHJKLMNPRSTVXY]\d[ABCEGHJ-NPRSTV-Z]\s?\d[ABCEGHJ-NPRSTV-Z]\d$/i,
  UK: BRITISH,
  GB: BRITISH,
  IE: /^[ACDEFHKNPRTVWXY]\d[\dW][ -]?[\dACDEFHKNPRTVWXY]{4}$/,
}

export const addressUpdateValidations = {
  validateLine1: (address: AddressEntry | Missing) =>
    checkRules(
      [!address?.addressLine1, 'addressUpdate.line1Error'],
      [!characterSets.addressLine.test(address?.addressLine1 ?? ''), 'forms.validateEmail', 'registration.addressLine1UK'],
    ),

  // The second line may stay empty, because the character set also accepts an empty text.
  validateLine2: (address: AddressEntry | Missing) =>
    checkRules([
      !characterSets.addressLine.test(address?.addressLine2 ?? ''),
      'forms.validateEmail',
      'registration.addressLine2',
    ]),

  validateCity: (address: AddressEntry | Missing) =>
    checkRules(
      [!address?.city, 'addressUpdate.cityError'],
      [!characterSets.city.test(address?.city ?? ''), 'forms.validateEmail', 'docUpload.city'],
    ),

  validateCountry: (country: ChosenCountry | Missing) => checkRules([!country, 'addressUpdate.countryError']),

  validateState(state: { stateDesc?: string } | Missing, country: ChosenCountry | Missing) {
    // No country yet means that a state is required; a chosen country without validationRules
    // means that it is not.
    const isRequired = !country || !!country.validationRules?.stateRequired
    return checkRules([isRequired && !state, 'addressUpdate.stateError'])
  },

  // An empty postcode is refused whatever the country, before a format is looked up.
  validateZipCode: (address: AddressEntry | Missing, countryCode?: string) =>
    address?.zipCode
      ? addressUpdateValidations.validateZipCodeFormat(address.zipCode, countryCode)
      : checkRules([true, 'addressUpdate.zipError']),

  /** Countries without a format of their own take any postcode. */
  validateZipCodeFormat: (zipCode: string, countryCode?: string) =>
    checkRules([ZIP_FORMATS[countryCode ?? '']?.test(zipCode) === false, 'addressUpdate.invalidZip']),

  // An entry without isValid counts as not valid. With no number both conditions hold, and the
  // first gives the message.
  validatePhoneNumber: (address: AddressEntry | Missing) =>
    checkRules(
      [!address?.primaryPhone?.phoneNumber, 'addressUpdate.phoneError'],
      [!address?.primaryPhone?.isValid, 'addressUpdate.phoneNotValid'],
    ),
}
