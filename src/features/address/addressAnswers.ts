/** An address as a form holds it; country and state are the codes of their lists. */
export interface AddressAnswers {
  addressLine1: string
  addressLine2: string
  country: string
  state: string
  city: string
  zipCode: string
}

export const NO_ADDRESS: AddressAnswers = { addressLine1: '', addressLine2: '', country: '', state: '', city: '', zipCode: '' }
