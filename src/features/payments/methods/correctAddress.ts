import { countryStore } from '../../../state/site/countryStore'
import { addressUpdateValidations as rules } from '../../address/addressUpdateValidations'
import { findCountry } from '../../address/findCountry'
import type { BillingAddress } from '../checkout/chosenMethod'

/** As much as the services print of a line. */
const LINE_LENGTH = 30

/** Wallets name countries by two letters and write states out; the services want the codes of their own lists. */
export function correctAddress<Address extends BillingAddress>(address: Address): Address {
  const { addressLine1, addressLine2, country, state } = address
  const found = findCountry(country)
  const states = countryStore.getCountryStatesList().filter(({ countryCode }) => countryCode === found?.code)
  const named = states.find(({ stateCode, stateDesc }) => [stateCode, stateDesc].includes(state?.toUpperCase() ?? '')) ?? (states.length === 1 ? states[0] : undefined)
  return {
    ...address,
    addressLine1: addressLine1?.slice(0, LINE_LENGTH),
    addressLine2: addressLine2?.slice(0, LINE_LENGTH),
    country: country?.length === 3 ? country : found?.code,
    state: state && state.length > 3 ? (named?.stateCode ?? '') : state,
  }
}

/** Whether a wallet has told an address to which a bill can go. */
export const isBillable = (address: BillingAddress): boolean =>
  rules.validateLine1(address).isValid && rules.validateLine2(address).isValid && rules.validateCity(address).isValid &&
  Boolean(address.state && address.country && address.zip1)
