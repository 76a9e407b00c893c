export interface CountryEntry {
  /** Three letters, as sites and states name the country. */
  code: string
  twoCharCountryCode: string
  description: string
  validationRules?: { stateRequired?: boolean }
}

export interface CountryStateEntry {
  stateCode: string
  stateDesc: string
  countryCode: string
}
