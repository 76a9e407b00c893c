export interface CountryEntry {
  /** Three letters, as sites and states name the country. */
  code: string
  twoCharCountryCode: string
  description: string
  /** What tax numbers of the country begin with. */
  taxIdPrefix?: string
  validationRules?: { stateRequired?: boolean }
}

export interface CountryStateEntry {
  stateCode: string
  stateDesc: string
  countryCode: string
}
