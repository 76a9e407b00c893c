import type { Payer } from '../../../services/membershipPayments'
import type { WalletResult } from '../checkout/chosenMethod'
import { splitName } from '../checkout/paymentRequest'
import type { EnteredCard } from './useCardForm'

/** Who pays in the words of the member-data service, which calls a postcode otherwise than billing. */
export const memberPayer = {
  card({ card, nameOnCard, address: { zip1, ...address } }: EnteredCard): Payer {
    const { firstName, lastName } = splitName(nameOnCard)
    // A single name is the last one here.
    const name = lastName ? { firstName, lastName } : { firstName: '', lastName: firstName }
    return { customerId: card.token, ...name, billingAddress: { ...address, zipCode: zip1 } }
  },

  wallet({ nonce, email, firstName, lastName = '', addressLine1, addressLine2, city, state, country, zip1: zipCode }: WalletResult): Payer {
    return { nonce, email, firstName, lastName, billingAddress: { addressLine1, addressLine2, city, state, country, zipCode } }
  },
}
